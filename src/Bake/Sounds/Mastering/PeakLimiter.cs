namespace Zelko.Bake;

/// <summary>Holds peaks under a ceiling: it turns down just before them and comes back slowly.</summary>
static class PeakLimiter
{
    const int LookAhead = Signal.Rate * 3 / 1000;
    const double ReleaseSeconds = 0.08;

    /// <summary>A loop is treated as a ring, so that its gain has no step at the seam.</summary>
    public static void Limit(Signal[] channels, double ceilingDb, bool loops)
    {
        float ceiling = (float)Signal.Factor(ceilingDb);
        if (channels.All(channel => channel.Peak <= ceiling))
            return;

        int length = channels[0].Length;
        int Inside(int i) => loops ? (i + length) % length : Math.Clamp(i, 0, length - 1);

        float[] gains = NeededGains(channels, ceiling, Inside);
        Release(gains, rounds: loops ? 2 : 1);

        // The mean over the look-ahead leaves no corner in the gain.
        double sum = Enumerable.Range(-LookAhead, 2 * LookAhead).Sum(i => (double)gains[Inside(i)]);
        for (int i = 0; i < length; i++)
        {
            sum += gains[Inside(i + LookAhead)] - gains[Inside(i - LookAhead)];
            foreach (var channel in channels)
                channel.Samples[i] *= (float)(sum / (2 * LookAhead));
        }
    }

    static float[] NeededGains(Signal[] channels, float ceiling, Func<int, int> inside)
    {
        float[] gains = new float[channels[0].Length];
        Array.Fill(gains, 1);
        var peaks = channels.SelectMany(channel => channel.Samples.Index()).Where(sample => Math.Abs(sample.Item) > ceiling);
        foreach (var (at, peak) in peaks)
            for (int near = at - LookAhead; near <= at + LookAhead; near++)
                gains[inside(near)] = Math.Min(gains[inside(near)], ceiling / Math.Abs(peak));
        return gains;
    }

    static void Release(float[] gains, int rounds)
    {
        float rate = (float)(1 / (ReleaseSeconds * Signal.Rate)), gain = 1;
        for (int round = 0; round < rounds; round++)
            foreach (ref float needed in gains.AsSpan())
                needed = gain = Math.Min(needed, gain + (1 - gain) * rate);
    }
}
