namespace Zelko.Content;

/// <summary>A sunny clearing with a winding path, a watch tree, old bones and the hunters' camp.</summary>
sealed class Forest : Place
{
    static readonly Vector3 CampFire = new(21, 0, -13);
    static readonly Stone Mossy = new(new(0x7c7a78, 0xbdb6a8), Cap: 0x86a850);
    static readonly Shades Needles = new(0x2f6248, 0x6aa45a);
    static readonly Shades Earth = new(0xa5845a, 0xb8986a);
    static readonly Grass Meadow = new(6100, 0.36f, 0xb0d258, 0.4f, 0xfff2c0, 0xffb04a, 0xd59aff);

    public override string Name => "Forest";
    public override (Vector3 West, Vector3 East) Landmarks => (new(-25, 6, 26), new(22, 2, 26));
    public override Vector3[] Openings { get; } = [new(-1.6f, 0, 34), new(30, 0, 14), new(-31, 0, 0), new(-2.2f, 0, -34)];
    public override Hazard[] Hazards { get; } = [new(HazardKind.Thorns, 15.5f, 4, 2.6f), new(HazardKind.Thorns, -13, 17, 2.6f)];
    public override Lantern[] Lanterns { get; } = [new(-8.5f, -2, 1.2f), new(9.5f, 10, -1.7f), new(-7.5f, 22, 2), new(13, -9, -1.2f)];
    protected override NightLight[] Glows =>
        [new(new(-23, 5, 24), Camp.Windowlight, 14, 2), new(CampFire + Vector3.UnitY, Camp.Firelight, 12, 2.8f)];

    public override Atmosphere MakeAtmosphere() => new();

    public override void FillAir(SceneNode air)
    {
        air.Drift(MoteShape.Spark, 110, 0.022f, new(0.12f, 0.1f, 0.05f), new(0xe8ffb0, 0xfff6b0));
        air.Drift(MoteShape.Leaf, 22, 0.07f, new(0.7f, -0.55f, 0.3f), new(0xe8a84a, 0xa8c850));
        air.Smoke(OnGround(CampFire, 0.8f));
    }

    public override void Build(Site site)
    {
        SetCover(site);
        SetLandmarks(site);
        PlantBorder(site);
        LayGround(site);
        site.Mountains(new(205, 22, 60, new(0x6f93be, 0xa6c4dc), 0xe5ebd1) { SnowLine = 36 });
        site.Mountains(new(158, 10, 24, new(0x5f9484, 0x93c09c), 0xdbe5cc));
        site.Clouds(12, 46, 84, new(0xb4cde0, 0xfffaf0));
    }

    protected override float Relief(Vector3 spot) =>
        0.9f * (Noise.At(spot, 0.09f, 5) - 0.5f) + Maths.SmoothStep(32, 62, Arena.Edge(spot)) * (3.5f + 6 * Noise.At(spot, 0.05f));

    static float FromPath(Vector3 spot) => MathF.Abs(spot.X - 4.5f * MathF.Sin(spot.Z * 0.09f + 0.6f) - 0.6f);

    static Paint GroundAt(Vector3 spot)
    {
        float fine = Noise.At(spot, 0.55f, 0, 4);
        return new Shades(0x5a8c36, 0x84b445)[Maths.SmoothStep(0.3f, 0.75f, 0.7f * Noise.At(spot, 0.16f, 3) + 0.3f * fine)]
            .Mix(0xa9a84c, 0.6f * Maths.SmoothStep(0.66f, 0.9f, Noise.At(spot, 0.11f, 20)))
            .Mix(0x8a9a4a, Maths.SmoothStep(3.7f, 2.1f, FromPath(spot) + fine))
            .Mix(0x42703a, 0.85f * Maths.SmoothStep(28, 40, Arena.Edge(spot)));
    }

    void SetCover(Site site)
    {
        var boulders = Rocks.Boulders(Mossy);
        site.Set(boulders[0], -8.5f, -2);
        site.Set(boulders[1], 9.5f, 10, 1.1f);
        site.Set(boulders[1], -7.5f, 22);
        site.Set(boulders[0], 13, -9, 0.95f);
        site.Set(Trees.Log(), -17, 4, 1.1f, yaw: 0.5f);
        site.Set(Trees.Lime(), 20, -1, 1.25f);
        site.Set(Trees.Oak(), -20.5f, -13, 1.25f);
        site.Set(Trees.Palm(new(1.3f, 4.9f, 0.2f)), -13, -25, 1.2f);

        var brambles = Plants.Brambles();
        foreach (var thorns in Hazards)
            site.Set(brambles, thorns.X, thorns.Z, footing: Footing.None, sink: 0);
    }

    static void SetLandmarks(Site site)
    {
        site.Set(Buildings.WatchTree(), -25, 26, 1.15f, yaw: 2.35f);
        site.Set(Bones.Ribs(6, 9, 3.6f), 26, 25, 1.15f, yaw: 2.1f, sink: 0.4f);
        site.Set(Bones.Skull(), 20.8f, 26.4f, 1.1f, yaw: 4.7f, sink: 0.35f);
        site.Set(Camp.Tent(), 24, -17, 1.2f, yaw: -0.9f);
        site.Set(Camp.Crates(), 20.5f, -19.5f, 1.1f, yaw: 0.4f, sink: 0.03f);
        site.Set(Camp.Fire(), CampFire.X, CampFire.Z);
    }

    static void PlantBorder(Site site)
    {
        var (oak, lime, pine) = (Trees.Oak(), Trees.Lime(), Trees.Pine(5, 7, Needles));
        site.Thicket(
            520,
            near: [oak, oak, lime, lime, pine, pine, pine, Trees.Palm(new(1.3f, 4.9f, 0.2f)), Trees.Palm(new(0, 4.1f, 0.5f))],
            far: [Trees.Oak(70), Trees.Lime(70), Trees.Pine(3, 5, Needles)]);

        var (fern, stones) = (Plants.Fern(), Rocks.Small(Mossy));
        var bush = Plants.Bush(1, new(0x427c3c, 0x90c24c));
        var berries = Plants.Bush(2, new(0x4c883c, 0xa8d054), berries: 0xff8a5a);
        site.Hedge(120, bush, bush, bush, berries, berries, Rocks.Rock(5, new(1.2f, 0.9f, 1), 40, Mossy));
        site.Litter(70, fern, fern, fern, stones[0], stones[1]);
        site.RopeOffOpenings();
    }

    static void LayGround(Site site)
    {
        site.Sheet(GroundAt);
        site.Plates(new(Size: 0.95f, Lift: 0.035f), (spot, chance) => (FromPath(spot) + 1.1f * (chance - 0.5f)) switch
        {
            _ when Arena.Edge(spot) > 39 => null,
            < 1.5f => new(Earth[chance]),
            < 2.1f when chance > 0.45f => new(GroundAt(spot).Mix(0x9a9a52, 0.6f)),
            _ => null,
        });
        float Lushness(Vector3 spot) => FromPath(spot) < 1.9f ? 0 : 0.2f + 0.8f * Maths.SmoothStep(0.42f, 0.62f, Noise.At(spot, 0.26f, 40));
        site.Sow(Meadow, Lushness, GroundAt);
        site.Fleck(1800, pebbles: 0.12f, (spot, chance) =>
            FromPath(spot) < 1.7f ? new Shades(0x9a7a52, 0xd8bc90)[chance] : GroundAt(spot) * (0.8f + 0.2f * chance));
    }
}
