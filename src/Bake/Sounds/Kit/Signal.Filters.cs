namespace Zelko.Bake;

// Filters of 12 dB an octave that stay stable while their frequency moves, and the echoes of a place.
sealed partial class Signal
{
    /// <summary>Added to what goes round a feedback, as a processor is very slow with the numbers into which silence would decay.</summary>
    public const float Dust = 1e-18f;

    const double FlatQ = 0.707;
    const double LowestHertz = 5;
    const double HighestHertz = Rate * 0.45;

    /// <summary>When the ground, the trees and the hillsides of a clearing answer.</summary>
    static readonly double[] EchoSeconds = [0.004, 0.021, 0.047, 0.083, 0.131, 0.19, 0.27];

    public Signal Low(Contour hertz, double q = FlatQ) => Filter(hertz, q, low: 1, band: 0, high: 0);

    public Signal High(Contour hertz, double q = FlatQ) => Filter(hertz, q, low: 0, band: 0, high: 1);

    public Signal Band(Contour hertz, double q = 1) => Filter(hertz, q, low: 0, band: 1, high: 0);

    /// <summary>Lifts or lowers what lies round a frequency.</summary>
    public Signal Bell(Contour hertz, double db, double q = 1) => Filter(hertz, q, low: 1, band: Factor(db), high: 1);

    /// <summary>Replaces the signal by a room's answer to it, which is as strong as the signal and falls by 60 dB in the seconds.</summary>
    public Signal Room(double seconds, double size, double damping, int channel = 0)
    {
        new Reverb(seconds, size, damping, channel).Answer(Samples);
        return this;
    }

    /// <summary>Appends silence, as room for what will ring on.</summary>
    public Signal Extend(double seconds)
    {
        Resize(Length + Count(seconds));
        return this;
    }

    /// <summary>Sets the sound into a clearing: echoes, each later and duller, then a thin tail.</summary>
    public Signal Outdoors(Dice dice, double db, double tail, double size)
    {
        var echoes = new Signal().Add(this, 0, 0.03 * size).Extend(tail).Low(3500).Room(tail, 0.35 + 0.2 * size, 0.5).Gain(-3);
        for (int i = 0; i < EchoSeconds.Length; i++)
            echoes.Add(Copy().Low(6000.0 / (1 + i)), -2.2 * i, EchoSeconds[i] * size * dice.Vary(0.12));
        return Add(echoes, db);
    }

    // A state-variable filter; the three weights mix its outputs.
    Signal Filter(Contour hertz, double q, double low, double band, double high)
    {
        double damping = 1 / q, first = 0, second = 0, tuning = 0, scale = 0;
        for (int start = 0; start < Length; start += ControlStep)
        {
            if (start == 0 || !hertz.IsConstant)
            {
                tuning = Math.Tan(Math.PI * Math.Clamp(hertz[TimeOf(start)], LowestHertz, HighestHertz) / Rate);
                scale = 1 / (1 + tuning * (tuning + damping));
            }

            foreach (ref float sample in Block(start))
            {
                double middle = scale * (first + tuning * (sample + Dust - second));
                double below = second + tuning * middle;
                (first, second) = (2 * middle - first, 2 * below - second);
                sample = (float)(low * below + band * damping * middle + high * (sample - damping * middle - below));
            }
        }
        return this;
    }
}
