/*
 * Builds an area of separate islands whose look and walking surface are kept apart: Height follows
 * the visible tops, while FloorHeight is flat. Three island lists play different roles: Landings
 * carry grass, camp and trees level with the floor, Crags also block movement, and Sights are
 * scenery. Build floats them all, then adds props, the ring of pillars, bare patches and meadow,
 * and last the cloud sea, mountains and clouds. Relief looks through all three lists, whereas
 * IsInland knows only the Landings, so paths and meadow stay off the others.
 */
namespace Zelko.Content;

/// <summary>Islands above a sea of clouds. Hunters fly on an unseen floor at height 0, within a ring of pillars and flags.</summary>
sealed class SkyIslands : Place
{
    /// <summary>Just under the floor: what is set down on these islands seems to stand on the grass.</summary>
    const float Level = -0.06f;

    /// <summary>
    /// Has to lie below every island top, the lowest being -12, so that any island wins the Max in
    /// Relief. It is also deeper than the cloud sea at -27.
    /// </summary>
    const float Abyss = -60;

    static readonly Stone Sandstone = new(new(0x8a7a6c, 0xc8b8a0), Cap: 0x8ab04e);
    static readonly Grass Meadow = new(4800, 0.32f, 0xbcd25a, 0.4f, 0xfff2c0, 0xff8a5a, 0xd59aff);

    /// <summary>Home and the two with the nests.</summary>
    static readonly Island[] Landings = [new(0, -21, 10.8f, Level), new(-19, 14.5f, 7, Level), new(18.5f, 17.5f, 6.5f, Level)];

    /// <summary>Their rock hangs through the floor and gives cover.</summary>
    static readonly Island[] Crags = [new(-9, 4, 2.5f, 1.9f), new(11, 6, 2.7f, 2.3f), new(-24, -10, 2.8f, 2.4f), new(25, -8, 2.6f, 2)];

    /// <summary>Deep below the floor or beyond the border.</summary>
    static readonly Island[] Sights =
    [
        new(0, 14, 7, -9), new(-18, -4, 4.5f, -8), new(18, -7, 5, -12),
        new(-40, 42, 9, 7), new(29, 46, 8, 7), new(-4, 66, 14, 4), new(54, -18, 9, 4), new(-52, -26, 8, 6), new(12, -56, 10, 3),
    ];

    /// <summary>
    /// Static fields are initialised in the order they are written, so this line must stay below
    /// the three lists; above them it would spread null and the type would fail to load.
    /// </summary>
    static readonly Island[] Every = [.. Landings, .. Crags, .. Sights];

    public override string Name => "Sky";
    public override Climate Climate => Climate.Barren;
    public override (Vector3 West, Vector3 East) Landmarks => (new(-20, 12, 33), new(29, 12, 46));
    /// <summary>
    /// The first two share their X and Z with the boulders in SetProps, the last two with the first
    /// two Crags.
    /// </summary>
    public override Lantern[] Lanterns { get; } = [new(-6.3f, -15.5f, 1.2f), new(7, -25, -0.8f), new(-9, 4, 2), new(11, 6, -2)];
    public override Paint[] Flags { get; } = [0x2f7f88, Camp.Cream, Camp.Amber];

    public override Atmosphere MakeAtmosphere() => new()
    {
        SkyLight = new(0.42f, 0.52f, 0.66f),
        GroundLight = new(0.44f, 0.46f, 0.52f),
        RimLight = new(0.12f, 0.15f, 0.2f),
        FogColor = new(0.8f, 0.84f, 0.86f),
        FogStart = 30,
        FogEnd = 170,
        MistTop = -9,
        MistDepth = 24,
        MistStrength = 0.95f,
        Horizon = Colors.Rgb(0xe8eee8),
        MiddleSky = Colors.Rgb(0x99d1ed),
        Zenith = Colors.Rgb(0x2d75cc),
    };

    public override void FillAir(SceneNode air)
    {
        air.Drift(MoteShape.Leaf, 36, 0.06f, new(2, -0.2f, 0.7f), new(0xa8c850, 0xfff0c0));
        new SceneNode("Passing clouds", air).Add(new Motes
        {
            Shape = MoteShape.Cloud,
            Count = 18,
            Size = 2.6f,
            Speed = new(2.6f, 0, 0.9f),
            Box = new(90, 8, 90),
            Floor = -16,
            SecondColor = Colors.Rgb(0xb0c6e2),
        });
    }

    public override float Height(Vector3 spot) => Relief(spot);

    /// <summary>
    /// Independent of the islands: over a gap Height gives -60 while this still gives 0, so hunters
    /// can cross.
    /// </summary>
    public override float FloorHeight(Vector3 spot) => 0;

    public override void Build(Site site)
    {
        foreach (var island in Landings.Concat(Sights))
            site.Float(island, GrassAt);
        // Crags differ from the other islands in three ways: a solid footing, a bush merged into
        // the model, and a blocking outline slightly wider than the rock, 2.625 for a radius of
        // 2.5. The bush is sunk by 0.14 so that its base does not hover over the top.
        foreach (var crag in Crags)
        {
            var growth = new Sculpture();
            growth.Add(Bush(), Plan.Placement(crag.Top - Vector3.UnitY * 0.14f, 0.9f, site.Dice.Angle()));
            site.Float(crag, GrassAt, Footing.Solid, growth);
            site.Block(Outlines.Round(Maths.Flat(crag.Top), crag.Radius * 1.05f, 12));
        }

        SetProps(site);
        RaiseBorder(site);
        site.Plates(new(Size: 1.2f, Lift: 0.03f), (spot, chance) => IsBare(spot, chance)
            ? new(new Shades(0xa8885e, 0xc0a074)[chance])
            : null);
        // Meadow grows in noisy patches and stops 0.3 short of the shore; density is 0 on Crags
        // and Sights.
        site.Sow(Meadow, spot => IsInland(spot, 0.3f) ? 0.9f * Maths.SmoothStep(0.35f, 0.6f, Noise.At(spot, 0.26f, 40)) : 0, GrassAt);
        site.CloudSea(level: -27, new(0x8cb0de, 0xf8f6f2), haze: 0xe2eaec);
        site.Mountains(new(215, -12, 48, new(0x7d92b8, 0xb8c8dc), 0xe2eaec) { SnowLine = 22, Foot = -40 });
        site.Clouds(10, 30, 74, new(0xb0c8e4, 0xfffaf0));
        site.Clouds(18, -20, -2, new(0xa4c0e4, 0xfffaf0));
    }

    /// <summary>
    /// The highest island under the spot wins, so a crag's top at 2 hides a sight at -12 that
    /// reaches below it. Without any island the result is Abyss.
    /// </summary>
    protected override float Relief(Vector3 spot) => Every.Max(island => island.Carries(spot) ? island.Height : Abyss);

    static bool IsInland(Vector3 spot, float margin) => Landings.Any(island => island.Carries(spot, margin));

    /// <summary>
    /// Chance only frays the edges of a patch: noise of 0.62 or less never gives bare earth, while
    /// at 0.7 a chance of 0.2 falls short with 0.724 and a chance of 0.5 passes with 0.76.
    /// </summary>
    static bool IsBare(Vector3 spot, float chance) => IsInland(spot, 1.6f) && Noise.At(spot, 0.16f, 5) + 0.12f * chance > 0.74f;

    static Paint GrassAt(Vector3 spot) =>
        new Shades(0x5a9238, 0x88b64a)[Noise.At(spot, 0.2f)].Mix(0xb8b058, 0.6f * Maths.SmoothStep(0.6f, 0.85f, Noise.At(spot, 0.13f, 8)));

    static Sculpture Bush() => Plants.Bush(1, new(0x3a7238, 0x9ac050));

    static void SetProps(Site site)
    {
        var boulders = Rocks.Boulders(Sandstone);
        Sculpture[] trees = [Trees.Oak(), Trees.Lime()];
        var bush = Bush();
        site.Set(boulders[0], -6.3f, -15.5f, 0.7f);
        site.Set(boulders[1], 7, -25, 0.8f);
        site.Set(Camp.Tent(), -6, -26, yaw: 0.9f, sink: 0);
        site.Set(trees[0], -22, 17);
        site.Set(trees[1], 22, 20);
        site.Set(Buildings.Tower(0xb0a490, roof: 0x2f7f88), 29, 46, yaw: 3.7f, footing: Footing.None);
        // Set takes only X and Z, so the balloon, which hangs at a height of 7, goes straight into
        // the props' sculpture with a full placement.
        site[Stratum.Props].Add(Camp.Balloon(), Plan.Placement(new(-29, 7, 35), 1.25f));

        var fern = Plants.Fern();
        // The count grows with the radius: 10.8 gives a bound of 16.2 and thus 17 plants, 6.5
        // gives 10. Golden-angle steps spread them round the island without lining up, each 1
        // inside the shore at its own angle, and every third is a bush.
        foreach (var island in Landings)
            for (int i = 0; i < island.Radius * 1.5f; i++)
            {
                float angle = i * Shaping.GoldenAngle;
                site.Strew(i % 3 == 0 ? bush : fern, island.Top + Plan.Around(angle, island.Shore(angle) - 1), 0.45f, 0.7f);
            }
        // Sparser than on the landings, 5 pieces for a radius of 7. The remainder by 3 picks
        // boulder or tree, the remainder by 2 which one: 0 is an oak, 1 a lime, 2 the first
        // boulder, 5 the second.
        foreach (var island in Sights)
            for (int i = 0; i < island.Radius * 0.6f; i++)
            {
                var spot = island.Top + Plan.Around(i * Shaping.GoldenAngle, island.Radius * site.Dice.Between(0.45f, 0.72f));
                site.Strew(i % 3 == 2 ? boulders[i % 2] : trees[i % 2], spot, 0.7f, 1.05f);
            }
    }

    void RaiseBorder(Site site)
    {
        const int Pillars = 14;
        var mast = Vector3.UnitY * 2.4f;

        // Number 14 comes out one full turn after number 0, at the same spot, and the remainder
        // gives it the same height. That lets the last rope end exactly on the first pillar.
        Vector3 Top(int number) => Arena.OnEdge((number + 0.5f) * MathF.Tau / Pillars, Arena.Border + 2.4f)
            + Vector3.UnitY * (0.5f + 2.5f * Noise.Cell(number % Pillars, 3));

        for (int i = 0; i < Pillars; i++)
        {
            var ropes = new Sculpture();
            ropes.Stake(Top(i), mast.Y + 0.2f);
            // Each pillar owns the rope to its successor, so the ring closes without a special
            // case.
            ropes.Pennants(Top(i) + mast, Top(i + 1) + mast, Flags, sag: 1.3f, size: 0.7f);
            site.Pillar(Top(i), 1.9f * Noise.Vary(i, 4, 0.15f), ropes);
        }
    }
}
