using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>Shots, swings and the call on a skill. The game shows only their upper body, over whatever the legs do.</summary>
static class Attacks
{
    /// <summary>The share of a swing at which the blade passes straight ahead.</summary>
    public const float Contact = 0.4f;

    const float HalfStroke = 0.15f;

    /// <summary>The weapon jumps back and up at once, and settles on the target again.</summary>
    public static Posture Shoot(Stances stances, float moment)
    {
        if (stances.Handling == Handling.Thrower)
            return stances.Ready.Nudged(chest: new(-0.04f, 0, 0), grip: new(0.004f * Wave(moment), 0.004f * Wave(2 * moment), -0.025f));

        float kick = stances.Handling.Kick;
        var kicked = stances.Ready.Nudged(
            chest: new Vector3(-0.17f, 0.12f, 0) * kick,
            gaze: new Vector3(-0.1f, 0, 0) * kick,
            grip: new Vector3(0, 0.035f, -0.11f) * kick,
            aim: new Vector3(-0.24f, 0, 0) * kick);
        return Posture.Through(moment, (0, stances.Ready), (0.14f, kicked), (0.85f, stances.Ready), (1, stances.Ready));
    }

    /// <summary>A level cut that starts on the right (side 1) or on the left (side -1), with the edge leading.</summary>
    public static Posture Swing(Stances stances, float side, float moment)
    {
        var level = stances.Ready with { Chest = new(0.16f, 0, 0), Grip = new(0, 1.33f, 0.5f) };
        Posture Turned(float toward, float pitch, float height) => level with
        {
            Sweep = toward * 1.05f,
            Grip = level.Grip + Vector3.UnitY * height,
            Aim = new(pitch, toward * 1.1f, -side * MathF.PI / 2),
            Gaze = new(0.05f, toward * 0.25f, 0),
        };

        var (drawn, spent) = (Turned(side, pitch: -0.4f, height: 0.12f), Turned(-side, pitch: 0.15f, height: -0.1f));
        return Posture.Through(
            moment, (0, stances.Ready), (Contact - HalfStroke, drawn), (Contact + HalfStroke, spent), (0.64f, spent), (1, stances.Ready));
    }

    public static Posture UseSkill(Stances stances, float moment)
    {
        var ready = stances.Ready;
        var gathered = ready.Toward(stances.Slumped, 0.6f);
        var raised = stances.Raised with { LeftFoot = ready.LeftFoot, RightFoot = ready.RightFoot, Shift = ready.Shift };
        return Posture.Through(moment, (0, ready), (0.18f, gathered), (0.42f, raised), (0.62f, raised), (1, ready));
    }
}
