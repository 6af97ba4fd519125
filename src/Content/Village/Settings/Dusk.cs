namespace Zelko.Content.VillageParts;

/// <summary>The hour after sunset: a violet sky with a peach horizon behind the gate, over peaks in the last light.</summary>
static class Dusk
{
    public static readonly Haze Haze = new(GlowFog: new(0.72f, 0.33f, 0.24f), Narrowness: 3, ClearFrom: 2, ClearAt: 28);

    static readonly Vector3 LastLight = new(-0.8f, 0.42f, -0.32f);
    static readonly Paint Moonlight = 0xfff0d8;

    static readonly (float Angle, float Distance, float Height)[] HighPeaks =
    [
        (-118, 240, 70), (-95, 240, 78), (-70, 245, 66), (-45, 250, 86), (-24, 245, 72), (1, 260, 62),
        (17, 235, 92), (38, 255, 62), (56, 240, 84), (80, 245, 68), (102, 240, 80), (122, 240, 70),
    ];

    public static Atmosphere MakeAtmosphere() => new()
    {
        SunDirection = new(-0.45f, 0.62f, -0.62f),
        SunLight = new(0.34f, 0.27f, 0.36f),
        SkyLight = new(0.185f, 0.2f, 0.37f),
        GroundLight = new(0.13f, 0.1f, 0.13f),
        RimLight = new(0.4f, 0.22f, 0.2f),
        FogColor = new(0.17f, 0.14f, 0.27f),
        FogStart = 24,
        FogEnd = 95,
        MistTop = 6,
        MistDepth = 6,
        MistStrength = 0.22f,
        Horizon = new(0.96f, 0.6f, 0.46f),
        MiddleSky = new(0.52f, 0.39f, 0.63f),
        Zenith = new(0.1f, 0.12f, 0.33f),
        GlowDirection = new(-0.02f, 0.08f, 1),
        GlowColor = new(1, 0.52f, 0.2f),
        GlowStrength = 0.55f,
        SunDisc = 0,
        ShadowReach = 0,
    };

    public static void PaintSky(Sculpture sky, Random dice)
    {
        foreach (var (angle, distance, height) in HighPeaks)
            sky.Mountain(new(angle, distance, height, Radius: 40 + height * 0.43f, SnowLine: 0.58f), new(0x54488c, 0xf2937c), LastLight);
        foreach (float angle in Shaping.Steps(-120, 120, 21))
            sky.Mountain(
                new(angle + dice.Between(-4, 4), 165, dice.Between(17, 30), dice.Between(27, 36)), new(0x352f5c, 0x7c5484), LastLight);

        sky.InSky(-8.5f, 17.5f, 11.5f, () => Moon(sky));
        for (int star = 0; star < 220; star++)
        {
            float elevation = dice.Between(14, 34);
            var paint = new Shades(0x8a70b0, Moonlight)[Maths.Rate(14, 26, elevation) * dice.Between(0.4f, 1)];
            sky.InSky(
                dice.Between(-120, 120), elevation, 0.3f + 0.6f * MathF.Pow(dice.NextSingle(), 3), () => sky.Disc(default, 1, paint, 4));
        }

        foreach (float angle in Shaping.Steps(-96, 96, 9))
            sky.InSky(angle + dice.Between(2, 9), dice.Between(15, 22), dice.Between(4.5f, 7), () => Cloud(sky, dice), distance: 290);
    }

    static void Moon(Sculpture sky)
    {
        (Vector3 Center, float Radius)[] craters =
            [(new(0.3f, 0.25f, 0.1f), 0.2f), (new(-0.35f, -0.1f, 0.1f), 0.16f), (new(0.05f, -0.42f, 0.1f), 0.13f)];

        sky.Repainted(face => Moonlight.Speckled(face.Center, 0.05f), () => sky.Disc(default, 1, Moonlight, 14));
        foreach (var (center, radius) in craters)
            sky.Disc(center, radius, Moonlight * 0.86f, 6);
    }

    // Long and thin, and lit from below.
    static void Cloud(Sculpture sky, Random dice)
    {
        var shades = new Shades(0x7a68a8, 0xe8949a);
        Chain Heap(float x) => Lumps.Ball(new(x, dice.Between(0, 0.25f), 0), dice.Between(1.1f, 1.5f), 0.75f - 0.12f * MathF.Abs(x), 0.3f);
        Paint PaintOf(Facet facet) => shades[0.45f - 0.5f * facet.Normal.Y + 0.2f * Shaping.Hash(facet.Center)].Glowing;

        sky.Add(Lumps.Melt(80, 0.15f, PaintOf, [.. Shaping.Steps(-2.7f, 2.7f, 4).Select(Heap)]), Matrix4x4.CreateScale(1.5f, 0.8f, 0.6f));
    }
}
