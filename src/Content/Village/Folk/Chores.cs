using static Zelko.Content.Shaping;

namespace Zelko.Content.VillageParts;

/// <summary>All that the villagers do. Fists are given as for one who stands, and sink with the hips of one who sits.</summary>
static class Chores
{
    public const float StrollingSpeed = 0.95f;

    const float BlowSeconds = 1.35f, BlowAt = 0.62f, BlowSecond = BlowAt * BlowSeconds;

    static readonly Vector3 Upright = new(-MathF.PI / 2, 0, 0);
    static readonly Gait Stroll = Gait.At(StrollingSpeed, hipHeight: 0.95f, strideFactor: 1.1f);

    static readonly Bearing Standing = new(
        new()
        {
            Shift = new(0, -0.02f, 0),
            Grip = new(0.29f, 0.94f, 0.1f),
            LeftFoot = new(new(-0.17f, 0, 0.14f), Yaw: -0.25f),
            RightFoot = new(new(0.18f, 0, 0.06f), Yaw: 0.25f),
        },
        LeftFist: new(-0.29f, 0.94f, 0.1f));

    static readonly Bearing Braced = Standing with { Body = new Stances(Handling.Melee).Ready };

    static readonly Bearing Sitting = new(
        new()
        {
            Shift = new(0, -0.39f, 0),
            Chest = new(0.12f, 0, 0),
            Grip = new(0.2f, 1.28f, 0.44f),
            Aim = Upright,
            LeftFoot = new(new(-0.18f, 0, 0.52f), Yaw: -0.2f),
            RightFoot = new(new(0.17f, 0, 0.46f), Yaw: 0.2f),
        },
        LeftFist: new(-0.22f, 1.25f, 0.42f));

    static readonly Bearing AtAnvil = Braced.Holding(new(0.2f, 1.12f, 0.42f), new(0.05f, -0.55f, 0), new(0.3f, -0.1f, 0), new(0.45f, 0, 0))
        with { LeftFist = new(-0.24f, 1.05f, 0.46f) };

    static readonly Bearing AtCounter = Standing.Holding(new(0.26f, 1.04f, 0.4f), Upright, new(0.18f, 0, 0))
        with { LeftFist = new(-0.28f, 1.03f, 0.4f) };

    public static readonly Chore Forging = new(
        Tools.Hammer,
        new(BlowSeconds, Hammer, new(BlowSecond, nameof(NPC_Village.PlaySpark)), new(BlowSecond, nameof(Striker.Strike))),
        new(2.4f, cycle => Breathing(AtAnvil, cycle).Nudged(gaze: new(0, 0.2f * Wave(cycle), 0), grip: new(0.06f, 0.14f, -0.06f))));

    public static readonly Chore Drinking = new(
        Tools.Mug,
        new(4, cycle => Breathing(Sitting, cycle).Nudged(gaze: new(0, 0.35f * Wave(cycle), 0))),
        new(2.4f, cycle => Breathing(Gulping, cycle)));

    public static readonly Chore Laughing = new(
        Tools.Mug,
        new(3, cycle => Breathing(Sitting, cycle).Nudged(gaze: new(0, 0.3f, 0), left: new(0, 0.1f + 0.08f * Wave(cycle * 2), 0))),
        new(0.45f, cycle => Sitting.Nudged(
            chest: new(0.03f * Wave(cycle) - 0.2f, 0, 0),
            gaze: new(-0.25f, 0, 0),
            grip: new(0.04f, 0.16f + 0.02f * Wave(cycle), -0.08f))));

    public static readonly Chore Serving = new(
        Tools.Mug,
        new Motion(1.6f, cycle => Standing.Holding(new(0.07f, 1.25f, 0.32f), Upright, gaze: new(0.25f, 0, 0))
            with { LeftFist = new(-0.06f + 0.02f * Wave(cycle), 1.32f + 0.03f * Wave(cycle + 0.25f), 0.32f) }));

    public static readonly Chore Counting = new(
        Tools.Book,
        new(0.9f, cycle => Reading.Nudged(gaze: new(0.3f, 0, 0)) with { LeftFist = new(-0.05f + 0.04f * Wave(cycle), 1.29f, 0.34f) }),
        new(5, cycle => Breathing(Reading, cycle).Nudged(gaze: new(0, 0.4f * Wave(cycle), 0))));

    public static readonly Chore Trading = new(
        Tool: null,
        new(5, cycle => Breathing(AtCounter, cycle).Nudged(gaze: new(0, 0.35f * Wave(cycle), 0.1f * Wave(cycle + 0.3f)))),
        new(0.9f, cycle => AtCounter.Nudged(gaze: new(-0.1f, 0, 0.12f), grip: new(0.04f, 0.32f, 0.06f * Wave(cycle)))));

    public static readonly Chore Conjuring = new(Tool: null, new Motion(4.8f, Conjure));
    public static readonly Chore Fencing = new(Tools.Blade, new Motion(2.3f, Slash));
    public static readonly Chore Strolling =
        new(Tools.LanternStaff, new Motion(Stroll.Period, Walk)) { Lantern = new(0.32f, 1.85f, 0.62f) };

    public static readonly Chore Stirring = new(Tools.Poker, new Motion(2.9f, cycle =>
        Sitting.Holding(new(0.14f, 1.16f, 0.5f), new(0.35f, 0.14f * Wave(cycle) - 0.1f, 0), new(0.34f + 0.02f * Wave(cycle), 0, 0))
            with { LeftFist = new(-0.16f, 1.08f, 0.38f) }));

    public static readonly Chore Guarding = new(Tools.Spear, new Motion(9, cycle =>
        Breathing(Standing.Holding(new(0.36f, 1.2f, 0.25f), Upright, gaze: new(0, 0.6f * Wave(cycle), 0)), cycle * 3)));

    public static readonly Chore Watching = new(Tools.Rifle, new Motion(8, Watch));

    static Bearing Gulping => Sitting.Holding(new(0.06f, 1.57f, 0.22f), new(-2.3f, 0, 0), new(-0.06f, 0, 0), new(-0.28f, 0, 0));

    static Bearing Reading => Standing.Holding(new(0.14f, 1.2f, 0.32f), new(-0.5f, -0.2f, 0));

    static Bearing Breathing(Bearing bearing, float cycle) => bearing with { Body = Travel.Breathe(bearing.Body, cycle) };

    static Bearing Hammer(float moment)
    {
        var raised = AtAnvil.Holding(new(0.36f, 1.78f, 0.08f), new(-2, -0.1f, 0), new(0, 0.25f, 0)).Body;
        var rebound = AtAnvil.Body.Toward(raised, 0.12f);
        var body = Posture.Through(moment, (0, rebound), (0.48f, raised), (BlowAt, AtAnvil.Body), (0.72f, rebound), (1, rebound));
        return AtAnvil with { Body = body };
    }

    static Bearing Slash(float moment)
    {
        var ready = Braced.Holding(new(0.24f, 1.2f, 0.36f), new(-0.9f, 0, 0), new(0.08f, 0, 0)).Body;
        var woundUp = Braced.Holding(new(0.5f, 1.48f, -0.02f), new(-1, 2.2f, 0), new(0, 0.5f, 0)).Body;
        var through = Braced.Holding(new(-0.12f, 1.16f, 0.44f), new(0, -1.1f, 0), new(0.2f, -0.45f, 0)).Body;
        return new(
            Posture.Through(moment, (0, ready), (0.3f, woundUp), (0.4f, through), (0.5f, through), (0.8f, ready), (1, ready)),
            new(-0.3f, 1.16f, 0.12f));
    }

    static Bearing Conjure(float cycle)
    {
        Vector3 Circling(float lag) => new(0.36f + 0.06f * Wave(cycle + lag), 1.42f + 0.1f * Wave(cycle + lag + 0.2f), 0.36f);
        return Standing.Holding(Circling(0), new(-1.9f, 0, 0), new(0.04f * Wave(cycle), 0, 0), new(0.08f * Wave(cycle + 0.1f), 0, 0))
            with { LeftFist = Circling(0.5f).Mirrored() };
    }

    static Bearing Walk(float phase)
    {
        Foothold Step(float side, float lag)
        {
            var (ahead, lift, heel) = Stroll.Foot(phase + lag, lift: 0.1f);
            return new(new(side * 0.1f, lift, ahead + 0.08f), heel * 0.5f);
        }

        float stride = Wave(phase + 0.25f);
        var body = Standing.Holding(new(0.32f, 1.2f, 0.3f - 0.05f * stride), Upright, new(0.06f, 0.08f * stride, 0)).Body with
        {
            Shift = new(0.012f * Wave(phase), -0.04f + 0.014f * Wave(2 * phase - 0.35f), 0),
            RightFoot = Step(1, 0),
            LeftFoot = Step(-1, 0.5f),
        };
        return new(body, new(-0.29f, 0.96f, 0.08f + 0.16f * stride));
    }

    static Bearing Watch(float cycle)
    {
        var body = Travel.Breathe(new Stances(Handling.Rifle).Ready, cycle * 2)
            .Nudged(gaze: new(-0.15f, 0.1f * Wave(cycle), 0), aim: new(-0.2f, 0.03f * Wave(cycle), 0));
        var aim = Quaternion.CreateFromYawPitchRoll(body.Aim.Y, body.Aim.X, 0);
        return new(body, body.Grip + Vector3.Transform(Handling.Rifle.LeftGrip, aim));
    }
}
