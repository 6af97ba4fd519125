namespace Zelko.Content;

/// <summary>Polished all over, with red stones along the flank: the rare one that carries gold.</summary>
public sealed class GoldCoat() : Coat(Paints)
{
    static readonly Coloring Paints = new(0xc8841a, Paint.Gloss(0xf8c030), 0xfff0b4, 0x9a5612, 0xd8262e, 0xff3a2a);

    public override void Adorn(Anatomy body, Sculpture model)
    {
        body.Row(model, 5, 0.42f, 0.8f, 1.05f, spot => model.Blister(spot, Growth(body) * 0.2f, Paint.Glow(0xf0303a), 0x8a4a10));
        body.Row(model, 10, 0.3f, 0.9f, 0, spot =>
        {
            float length = Growth(body) * (0.5f + 0.45f * spot.Middle);
            model.Crystal(spot.Point, spot.Leaning(0.7f) * length, length * 0.22f, Coloring.Side, Coloring.Belly.Glowing);
        });
    }
}
