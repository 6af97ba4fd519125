namespace Zelko.Content;

/// <summary>A boss that has outlived its kin, with a crown of gold and two rows of it along the flanks.</summary>
public sealed class ElderCoat(Coloring coloring) : Coat(coloring with { Rim = 0xffc830, Armour = 0xffd860 })
{
    /// <summary>The last hunt's two, so old that they have gone white.</summary>
    public static readonly Coloring Bleached = new(0x8c8290, 0xe8e0d4, 0xfff6e4, 0x2c2030, 0xf0b028, Paint.Glow(0xff4020));

    static readonly Paint Gold = Paint.Gloss(0xf0a820), Gleam = Paint.Glow(0xffd040);

    public override void Adorn(Anatomy body, Sculpture model)
    {
        body.Row(model, 6, 0.4f, 0.8f, 0.7f, spot =>
        {
            float length = Growth(body) * (0.55f + 0.5f * spot.Middle);
            model.Crystal(spot.Point, spot.Leaning(0.4f) * length, length * 0.2f, Gold, Gleam);
        });
        AddCrown(body, model);
    }

    /// <summary>The colours of its kin, darkened with age, and gold in place of what was bright.</summary>
    public static Coloring Aged(Coloring kin) =>
        kin with { Back = kin.Back * 0.6f, Side = kin.Side * 0.72f, Stripe = kin.Stripe * 0.7f, Accent = 0xf0b028 };

    static void AddCrown(Anatomy body, Sculpture model)
    {
        const int Points = 6;

        float radius = body.Skull.Stretches[0].From.Width * 0.7f;
        var top = body.Skull.PointAt(0.2f, 0, 0.8f);
        for (int point = 0; point < Points; point++)
        {
            var (sine, cosine) = MathF.SinCos(point * MathF.Tau / Points);
            var outward = new Vector3(sine, 0, cosine);
            var root = top + outward * radius;
            model.On(body.Head).Cone(root, root + (Vector3.UnitY + outward * 0.4f) * radius * 2.6f, radius * 0.55f, Gold, sides: 5);
        }
    }
}
