namespace Zelko.Engine;

/// <summary>One clip that is sounding, with all that the sound device needs to know of it.</summary>
/// <remarks>The stage uses it again once it is over and the device has let go of it.</remarks>
sealed class Voice
{
    // Even a sound straight from one side keeps some of itself in the other ear.
    const float WidestPan = 0.7f;

    /// <summary>How many common sounds keep their full volume at once, as a shot and its hit must.</summary>
    const float FullCrowd = 2;

    SoundSource source = null!;
    SoundClip clip = null!;
    bool oneShot;
    float ownVolume;
    float? shareInCrowd;

    public SoundSource Source => source;

    public SoundClip Clip => clip;

    public bool Loops => !oneShot && source.Loop;

    /// <summary>A one-shot keeps the pitch with which it began.</summary>
    public float Pitch { get; private set; }

    public float Time { get; private set; }

    /// <summary>Counts the jumps of the play position, so that the device can follow them.</summary>
    public int Seeks { get; private set; }

    public bool Paused { get; set; }

    public bool Over { get; private set; }

    /// <summary>Whether it is over before the end of its clip.</summary>
    public bool WasCutOff => Over && Time < clip.Length;

    /// <summary>In so many seconds it dies away when it is cut off.</summary>
    public float FadeOut => source.FadeOut;

    /// <summary>Whether the sound device has dealt with it.</summary>
    public bool IsTaken { get; set; }

    /// <summary>Whether the sound device is playing it, which goes on a little after it is over.</summary>
    public bool IsHeld { get; set; }

    /// <summary>The volume at the listener.</summary>
    public float Gain { get; private set; }

    /// <summary>-1 left to 1 right.</summary>
    public float Pan { get; private set; }

    public void Begin(SoundSource source, SoundClip clip, bool oneShot, float ownVolume)
    {
        (this.source, this.clip, this.oneShot, this.ownVolume) = (source, clip, oneShot, ownVolume);
        (Pitch, Time, Seeks, Gain, Pan) = (source.Pitch, 0, 0, 0, 0);
        (Paused, Over, IsTaken, shareInCrowd) = (false, false, false, null);
    }

    /// <summary>Parts from its source, which must not steer the next sound, nor keep its scene in memory.</summary>
    public void Retire()
    {
        source.Forget(this);
        (source, clip) = (null!, null!);
    }

    public void Seek(float seconds)
    {
        seconds = Math.Clamp(seconds, 0, clip.Length);
        if (seconds != Time)
            (Time, Seeks) = (seconds, Seeks + 1);
    }

    /// <summary>Has nothing to play on, and goes on at the next device where it would be by then.</summary>
    public void Miss() => Seeks++;

    public void End() => Over = true;

    public void Advance(float seconds)
    {
        if (!oneShot)
            Pitch = source.Pitch;
        if (Paused)
        {
            Over |= !source.Alive;
            return;
        }

        Time += seconds * Pitch;
        if (Loops)
            Time = Maths.Repeat(Time, clip.Length);
        else
            Over |= Time >= clip.Length;
    }

    public void HearFrom(SceneNode? ears)
    {
        (Gain, Pan) = (source.Volume * ownVolume, 0);
        if (!source.Positional || ears == null)
            return;
        var way = source.Node.Position - ears.Position;
        float distance = Math.Max(way.Length(), source.FullDistance);
        Gain *= source.FullDistance / distance * (1 - Maths.Rate(source.SilentDistance / 2, source.SilentDistance, distance));
        Pan = WidestPan * Vector3.Dot(way, ears.Right) / distance;
    }

    /// <summary>Makes it softer the more power the common sounds before it have, and gives what it adds to that.</summary>
    /// <remarks>How much is settled when it is first heard, as a sound that changes in its midst draws attention.</remarks>
    public float StepBack(float crowd)
    {
        shareInCrowd ??= MathF.Sqrt(Math.Min(1, FullCrowd / (crowd + Gain * Gain)));
        Gain *= shareInCrowd.Value;
        return Gain * Gain;
    }
}
