namespace Zelko;

/// <summary>A press that still wants its answer: one that comes a little too early counts once, soon after, then no more.</summary>
public sealed class PendingPress(float memory)
{
    // Real time: what was pressed before a pause is old when the pause is over.
    float madeAt = float.MinValue;

    public void Make() => madeAt = Clock.Real;

    /// <param name="answeredAt">When the hunter last did what the press asks for.</param>
    public bool IsOwed(float answeredAt) => answeredAt < madeAt && Clock.Real < madeAt + memory;
}
