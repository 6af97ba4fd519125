using System.Buffers.Binary;
using static Zelko.Engine.QoaFile;

namespace Zelko.Bake;

/// <summary>Writes samples as a QOA file, as <see cref="QoaFile"/> reads it.</summary>
static class QoaWriter
{
    const ulong Magic = 0x716F6166;
    const int WidestMiss = 8;

    /// <summary>The best code for each miss from -8 to 8 scales.</summary>
    static readonly int[] Codes = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    public static byte[] Write(short[] samples, int channels)
    {
        int length = samples.Length / channels;
        List<ulong> words = [Magic << 32 | (uint)length];
        var tracks = Enumerable.Repeat(new Track(), channels).ToArray();

        // They begin with the end in mind: from silence they would miss a loop's first samples, and its seam would tick.
        for (int i = Math.Max(0, length - Predictor.Memory) * channels; i < samples.Length; i++)
            tracks[i % channels].Predictor.Learn(samples[i], 0);
        foreach (short[] frame in samples.Chunk(FrameSamples * channels))
            WriteFrame(words, frame, tracks);

        byte[] file = new byte[words.Count * sizeof(ulong)];
        for (int i = 0; i < words.Count; i++)
            BinaryPrimitives.WriteUInt64BigEndian(file.AsSpan(i * sizeof(ulong)), words[i]);
        return file;
    }

    static void WriteFrame(List<ulong> words, short[] frame, Track[] tracks)
    {
        int channels = tracks.Length, length = frame.Length / channels;
        int bytes = sizeof(ulong) * (1 + channels * (2 + (length + SliceSamples - 1) / SliceSamples));
        words.Add((ulong)channels << 56 | (ulong)Signal.Rate << 32 | (ulong)length << 16 | (uint)bytes);
        foreach (var track in tracks)
            words.AddRange(track.Predictor.History, track.Predictor.Weights);

        foreach (short[] slices in frame.Chunk(SliceSamples * channels))
            for (int channel = 0; channel < channels; channel++)
            {
                int[] slice = [.. slices.Where((_, i) => i % channels == channel)];
                words.Add(BestSlice(slice, ref tracks[channel]));
            }
    }

    // The last slice's scale is tried first: it is mostly the best, and lets the other trials give up early.
    static ulong BestSlice(int[] slice, ref Track track)
    {
        var last = track;
        var (bestWord, leastError) = (0UL, long.MaxValue);
        for (int i = 0; i < Scales.Length; i++)
        {
            var trial = last with { Scale = (last.Scale + i) % Scales.Length };
            var (word, error) = Encode(slice, ref trial, leastError);
            if (error < leastError)
                (bestWord, leastError, track) = (word, error, trial);
        }
        return bestWord << (SliceSamples - slice.Length) * CodeBits;
    }

    static (ulong Word, long Error) Encode(int[] slice, ref Track track, long giveUpAt)
    {
        int[] corrections = Corrections[track.Scale];
        float perScale = 1f / Scales[track.Scale];
        var (word, error) = ((ulong)track.Scale, 0L);
        foreach (int sample in slice)
        {
            int miss = sample - track.Predictor.Guess;
            int steps = Math.Clamp((int)MathF.Round(miss * perScale), -WidestMiss, WidestMiss);
            int code = Codes[WidestMiss + (steps == 0 && miss < 0 ? -1 : steps)];
            int decoded = track.Predictor.Next(corrections[code]);
            error += (long)(sample - decoded) * (sample - decoded);
            if (error >= giveUpAt)
                break;

            word = word << CodeBits | (uint)code;
        }
        return (word, error);
    }

    /// <summary>What the next slice of a channel goes on from.</summary>
    struct Track()
    {
        public Predictor Predictor = new();
        public int Scale;
    }
}
