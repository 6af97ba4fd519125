/*
 * Describes and builds one battle area: overridden properties supply its fixed spots, hazards,
 * lights and sky, while Build fills a Site with models and ground. SetLandmarks has to run before
 * PlantJungle, because it reserves the clearing round the pyramid that the trees must leave free.
 * Overgrowth steers both the gaps in the paving and the density of the weeds, so greenery thickens
 * where stones go missing. Lanterns and glows repeat the coordinates of the models they belong to,
 * so they must be moved by hand along with them.
 */
namespace Zelko.Content;

/// <summary>The square of an old city in the jungle: broken paving, steles, pits of stakes, and two idols before a pyramid.</summary>
sealed class Ruin : Place
{
    /// <summary>
    /// PyramidFoot is read by Relief, the model and the reserved clearing; CampFire by the model,
    /// its light and its smoke. Moving either here moves all of these together.
    /// </summary>
    static readonly Vector3 PyramidFoot = new(0, 0, 56), CampFire = new(-22, 0, -15);
    static readonly Stone Rubble = new(new(0x857f6c, 0xb8b098), Masonry.Moss, CapFrom: 0.85f, Boxiness: 1);
    static readonly Paint Jade = 0x48e0b0;
    static readonly Grass Weeds = new(4950, 0.36f, 0x9cc24a, 0.5f, 0xff8aa0, 0xffd060);

    public override string Name => "Ruin";
    /// <summary>
    /// The X and Z are those of the two idols in SetLandmarks and have to follow them.
    /// </summary>
    public override (Vector3 West, Vector3 East) Landmarks => (new(-24, 6, 22), new(24.5f, 6, 24));
    public override Vector3[] Openings { get; } = [new(0, 0, 34), new(31, 0, 2), new(-31, 0, 6), new(0, 0, -34)];
    public override Hazard[] Hazards { get; } = [new(HazardKind.Spikes, -14.5f, 6, 2.7f), new(HazardKind.Spikes, 14, -4, 2.4f)];
    /// <summary>
    /// Each lantern shares its X and Z with a stele in SetCover. The three steles without one have
    /// a jade glow instead, 2.4 nearer the lane: the stele at (-8, -3) is lit from (-5.6, -3).
    /// </summary>
    public override Lantern[] Lanterns { get; } = [new(-8, 12, 1.7f), new(20, 11, -1.7f), new(-20, -8, 1.4f)];
    public override Paint[] Flags { get; } = [0x3fa88a, 0xd8a04a, Masonry.Ochre];

    /// <summary>The signs on the steles beside the lane, the camp's fire, the idols' eyes and the shrine.</summary>
    protected override NightLight[] Glows =>
    [
        new(new(-5.6f, 1.8f, -3), Jade, 8, 1.5f), new(new(6.1f, 1.8f, 5), Jade, 8, 1.5f), new(new(5.6f, 1.8f, 20), Jade, 8, 1.5f),
        new(CampFire + Vector3.UnitY, Camp.Firelight, 12, 2.8f),
        new(new(-20.5f, 5, 19), Jade, 10, 1.5f), new(new(22.5f, 5, 19.5f), Jade, 10, 1.5f), new(new(0, 16, 51), Camp.Windowlight, 14, 2),
    ];

    public override Atmosphere MakeAtmosphere() => new()
    {
        SunLight = new(1.42f, 1.24f, 0.84f),
        SkyLight = new(0.35f, 0.45f, 0.5f),
        GroundLight = new(0.27f, 0.28f, 0.17f),
        FogColor = new(0.66f, 0.78f, 0.6f),
        FogStart = 24,
        FogEnd = 135,
        Horizon = Colors.Rgb(0xf4f2c1),
        MiddleSky = Colors.Rgb(0xa8dbd1),
        Zenith = Colors.Rgb(0x4293bc),
    };

    public override void FillAir(SceneNode air)
    {
        air.Drift(MoteShape.Spark, 120, 0.022f, new(0.1f, 0.08f, 0.05f), new(0xc8ff90, 0xfff6a0));
        air.Drift(MoteShape.Leaf, 26, 0.07f, new(0.5f, -0.5f, 0.2f), new(0xe8c04a, 0x9ac040));
        air.Smoke(OnGround(CampFire, 0.8f));
    }

    public override void Build(Site site)
    {
        SetCover(site);
        SetLandmarks(site);
        PlantJungle(site);
        LayGround(site);
        site.Mountains(new(195, 16, 44, new(0x4f8a78, 0x8fba9a), 0xe4ecc8));
        site.Clouds(10, 52, 86, new(0xb8d0d0, 0xfffbe8));
    }

    protected override float Relief(Vector3 spot)
    {
        // Hills begin at an Edge of 33, but the pyramid stands at 56 and would sit on a slope. The
        // factor in the next statement holds them at zero within 18 of its foot and gives them
        // full height from 30 on.
        float hills = Maths.SmoothStep(33, 62, Arena.Edge(spot)) * (3 + 6 * Noise.At(spot, 0.05f));
        return 0.4f * (Noise.At(spot, 0.08f, 5) - 0.5f) + hills * Maths.SmoothStep(18, 30, Plan.Apart(spot, PyramidFoot));
    }

    void SetCover(Site site)
    {
        (float X, float Z, int Blocks)[] steles = [(-8, -3, 3), (8.5f, 5, 2), (-8, 12, 5), (8, 20, 5), (-20, -8, 3), (20, 11, 4)];
        foreach (var (x, z, blocks) in steles)
            site.Set(Masonry.Stele(blocks), x, z, 1.05f, yaw: site.Dice.Between(-0.2f, 0.2f));
        site.Set(Masonry.FallenPillar(), 18, -14, 1.05f, yaw: 0.7f);

        // Hazards also drives the gaps in the paving in LayGround, so a pit that is moved in that
        // list takes its stakes and its gap along.
        foreach (var pit in Hazards)
        {
            site.Pool(pit, new(0x4a4436, 0x2a2c28));
            site.Set(Masonry.Spikes(pit.Radius), pit.X, pit.Z, footing: Footing.None, sink: 0);
        }
    }

    static void SetLandmarks(Site site)
    {
        site.Set(Masonry.Idol(horned: true), -24, 22, 1.2f, yaw: 2.3f);
        site.Set(Masonry.Idol(horned: false), 24.5f, 24, 1.25f, yaw: 3.05f);
        site.Set(Camp.Tent(), -25, -18, 1.2f, yaw: 0.9f);
        site.Set(Camp.Fire(), CampFire.X, CampFire.Z);
        site.Set(Masonry.Pyramid(), PyramidFoot.X, PyramidFoot.Z, yaw: 0, footing: Footing.Cover);

        // No tree may hide the pyramid.
        site.Take(PyramidFoot, 15);
        // A mirrored pair that flanks the northern opening at (0, 34); the reserved spots lie a
        // little outside and behind the steles.
        foreach (int side in (int[])[-1, 1])
        {
            site.Set(Masonry.Stele(6), side * 6.4f, 36, yaw: 0);
            site.Take(Plan.Spot(side * 8, 38), 3);
        }
    }

    static void PlantJungle(Site site)
    {
        var (tall, low, oak) = (Trees.Palm(new(1.3f, 5.6f, 0.2f)), Trees.Palm(new(0, 4.1f, 0.5f)), Trees.Oak(110));
        site.Thicket(440, near: [tall, tall, low, oak, oak, Trees.Lime(110)], far: [Trees.Oak(60), Trees.Lime(60)]);

        var (fern, stones) = (Plants.Fern(), Rocks.Small(Rubble));
        var bush = Plants.Bush(2, new(0x2f6a38, 0x86b844), berries: 0xff6a8a);
        site.Hedge(116, bush, bush, fern, Rocks.Rock(5, new(1.2f, 0.9f, 1), 36, Rubble));
        site.Litter(50, fern, stones[0], stones[1]);
        site.RopeOffOpenings();
    }

    void LayGround(Site site)
    {
        site.Sheet(GroundAt);
        site.Plates(new(Size: 2, Lift: 0.06f, Depth: 0.14f, IsLaid: true), (spot, chance) =>
        {
            // Chance shifts the growth by up to a quarter either way, which frays the edge of the
            // paving. With an Overgrowth of 0.6, a chance of 0.3 gives 0.5, a mossy plate, and a
            // chance of 0.9 gives 0.8, a gap. Where Overgrowth is 0 the sum cannot pass 0.25, so
            // plates are missing there only beside a pit.
            float overgrown = Overgrowth(spot) + 0.5f * (chance - 0.5f);
            if (overgrown > 0.75f || Hazards.Any(pit => pit.Nearness(spot, 1.6f) > 0.1f))
                return null;

            var stone = new Shades(0x98927a, 0xb8ae92)[chance];
            return new(chance > 0.93f ? stone.Mix(Masonry.Ochre, 0.18f) : stone.Mix(Masonry.Moss, overgrown > 0.45f ? 0.32f : 0.04f), 0.1f);
        });
        // A density of 0.04 remains even on whole paving; it climbs to 0.94 where Overgrowth
        // reaches 0.9.
        site.Sow(Weeds, spot => 0.04f + 0.9f * Maths.SmoothStep(0.5f, 0.9f, Overgrowth(spot)), GroundAt);
        site.Fleck(700, pebbles: 0.25f, (spot, chance) => new Shades(0x7a8a44, 0xb8a070)[chance]);
    }

    /// <summary>0 where the paving is whole, as on the way to the pyramid; 1 where the jungle has taken it back.</summary>
    static float Overgrowth(Vector3 spot)
    {
        float patches = MathF.Max(Maths.SmoothStep(0.42f, 0.75f, Noise.At(spot, 0.12f, 7)), Maths.SmoothStep(26, 33, Arena.Edge(spot)));
        // This factor overrules the patches near the Z axis: within 2 of it the result is 0, which
        // keeps the lane to the pyramid paved, and at 4 the growth is halved.
        return patches * Maths.SmoothStep(2, 6, MathF.Abs(spot.X));
    }

    static Paint GroundAt(Vector3 spot) =>
        new Shades(0x54843c, 0x7ea446)[Maths.SmoothStep(0.3f, 0.7f, 0.7f * Noise.At(spot, 0.16f) + 0.3f * Noise.At(spot, 0.5f))]
            .Mix(0x3a663c, 0.8f * Maths.SmoothStep(28, 39, Arena.Edge(spot)));
}
