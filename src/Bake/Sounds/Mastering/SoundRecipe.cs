namespace Zelko.Bake;

/// <summary>How the clips of one sound are made, and how loud they are: the files carry the balance of the mix.</summary>
/// <param name="Lufs">The loudness of a single sound's loudest stretch, or of a loop as a whole.</param>
/// <param name="Make">Makes one take, with one channel or two.</param>
sealed record SoundRecipe(string Name, double Lufs, Func<Dice, Signal[]> Make, int Takes = 1, bool Loops = false)
{
    public const double CeilingDb = -3;

    /// <summary>What lies deeper only takes up room.</summary>
    const double RumbleHertz = 22;

    /// <summary>Each limiting takes some loudness away, which the next round gives back.</summary>
    const int LevellingRounds = 3;

    public static SoundRecipe Once(string name, double lufs, Func<Dice, Signal> make, int takes = 1) =>
        new(name, lufs, dice => [make(dice)], takes);

    public static SoundRecipe Looping(string name, double lufs, Func<Dice, Signal> make) =>
        new(name, lufs, dice => [make(dice)], Loops: true);

    public double LoudnessOf(Signal[] channels) => Loops ? Loudness.Whole(channels) : Loudness.Loudest(channels);

    /// <summary>One take at its level.</summary>
    public Signal[] Render(int take)
    {
        var channels = Make(Dice.For($"{Name}/{take}"));
        foreach (var channel in channels)
            if (Loops)
                channel.Round(memory: 1, loop => loop.High(RumbleHertz));
            else
                channel.High(RumbleHertz).Trim();
        if (channels is [var left, var right])
            Even(left, right);

        for (int round = 0; round < LevellingRounds; round++)
        {
            double lacking = Lufs - LoudnessOf(channels);
            if (Math.Abs(lacking) < 0.1 && round > 0)
                break;

            Array.ForEach(channels, channel => channel.Gain(lacking));
            PeakLimiter.Limit(channels, CeilingDb, Loops);
        }
        return channels;
    }

    /// <summary>Takes away the leaning that chance gave to one side.</summary>
    static void Even(Signal left, Signal right)
    {
        double leaning = Loudness.Whole([left]) - Loudness.Whole([right]);
        left.Gain(-leaning / 2);
        right.Gain(leaning / 2);
    }
}
