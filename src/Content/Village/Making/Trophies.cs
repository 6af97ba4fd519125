/*
 * Makes the carved totem and the horned skull with its crown. Totem stacks heads that TotemHead
 * builds at unit size round the origin, while Skull joins two sculpted pieces, cranium and jaw,
 * and has TeethAndHorn add the rest to both sides. Crown adds to a model it is given, in the
 * skull's own coordinates. Teeth, horns and crown are placed by numbers that match the skull's
 * shape, so a change to its rings must be carried over to them.
 */
using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>What the villagers have carved, and what they have brought home.</summary>
static class Trophies
{
    static readonly Shades Bone = new(0xc4b49a, 0xfae8c4);

    /// <summary>The eye, the cheek, the nose and the temple of the right side.</summary>
    static readonly (Vector3 Center, Vector3 Size)[] Holes =
    [
        (new(0.66f, 0.14f, 0.38f), new(0.26f, 0.2f, 0.2f)),
        (new(0.5f, 0.04f, 0.98f), new(0.16f, 0.13f, 0.2f)),
        (new(0.2f, 0.1f, 1.86f), new(0.11f, 0.08f, 0.16f)),
        (new(0.62f, 0.12f, -0.22f), new(0.16f, 0.15f, 0.16f)),
    ];

    /// <summary>A post of heads with brows, glowing eyes, and beaks and teeth in turn; the topmost has horns.</summary>
    public static void Totem(this Sculpture model, Vector3 foot, params Paint[] heads)
    {
        // A head is 1 high before scaling, so this is both its scale and the step to the next, and
        // the heads meet without gaps. Each head is 0.1 narrower than the one below: 1, 0.9, 0.8.
        // An eleventh would have no width.
        const float HeadHeight = 0.95f;

        foreach (var (number, paint) in heads.Index())
            model.Placed(
                Matrix4x4.CreateScale(1 - 0.1f * number, HeadHeight, 1 - 0.1f * number)
                    * Matrix4x4.CreateTranslation(foot + Vector3.UnitY * HeadHeight * number),
                () => TotemHead(model, paint, hasBeak: number % 2 == 0, isTop: number == heads.Length - 1));
    }

    /// <summary>The horned skull of a great predator with its jaws open, about 2.5 long, the snout toward the front.</summary>
    public static Sculpture Skull()
    {
        const float HoleRim = 0.035f;

        var eggs = Holes.Select(hole => Chain.Egg(hole.Center, hole.Size.X, hole.Size.Y, hole.Size.Z));
        // The same hollows carve the cranium and guide PaintOf, so the dark rims follow the holes
        // when these are moved. The array keeps the chains from being built anew for each facet
        // painted.
        Chain[] holes = [.. eggs.Select(egg => new Chain(egg) { Hollow = true, Blend = 0.04f })];
        Chain cranium = new(
        [
            new(new(0, 0.05f, -0.35f), 0.5f, 0.36f, 0.26f), new(new(0, 0.1f, 0.15f), 0.66f, 0.42f, 0.3f),
            new(new(0, 0.05f, 0.75f), 0.5f, 0.36f, 0.26f), new(new(0, -0.04f, 1.45f), 0.38f, 0.3f, 0.22f),
            new(new(0, -0.14f, 2.05f), 0.28f, 0.22f, 0.16f),
        ]) { Boxiness = 0.45f };
        Chain brow = new(Chain.Egg(new(0.48f, 0.44f, 0.42f), 0.17f, 0.11f, 0.42f, axis: new(-0.2f, -0.25f, 1))) { Detail = 2 };
        Chain jaw = new(
        [
            Ring.Oval(0.5f, -0.42f, -0.12f, 0.1f, 0.18f), Ring.Oval(0.44f, -0.78f, 0.55f, 0.085f, 0.13f),
            Ring.Oval(0.3f, -1.02f, 1.25f, 0.08f, 0.1f), Ring.Oval(0.06f, -1.12f, 1.8f, 0.1f, 0.1f),
        ]) { Boxiness = 0.3f };
        // Whatever lies nearer than HoleRim to a hollow's surface, or within it, is dark; the
        // remainder is weathered bone.
        Paint PaintOf(Facet facet) => holes.Any(hole => hole.Distance(facet.Center) < HoleRim) ? 0x4a3028 : Bone.Weathered(facet);

        var model = new Sculpture();
        model.Add(new Piece([cranium, brow, .. holes]) { Triangles = 760, Cell = 0.05f, Painter = PaintOf, RigidJoint = 0 });
        model.Add(new Piece(jaw) { Triangles = 200, Cell = 0.04f, Painter = Bone.Weathered, RigidJoint = 0 });
        model.BothSides(() => TeethAndHorn(model));
        return model;
    }

    /// <summary>The crown of an elder, as a <see cref="Skull"/> wears it.</summary>
    public static void Crown(Sculpture model)
    {
        const float Radius = 0.5f, Height = 0.95f;

        // No lamp of the square has been baked into it, so it brings its own light.
        Paint gold = Paint.Glow(0xc87c14), gleam = Paint.Glow(0xf4bc38);
        Vector3 middle = new(0, 0.4f, 0.12f);
        // The band leans outward from 0.5 to 0.56, then turns in to 0.46 at the same height, which
        // gives it a level, brighter rim.
        model.Lathe(middle, [(Radius, 0), (Radius + 0.06f, 0.2f), (Radius - 0.04f, 0.2f)], 12, [gold, gleam]);
        // An even number of points lets the two golds alternate all the way round; with an odd
        // one, two alike would meet.
        foreach (var (number, outward) in Outlines.Round(Vector3.Zero, 1, 8).Index())
        {
            // The roots lie 0.15 up a band 0.2 high, so the feet of the points are sunk in it.
            var root = middle + outward * Radius + Vector3.UnitY * 0.15f;
            model.Cone(root, root + outward * 0.25f + Vector3.UnitY * Height, 0.2f, number % 2 == 0 ? gleam : gold, 5);
        }
    }

    static void TeethAndHorn(Sculpture model)
    {
        // Way runs from the back teeth at 0 to the snout at 1. The upper row goes from x 0.42, z
        // 0.62 to x 0.18, z 2.04. Squaring way in x keeps the rows wide at the back and draws them
        // in toward the snout, as the jaws narrow.
        foreach (var (number, way) in Shaping.Steps(0, 1, 9).Index())
        {
            var (upper, lower) = (new Vector3(0.42f - 0.24f * way * way, -0.12f - 0.1f * way, 0.62f + 1.42f * way),
                new Vector3(0.44f - 0.36f * way * way, -0.68f - 0.36f * way, 0.5f + 1.25f * way));
            float length = number % 2 == 0 ? 0.34f : 0.26f;
            model.Cone(upper, upper - new Vector3(0.02f, length, 0.04f), 0.068f, Horny.Tip, 5);
            model.Cone(lower, lower + Vector3.UnitY * length * 0.65f, 0.05f, Horny.Tip, 5);
        }

        model.Horn(new(0.36f, 0.36f, -0.1f), new(0.9f, 0.9f, -0.55f), new(0.78f, 1.5f, -0.1f), 0.14f, Horny.Root, Horny.Tip);
    }

    /// <summary>
    /// Works at unit size, with the foot at the origin and the face toward positive z; Totem scales
    /// and places the result.
    /// </summary>
    static void TotemHead(Sculpture model, Paint paint, bool hasBeak, bool isTop)
    {
        (float, float)[] profile = [(0.37f, 0), (0.42f, 0.12f), (0.4f, 0.5f), (0.44f, 0.82f), (0.36f, 1), (0, 1)];
        model.Lathe(default, profile, 8, [paint * 0.7f, paint, paint * 1.05f, paint * 0.85f, paint * 1.1f]);
        model.BothSides(() =>
        {
            model.Box(new(0.17f, 0.63f, 0.37f), new(0.1f, 0.085f, 0.06f), Soot, Shaping.Turn(0, 0, 0.2f));
            // Its front reaches z 0.445 and that of the dark socket 0.43, so the glow stands just
            // clear of it.
            model.Box(new(0.17f, 0.62f, 0.415f), new(0.055f, 0.045f, 0.03f), (isTop ? BlueLight : WarmLight).Glowing);
            model.Box(new(0.19f, 0.73f, 0.41f), new(0.15f, 0.045f, 0.08f), Ivory, Shaping.Turn(0, 0, 0.32f));
            if (isTop)
                model.Fang(new(0.28f, 0.8f, 0), new(0.76f, 1.4f, 0.05f), new(0.2f, -0.15f, 0), 0.1f);
        });
        if (hasBeak)
            model.Horn(new(0, 0.5f, 0.32f), new(0, 0.46f, 0.65f), new(0, 0.26f, 0.7f), 0.13f, 0xf0b030, 0xd88020, 5);
        // With a beak the count is 0 and no teeth are made; otherwise five stand in a row across
        // the mouth.
        foreach (float x in Shaping.Steps(-0.17f, 0.17f, hasBeak ? 0 : 5))
            model.Cone(new(x, 0.36f, 0.4f), new(x, 0.2f, 0.44f), 0.045f, Ivory);
    }
}
