namespace Zelko.Bake;

/// <summary>Loudness in LUFS, weighed as the ear does by the K curve of broadcast metering.</summary>
static class Loudness
{
    const double BlockSeconds = 0.4;
    const double SliceSeconds = 0.005;
    const double Offset = -0.691;
    const double SilenceGate = -70;
    const double RelativeGate = -10;

    /// <summary>The loudest stretch of so many seconds; a shorter sound counts with the silence after it.</summary>
    public static double Loudest(Signal[] channels, double seconds = BlockSeconds) => Lufs(Blocks(channels, seconds).Max());

    /// <summary>The mean over a long sound, its quiet stretches left out.</summary>
    public static double Whole(Signal[] channels)
    {
        var heard = Blocks(channels, BlockSeconds).Where(power => Lufs(power) > SilenceGate).ToList();
        double gate = Lufs(heard.Average()) + RelativeGate;
        return Lufs(heard.Where(power => Lufs(power) > gate).Average());
    }

    static double Lufs(double power) => Offset + Signal.Decibels(power + 1e-12);

    /// <summary>The mean weighed power of every stretch of that length.</summary>
    static IEnumerable<double> Blocks(Signal[] channels, double seconds)
    {
        int slice = Signal.Count(SliceSeconds), width = Signal.Count(seconds) / slice;
        double[] energies = new double[Math.Max(width, channels[0].Length / slice + 1)];
        foreach (var channel in channels)
            Weigh(channel.Samples, energies, slice);

        double sum = energies.Take(width - 1).Sum();
        for (int last = width - 1; last < energies.Length; last++)
        {
            sum += energies[last];
            yield return Math.Max(0, sum) / (width * slice);
            sum -= energies[last - width + 1];
        }
    }

    // A shelf for the head, then a high-pass for the weak low end; the numbers are the standard's for 48 kHz.
    static void Weigh(float[] samples, double[] energies, int slice)
    {
        double in1 = 0, in2 = 0, shelf1 = 0, shelf2 = 0, out1 = 0, out2 = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            double input = samples[i] + Signal.Dust;
            double shelf = 1.53512485958697 * input - 2.69169618940638 * in1 + 1.19839281085285 * in2
                + 1.69065929318241 * shelf1 - 0.73248077421585 * shelf2;
            double output = shelf - 2 * shelf1 + shelf2 + 1.99004745483398 * out1 - 0.99007225036621 * out2;
            (in2, in1, shelf2, shelf1, out2, out1) = (in1, input, shelf1, shelf, out1, output);
            energies[i / slice] += output * output;
        }
    }
}
