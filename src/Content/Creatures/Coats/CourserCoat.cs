namespace Zelko.Content;

/// <summary>Scarlet, with long yellow quills swept back as if by its own speed: the one to shoot first.</summary>
public sealed class CourserCoat() : Coat(Paints)
{
    static readonly Coloring Paints = new(0xa80f30, 0xff3048, 0xffe8d0, 0x3a0818, Paint.Glow(0xf4ff4a), Paint.Glow(0xf4ff4a));

    public override void Adorn(Anatomy body, Sculpture model) => body.Row(model, 8, 0.4f, 0.92f, 0, spot =>
    {
        float length = Growth(body) * (1.4f + 1.2f * spot.Middle);
        model.Spike(spot, spot.Leaning(1.3f) * length, length * 0.12f, Coloring.Side, Coloring.Accent);
    });
}
