using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A voice of the engine as the sound device plays it.</summary>
abstract class Playback(LoadedClip clip, AudioStream stream, StreamFeeder feeder)
{
    // The device runs a little behind the engine's clock, and the next frame may come late.
    const float LookBack = 0.08f;
    const float LookAhead = 0.12f;

    Voice voice = null!;
    int seeks;
    bool paused;
    float pitch;

    // What is cut off dies away in these steps of the feeder.
    int fadeSteps;
    int? fadeStepsLeft;
    float lastGain;

    public Voice Voice => voice;

    public LoadedClip Clip => clip;

    public bool HasBegun { get; private set; }

    /// <summary>Whether the voice was moved to another place in its clip since this began.</summary>
    public bool IsOutOfPlace => voice.Seeks != seeks;

    /// <summary>The greatest sample that it is about to give to one of the ears.</summary>
    public float Peak => PeakOf(voice, clip.Samples!, Time);

    /// <summary>Whether the device has played it to its end.</summary>
    public abstract bool HasRunOut { get; }

    protected AudioStream Stream => stream;

    protected StreamFeeder Feeder => feeder;

    /// <summary>The seconds of the clip that the device has played, which began later than the voice.</summary>
    protected float Time { get; private set; }

    protected bool IsSounding => HasBegun && !paused;

    public static float PeakOf(Voice voice, SoundSamples samples, float time)
    {
        // This is how the library shares a sound between the ears.
        float side = (1 + Math.Abs(voice.Pan)) / 2;
        return voice.Gain * side * (3 - side * side) / 2 * samples.PeakBetween(time - LookBack, time + LookAhead, voice.Loops);
    }

    /// <summary>Makes ready to play a voice, and holds it until <see cref="Release"/>.</summary>
    public void Hold(Voice next)
    {
        (voice, seeks, Time) = (next, next.Seeks, next.Seeks > 0 ? next.Time : 0);
        (HasBegun, paused, pitch) = (false, false, 1);
        voice.IsHeld = true;
    }

    public void Advance(float seconds)
    {
        if (IsSounding)
            Time = voice.Loops ? Maths.Repeat(Time + seconds * pitch, voice.Clip.Length) : Time + seconds * pitch;
    }

    /// <summary>Hands the voice's state to the device; the first call starts the sound.</summary>
    public void Follow()
    {
        // The library's pan runs from 0, right, to 1, left.
        Raylib.SetAudioStreamPan(stream, (1 - voice.Pan) / 2);
        Raylib.SetAudioStreamVolume(stream, voice.Gain);
        if (!HasBegun || pitch != voice.Pitch)
            Raylib.SetAudioStreamPitch(stream, pitch = voice.Pitch);

        if (!HasBegun)
            Begin();
        if (voice.Paused && !paused)
            Raylib.PauseAudioStream(stream);
        else if (paused && !voice.Paused)
            Raylib.ResumeAudioStream(stream);
        (HasBegun, paused) = (true, voice.Paused);
    }

    /// <summary>One step of the feeder; false when the sound is over and may be closed.</summary>
    public virtual bool Feed()
    {
        if (--fadeStepsLeft is { } left)
            Raylib.SetAudioStreamVolume(stream, lastGain * left / fadeSteps);
        return fadeStepsLeft is not 0;
    }

    /// <summary>Gives back what the sound held.</summary>
    public abstract void Close();

    /// <summary>Lets go of the voice. If the sound is not at its end, it dies away.</summary>
    public void Release()
    {
        Stop();
        voice.IsHeld = false;
        voice = null!;
    }

    protected abstract void Begin();

    protected abstract void Stop();

    protected void FadeOut()
    {
        lock (feeder.Lock)
        {
            lastGain = voice.Gain;
            fadeStepsLeft = fadeSteps = Math.Max(1, (int)(voice.FadeOut / StreamFeeder.Step.TotalSeconds));
        }
    }
}
