namespace Zelko.Load;

/// <summary>Counts delays, to a tenth of a millisecond. Any thread may add.</summary>
sealed class Delays
{
    const double StepsPerMillisecond = 10;

    readonly int[] counts = new int[100_000];

    public long Count => counts.Sum(count => (long)count);

    public void AddSince(long timestamp)
    {
        double steps = Stopwatch.GetElapsedTime(timestamp).TotalMilliseconds * StepsPerMillisecond;
        Interlocked.Increment(ref counts[(int)Math.Min(steps, counts.Length - 1)]);
    }

    public override string ToString() => $"median {Within(0.5)} ms, 99 % within {Within(0.99)} ms, longest {Within(1)} ms";

    double Within(double share)
    {
        double left = Count * share;
        return (Array.FindIndex(counts, count => (left -= count) <= 0) + 1) / StepsPerMillisecond;
    }
}
