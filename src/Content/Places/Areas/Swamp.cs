/*
 * Builds a marsh in which harmless puddles and harmful bogs come from separate lists. Wetness
 * turns Puddles into one smooth value, and relief, ripples, water plates, sedge, flecks and ground
 * colour all derive from it, so the shoreline agrees everywhere. Bogs come from Hazards instead
 * and are filled one by one in FillBog, with bubbles and a rim of their own. Build places cover
 * and landmarks, fills the bogs, plants the border and then lays the ground.
 */
namespace Zelko.Content;

/// <summary>A sunken wood in green mist: mangroves, toadstools and a hut on stilts. Pale water is harmless, violet bog is not.</summary>
sealed class Swamp : Place
{
    /// <summary>The wetness from which on there is open water.</summary>
    const float WaterLine = 0.5f;

    static readonly Vector3 CampFire = new(23, 0, -13);
    static readonly Stone Slimy = new(new(0x5a6058, 0x9a9c88), Cap: 0x7f9a48, CapFrom: 0.6f);
    static readonly Grass Sedge = new(4900, 0.5f, 0x4f7a44, 0.7f);
    static readonly (Paint Cap, Paint Glow) Teal = (0x3f8f96, new(Colors.Rgb(0x9af8e0), Finish.Glow, Pulse: 0.2f));
    static readonly (Paint Cap, Paint Glow) Rose = (0xa8507a, new(Colors.Rgb(0xffc0e0), Finish.Glow, Pulse: 0.2f));

    /// <summary>
    /// Moving or resizing a puddle here is enough, since everything about the water is computed
    /// from this list. It must not become empty, because Wetness takes a Max over it.
    /// </summary>
    static readonly (Vector3 Center, float Radius)[] Puddles =
    [
        (new(3.6f, 0, -7), 2.8f), (new(-1, 0, 5), 3.4f), (new(-5, 0, 21), 4), (new(-21, 0, -6), 4), (new(11, 0, -25), 3.4f),
        (new(-7.5f, 0, -11), 2.4f), (new(26, 0, 20), 5.5f),
    ];

    public override string Name => "Swamp";
    /// <summary>
    /// The same X and Z as the largest toadstool and the hut in SetLandmarks.
    /// </summary>
    public override (Vector3 West, Vector3 East) Landmarks => (new(-25, 6, 19), new(25, 5, 22));
    public override Vector3[] Openings { get; } = [new(-4, 0, 33), new(31, 0, -6), new(-31, 0, 0), new(0, 0, -34)];

    public override Hazard[] Hazards { get; } =
        [new(HazardKind.Bog, -14.5f, 6, 3.6f), new(HazardKind.Bog, 15, 14, 4), new(HazardKind.Bog, 16, -10, 2.7f)];

    /// <summary>
    /// Each lantern shares its X and Z with a boulder in SetCover; the boulder at (-8, 14) has
    /// none.
    /// </summary>
    public override Lantern[] Lanterns { get; } = [new(-8, -3, 1.2f), new(9, 6, -1.7f), new(21, 3, -2)];
    public override Paint[] Flags { get; } = [0x8a5a78, 0xb8b088, 0x5a8a7c];

    /// <summary>The hut, the camp's fire and the giant toadstools.</summary>
    protected override NightLight[] Glows =>
    [
        new(new(22.5f, 4, 18), Camp.Windowlight, 12, 2), new(CampFire + Vector3.UnitY, Camp.Firelight, 12, 2.8f),
        new(new(-22, 4, 16.5f), 0x38e8d8, 13), new(new(-26, 3, 10), 0xff60b8, 10), new(new(-18.6f, 2.5f, 23), 0x38e8d8, 9),
    ];

    public override Atmosphere MakeAtmosphere() => new()
    {
        Dust = EffectLayers.EffectPalettes.Mud,
        SunLight = new(1.4f, 1.16f, 0.72f),
        SkyLight = new(0.38f, 0.48f, 0.5f),
        GroundLight = new(0.3f, 0.3f, 0.24f),
        RimLight = new(0.2f, 0.28f, 0.22f),
        FogColor = new(0.62f, 0.64f, 0.44f),
        FogStart = 20,
        FogEnd = 125,
        MistTop = 1.2f,
        MistDepth = 3,
        MistStrength = 0.08f,
        Horizon = Colors.Rgb(0xf8dc96),
        MiddleSky = Colors.Rgb(0xa8c8a6),
        Zenith = Colors.Rgb(0x3f808e),
        SunDisc = 0,
    };

    public override void FillAir(SceneNode air)
    {
        air.Fireflies(80);
        // The same test decides where WaterAt lays a plate, so rings appear only on visible water.
        new SceneNode("Ripples", air).Add(new Ripples { IsWater = spot => Wetness(spot) > WaterLine });
        foreach (var bog in Hazards)
            air.Rise(bog.Center, new(0x9a80a4, 0xc8b0d0), new() { Height = 2.6f, Size = 1, Speed = 0.08f, Opacity = 0.16f });
        air.Smoke(OnGround(CampFire, 0.8f));
    }

    public override void Build(Site site)
    {
        SetCover(site);
        SetLandmarks(site);
        foreach (var bog in Hazards)
            FillBog(site, bog);
        PlantBorder(site);
        LayGround(site);
        site.Mountains(new(175, 12, 30, new(0x6f9084, 0x98b29a), 0xc8d0a8));
        site.Clouds(11, 50, 80, new(0x8aa098, 0xeadfb8));
    }

    protected override float Relief(Vector3 spot)
    {
        // Banks rise only beyond an Edge of 35. In the sum that follows, the small bumps are
        // scaled by the dryness, so the ground goes flat under a puddle and cannot poke through
        // its thin plates.
        float banks = 3 * Maths.SmoothStep(35, 62, Arena.Edge(spot)) * Noise.At(spot, 0.06f);
        return 0.4f * (Noise.At(spot, 0.09f, 5) - 0.5f) * (1 - Wetness(spot)) + banks;
    }

    /// <summary>0 on dry ground, a half at the edge of a puddle, 1 well inside it.</summary>
    static float Wetness(Vector3 spot)
    {
        // Positive inside a puddle, negative outside, and where puddles come close the nearest
        // shore counts.
        float inside = Puddles.Max(puddle => puddle.Radius - Plan.Apart(spot, puddle.Center));
        // Noise shifts the shore by up to 1 either way, so puddles are not perfect circles. With
        // neutral noise, a spot 2 outside gives 0, one on the radius 0.5, which is WaterLine, and
        // one 2 inside gives 1.
        return Maths.SmoothStep(-2, 2, inside + 2 * (Noise.At(spot, 0.35f, 12) - 0.5f));
    }

    static void SetCover(Site site)
    {
        var boulders = Rocks.Boulders(Slimy);
        site.Set(boulders[0], -8, -3);
        site.Set(boulders[1], 9, 6);
        site.Set(boulders[1], -8, 14);
        site.Set(boulders[0], 21, 3, 1.1f);
        site.Set(Trees.Log(), 9, -5, 1.1f, yaw: 0.7f);
        site.Set(Marsh.Mangrove(1), -19, -14, 1.2f);
        site.Set(Marsh.Mangrove(4), 17, 26, 1.3f);
    }

    static void SetLandmarks(Site site)
    {
        // The three giants each have a light in Glows, set about 3 nearer the middle of the place
        // and tinted to match Teal or Rose; position and colour have to be kept in step.
        site.Set(Marsh.Mushroom(8.5f, 4.4f, Teal.Cap, Teal.Glow), -25, 19);
        site.Set(Marsh.Mushroom(5.5f, 3, Rose.Cap, Rose.Glow), -29, 13);
        site.Set(Marsh.Mushroom(4.4f, 2.4f, Teal.Cap, Teal.Glow), -21, 25);
        site.Set(Marsh.StiltHut(), 25, 22, 1.25f, yaw: 3.95f);
        site.Set(Trees.Dead(9, 9, new(0x5a5450, 0x948e80)), 4, 36.5f, 1.6f, footing: Footing.Cover);
        site.Set(Camp.Tent(), 25, -17, 1.2f, yaw: -0.9f);
        site.Set(Camp.Fire(), CampFire.X, CampFire.Z);
    }

    static void FillBog(Site site, Hazard bog)
    {
        site.Pool(bog, new(Paint.Gloss(0x6a4a72), 0x3c2a4c));
        // The cast drops the fraction: radii of 3.6, 4 and 2.7 give 10, 12 and 8 bubbles.
        int bubbles = (int)(bog.Radius * 3);
        var skin = new Paint(Colors.Rgb(0xa070b0), Finish.Glow, Pulse: 0.6f);
        for (int bubble = 0; bubble < bubbles; bubble++)
        {
            // Three quarters of the radius keeps the bubbles clear of the rim that is set below.
            var center = bog.Center + Plan.Seed(bubble, bubbles, bog.Radius * 0.75f);
            // Hashing the position instead of rolling dice gives a bubble the same size on every
            // build. The dome is a profile of radius and height: at size 0.2 it starts 0.2 wide,
            // narrows to 0.144 at a height of 0.124 and closes at 0.18.
            float size = 0.14f + 0.2f * Shaping.Hash(center);
            (float, float)[] dome = [(size, 0), (size * 0.72f, size * 0.62f), (0, size * 0.9f)];
            // Bubbles are lifted to the pool's own level, since the bog's center need not lie on
            // its surface. Three profile points make two bands, the lower one darker.
            site[Stratum.Paving].Lathe(center with { Y = Terrain.PoolLevel }, dome, 6, [skin * 0.8f, skin]);
        }

        var toadstool = Marsh.Mushroom(0.75f, 0.5f, Rose.Cap, Rose.Glow);
        site.Rim(bog, toadstool, Rocks.Small(Slimy)[1], Marsh.Reeds());
    }

    static void PlantBorder(Site site)
    {
        var dead = Trees.Dead(3, 6, new(0x4a4440, 0x7a7468));
        var (one, other) = (Marsh.Mangrove(1), Marsh.Mangrove(4));
        site.Thicket(380, near: [one, one, other, other, dead], far: [Marsh.Mangrove(2, mossy: false)]);

        var (fern, reeds) = (Plants.Fern(), Marsh.Reeds());
        var bush = Plants.Bush(1, new(0x35603f, 0x7aa456));
        site.Hedge(120, bush, bush, fern, reeds, Marsh.Mushroom(1.1f, 0.7f, Teal.Cap, Teal.Glow));
        site.Litter(60, fern, reeds, reeds, Marsh.Mushroom(0.8f, 0.55f, Teal.Cap, Teal.Glow));
        site.RopeOffOpenings();
    }

    void LayGround(Site site)
    {
        site.Sheet(GroundAt);
        site.Plates(new(Size: 1, Lift: 0.04f), (spot, chance) => WaterAt(Wetness(spot), chance));
        // The arms are tried from the top, so the order matters. Sedge is thickest in a belt along
        // the shore, wetness 0.2 to 0.55, which reaches slightly into the water; deeper water has
        // none, and dry ground varies in patches from 0.22 to 0.72.
        float Lushness(Vector3 spot) => Wetness(spot) switch
        {
            > 0.55f => 0,
            > 0.2f => 1,
            _ => 0.22f + 0.5f * Maths.SmoothStep(0.5f, 0.65f, Noise.At(spot, 0.24f, 40)),
        };
        site.Sow(Sedge, Lushness, GroundAt);
        // On water the flecks have one fixed green; on land they take the ground's own colour,
        // between 0.8 and 1.1 times as bright.
        site.Fleck(1400, pebbles: 0.06f, (spot, chance) => Wetness(spot) > WaterLine ? 0x86b05a : GroundAt(spot) * (0.8f + 0.3f * chance));
    }

    /// <summary>A piece of a puddle: a dark rim, darker water toward the middle, and a pale gleam here and there.</summary>
    static GroundPlate? WaterAt(float wetness, float chance)
    {
        // The rim spans wetness from WaterLine to this value, so raising it widens the dark band
        // inward.
        const float RimEnd = 0.62f;

        // The rim is tested before the gleam, which keeps gleams off the shore. Open water darkens
        // inward: at a chance of 0.5, wetness 0.82 gives a shade of 0.48 and wetness 1 gives 0.91,
        // while chance makes neighbouring plates differ a little.
        return wetness switch
        {
            <= WaterLine => null,
            < RimEnd => new(Paint.Gloss(0x3c4a3c)),
            _ when chance > 0.86f => new(Paint.Gloss(0x86b0a0)),
            _ => new(new Shades(Paint.Gloss(0x5c8878), 0x2c5a62)[2.4f * (wetness - RimEnd) + 0.3f * (chance - 0.5f)]),
        };
    }

    /// <summary>
    /// Later mixes cover earlier ones: dry patches first, then mud, which is at its darkest by the
    /// water's edge, then the stain round the bogs, and last the green of the border. It is an
    /// instance method because it reads Hazards.
    /// </summary>
    Paint GroundAt(Vector3 spot) =>
        new Shades(0x4e7444, 0x82984e)[Maths.SmoothStep(0.3f, 0.7f, 0.7f * Noise.At(spot, 0.15f) + 0.3f * Noise.At(spot, 0.5f))]
            .Mix(0xa88a5a, Maths.SmoothStep(0.45f, 0.58f, Noise.At(spot, 0.12f, 30)))
            .Mix(0x54503a, 0.85f * Maths.SmoothStep(0.1f, 0.5f, Wetness(spot)))
            .Mix(0x5c4a54, 0.8f * Hazards.Max(bog => bog.Nearness(spot, 2)))
            .Mix(0x4a6444, 0.8f * Maths.SmoothStep(29, 40, Arena.Edge(spot)));
}
