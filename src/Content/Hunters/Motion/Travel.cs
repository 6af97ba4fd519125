using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>The looping motions of standing, running and flying. Each takes the share of its cycle that has passed.</summary>
static class Travel
{
    public static readonly Gait Forward = Striding(period: 0.6f, duty: 0.22f);
    public static readonly Gait Backward = Striding(period: 0.52f, duty: 0.24f);
    public static readonly Gait Rush = Striding(period: 0.4f, duty: 0.3f);

    public static Posture Breathe(Posture stance, float cycle)
    {
        float breath = Wave(cycle);
        var swayed = stance with { Shift = stance.Shift + new Vector3(0.008f * Wave(cycle + 0.25f), 0.006f * breath, 0) };
        return swayed.Nudged(
            chest: new(-0.015f * breath, 0, 0),
            gaze: new(0.015f * Wave(cycle + 0.2f), 0, 0),
            grip: new(0, 0.004f * breath, 0));
    }

    public static Posture RunForward(Stances stances, float cycle) =>
        Run(stances.Ready.Nudged(chest: new(0.14f, 0, 0), grip: new(0, -0.03f, 0.04f)), Forward, cycle, lift: 0.3f);

    public static Posture RunBackward(Stances stances, float cycle) => Run(stances.Ready, Backward, Backward.Duty - cycle, lift: 0.17f);

    /// <summary>Head down and left shoulder first, behind the weapon.</summary>
    public static Posture Charge(Stances stances, float cycle)
    {
        var ram = stances.AtEase with { Chest = new(0.6f, 0.7f, 0), Gaze = new(0.25f, 0, 0), Grip = new(0.24f, 1.08f, 0.3f) };
        return Run(ram with { Aim = new(-0.3f, stances.IsMelee ? 0 : -0.7f, 0) }, Rush, cycle, lift: 0.32f);
    }

    /// <summary>The legs trail behind a flight to the right (x) and ahead (y), while the upper body keeps its aim.</summary>
    public static Posture Fly(Stances stances, Vector2 heading, float cycle)
    {
        var hover = stances.Hovering;
        var trail = new Vector3(-0.3f * heading.X, 0.1f * heading.Length(), -0.36f * heading.Y);
        Foothold Trailing(Foothold foot, float lag) => foot with
        {
            Place = foot.Place + trail + new Vector3(0, 0.02f, 0.05f) * Wave(cycle + lag),
            Heel = foot.Heel + 0.5f * heading.Y,
        };

        return hover.Nudged(chest: new(0.14f * heading.Y, 0, -0.14f * heading.X), grip: new Vector3(heading.X, 0, heading.Y) * 0.04f) with
        {
            Shift = hover.Shift + Vector3.UnitY * 0.035f * Wave(cycle),
            LeftFoot = Trailing(hover.LeftFoot, 0.2f),
            RightFoot = Trailing(hover.RightFoot, 0.6f),
        };
    }

    // A planted foot runs back just as fast as the hunter runs on.
    static Gait Striding(float period, float duty) => new(duty, HunterClips.RunSpeed * period * duty, period, Haste: 1);

    // The body is lowest as it passes over a standing foot; the arms take up some of that, and keep the weapon steady.
    static Posture Run(Posture upperBody, Gait gait, float phase, float lift)
    {
        float bounce = -Wave(2 * (phase - gait.Duty / 2) + 0.25f);
        float stride = Wave(phase + 0.25f);
        return upperBody.Nudged(chest: new(0, 0.07f * stride, 0.025f * stride), grip: new(0.008f * stride, -0.012f * bounce, 0)) with
        {
            Shift = new(0.012f * Wave(phase + 0.15f), -0.075f + 0.028f * bounce, 0),
            RightFoot = Step(gait, phase, lift, side: 1),
            LeftFoot = Step(gait, phase + 0.5f, lift, side: -1),
        };
    }

    static Foothold Step(Gait gait, float phase, float lift, float side)
    {
        const float Track = 0.105f;
        const float FollowThrough = 0.08f;

        var (ahead, height, heel) = gait.Foot(phase, lift);
        float swing = MathF.Max(0, (phase - MathF.Floor(phase) - gait.Duty) / (1 - gait.Duty));

        // The foot trails toes down, and comes forward toes up.
        float toesDown = heel * (0.75f + 1.6f * height) * Maths.SmoothStep(0.8f, 0.35f, swing);
        float toesUp = height * 2 * Maths.SmoothStep(0.5f, 0.8f, swing);
        return new(new(side * Track, height, ahead + 0.02f - FollowThrough * Wave(swing)), toesDown - toesUp, side * 0.06f);
    }
}
