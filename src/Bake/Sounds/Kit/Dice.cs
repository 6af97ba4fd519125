namespace Zelko.Bake;

/// <summary>Repeatable chance: the same seed gives the same sound on every machine.</summary>
sealed class Dice(uint seed)
{
    const int WanderPoints = 256;

    uint state = (seed * 2654435761u + 0x9E3779B9u) | 1u;

    /// <summary>Seeded by a name, so that adding a sound changes no other.</summary>
    public static Dice For(string name) => new(name.Aggregate(2166136261u, (hash, letter) => (hash ^ letter) * 16777619u));

    /// <summary>From 0 up to 1.</summary>
    public double Share()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / 4294967296.0;
    }

    /// <summary>From -1 up to 1.</summary>
    public double Signed() => Share() * 2 - 1;

    public double Between(double least, double most) => least + (most - least) * Share();

    /// <summary>About normally distributed round 0, with a deviation of 1.</summary>
    public double Normal() => (Share() + Share() + Share() + Share() - 2) * 1.7;

    /// <summary>A factor between 1 / (1 + share) and 1 + share.</summary>
    public double Vary(double share) => Math.Pow(1 + share, Signed());

    public int Index(int count) => (int)(Share() * count);

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Index(choices.Count)];

    public Signal Noise(double seconds)
    {
        var noise = new Signal(seconds);
        foreach (ref float sample in noise.Samples.AsSpan())
            sample = (float)Signed();
        return noise;
    }

    /// <summary>A smooth random factor like <see cref="Vary"/>, with so many new values a second.</summary>
    public Contour Wander(double rate, double depth)
    {
        double[] powers = [.. Enumerable.Range(0, WanderPoints).Select(_ => Signed() * Math.Log(1 + depth))];
        return new(time =>
        {
            int point = (int)(time * rate);
            double way = time * rate - point;
            return Math.Exp(double.Lerp(powers[point % WanderPoints], powers[(point + 1) % WanderPoints], way * way * (3 - 2 * way)));
        });
    }

    /// <summary>Short events at random times, a mean gap apart; in a ring, what passes the end enters at the start.</summary>
    public Signal Grains(double seconds, double gap, Func<Signal> grain, bool ring = false)
    {
        var all = new Signal(seconds);
        for (double time = Share() * gap; time < seconds; time -= Math.Log(1 - Share() * 0.999) * gap)
            all = ring ? all.AddRound(grain(), 0, time) : all.Add(grain(), 0, time);
        return all;
    }
}
