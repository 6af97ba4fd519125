using static Zelko.Bake.Contour;

namespace Zelko.Bake;

/// <summary>What answers a blow: bars, bells, skins, the ground, plucked strings. Each comes with its peak at 1.</summary>
static class Struck
{
    /// <summary>After so many fall times a sound has lost 60 dB.</summary>
    const double FallsToSilence = 6.9;

    /// <summary>Damped sines, each at a ratio of the frequency and with its own seconds to -60 dB.</summary>
    public static Signal Chime(double hertz, params (double Ratio, double Db, double Seconds)[] modes)
    {
        var chime = new Signal(modes.Max(mode => mode.Seconds));
        foreach (var (ratio, db, seconds) in modes.Where(mode => hertz * mode.Ratio < Signal.Rate * 0.45))
        {
            var turn = Complex.FromPolarCoordinates(Signal.Factor(-60 / (seconds * Signal.Rate)), Math.Tau * hertz * ratio / Signal.Rate);
            Complex point = Signal.Factor(db);
            foreach (ref float sample in chime.Samples.AsSpan(0, Math.Min(chime.Length, Signal.Count(seconds * 1.5))))
            {
                sample += (float)point.Imaginary;
                point *= turn;
            }
        }
        return chime.Unit();
    }

    /// <summary>A sine that drops in pitch: the body of every drum, step and blast.</summary>
    public static Signal Thump(double fromHertz, double toHertz, double drop, double fall, double attack = 0.001) => Signal
        .Sine(fall * FallsToSilence, new(time => toHertz + (fromHertz - toHertz) * Math.Exp(-time / drop)))
        .Shape(Hit(attack, fall))
        .Unit();

    /// <summary>Noise between two frequencies that dies away: a crack, a slap, dust.</summary>
    public static Signal Burst(this Dice dice, double fall, double lowHertz, double highHertz) =>
        dice.Noise(Math.Max(0.01, fall * FallsToSilence)).High(lowHertz).Low(highHertz).Shape(Hit(0.0003, fall)).Unit();

    /// <summary>A small hard part that snaps into place.</summary>
    public static Signal Click(this Dice dice, double hertz, double fall) =>
        Chime(hertz * dice.Vary(0.06),
                (1, 0, fall * FallsToSilence), (2.31 * dice.Vary(0.05), -3, fall * 5), (4.17 * dice.Vary(0.05), -7, fall * 3))
            .Add(dice.Burst(fall / 4, hertz, 14000), -4)
            .Unit();

    /// <summary>A breath of air that sweeps from one frequency to another.</summary>
    public static Signal Air(this Dice dice, double seconds, double fromHertz, double toHertz) =>
        dice.Noise(seconds).Band(Glide((0, fromHertz), (seconds, toHertz)), 2).Shape(Arch(seconds, 2)).Unit();

    /// <summary>A string: noise that goes round a loop of one period. Brightness and the place of the pluck run from 0 to 1.</summary>
    public static Signal Twang(this Dice dice, double hertz, double seconds, double secondsToSilence, double brightness, double pluck)
    {
        double keep = 0.5 + 0.49 * brightness;
        double delay = Signal.Rate / hertz - (1 - keep) / keep;

        // The loop holds the whole samples of the period, an all-pass the fraction.
        int length = (int)(delay - 0.5);
        double fraction = (1 - (delay - length)) / (1 + (delay - length));
        double[] loop = Plucked(dice, length, brightness, pluck);
        double loss = Signal.Factor(-60 / (secondsToSilence * hertz)), dulled = 0, passed = 0;

        var twang = new Signal(seconds);
        for (int i = 0; i < twang.Length; i++)
        {
            double before = dulled, sample = loop[i % length];
            dulled += keep * (sample - dulled);
            passed = fraction * (dulled - passed) + before;
            loop[i % length] = passed * loss;
            twang.Samples[i] = (float)sample;
        }
        return twang.Unit();
    }

    static double[] Plucked(Dice dice, int length, double brightness, double pluck)
    {
        double[] noise = new double[length];
        double level = 0;
        for (int i = 0; i < length; i++)
            noise[i] = level += (0.2 + 0.8 * brightness) * (dice.Signed() - level);

        int shift = length - (int)(length * pluck);
        return [.. noise.Select((sample, i) => sample - noise[(i + shift) % length])];
    }
}
