namespace Zelko.Content;

/// <summary>Where a foot is in its step: ahead of its resting place, above the ground, and how far its heel is raised (0 to 1).</summary>
public readonly record struct Footfall(float Ahead, float Lift, float Heel);

/// <summary>A way of stepping.</summary>
/// <param name="Duty">The share of a cycle for which a foot stands on the ground.</param>
/// <param name="Travel">How far the body passes over a standing foot.</param>
/// <param name="Period">The seconds of one cycle, in which every foot steps once.</param>
/// <param name="Haste">0 for a walk, 1 for a full run.</param>
public readonly record struct Gait(float Duty, float Travel, float Period, float Haste)
{
    const float Gravity = 9.8f;
    const float HeelRisesAt = 0.7f;

    /// <summary>The gait that a body of a hip height falls into at a speed above zero.</summary>
    public static Gait At(float speed, float hipHeight, float strideFactor = 1)
    {
        float haste = Maths.Clamp01((speed / MathF.Sqrt(Gravity * hipHeight) - 0.25f) / 0.7f);
        float duty = 0.66f - 0.36f * haste;
        float travel = strideFactor * hipHeight * (0.5f + 0.28f * haste);
        float quickest = 0.4f * MathF.Sqrt(hipHeight);
        float period = MathF.Min(travel / (speed * duty), 1.6f * MathF.Sqrt(hipHeight));
        if (period >= quickest)
            return new Gait(duty, period * speed * duty, period, haste);

        // Legs swing no faster than this; beyond it the body bounds, with the feet longer in the air.
        return new Gait(travel / (speed * quickest), travel, quickest, haste);
    }

    /// <summary>A foot at a phase of its cycle. While it stands it runs back evenly, so that it keeps its place on the ground.</summary>
    public Footfall Foot(float phase, float lift)
    {
        phase -= MathF.Floor(phase);
        if (phase < Duty)
            return new Footfall(Travel * (0.5f - phase / Duty), 0, MathF.Max(0, (phase / Duty - HeelRisesAt) / (1 - HeelRisesAt)));

        float swing = (phase - Duty) / (1 - Duty);
        float heel = swing < 0.55f ? 1 - 0.2f * swing : 0.89f * (1 - swing) / 0.45f;

        // A running foot kicks on backward after it has left the ground, and reaches out before it comes down.
        float followThrough = 2.6f * Haste * swing * (1 - swing) * (2 * swing - 1);
        float ahead = Travel * (Maths.SmoothStep(0, 1, swing) - 0.5f + followThrough);
        return new Footfall(ahead, lift * MathF.Sin(MathF.PI * MathF.Pow(swing, 0.85f)), heel);
    }
}
