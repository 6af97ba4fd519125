using System.Collections.Concurrent;

namespace Zelko.Bake;

/// <summary>A room: eight delay lines that feed each other. The two channels have lines of their own, which makes it wide.</summary>
sealed record Reverb(double Seconds, double Size, double Damping, int Channel)
{
    const float Diffusion = 0.6f;

    static readonly int[][] LineLengths =
        [[1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797], [1481, 1657, 1823, 2011, 2293, 2441, 2579, 2851]];

    static readonly int[][] DiffuserLengths = [[241, 577], [257, 559]];
    static readonly ConcurrentDictionary<Reverb, float> Evenings = [];

    /// <summary>Replaces the samples by the room's answer, scaled so that noise comes out as strong as it went in.</summary>
    public void Answer(float[] samples) => Resound(samples, Evenings.GetOrAdd(this, room => room.MeasureEvening()));

    float MeasureEvening()
    {
        var click = new Signal(Seconds);
        click.Samples[0] = 1;
        Resound(click.Samples, 1);
        return (float)(1 / Math.Sqrt(click.MeanPower * click.Length));
    }

    void Resound(float[] samples, float factor)
    {
        foreach (int length in DiffuserLengths[Channel])
            Diffuse(samples, length);

        var lines = Array.ConvertAll(LineLengths[Channel], length => new DelayLine((int)(length * Size), Seconds, Damping));
        foreach (ref float sample in samples.AsSpan())
        {
            float sum = 0;
            foreach (ref var line in lines.AsSpan())
                sum += line.Read();

            // Taking this share of the sum from each line mixes them all and keeps the energy.
            float shared = sum * 2 / lines.Length, input = sample, output = 0;
            for (int i = 0; i < lines.Length; i++)
            {
                output += (i & 2) == 0 ? lines[i].Output : -lines[i].Output;
                lines[i].Write(lines[i].Output - shared + ((i & 1) == 0 ? input : -input));
            }
            sample = output * factor;
        }
    }

    static void Diffuse(float[] samples, int length)
    {
        float[] delayed = new float[length];
        int at = 0;
        foreach (ref float sample in samples.AsSpan())
        {
            float passed = delayed[at] - Diffusion * sample;
            delayed[at] = sample + Diffusion * passed + Signal.Dust;
            sample = passed;
            at = at + 1 == length ? 0 : at + 1;
        }
    }

    /// <summary>Gives back what it is fed so many samples later, weaker and duller.</summary>
    struct DelayLine(int length, double seconds, double damping)
    {
        readonly float[] held = new float[length];
        readonly float loss = (float)Signal.Factor(-60 * Signal.TimeOf(length) / seconds);
        readonly float brightness = (float)(1 - damping);
        float dulled;
        int at;

        public readonly float Output => dulled * loss;

        public float Read()
        {
            dulled += brightness * (held[at] - dulled);
            return Output;
        }

        public void Write(float sample)
        {
            held[at] = sample;
            at = at + 1 == held.Length ? 0 : at + 1;
        }
    }
}
