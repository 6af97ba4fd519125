namespace Zelko.Engine;

/// <summary>The decoded samples of a clip, the channels in turn, with what a mix needs to know of their strength.</summary>
sealed class SoundSamples
{
    public const int Bits = 16;

    const int StretchesPerSecond = 50;

    /// <summary>The peak, from 0 to 1, of each short stretch.</summary>
    readonly float[] peaks;

    public SoundSamples(short[] data, int channels, int rate)
    {
        (Data, Channels, Rate) = (data, channels, rate);
        int stretch = rate / StretchesPerSecond * channels;
        peaks = new float[data.Length / stretch + 1];
        for (int i = 0; i < peaks.Length; i++)
        {
            int peak = 0;
            foreach (int sample in data.AsSpan(i * stretch, Math.Min(stretch, data.Length - i * stretch)))
                peak = Math.Max(peak, Math.Abs(sample));
            peaks[i] = peak / -(float)short.MinValue;
        }
    }

    public short[] Data { get; }

    public int Channels { get; }

    public int Rate { get; }

    public int Frames => Data.Length / Channels;

    /// <summary>The greatest sample between two times, from 0 to 1.</summary>
    public float PeakBetween(float from, float to, bool loops)
    {
        float peak = 0;
        for (int i = Math.Max(0, (int)(from * StretchesPerSecond)); i <= to * StretchesPerSecond && (loops || i < peaks.Length); i++)
            peak = Math.Max(peak, peaks[i % peaks.Length]);
        return peak;
    }

    /// <summary>Fills a buffer from a frame on and gives the next frame. After the end comes the start again, or silence.</summary>
    public int Read(int frame, Span<short> buffer, bool loops)
    {
        while (!buffer.IsEmpty && (frame < Frames || (loops && Frames > 0)))
        {
            var rest = Data.AsSpan(frame % Frames * Channels);
            int count = Math.Min(rest.Length, buffer.Length);
            rest[..count].CopyTo(buffer);
            buffer = buffer[count..];
            frame = frame % Frames + count / Channels;
        }
        buffer.Clear();
        return frame;
    }
}
