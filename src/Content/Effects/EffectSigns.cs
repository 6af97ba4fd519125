namespace Zelko.Content;

/// <summary>Signs that look along z. A raised bright face in a dark bevelled rim makes them readable on grass at twenty pixels.</summary>
static class EffectSigns
{
    static readonly Paint Face = 0xffffff;
    static readonly Paint Rim = 0x807a85;

    public static void Star(Sculpture sign) => Emboss(sign, height: 0.28f, rim: 0.13f, [.. Enumerable.Range(0, 10).Select(corner =>
    {
        var (sine, cosine) = MathF.SinCos(corner * MathF.Tau / 10);
        return new Vector2(-sine, cosine) * (corner % 2 == 0 ? 1 : 0.46f);
    })]);

    public static void Plus(Sculpture sign)
    {
        const float Arm = 0.32f;
        var outline = Symmetric(new(Arm, -1), new(Arm, -Arm), new(1, -Arm), new(1, Arm), new(Arm, Arm), new(Arm, 1));
        Emboss(sign, height: 0.3f, rim: 0.13f, outline);
    }

    public static void Chevron(Sculpture sign) => sign.BothSides(() =>
        Emboss(sign, height: 0.18f, rim: 0.09f, [new(0, 0.75f), new(0, 0.18f), new(0.95f, -0.6f), new(0.95f, -0.05f)]));

    public static void Sword(Sculpture sign)
    {
        Emboss(sign, height: 0.12f, rim: 0.06f, Symmetric(new(0.17f, -0.25f), new(0.2f, 0.8f), new(0, 1.15f)));
        Emboss(sign, height: 0.16f, rim: 0.04f, Symmetric(new(0.52f, -0.42f), new(0.52f, -0.22f)));
        Emboss(sign, height: 0.1f, rim: 0.03f, Symmetric(new(0.13f, -0.95f), new(0.1f, -0.42f)));
    }

    public static void Crest(Sculpture sign) =>
        Emboss(sign, height: 0.34f, rim: 0.13f, Symmetric(new(0, -1), new(0.74f, -0.1f), new(0.78f, 0.68f), new(0, 0.95f)));

    public static void ExclamationMark(Sculpture sign)
    {
        Emboss(sign, height: 0.16f, rim: 0.055f, Symmetric(new(0.15f, -0.3f), new(0.26f, 1)));
        Emboss(sign, height: 0.16f, rim: 0.055f, Symmetric(new(0, -0.94f), new(0.21f, -0.7f), new(0, -0.48f)));
    }

    /// <summary>A whole outline from its half at positive x, which is given from the bottom up.</summary>
    static Vector2[] Symmetric(params Vector2[] half) =>
        [.. half, .. Enumerable.Reverse(half).Where(point => point.X > 0).Select(point => point with { X = -point.X })];

    /// <param name="outline">From +x toward +y; all of it must be in sight of its middle.</param>
    static void Emboss(Sculpture sign, float height, float rim, Vector2[] outline)
    {
        Vector2 Point(int index) => outline[(index + outline.Length) % outline.Length];
        Vector2 Inward(int edge) => Vector2.Normalize(new(Point(edge).Y - Point(edge + 1).Y, Point(edge + 1).X - Point(edge).X));
        Vector3 Inset(int index)
        {
            var (before, after) = (Inward(index - 1), Inward(index));
            return new(Point(index) + (before + after) * rim / MathF.Max(0.35f, 1 + Vector2.Dot(before, after)), height * 0.8f);
        }

        var middle = outline.Aggregate(Vector2.Add) / outline.Length;
        for (int i = 0; i < outline.Length; i++)
        {
            Vector3 from = new(Point(i), 0), to = new(Point(i + 1), 0);
            sign.Quad(Inset(i), from, to, Inset(i + 1), Rim);
            sign.Triangle(new(middle, height), Inset(i), Inset(i + 1), Face);
            sign.Triangle(new(middle, -height * 0.6f), to, from, Face * 0.7f);
        }
    }
}
