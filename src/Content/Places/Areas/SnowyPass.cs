/*
 * Builds a snowbound pass round a winding road that runs from south to north. FromRoad is the one
 * definition of that road: paving, gravel, straw and the tint of the ground all measure their
 * distance with it, so they bend together. Relief raises steep slopes to the west and east but
 * only a gentle rise along the road. The springs in Hazards feed the pools, their stone rims, the
 * steam and the thawed ground in GroundAt.
 */
namespace Zelko.Content;

/// <summary>A mountain pass in falling snow: pines, hot springs, a cabin, a watch tower and a gate on the road north.</summary>
sealed class SnowyPass : Place
{
    static readonly Paint Snow = 0xdfe6ee;
    /// <summary>
    /// Reads Snow, which therefore has to be declared above it; otherwise the cap would get a
    /// default Paint.
    /// </summary>
    static readonly Stone Granite = new(new(0x6a7078, 0xa4a4a4), Snow, CapFrom: 0.6f);
    static readonly Shades Needles = new(0x24544c, 0x3f7a5e);
    static readonly Grass Straw = new(1500, 0.36f, 0x8a7a44, 1);

    public override string Name => "Snow";
    public override Climate Climate => Climate.Frozen;
    /// <summary>
    /// West is the larger hot spring, East the watch tower; both follow positions given elsewhere
    /// in this class.
    /// </summary>
    public override (Vector3 West, Vector3 East) Landmarks => (new(-15, 1, 10), new(23, 7, 27));
    public override Vector3[] Openings { get; } = [new(0, 0, 34), new(-2.8f, 0, -34), new(31, 0, 16), new(-31, 0, 18)];
    public override Hazard[] Hazards { get; } = [new(HazardKind.HotSpring, -15, 10, 3.4f), new(HazardKind.HotSpring, 15, -3, 2.9f)];
    /// <summary>
    /// Each lantern stands at the X and Z of one of the first four boulders in SetProps.
    /// </summary>
    public override Lantern[] Lanterns { get; } = [new(-8, -3, 1.2f), new(8.5f, 6, -1.7f), new(-8, 21, 2), new(18, 13, -2)];
    public override Paint[] Flags { get; } = [0x3a78b8, Camp.Cream, 0x8ec4e4];

    /// <summary>The cabin's windows, the gate's lanterns and the tower.</summary>
    protected override NightLight[] Glows =>
    [
        new(new(-20.6f, 2, -15.3f), Camp.Windowlight, 9, 2), new(new(-5.9f, 3.6f, 32.8f), Camp.Windowlight, 9, 2),
        new(new(5.9f, 3.6f, 32.8f), Camp.Windowlight, 9, 2), new(new(20.4f, 4.5f, 25.2f), Camp.Windowlight, 10, 2),
    ];

    public override Atmosphere MakeAtmosphere() => new()
    {
        Dust = EffectLayers.EffectPalettes.Snow,
        SunLight = new(1.16f, 0.98f, 0.78f),
        SkyLight = new(0.4f, 0.47f, 0.62f),
        GroundLight = new(0.36f, 0.38f, 0.44f),
        RimLight = new(0.12f, 0.14f, 0.18f),
        FogColor = new(0.82f, 0.76f, 0.74f),
        FogStart = 18,
        FogEnd = 115,
        Horizon = Colors.Rgb(0xf9e2d1),
        MiddleSky = Colors.Rgb(0xccd6e5),
        Zenith = Colors.Rgb(0x6690c6),
        SunDisc = 0,
    };

    public override void FillAir(SceneNode air)
    {
        air.Drift(MoteShape.Flake, 800, 0.04f, new(0.9f, -1.6f, 0.35f), new(0xe8f2fb, 0xffffff));
        // The smoke starts 5.8 above the ground beside the cabin at (-24, -18), so the two have to
        // move together.
        air.Smoke(OnGround(Plan.Spot(-23.7f, -19.8f), 5.8f));
        foreach (var spring in Hazards)
            air.Rise(spring.Center, new(0xd4e0ea, 0xffffff), new() { Opacity = 0.42f });
    }

    public override void Build(Site site)
    {
        SetProps(site);
        PlantPines(site);
        site.RopeOffOpenings();
        LayGround(site);
        site.Mountains(new(205, 38, 86, new(0x6c82a6, 0xb8c2d0), 0xf2e0d6) { SnowLine = 46 });
        site.Mountains(new(150, 18, 40, new(0x5f7890, 0xa6b4c6), 0xebe0db) { SnowLine = 26 });
        site.Clouds(10, 60, 90, new(0xa8b4c8, 0xfff0e4));
    }

    protected override float Relief(Vector3 spot)
    {
        // Distance from the Z axis makes the slopes. At X 48, Z 0 the step is one half, which
        // gives 5 plus 4 times the noise; at X 0, Z 58 the slopes are zero and only the second
        // step adds 1.5, which leaves the pass open.
        float slopes = Maths.SmoothStep(34, 62, MathF.Abs(spot.X) + 0.08f * MathF.Abs(spot.Z)) * (10 + 8 * Noise.At(spot, 0.05f));
        return Noise.At(spot, 0.08f, 5) - 0.5f + slopes + 3 * Maths.SmoothStep(36, 80, MathF.Abs(spot.Z));
    }

    /// <summary>
    /// The road's middle lies at X = 3.5 sin(0.08 Z + 0.2) - 0.5. That is about 0.3 at Z 34 and
    /// -2.5 at Z -34, close to the northern and southern Openings, so a change to the curve means
    /// checking those and the gate.
    /// </summary>
    static float FromRoad(Vector3 spot) => MathF.Abs(spot.X - 3.5f * MathF.Sin(spot.Z * 0.08f + 0.2f) + 0.5f);

    void SetProps(Site site)
    {
        var boulders = Rocks.Boulders(Granite);
        site.Set(boulders[0], -8, -3);
        site.Set(boulders[1], 8.5f, 6, 1.05f);
        site.Set(boulders[1], -8, 21);
        site.Set(boulders[0], 18, 13, 1.1f);
        site.Set(boulders[1], -20, -7, 1.1f);
        site.Set(Camp.WoodPile(Snow), 12, -12, 1.1f, yaw: 0.8f);
        site.Set(Buildings.Tower(0x9a9aa0, roof: 0x9c3a30), 23.4f, 28.2f, 1.05f, yaw: 3.9f);
        site.Set(Buildings.Gateway(0x8a8c94), 0, 35.4f, 1.1f, yaw: 0, footing: Footing.Archway);
        site.Set(Buildings.Cabin(), -24, -18, 1.1f, yaw: 0.9f);

        var stones = Rocks.Small(Granite);
        foreach (var spring in Hazards)
        {
            site.Pool(spring, new(Paint.Gloss(0x2a8f9c), 0x7ff0e0));
            site.Rim(spring, stones);
        }

        site.Litter(20, stones);
    }

    static void PlantPines(Site site)
    {
        Sculpture[] pines = [Trees.Pine(5, 6, Needles, snow: 0.52f), Trees.Pine(4, 6, Needles, snow: 0.62f)];
        // These four pines have fixed places; only the model and the size are drawn by dice. The
        // thicket fills in the rest.
        foreach (var (x, z) in new[] { (-16, 27), (20, 4), (-24, 2), (25, -10) })
            site.Set(site.Dice.OneOf(pines), x, z, site.Dice.Between(1.3f, 1.45f));
        site.Thicket(460, near: pines, far: [Trees.Pine(3, 4, Needles, snow: 0.55f)]);
        site.Hedge(100, Rocks.Rock(5, new(1.3f, 0.9f, 1.1f), 36, Granite), Rocks.Rock(6, new(1.1f, 0.7f, 1.1f), 32, Granite));
    }

    void LayGround(Site site)
    {
        site.Sheet(GroundAt, step: 1.52f);
        // Chance moves the kerb by up to 0.65 either way, so it looks broken: 1.5 from the middle,
        // a chance of 0.2 gives 1.11 and a plate, 0.8 gives 1.89 and none. The limit of 42 lets
        // the road run on past the border at 34.2.
        site.Plates(new(Size: 1, Lift: 0.04f), (spot, chance) => FromRoad(spot) + 1.3f * (chance - 0.5f) < 1.25f && Arena.Edge(spot) < 42
            ? new(new Shades(0x9c8c7c, 0xb4a494)[chance])
            : null);
        site.Sow(Straw, spot => FromRoad(spot) < 1.6f ? 0 : 0.8f * Maths.SmoothStep(0.6f, 0.75f, Noise.At(spot, 0.2f, 40)), GroundAt);
        // Gravel lies only where straw does not: both use 1.6 as their limit. The cast gives the
        // conditional a nullable type, since null here means no fleck.
        site.Fleck(1500, pebbles: 0.3f, (spot, chance) => FromRoad(spot) < 1.6f ? new Shades(0xa89682, 0xe4dcd2)[chance] : (Paint?)null);
    }

    /// <summary>
    /// Each Mix covers the ones before it, so the road's tint lies over the thawed ground. The
    /// road's step has its edges reversed: full tint up to 1.2 from the middle, half at 1.8, none
    /// from 2.4. Max throws on an empty list, so Hazards needs at least one entry.
    /// </summary>
    Paint GroundAt(Vector3 spot) =>
        new Shades(0xb4c6dc, 0xdbe2ea)[Maths.SmoothStep(0.25f, 0.7f, 0.7f * Noise.At(spot, 0.13f, 3) + 0.3f * Noise.At(spot, 0.5f))]
            .Mix(0x8a8068, 0.8f * Hazards.Max(spring => spring.Nearness(spot, 2.2f)))
            .Mix(0xbcb6b0, Maths.SmoothStep(2.4f, 1.2f, FromRoad(spot) + 0.5f * Noise.At(spot, 1)));
}
