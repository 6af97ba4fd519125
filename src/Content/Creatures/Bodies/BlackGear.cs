/*
 * Builds a new model on the body's own skeleton, with two rows of plates along the trunk and more
 * on the skull and legs, each sized from the flesh beneath it.
 */
namespace Zelko.Content;

/// <summary>The dark armour that grows over a boss in its black phase: slabs with glowing shards between them.</summary>
public static class BlackGear
{
    static readonly Paint Edge = Paint.Gloss(0x17121f), Face = Paint.Gloss(0x2c2140), Shard = Paint.Glow(0x9a3cf0);

    public static Sculpture Sculpt(Anatomy body)
    {
        var model = new Sculpture(body.Skeleton);
        body.Row(model, 9, 0.25f, 0.93f, 0.45f, spot => AddPlate(model, spot, WidthAt(body, spot), shard: spot.Index % 2 == 0));
        body.Row(model, 7, 0.38f, 0.9f, 1.3f, spot => AddPlate(model, spot, WidthAt(body, spot), shard: spot.Index % 3 == 1));
        model.BothSides(() =>
        {
            float skull = body.Skull.Stretches[0].From.Width;
            AddPlate(model, body.Follow(model, body.Skull.PointAt(0.1f, 0.5f, 1)), skull, shard: true);
            // The two legs of a pair share one Flesh, so without this filter BothSides would lay
            // each plate twice.
            foreach (var leg in body.Legs.Where(leg => leg.Side > 0))
                AddPlate(model, body.Follow(model, leg.Flesh.PointAt(0.25f, 1.2f, 0)), leg.Flesh.At(0.25f).Ring.Above * 1.2f, shard: true);
        });
        return model;
    }

    /// <summary>
    /// Going three tenths of the way to the girth keeps plates on thin parts from dwindling: a
    /// width of 0.2 under a girth of 0.6 gives 0.32.
    /// </summary>
    static float WidthAt(Anatomy body, SkinSpot spot) => float.Lerp(body.Trunk.Locate(spot.Point).Ring.Width, body.Girth, 0.3f);

    static void AddPlate(Sculpture model, SkinSpot spot, float size, bool shard)
    {
        model.Slab(spot, new Vector3(0.55f, 0.26f, 0.62f) * size, Edge, Face);
        if (shard)
            model.Crystal(spot.Point, spot.Leaning(0.4f) * size * 0.95f, size * 0.14f, Shard * 0.6f, Shard);
    }
}
