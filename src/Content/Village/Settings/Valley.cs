namespace Zelko.Content.VillageParts;

/// <summary>The title's morning: a hunter on a mossy rock, above a valley of mist and treetops with the sun behind it.</summary>
sealed class Valley : Setting
{
    /// <summary>Where the giant stands.</summary>
    public static readonly Vector3 Lair = new(34, 0, 57);

    static readonly Vector3 Lookout = new(-3.05f, 0, 3.4f);
    static readonly Vector3 TowardSun = new Vector3(0.17f, 0.18f, 1).Unit();

    static readonly Vector3[] Ferns = [new(-5.3f, 0, 2.8f), new(-1.3f, 0, 3.6f), new(4.4f, 0, 4.4f), new(6.2f, 0, 5.6f), new(3, 0, 5.6f)];

    /// <summary>The top of the rock, on which the hunter stands.</summary>
    const float RockTop = 1.35f;

    static readonly (Vector3 Center, Vector2 HalfSize, float Thickness)[] MistBanks =
    [
        (new(4, -1.5f, 88), new(70, 6.5f), 0.55f),
        (new(-18, -2.5f, 64), new(34, 4.5f), 0.45f),
        (new(20, -3, 43), new(26, 6.5f), 0.6f),
        (new(-8, -4.5f, 34), new(20, 3.4f), 0.42f),
    ];

    public override IEnumerable<Extra> Folk =>
        [new Villager("Hunter", Lookout with { Y = RockTop }, 58, new Outfits.Rourke(), Chores.Watching) { IsNear = true }];

    public override Haze Haze { get; } =
        new(GlowFog: new(1.25f, 0.8f, 0.42f), Narrowness: 11, ClearFrom: -4, ClearAt: 30) { IsMisty = true };

    public override Atmosphere MakeAtmosphere() => new()
    {
        SunDirection = new(0.16f, 0.42f, 0.88f),
        SunLight = new(1.5f, 1, 0.5f),
        SkyLight = new(0.36f, 0.36f, 0.42f),
        GroundLight = new(0.36f, 0.24f, 0.15f),
        RimLight = new(1.1f, 0.66f, 0.3f),
        FogColor = new(0.36f, 0.52f, 0.58f),
        FogStart = 30,
        FogEnd = 130,
        MistTop = 3,
        MistDepth = 6,
        MistStrength = 0.85f,
        Horizon = new(1, 0.85f, 0.58f),
        MiddleSky = new(0.74f, 0.82f, 0.78f),
        Zenith = new(0.16f, 0.42f, 0.74f),
        GlowDirection = TowardSun,
        GlowColor = new(1, 0.7f, 0.3f),
        GlowStrength = 0.2f,
        SunDisc = 0,
        ShadowReach = 0,
    };

    public override void Build(Yard yard)
    {
        var rock = Rocks.Rock(6, new(2, 1.9f, 1.7f), 200, new(new(0x5c5a60, 0xb0a698), Cap: 0x7f9a40));
        float top = rock.Faces.Max(face => face.Center.Y);
        yard.Model.Add(rock, Plan.Placement(Lookout with { Y = RockTop - top + 0.02f }));
        PlantWoods(yard);
        Sow(yard);
        // An upright window shows the meadow down to the camera's foot.
        LayGround(yard, fine: 11, spot => spot.Z > 1.4f * MathF.Abs(spot.X) - 18 && spot.Z > -6 || spot.Z > 12);
        RaisePeaks(yard);
        FillAir(yard);
    }

    /// <summary>The ground falls away behind the rock, so that only treetops reach the horizon.</summary>
    public override float Height(Vector3 spot) =>
        1.4f * (Noise.At(spot, 0.08f, 5) - 0.5f) - 9.5f * Maths.SmoothStep(4, 22, spot.Z - 0.35f * spot.X)
        + 9 * Maths.SmoothStep(26, 70, MathF.Abs(spot.X - 4)) * Maths.SmoothStep(20, 60, spot.Z)
        + 7 * Maths.SmoothStep(75, 120, spot.Z) * Noise.At(spot, 0.03f);

    public override Paint GroundAt(Vector3 spot) => new Shades(0x4f7f34, 0x8fb048)[Noise.At(spot, 0.3f)];

    void PlantWoods(Yard yard)
    {
        var dice = yard.Dice;
        var needles = new Shades(0x2f6248, 0x6aa45a);
        var (pine, farPine) = (Trees.Pine(5, 7, needles), Trees.Pine(3, 5, needles));
        Sculpture[] near = [pine, pine, pine, Trees.Oak(), Trees.Palm(new(1.3f, 4.9f, 0.2f))];
        Sculpture[] far = [farPine, farPine, farPine, Trees.Oak(70)];
        List<Vector3> trunks = [];

        for (int attempt = 0; attempt < 460; attempt++)
        {
            float z = 17 + 90 * dice.NextSingle() * dice.NextSingle();
            var spot = Plan.Spot(dice.Between(-1, 1) * (12 + z), z);
            bool hidesGiant = Plan.Apart(spot, Lair) < 12 || spot is { X: > -5 and < 26, Z: < 31 };
            if (hidesGiant || trunks.Exists(trunk => Plan.Apart(trunk, spot) < 3.4f))
                continue;

            trunks.Add(spot);
            yard.Model.Plant(
                dice.OneOf(z < 36 ? near : far), OnGround(spot), dice.Between(1.05f, 1.6f), dice.Angle(), dice.Between(0.85f, 1.05f));
        }

        var fern = Plants.Fern();
        foreach (var spot in Ferns)
            yard.Model.Plant(fern, OnGround(spot), dice.Between(1, 1.3f), dice.Angle());
    }

    void Sow(Yard yard)
    {
        var dice = yard.Dice;
        for (int attempt = 0; attempt < 2200; attempt++)
            if (Plan.Spot(dice.Between(-11, 13), dice.Between(2, 12)) is var spot && Noise.At(spot, 0.5f, 40) > 0.3f)
                yard.Growth.Tuft(dice, OnGround(spot), dice.Between(0.2f, 0.5f), new Shades(0x4f7f34, 0x9cb84c)[dice.NextSingle()]);
    }

    static void RaisePeaks(Yard yard)
    {
        var (dice, towardLight) = (yard.Dice, new Vector3(0.8f, 0.5f, 0.1f));
        foreach (float angle in Shaping.Steps(-65, 65, 14))
        {
            yard.Skyline.Mountain(new(angle + dice.Between(-3, 3), 270, dice.Between(28, 48), 55), new(0x9ab4c4, 0xe4dcc8), towardLight);
            yard.Skyline.Mountain(new(angle + dice.Between(2, 8), 200, dice.Between(13, 26), 40), new(0x8098a6, 0xccbca0), towardLight);
        }
    }

    static void FillAir(Yard yard)
    {
        var (dice, sun) = (yard.Dice, TowardSun * 150);
        yard.Halos.Add(Halo.Light(sun, 17, new(0.42f, 0.31f, 0.17f)));
        yard.Halos.Add(Halo.Light(sun, 6, new(0.9f, 0.85f, 0.7f)));
        foreach (float angle in Shaping.Steps(0.56f, 0.94f, 9))
        {
            var size = new Vector2(dice.Between(24, 34), dice.Between(2, 4));
            yard.Halos.Add(new(sun, size, new(0.14f, 0.11f, 0.06f, 0), Drift.Shining) { Angle = angle });
        }

        foreach (var (center, halfSize, thickness) in MistBanks)
            yard.Halos.Add(new(center, halfSize, new Vector4(0.94f, 0.89f, 0.76f, 1) * thickness, Drift.Creeping) { Reach = 2 });
        for (int mote = 0; mote < 26; mote++)
        {
            var spot = new Vector3(dice.Between(-6, 6), dice.Between(1, 4.5f), dice.Between(4, 13));
            yard.Halos.Add(Halo.Light(spot, dice.Between(0.025f, 0.045f), new(0.8f, 0.68f, 0.4f), Drift.Wandering) with { Reach = 0.5f });
        }
    }
}
