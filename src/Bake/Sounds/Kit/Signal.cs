namespace Zelko.Bake;

/// <summary>One channel of samples. Its operations change it and return it, so that a sound reads as its signal chain.</summary>
sealed partial class Signal(float[] samples)
{
    /// <summary>The sound device's own rate: the library's conversion of any other adds false tones.</summary>
    public const int Rate = 48000;

    /// <summary>The samples between two looks at a contour.</summary>
    public const int ControlStep = 16;

    public Signal(double seconds = 0) : this(new float[Math.Max(1, Count(seconds))])
    {
    }

    public float[] Samples { get; private set; } = samples;

    public int Length => Samples.Length;

    public double Seconds => TimeOf(Length);

    public double Peak => PeakOf(Samples);

    public double MeanPower
    {
        get
        {
            double sum = 1e-20;
            foreach (double sample in Samples)
                sum += sample * sample;
            return sum / Length;
        }
    }

    public static int Count(double seconds) => (int)Math.Round(seconds * Rate);

    public static double TimeOf(int sample) => sample / (double)Rate;

    /// <summary>The factor of amplitude that so many decibels stand for.</summary>
    public static double Factor(double db) => Math.Pow(10, db / 20);

    /// <summary>The decibels that a ratio of powers stands for.</summary>
    public static double Decibels(double power) => 10 * Math.Log10(power);

    public Signal Copy() => new([.. Samples]);

    public Signal Gain(double db) => Scale(Factor(db));

    /// <summary>Brings the peak to 1.</summary>
    public Signal Unit() => Peak is > 1e-9 and var peak ? Scale(1 / peak) : this;

    /// <summary>Brings the peak to the amount and bends it back to 1: 1 is warm, 3 loud, 8 torn.</summary>
    public Signal Drive(float amount)
    {
        float top = MathF.Tanh(amount);
        return Unit().Map(sample => MathF.Tanh(sample * amount) / top);
    }

    public Signal Map(Func<float, float> change)
    {
        foreach (ref float sample in Samples.AsSpan())
            sample = change(sample);
        return this;
    }

    /// <summary>Multiplies by an envelope.</summary>
    public Signal Shape(Contour envelope)
    {
        double level = envelope[0];
        for (int start = 0; start < Length; start += ControlStep)
        {
            double slope = (envelope[TimeOf(start + ControlStep)] - level) / ControlStep;
            foreach (ref float sample in Block(start))
            {
                sample *= (float)level;
                level += slope;
            }
        }
        return this;
    }

    /// <summary>Mixes a layer in as it is, so many decibels louder, from a time on; this signal grows to hold it.</summary>
    public Signal Add(Signal layer, double db = 0, double at = 0)
    {
        int start = Count(at);
        if (start + layer.Length > Length)
            Resize(start + layer.Length);
        Accumulate(Samples.AsSpan(start), layer.Samples, (float)Factor(db));
        return this;
    }

    /// <summary>Mixes a layer in with its peak at so many decibels below full scale.</summary>
    public Signal Layer(Signal layer, double db = 0, double at = 0) => Add(layer.Unit(), db, at);

    /// <summary>Mixes a layer in by its strength against this signal's own: the way for noise, whose peaks tell little.</summary>
    public Signal Blend(Signal layer, double db) => Add(layer, db + Decibels(MeanPower / layer.MeanPower));

    /// <summary>Mixes a layer into a loop: what passes the end enters at the start.</summary>
    public Signal AddRound(Signal layer, double db, double at)
    {
        int start = (Count(at) % Length + Length) % Length;
        for (int done = 0; done < layer.Length; start = 0)
        {
            int count = Math.Min(layer.Length - done, Length - start);
            Accumulate(Samples.AsSpan(start), layer.Samples.AsSpan(done, count), (float)Factor(db));
            done += count;
        }
        return this;
    }

    public Signal Fade(double inSeconds, double outSeconds)
    {
        static float Rise(int sample, int count) => 0.5f - 0.5f * MathF.Cos(MathF.PI * sample / count);

        for (int i = 0, count = Math.Min(Count(inSeconds), Length); i < count; i++)
            Samples[i] *= Rise(i, count);
        for (int i = 0, count = Math.Min(Count(outSeconds), Length); i < count; i++)
            Samples[^(i + 1)] *= Rise(i, count);
        return this;
    }

    /// <summary>Cuts off the end that lies so far below the peak.</summary>
    public Signal Trim(double db = -60)
    {
        double floor = Peak * Factor(db);
        Resize(Array.FindLastIndex(Samples, sample => Math.Abs(sample) >= floor) + 1);
        return Fade(0, Math.Min(0.02, Seconds / 4));
    }

    /// <summary>Plays faster and higher, or slower and lower.</summary>
    public Signal Speed(double ratio)
    {
        float[] source = Samples;
        float At(int index) => source[Math.Clamp(index, 0, source.Length - 1)];

        Samples = new float[(int)(source.Length / ratio)];
        for (int i = 0; i < Length; i++)
        {
            int whole = (int)(i * ratio);
            float way = (float)(i * ratio - whole);
            var (a, b, c, d) = (At(whole - 1), At(whole), At(whole + 1), At(whole + 2));
            Samples[i] = b + 0.5f * way * (c - a + way * (2 * a - 5 * b + 4 * c - d + way * (3 * (b - c) + d - a)));
        }
        return this;
    }

    /// <summary>Folds the last seconds over the start with equal power, so that the rest repeats without a seam.</summary>
    public Signal FoldToLoop(double seconds)
    {
        int fold = Count(seconds), kept = Length - fold;
        for (int i = 0; i < fold; i++)
        {
            var (rising, falling) = MathF.SinCos(MathF.PI / 2 * i / fold);
            Samples[i] = Samples[i] * rising + Samples[kept + i] * falling;
        }
        Resize(kept);
        return this;
    }

    /// <summary>Treats a loop with something that has a memory of so many seconds, which first hears the loop's end.</summary>
    public Signal Round(double memory, Func<Signal, Signal> treat)
    {
        int lead = Math.Min(Count(memory), Length);
        Samples = treat(new Signal([.. Samples.AsSpan(Length - lead), .. Samples])).Samples[lead..(lead + Length)];
        return this;
    }

    Span<float> Block(int start) => Samples.AsSpan(start, Math.Min(ControlStep, Length - start));

    Signal Scale(double factor)
    {
        foreach (ref float sample in Samples.AsSpan())
            sample *= (float)factor;
        return this;
    }

    void Resize(int length)
    {
        float[] resized = Samples;
        Array.Resize(ref resized, length);
        Samples = resized;
    }

    static float PeakOf(ReadOnlySpan<float> samples)
    {
        float peak = 0;
        foreach (float sample in samples)
            if (Math.Abs(sample) > peak)
                peak = Math.Abs(sample);
        return peak;
    }

    static void Accumulate(Span<float> sum, ReadOnlySpan<float> layer, float factor)
    {
        int i = 0;
        for (; i + Vector<float>.Count <= layer.Length; i += Vector<float>.Count)
            (new Vector<float>(sum[i..]) + new Vector<float>(layer[i..]) * factor).CopyTo(sum[i..]);
        for (; i < layer.Length; i++)
            sum[i] += layer[i] * factor;
    }
}
