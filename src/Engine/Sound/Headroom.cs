namespace Zelko.Engine;

/// <summary>Turns the whole mix down just before many sounds together would clip, and slowly up again.</summary>
/// <remarks>
/// It works from the clips' known peaks, so that no code of ours runs on the device's thread, where a garbage collection would stall it.
/// </remarks>
sealed class Headroom
{
    const float Ceiling = 0.95f;
    const float RecoveryPerSecond = 0.6f;

    /// <summary>Unrelated peaks seldom meet: together they stay under this many times the root of their squares' sum.</summary>
    const float Coincidence = 1.7f;

    float sum, sumOfSquares;

    public float Volume { get; private set; } = 1;

    /// <summary>Counts in the greatest sample that one sound will give before the next steps.</summary>
    public void Expect(float peak) => (sum, sumOfSquares) = (sum + peak, sumOfSquares + peak * peak);

    /// <summary>Sets the volume for what was expected since the last step.</summary>
    public void Step(float seconds)
    {
        float peak = Math.Min(sum, Coincidence * MathF.Sqrt(sumOfSquares));
        Volume = Math.Min(Volume + RecoveryPerSecond * seconds, Ceiling / Math.Max(peak, Ceiling));
        (sum, sumOfSquares) = (0, 0);
    }
}
