namespace Zelko;

/// <summary>A press that still wants its answer: one that comes a little too early counts once, soon after, then no more.</summary>
public sealed class PendingPress
{
    const float Patience = 0.7f;

    float madeAt = float.MinValue;
    float age;
    bool isNoted;

    /// <summary>Follows a finger or key. One that went down in a film, or while the hunt loaded, counts from when it is heeded.</summary>
    public void Follow(bool isDown, bool isHeeded)
    {
        if (isDown && isHeeded && !isNoted)
            (madeAt, age) = (Clock.Real, 0);
        isNoted = isDown && (isNoted || isHeeded);
    }

    public void GrowOld() => age += Clock.RealDelta;

    /// <param name="answeredAt">When the hunter last did what the press asks for.</param>
    public bool IsOwed(float answeredAt) => answeredAt < madeAt && age < Patience;
}
