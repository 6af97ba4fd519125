using System.Threading.Tasks;
using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A clip as the sound device holds it. A long one is decoded beside the game, so that no frame waits for it.</summary>
sealed unsafe class LoadedClip : IDisposable
{
    /// <summary>Up to these seconds a clip is read in less than a millisecond, and should not come a frame late.</summary>
    const float LongestAtOnce = 1.5f;

    readonly Task<SoundSamples?> decoding;
    readonly Stack<WholePlayback> spares = [];
    Sound? whole;
    int lent;

    public LoadedClip(string file, float seconds) =>
        decoding = seconds <= LongestAtOnce ? Task.FromResult(Decode(file)) : Task.Run(() => Decode(file));

    public bool IsLoading => !decoding.IsCompleted;

    /// <summary>Null when the file cannot be decoded.</summary>
    public SoundSamples? Samples => decoding.Result;

    /// <summary>The real time at which it last sounded or was asked for.</summary>
    public float LastUsed { get; set; }

    /// <summary>Reads a WAV or QOA file; null when it is gone or damaged.</summary>
    public static SoundSamples? Decode(string file)
    {
        try
        {
            // We read the file ourselves, as the library cannot open every name that the system can.
            var wave = Raylib.LoadWaveFromMemory(Path.GetExtension(file), File.ReadAllBytes(file));
            if (wave.Data == null)
                return null;

            short[] data = [.. new Span<short>(wave.Data, (int)(wave.SampleCount * wave.Channels))];
            Raylib.UnloadWave(wave);
            return new(data, (int)wave.Channels, (int)wave.SampleRate);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Whether a playback still shares its samples.</summary>
    public bool IsLent
    {
        get
        {
            lock (spares)
                return lent > 0;
        }
    }

    /// <summary>A playback that shares the clip's samples and plays by itself, to be given back.</summary>
    public WholePlayback Borrow(StreamFeeder feeder)
    {
        lock (spares)
        {
            lent++;
            return spares.TryPop(out var spare) ? spare : new(this, Raylib.LoadSoundAlias(whole ??= Upload(Samples!)), feeder);
        }
    }

    /// <summary>The feeder calls this too, from its own thread.</summary>
    public void GiveBack(WholePlayback playback)
    {
        lock (spares)
        {
            lent--;
            spares.Push(playback);
        }
    }

    public void Dispose()
    {
        while (spares.TryPop(out var spare))
            spare.Unload();
        if (whole is { } sound)
            Raylib.UnloadSound(sound);
        whole = null;
    }

    static Sound Upload(SoundSamples samples)
    {
        fixed (short* data = samples.Data)
        {
            return Raylib.LoadSoundFromWave(new Wave
            {
                SampleCount = (uint)samples.Frames,
                SampleRate = (uint)samples.Rate,
                SampleSize = SoundSamples.Bits,
                Channels = (uint)samples.Channels,
                Data = data,
            });
        }
    }
}
