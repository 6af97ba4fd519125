/*
 * Lights up scattered faces on the upper trunk and sets two rows of crystal clusters along it,
 * both scattered by hashes so that the same body comes out alike each time.
 */
namespace Zelko.Content;

/// <summary>Glowing clusters break through back and shoulders: the rare one that carries crystals.</summary>
public sealed class CrystalCoat() : Coat(Paints)
{
    static readonly Coloring Paints = new(0x2a1f52, 0x6650aa, 0xd8ccf0, 0x1c1440, 0x4af0e6, Paint.Glow(0xff7af0));

    public override Paint? Pattern(Anatomy body, Facet facet, bool marked) =>
        facet.Chain == body.Trunk && facet.Place.Height > 0 && Shaping.Hash(facet.Center) > 0.93f
            ? Coloring.Accent.Glowing * 0.8f
            : (Paint?)null;

    public override void Adorn(Anatomy body, Sculpture model)
    {
        // A girth of 0.6 gives a growth of 0.55, so a Middle of 0 makes 0.495 and a Middle of 1
        // makes 0.99.
        body.Row(model, 5, 0.42f, 0.8f, 0.25f, spot => AddCluster(model, spot, Growth(body) * (0.9f + 0.9f * spot.Middle)));
        body.Row(model, 3, 0.5f, 0.75f, 0.9f, spot => AddCluster(model, spot, Growth(body) * (0.6f + 0.4f * spot.Middle)));
    }

    void AddCluster(Sculpture model, SkinSpot spot, float length)
    {
        var upright = spot.Leaning(0.25f);
        Paint teal = Coloring.Accent * 0.7f, violet = 0xb06af0, pale = 0xd8fffa;
        // The numbers 0 and 1 turn the two crystals differently, and the larger amount splays the
        // shorter one away from their shared foot.
        model.Crystal(spot.Point, Scattered(upright, spot, 0, 0.35f) * length, length * 0.17f, teal.Glowing, pale.Glowing);
        model.Crystal(spot.Point, Scattered(upright, spot, 1, 1.6f) * length * 0.6f, length * 0.11f, violet.Glowing, pale.Glowing);
    }
}
