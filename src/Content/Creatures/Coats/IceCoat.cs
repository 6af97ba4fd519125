namespace Zelko.Content;

/// <summary>Frosted blue with icicles on the back and under the jaw; dark enough to be seen against snow.</summary>
/// <param name="accent">A colour of its own for small creatures, which would be lost on blue ice.</param>
public sealed class IceCoat(Paint? accent = null) : Coat(Paints with { Accent = accent ?? Paints.Accent })
{
    static readonly Paint Ice = Paint.Gloss(0x8fd4f8), Rime = Paint.Gloss(0xf2fcff);

    static readonly Coloring Paints = new(0x27508e, 0x5f9fd4, 0xf2f8ff, 0x1a3468, 0x8ff0ff, Paint.Glow(0xe8fbff))
    {
        Rim = 0x2f5fc8,
        Armour = 0xdff4ff,
    };

    public override Paint? Feet => Coloring.Belly;

    public override void Adorn(Anatomy body, Sculpture model)
    {
        AddIcicles(body, model, count: 10, angle: 0, size: 1);
        AddIcicles(body, model, count: 5, angle: 0.6f, size: 0.6f);
        if (model.Coarse)
            return;

        float length = body.Skull.Stretches[0].From.Width * 0.6f;
        model.On(body.Jaw).BothSides(() =>
        {
            for (int i = 0; i < 3; i++)
            {
                var root = body.LowerJaw.Chains[0].PointAt(0.2f + 0.2f * i, 0.45f, -0.85f);
                model.Cone(root, root + new Vector3(0, -1, -0.1f) * length * (1 - 0.2f * i), length * 0.2f, Rime);
            }
        });
    }

    static void AddIcicles(Anatomy body, Sculpture model, int count, float angle, float size) =>
        body.Row(model, count, 0.32f, 0.86f, angle, spot =>
        {
            float length = Growth(body) * size * (0.55f + spot.Middle * (spot.Index % 2 == 0 ? 0.9f : 0.55f));
            model.Crystal(spot.Point, Scattered(spot.Leaning(0.45f), spot, 0, 0.5f) * length, length * 0.17f, Ice, Rime);
        });
}
