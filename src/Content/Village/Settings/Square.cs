namespace Zelko.Content.VillageParts;

/// <summary>The village: seven places on an arc round the square, with the woods behind them and the valley beyond the gate.</summary>
sealed partial class Square : Setting
{
    /// <summary>The hub's lens rides on a circle round the middle, looking across it, so that near things pass before far ones.</summary>
    public const float EyeHeight = 3.15f, LensBehind = 1.9f;

    /// <summary>How far the hub's camera turns to either side, to just face the forge; a drag may pull it a little farther.</summary>
    public const float Turn = 46, Slack = 4;

    /// <summary>How far beyond the middle the lens gets on its flight to a house, before the picture is black.</summary>
    const float Flight = 1.5f;

    /// <summary>How many degrees to either side can be seen: at the ends of the turn, on the widest screen.</summary>
    const float SeenAngle = 122;

    static readonly Shades Grass = new(0x4f7a3a, 0x86a848);
    static readonly Shades Earth = new(0x93704c, 0xb98f60);

    static readonly (float Angle, float Distance)[] WanderersRound =
        [(-12, 9), (-22, 10), (-20, 12.4f), (-4, 12.4f), (14, 9.4f), (38, 9.8f), (24, 8.2f), (3, 8.4f)];

    /// <summary>In the order of <see cref="VillagePlace"/>.</summary>
    public override Plot[] Plots { get; } =
    [
        new(new Storehouse(), -70, 15.6f, -8),
        new(new Smithy(), -45.5f, 15.6f, -6),
        new(new Tavern(), -19.5f, 18.8f, -4),
        new(new Gate(), 5.5f, 20.5f),
        new(new SkillHut(), 28, 17, 6),
        new(new HuntersCamp(), 51, 15.4f, 5),
        new(new MarketTent(), 74, 15.6f, 8),
    ];

    public override IEnumerable<Extra> Folk => [.. base.Folk, new PackAnimal(Plot.Spot(16.5f, 12.4f), Yaw: 268), Wanderer];
    public override Haze Haze => Dusk.Haze;

    public override Vector3[] Eyes =>
    [
        .. Shaping.Steps(-Turn - Slack, Turn + Slack, 9).Select(angle => Plot.Spot(angle, -LensBehind) with { Y = EyeHeight }),
        .. Plots.Select(plot => Plot.Spot(plot.Angle, Flight) with { Y = EyeHeight }),
    ];

    public Plot this[VillagePlace place] => Plots[(int)place];

    static Villager Wanderer => new("Wanderer", Plot.Spot(3, 8), -90, Attires.Wanderer, Chores.Strolling)
    {
        Way = [.. WanderersRound.Select(corner => Plot.Spot(corner.Angle, corner.Distance))],
    };

    public override Atmosphere MakeAtmosphere() => Dusk.MakeAtmosphere();

    public override void Build(Yard yard)
    {
        StringLights(yard);
        Furnish(yard);
        PlantWoods(yard);
        Sow(yard);
        ReleaseFireflies(yard);
        LayOldPaving(yard);
        StrewLeaves(yard, 300, LensBehind, 8);
        LayGround(yard, fine: 19, spot => MathF.Abs(Maths.Yaw(spot)) < SeenAngle && spot.Length() > 2);
        Dusk.PaintSky(yard.Skyline, yard.Dice);
    }

    /// <summary>Level under the houses, and hills behind them, but for the valley through which the horizon glows.</summary>
    public override float Height(Vector3 spot) =>
        Maths.SmoothStep(26, 60, Maths.Flat(spot).Length()) * (3.2f + 6 * Noise.At(spot, 0.05f))
        * Maths.SmoothStep(2.5f, 13, FromWay(spot, this[VillagePlace.Gate].Foot * 10));

    public override Paint GroundAt(Vector3 spot)
    {
        var (broad, fine) = (Noise.At(spot, 0.3f, 3), Noise.At(spot, 0.9f, 0, 4));
        float untrodden = MathF.Min(FromTrodden(spot) / 1.5f, (spot.Length() - 5) / 3) + 1.1f * (fine - 0.5f);
        return Earth[(broad + fine) / 2].Mix(Grass[0.6f * broad + 0.4f * fine], Maths.SmoothStep(0.3f, 1.1f, untrodden));
    }

    /// <summary>The distance from the straight way that leads from the middle to a point.</summary>
    static float FromWay(Vector3 spot, Vector3 end) => Plan.Apart(spot, end * Maths.Clamp01(Vector3.Dot(spot, end) / end.LengthSquared()));

    float FromTrodden(Vector3 spot) => Plots.Min(plot => plot.House is Gate
        ? FromWay(spot, plot.Foot * 3) - 0.7f
        : MathF.Min(FromWay(spot, plot.Foot), Plan.Apart(spot, plot.Foot * 0.9f) - 2));
}
