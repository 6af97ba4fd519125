namespace Zelko.Content;

/// <summary>Cracked basalt under a smoking volcano, walled by prisms, with pools of lava and the bones of giants.</summary>
sealed class LavaField : Place
{
    static readonly Shades Basalt = new(0x665a62, 0x9a8a84);
    static readonly Paint Haze = 0xed9e6b;

    public override string Name => "Lava";
    public override Climate Climate => Climate.Barren;
    public override (Vector3 West, Vector3 East) Landmarks => (new(-23.5f, 2.5f, 20), new(26, 2.5f, -14));
    public override Vector3[] Openings { get; } = [new(0, 0, 33), new(31, 0, 12), new(-33, 0, 2), new(-3, 0, -33)];

    public override Hazard[] Hazards { get; } =
    [
        new(HazardKind.Lava, -14, 7, 3.6f), new(HazardKind.Lava, 16, 13, 4.4f), new(HazardKind.Lava, 13, -9, 2.6f),
        new(HazardKind.Vent, -12, -10, 1.3f), new(HazardKind.Vent, 6, 13, 1.3f), new(HazardKind.Vent, -15, 23, 1.3f),
    ];

    public override Paint[] Flags { get; } = [0xe6dcc4, 0x9a4a2e, 0x4a4048];

    /// <summary>The seams beside the main lane.</summary>
    protected override NightLight[] Glows =>
        [.. from x in (int[])[-7, 7] from z in (int[])[-10, 0, 10] select new NightLight(new(x, 0.8f, z), Volcanic.Shine, 8, 1.8f)];

    public override Atmosphere MakeAtmosphere() => new()
    {
        Dust = EffectLayers.EffectPalettes.Ash,
        SunLight = new(1.42f, 1.02f, 0.66f),
        SkyLight = new(0.5f, 0.44f, 0.5f),
        GroundLight = new(0.62f, 0.36f, 0.22f),
        RimLight = new(0.55f, 0.27f, 0.12f),
        FogColor = new(0.74f, 0.34f, 0.19f),
        FogStart = 24,
        FogEnd = 135,
        Horizon = Colors.Rgb(0xf9b26b),
        MiddleSky = Colors.Rgb(0xa86b70),
        Zenith = Colors.Rgb(0x3d355b),
        GlowDirection = new(0.05f, 0.21f, 0.97f),
        GlowColor = Colors.Rgb(0xff6b1e),
        GlowStrength = 0.45f,
        SunDisc = 0,
    };

    public override void FillAir(SceneNode air)
    {
        Volcanic.Sparks(air, 160);
        air.Drift(MoteShape.Flake, 110, 0.03f, new(0.5f, -0.5f, 0.2f), new(0x8a7a7c, 0xd8ccc4));
        air.Rise(new(8, 60, 178), new(0x5a4450, 0xc88a70), new() { Height = 62, Size = 15, Speed = 0.05f, Opacity = 0.9f });
    }

    public override void Build(Site site)
    {
        SetProps(site);
        Volcanic.SetHazards(site, new(0x4a4048, 0x867874));
        site.Prisms(Basalt);
        site.Hedge(40, Rocks.Columns(4, 1, 0.5f, 0.9f, Basalt), Rocks.Columns(7, 1, 0.6f, 0.7f, Basalt));
        site.RopeOffOpenings();
        LayGround(site);
        site.Mountains(new(185, 14, 40, new(0x5a3a40, 0xa06a58), Haze));
        site.Volcano(new(8, -4, 178), radius: 88, height: 70, new(0x4a3038, 0x9a6454), Haze);
        site.Clouds(11, 55, 92, new(0x7a4a48, 0xd89a78));
    }

    protected override float Relief(Vector3 spot) =>
        0.6f * (Noise.At(spot, 0.07f, 5) - 0.5f) + Maths.SmoothStep(36, 70, Arena.Edge(spot)) * (3 + 7 * Noise.At(spot, 0.05f));

    static void SetProps(Site site)
    {
        var low = Rocks.Columns(1, 1, 0.85f, 2.6f, Basalt);
        var tall = Rocks.Columns(2, 1, 1, 3.4f, Basalt);
        var broad = Rocks.Columns(3, 2, 0.75f, 3.2f, Basalt);
        site.Set(low, -7.5f, -3);
        site.Set(tall, 8, 4);
        site.Set(broad, -8, 18, 0.95f);
        site.Set(low, 20.5f, 1, 1.1f);
        site.Set(tall, -21, -8);
        site.Set(low, 7.5f, 23, 1.1f);
        site.Set(Bones.Skull(), -23.5f, 20, 1.9f, yaw: 1.1f, sink: 0.5f);
        site.Set(Bones.Ribs(7, 11, 4.2f), 26, -14, 1.15f, yaw: 0.4f, sink: 0.5f);

        var charred = new Shades(0x3a2e30, 0x5a4a48);
        Sculpture[] trees = [Trees.Dead(1, 5, charred), Trees.Dead(5, 6, charred)];
        foreach (var (x, z) in new[] { (-26, 4), (27, 20), (-17, 28), (14, 29), (-27, -20), (9, -27), (28, -3) })
            site.Set(site.Dice.OneOf(trees), x, z, site.Dice.Between(1, 1.3f));

        // What is seen through the openings and over the wall.
        for (int i = 0; i < 26; i++)
            site.Strew(site.Dice.OneOf(low, tall), Arena.OnEdge(i * Shaping.GoldenAngle, site.Dice.Between(47, 62)), 1.3f, 2.4f);
    }

    void LayGround(Site site)
    {
        const float PavedEdge = 38;

        site.Sheet(
            spot => Arena.Edge(spot) > PavedEdge - 2 ? new Shades(0x6a5a58, 0x7a5a50)[Noise.At(spot, 0.1f)]
                : Heat(spot) > 0.3f ? Volcanic.Embers[Heat(spot)]
                : Paint.Matte(0x716c70).Cracked,
            step: 2,
            sinkAt: spot => 0.2f * Maths.SmoothStep(PavedEdge, PavedEdge - 2, Arena.Edge(spot)));
        site.Plates(new(Size: 2.5f, Lift: 0.02f, Depth: 0.26f), (spot, chance) =>
        {
            if (Arena.Edge(spot) > PavedEdge || Basin(spot) > 0.35f)
                return null;

            float heat = Heat(spot);
            var paint = new Shades(0x62646c, 0x7a7a80)[Noise.At(spot, 0.2f)]
                .Mix(0x938e8e, Maths.SmoothStep(0.55f, 0.8f, Noise.At(spot, 0.1f, 50)));
            return Volcanic.Crust(paint * (0.88f + 0.22f * chance), heat);
        });
        site.Fleck(1080, pebbles: 0.6f, (_, chance) => new Shades(0x5a4c50, 0xa49a94)[chance]);
    }

    // 0 to 1: in patches, in two seams that wind beside the main lane, and round the hazards.
    float Heat(Vector3 spot)
    {
        float Seam(float x, float phase) =>
            Maths.SmoothStep(2.5f, 0.9f, MathF.Abs(spot.X - x - 2.5f * MathF.Sin(spot.Z * 0.15f + phase) - 2 * Noise.At(spot, 0.3f)));

        float patches = Maths.SmoothStep(0.6f, 0.74f, Noise.At(spot, 0.085f, 11, 3)) * Maths.SmoothStep(36, 30, Arena.Edge(spot));
        float seams = MathF.Max(Seam(-7, 4.1f), Seam(7, 2)) * Maths.SmoothStep(28, 20, MathF.Abs(spot.Z + 2));
        return MathF.Max(MathF.Max(patches, seams), Hazards.Max(hazard => hazard.Nearness(spot, 4)));
    }
}
