namespace Zelko.Content;

/// <summary>A basin of sand and cracked clay between banded red walls, with tar pits, an arch, needles of rock and an old mine.</summary>
sealed class Canyon : Place
{
    static readonly Vector3 CampFire = new(21.5f, 0, -13);
    static readonly Stone Sandstone = new(new(0x9a4e34, 0xd8955e), Badlands.Sand);
    static readonly Grass Scrub = new(1700, 0.4f, 0x9a8a44, 0.9f);

    public override string Name => "Canyon";
    public override Climate Climate => Climate.Barren;
    public override (Vector3 West, Vector3 East) Landmarks => (new(-25, 3, 22), new(25, 6, 23));
    public override Vector3[] Openings { get; } = [new(0, 0, 34), new(34, 0, 7), new(-31, 0, 5), new(0, 0, -34)];
    public override Hazard[] Hazards { get; } = [new(HazardKind.Tar, -15, 5, 3.2f), new(HazardKind.Tar, 15.5f, 12, 3.6f)];
    public override Lantern[] Lanterns { get; } = [new(-8, -3, 1.2f), new(8.5f, 4, -1.7f), new(-8, 16, 2), new(20, -5, -1.7f)];
    public override Paint[] Flags { get; } = [0xb0705a, 0xd8c49a, 0x7f9a94];

    /// <summary>The camp's fire and the mine's lamp.</summary>
    protected override NightLight[] Glows =>
        [new(CampFire + Vector3.UnitY, Camp.Firelight, 12, 2.8f), new(new(-23.6f, 2, -21.4f), Camp.Windowlight, 9, 2)];

    public override Atmosphere MakeAtmosphere() => new()
    {
        Dust = EffectLayers.EffectPalettes.RedSand,
        SunLight = new(1.36f, 1.18f, 0.9f),
        SkyLight = new(0.36f, 0.44f, 0.58f),
        GroundLight = new(0.4f, 0.28f, 0.18f),
        RimLight = new(0.14f, 0.13f, 0.12f),
        FogColor = new(0.88f, 0.68f, 0.46f),
        FogStart = 28,
        FogEnd = 150,
        Horizon = Colors.Rgb(0xfce5b2),
        MiddleSky = Colors.Rgb(0x93d1e5),
        Zenith = Colors.Rgb(0x2875c6),
    };

    public override void FillAir(SceneNode air)
    {
        air.Drift(MoteShape.Flake, 120, 0.024f, new(2.6f, -0.1f, 0.9f), new(0xd8a870, 0xf4d8a8));
        air.Smoke(OnGround(CampFire, 0.8f));
        foreach (var pit in Hazards)
            air.Rise(pit.Center, new(0x4a4044, 0x8a7c78), new() { Height = 3, Size = 0.6f, Speed = 0.1f, Opacity = 0.16f });
    }

    public override void Build(Site site)
    {
        SetCover(site);
        SetLandmarks(site);
        SetTarPits(site);
        site.Cliff(
            angle => 12 + 7 * Noise.At(Plan.Around(angle), 1.7f, 4, 4),
            [(0, 0), (0.4f, 0.2f), (0.7f, 0.36f), (2.4f, 0.4f), (2.7f, 0.56f), (3, 0.72f), (5, 0.76f), (5.5f, 1), (16, 1.04f), (24, 0)],
            face => Badlands.Layer(face.Ring, face.Center, face.Normal));
        site.Hedge(50, Rocks.Rock(5, new(1.3f, 0.9f, 1.1f), 36, Sandstone), Rocks.Rock(6, new(1.1f, 1.3f, 1.1f), 36, Sandstone));
        site.RopeOffOpenings();
        LayGround(site);
        site.Mountains(new(190, 14, 52, new(0xa85a44, 0xe0a070), 0xf6dcae));
        site.Clouds(7, 60, 92, new(0xc4d0dc, 0xfff6e4));
    }

    protected override float Relief(Vector3 spot) =>
        0.8f * (Noise.At(spot, 0.07f, 5) - 0.5f) + 2 * Maths.SmoothStep(34, 50, Arena.Edge(spot));

    static void SetCover(Site site)
    {
        var boulders = Rocks.Boulders(Sandstone);
        site.Set(boulders[0], -8, -3);
        site.Set(boulders[1], 8.5f, 4);
        site.Set(boulders[1], -8, 16, 1.1f);
        site.Set(boulders[0], 20, -5, 1.1f);
        site.Set(boulders[1], -20, -10, 1.1f);
        site.Set(boulders[0], 7.5f, 23);

        var cactus = Badlands.Cactus();
        foreach (var (x, z) in new[] { (-24f, -3f), (25, 1), (12, -27), (-11, -28), (31, -9), (-31, -11), (-13.5f, 32), (14, 32) })
            site.Set(cactus, x, z, site.Dice.Between(1, 1.4f));
    }

    static void SetLandmarks(Site site)
    {
        site.Set(Rocks.Arch(3, 16, 10.5f, 2, Sandstone), 0, 36, yaw: 0, footing: Footing.Archway, sink: 0.3f);
        site.Set(Bones.Ribs(7, 11, 4), -24.4f, 22, 1.1f, yaw: 0.8f, sink: 0.5f);
        site.Set(Bones.Skull(), -19, 29, 1.15f, yaw: 2.2f, sink: 0.35f);
        site.Set(Badlands.Hoodoo(1, 11, 2.3f), 28, 19.8f);
        site.Set(Badlands.Hoodoo(5, 8, 1.7f), 25, 23);
        site.Set(Badlands.Hoodoo(9, 5.5f, 1.5f), 22.4f, 25.8f);
        site.Set(Badlands.Mine(Sandstone), -26, -21, yaw: 1.2f);
        site.Set(Camp.Tent(), 25, -17, 1.2f, yaw: -0.9f);
        site.Set(Camp.Crates(), 21.5f, -19.5f, 1.1f, yaw: 0.4f, sink: 0.03f);
        site.Set(Camp.Fire(), CampFire.X, CampFire.Z);
    }

    void SetTarPits(Site site)
    {
        var stones = Rocks.Small(Sandstone);
        foreach (var pit in Hazards)
        {
            site.Pool(pit, new(Paint.Gloss(0x3a3038), 0x1e1a22));
            site.Rim(pit, stones);
            site.Set(Bones.Ribs(3, 2.6f, 1.5f), pit.X, pit.Z, footing: Footing.None, sink: 0.3f);
        }

        site.Litter(26, stones);
    }

    void LayGround(Site site)
    {
        site.Sheet(GroundAt, step: 1.75f);
        site.Plates(new(Size: 1.7f, Lift: 0.05f, Depth: 0.08f), (spot, chance) => IsClay(spot, chance)
            ? new(new Shades(0xc0926c, 0xd6ac82)[chance], Groove: 0.07f)
            : null);
        site.Sow(Scrub, spot => IsClay(spot, 1) ? 0 : 0.8f * Maths.SmoothStep(0.55f, 0.72f, Noise.At(spot, 0.2f, 40)), GroundAt);
        site.Fleck(1150, pebbles: 0.4f, (spot, chance) => GroundAt(spot) * (0.78f + 0.34f * chance));
    }

    bool IsClay(Vector3 spot, float chance) =>
        Noise.At(spot, 0.09f, 3, 8) + 0.08f * chance > 0.56f && Arena.Edge(spot) < 32 && Hazards.All(pit => pit.Nearness(spot, 2.5f) == 0);

    Paint GroundAt(Vector3 spot) =>
        new Shades(0xbc8e62, 0xd8b080)[Maths.SmoothStep(0.3f, 0.7f, 0.7f * Noise.At(spot, 0.13f) + 0.3f * Noise.At(spot, 0.5f))]
            .Mix(0x6e5444, 0.8f * Hazards.Max(pit => pit.Nearness(spot, 2.2f)))
            .Mix(0xb06a44, 0.7f * Maths.SmoothStep(29, 36, Arena.Edge(spot)));
}
