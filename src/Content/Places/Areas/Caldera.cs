/*
 * Describes one place of battle, a volcanic basin, through overrides of Place: fixed spots and
 * hazards, light and air, and Build for the solid parts. Build sets props and hazards, raises the
 * cliff, and uses the corner function that the cliff returns to run lava veins along it. Hazards
 * drive the ground as well: Heat turns nearness to them into embers, sunken ground and dark crust.
 * The fall, the wall's firelight and the veins share FallFoot and VeinedSides, so shape and glow
 * agree.
 */
namespace Zelko.Content;

/// <summary>The floor of a caldera at dusk: violet sand and crust, glowing crystals, and a fall of lava from the north wall.</summary>
sealed class Caldera : Place
{
    /// <summary>
    /// Origin of the fall's mesh and centre of the firelight on the wall. The lava pool at (0, 35),
    /// the night light at z = 28 and the plume at z = 32 have their own numbers and must be moved
    /// along by hand.
    /// </summary>
    static readonly Vector3 FallFoot = new(0, 0, 36);

    /// <summary>The sides of the wall down which lava trickles.</summary>
    static readonly int[] VeinedSides = [3, 12, 35, 46, 60, 67, 80, 89];

    static readonly Shades Basalt = new(0x6a5a78, 0xa892a0);
    static readonly Shades WallRock = new(0x54445f, 0x967a8a);
    static readonly Shades Turquoise = new(new Paint(Colors.Rgb(0x2aa6b8), Finish.Glow, Pulse: 0.2f), 0x9af8ee);
    static readonly Shades Amethyst = new(new Paint(Colors.Rgb(0x6a4ac0), Finish.Glow, Pulse: 0.2f), 0xd0b0ff);

    /// <summary>Turquoise where X is even, and amethyst where it is odd.</summary>
    static readonly (int X, int Z)[] Crystals = [(-24, 5), (-21, 22), (-29, 19), (24, -18), (17, -22), (-15, -22), (27, 24)];

    public override string Name => "Lava2";
    public override Climate Climate => Climate.Barren;
    public override bool HasStarsByDay => true;
    public override (Vector3 West, Vector3 East) Landmarks => (new(-27, 4, 12), new(27, 5, 12));
    public override Vector3[] Openings { get; } = [new(33, 0, -6), new(-32, 0, -12), new(1, 0, -33)];

    /// <summary>
    /// Heat reads this list, so moving a hazard also moves the embers and crust around it. The list
    /// must not be empty, since Heat takes a maximum over it.
    /// </summary>
    public override Hazard[] Hazards { get; } =
    [
        new(HazardKind.Lava, 0, 35, 7), new(HazardKind.Lava, -17, 0, 3.4f), new(HazardKind.Lava, 15.5f, 19, 3),
        new(HazardKind.Vent, 15, -9, 1.3f), new(HazardKind.Vent, -9, 19, 1.3f),
    ];

    /// <summary>
    /// These share their x and z with three of the columns in SetProps, at (8.5, -2), (-9, -7) and
    /// (-8, 9). Move column and lantern together.
    /// </summary>
    public override Lantern[] Lanterns { get; } = [new(8.5f, -2, -1.7f), new(-9, -7, 1.3f), new(-8, 9, 1.7f)];
    public override Paint[] Flags { get; } = [0xe0d0d8, 0x8a3a4a, 0x5a4a80];

    /// <summary>The fall and the crystals.</summary>
    protected override NightLight[] Glows =>
    [
        new(new(0, 6, 28), Volcanic.Shine, 20, 3), new(new(-24.5f, 3, 10), 0x38d8ff, 13, 2.5f),
        .. Crystals.Select(spot => new NightLight(new(spot.X, 1.5f, spot.Z), spot.X % 2 == 0 ? 0x38d8ff : 0x9a6aff, 8, 1.8f)),
    ];

    public override Atmosphere MakeAtmosphere() => new()
    {
        Dust = EffectLayers.EffectPalettes.Ash,
        SunLight = new(1.2f, 0.9f, 0.84f),
        SkyLight = new(0.44f, 0.4f, 0.58f),
        GroundLight = new(0.68f, 0.36f, 0.3f),
        RimLight = new(0.75f, 0.36f, 0.18f),
        FogColor = new(0.42f, 0.2f, 0.26f),
        FogStart = 26,
        FogEnd = 120,
        Horizon = Colors.Rgb(0xf9936b),
        MiddleSky = Colors.Rgb(0xb26084),
        Zenith = Colors.Rgb(0x332860),
        GlowDirection = new(-0.1f, 0.2f, 0.97f),
        GlowColor = Colors.Rgb(0xff7333),
        GlowStrength = 0.35f,
        SunDisc = 0,
    };

    public override void FillAir(SceneNode air)
    {
        Volcanic.Sparks(air, 200);
        air.Drift(MoteShape.Flake, 50, 0.03f, new(0.3f, -0.3f, 0.1f), new(0x6a5a78, 0xb8a8bc));
        // Steam in front of the fall. Rise sets the plume's two colours from the shades, so a
        // colour given in the initializer would be overwritten.
        air.Rise(new(0, 0, 32), new(0xb07a90, 0xffb080), new() { Height = 13, Size = 2.2f, Speed = 0.1f, Opacity = 0.18f });
    }

    public override void Build(Site site)
    {
        SetProps(site);
        Volcanic.SetHazards(site, new(0x4c4056, 0x8c7886));
        // The cliff has to stand before the veins are drawn, because cornerAt, which gives the
        // wall's corners by side and step, is its result.
        var cornerAt = site.Cliff(
            angle => 15 + 6 * Noise.At(Plan.Around(angle), 1.6f, 7, 7),
            [(0, 0), (0.6f, 0.2f), (-0.2f, 0.45f), (-2, 0.72f), (-4, 0.95f), (-1.5f, 1.06f), (12, 0.9f), (22, 0)],
            WallAt);
        site.Stand(LavaFall(), Footing.None);
        foreach (int side in VeinedSides)
            LavaVein(site[Stratum.Props], side, cornerAt);
        site.RopeOffOpenings();
        LayGround(site);
        site.Mountains(new(190, 26, 56, new(0x4a3a66, 0x8a5a7a), 0xed8570));
        site.Clouds(9, 66, 98, new(0x8a4a70, 0xf0907a));
    }

    /// <summary>
    /// Gentle bumps, shifted down by half so that they go both ways around zero, plus a rise toward
    /// the rim: nothing up to an edge distance of 34, 1 at 42, and the full 2 from 50.
    /// </summary>
    protected override float Relief(Vector3 spot) =>
        0.7f * (Noise.At(spot, 0.08f, 5) - 0.5f) + 2 * Maths.SmoothStep(34, 50, Arena.Edge(spot));

    static void SetProps(Site site)
    {
        // Three columns are made once and set down several times at different scales. Changing one
        // of these shapes changes it at all its spots.
        var low = Rocks.Columns(5, 1, 0.9f, 2.8f, Basalt);
        var broad = Rocks.Columns(6, 2, 0.75f, 3.6f, Basalt);
        var tall = Rocks.Columns(7, 1, 1.05f, 3.2f, Basalt);
        site.Set(low, 8.5f, -2);
        site.Set(broad, -8, 9, 0.95f);
        site.Set(tall, 9, 11);
        site.Set(low, -9, -7, 0.9f);
        site.Set(broad, 21, 5);
        site.Set(tall, -20, 17, 1.1f);
        site.Set(broad, -10, 35, 1.4f);
        site.Set(tall, 10, 35, 1.5f);
        // The arch and the large crystals below stand at x = 27 and x = -27, z = 12, the same
        // spots that Landmarks names.
        site.Set(Rocks.Arch(3, 13, 8.5f, 1.7f, new(new(0x8a7090, 0xc0a4b0))), 27, 12, yaw: 1.19f, footing: Footing.Archway, sink: 0.3f);
        site.Set(Rocks.Crystals(3, 9, 7.5f, Turquoise), -27, 12, 1.15f);

        Sculpture[] crystals = [Rocks.Crystals(4, 5, 2, Turquoise), Rocks.Crystals(5, 4, 1.7f, Amethyst)];
        // Even X picks index 0, turquoise, as Glows does for its light. Abs is needed because -21
        // % 2 is -1 in C#, which is no valid index.
        foreach (var (x, z) in Crystals)
            site.Set(crystals[Math.Abs(x) % 2], x, z, site.Dice.Between(0.9f, 1.3f));
        site.Hedge(30, crystals[0], crystals[1], Rocks.Rock(5, new(1.3f, 1, 1.1f), 40, new(WallRock)));
        site.Litter(22, Rocks.Crystals(6, 3, 1.3f, Turquoise), Rocks.Crystals(7, 3, 1.2f, Amethyst));
    }

    // The fall lights up the rock beside it, and so does a vein.
    static Paint WallAt(LoftFace face)
    {
        // The limits run backwards so that light fades with distance: the full 0.55 within 4 of
        // the foot, about 0.28 at 10.5, none beyond 17.
        float firelight = 0.55f * Maths.SmoothStep(17, 4, Plan.Apart(face.Center, FallFoot));
        // A vein runs along the edge between two sides, so both must glow: vein 12 lights sides 12
        // and 11. The light falls from 0.18 at ring 0 to 0.06 at ring 3, and Max discards it where
        // it turns negative or the fall is brighter.
        if (VeinedSides.Contains(face.Side) || VeinedSides.Contains(face.Side + 1))
            firelight = MathF.Max(firelight, 0.18f - 0.04f * face.Ring);
        return WallRock[0.5f + 0.45f * face.Normal.Y + 0.25f * Shaping.Hash(face.Center)].Mix(0xff7a3a, firelight);
    }

    // A trickle of lava along the wall's edges, from a crack somewhere up there to its foot; every other one has a branch.
    static void LavaVein(Sculpture model, int side, Func<int, int, Vector3> cornerAt)
    {
        // The crack lies at step 3, 4 or 5, depending on the side: 3 gives 3, 46 gives 4, 35 gives
        // 5. The course takes top + 1 corners, as the foot counts too.
        int top = 3 + side % 3;
        float width = 0.16f + 0.28f * Noise.Cell(side, 5);
        Trickle(model, width, [.. Enumerable.Range(0, top + 1).Select(step => cornerAt(side, step))]);
        // The branch leaves the vein at step 1 and climbs to the next edge, at 0.6 of the width.
        // Sides 12, 46, 60 and 80 have one.
        if (side % 2 == 0)
            Trickle(model, width * 0.6f, [cornerAt(side, 1), cornerAt(side + 1, 2), cornerAt(side + 1, 3)]);
    }

    static void Trickle(Sculpture model, float width, Vector3[] course)
    {
        // Courses start at the lower end, so a trickle is widest and hottest there, and thins to
        // nothing at the crack. Tube needs one width and one paint per point, hence the course's
        // length in both.
        float[] widths = [.. Shaping.Steps(width, 0, course.Length)];
        Paint[] paints = [.. Shaping.Steps(0.85f, 0.1f, course.Length).Select(heat => Volcanic.Lava[heat] with { Pulse = 1 })];
        model.Tube(course, widths, 5, paints, caps: false);
    }

    // A curtain of glowing strands that falls free from the wall's lip; their pulse makes it run.
    static Sculpture LavaFall()
    {
        const int Strands = 11;
        (float Height, float Out, float HalfWidth)[] course =
        [
            (-0.5f, -6.4f, 6), (0.9f, -5.8f, 4.4f), (7, -5.4f, 3.6f), (13, -5.2f, 3.1f),
            (17, -4.8f, 2.8f), (19, -3.6f, 2.7f), (19.6f, -1, 2.6f), (19.6f, 6, 2.6f),
        ];

        // Eleven strands need twelve corner lines, so strand runs from 0 to 11 here, and across
        // from -1 to 1. The first step lies below the ground and the last runs back over the lip,
        // which hides both ends of the sheet.
        Corner CornerAt(int strand, int step)
        {
            float across = 2f * strand / Strands - 1;
            // The curve is -1 in the middle and 0 at the sides, so the curtain bellies out toward
            // the arena. Even and odd lines differ by 0.38, which folds it into strands.
            float bulge = across * across - 1 + (strand % 2 == 0 ? 0.28f : -0.1f);
            var (height, outward, halfWidth) = course[step];
            return new(FallFoot + new Vector3(across * halfWidth, height * Noise.Vary(strand, 9, 0.04f), outward + bulge), 0);
        }

        var model = new Sculpture();
        model.Sheet(Strands + 1, course.Length, CornerAt, (strand, step) =>
        {
            // Faces lie between corner lines, hence the half: strand 5 is the exact middle at 0,
            // and strand 0 is at about -0.91. Before the noise, heat drops from 0.95 in the middle
            // to about 0.37 at the sides.
            float fromMiddle = 2 * (strand + 0.5f) / Strands - 1;
            float cooling = 0.7f * fromMiddle * fromMiddle + 0.4f * Noise.Cell(strand, 5) + 0.15f * Noise.Cell(strand, step);
            return Volcanic.Lava[0.95f - cooling] with { Pulse = 1 };
        });
        return model;
    }

    void LayGround(Site site)
    {
        // The ground is fully sunk at a heat of 0.4, just before embers begin above 0.42, so the
        // glow lies at the bottom of the hollow.
        site.Sheet(
            spot => Heat(spot) > 0.42f && Arena.Edge(spot) < 35 ? Volcanic.Embers[Heat(spot)] : SandAt(spot),
            step: 1.75f,
            sinkAt: spot => 0.16f * Maths.SmoothStep(0.15f, 0.4f, Heat(spot)));
        site.Plates(new(Size: 2.2f, Lift: 0.05f, Depth: 0.26f), (spot, chance) =>
        {
            float heat = Heat(spot);
            // Crust forms near heat or in patches of noise. Chance moves both limits, heat from
            // 0.04 to 0.1 and noise from 0.56 to 0.66, which frays the borders. Returning null
            // leaves the spot without a plate.
            bool crusted = heat > 0.04f + 0.06f * chance || Noise.At(spot, 0.12f, 33) > 0.56f + 0.1f * chance;
            if (!crusted || Arena.Edge(spot) > 36 || Basin(spot) > 0.35f)
                return null;

            return Volcanic.Crust(new Shades(0x6e5e76, 0x88768e)[chance], heat);
        });
        site.Fleck(880, pebbles: 0.5f, (spot, chance) => SandAt(spot) * (0.74f + 0.38f * chance));
    }

    /// <summary>
    /// The nearest or strongest hazard counts alone, so overlapping ones do not add up. The reach
    /// grows with the radius: 8.4 for the pool of 7, and 4.41 for a vent of 1.3.
    /// </summary>
    float Heat(Vector3 spot) => Hazards.Max(hazard => hazard.Nearness(spot, 3.5f + hazard.Radius * 0.7f));

    /// <summary>
    /// Broad noise weighs 0.7 and fine noise 0.3, which sum to 1. The smooth step then pushes the
    /// mix toward its ends, so that the two sands form patches.
    /// </summary>
    static Paint SandAt(Vector3 spot) =>
        new Shades(0x8e7a8a, 0xae989a)[Maths.SmoothStep(0.3f, 0.7f, 0.7f * Noise.At(spot, 0.14f) + 0.3f * Noise.At(spot, 0.5f))];
}
