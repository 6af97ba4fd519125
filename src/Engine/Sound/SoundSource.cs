namespace Zelko.Engine;

/// <summary>Plays one clip and any number of one-shots over it. It runs on real time, with or without a sound device.</summary>
public sealed class SoundSource : Component
{
    public SoundClip? Clip;
    public bool Loop;
    public float Volume = 1;
    public float Pitch = 1;

    /// <summary>Whether it is heard from where its node stands, softer with distance.</summary>
    public bool Positional;

    /// <summary>Up to this distance a positional source has its full volume.</summary>
    public float FullDistance = 8;

    /// <summary>From this distance on a positional source is silent.</summary>
    public float SilentDistance = 90;

    /// <summary>Whether its sounds begin softer where many such are heard already, so that the rare ones stand out.</summary>
    public bool StepsBack;

    /// <summary>In so many seconds a sound dies away when it is cut off; without them it would click.</summary>
    public float FadeOut = 0.08f;

    [NotCopied] Voice? voice;
    [NotCopied] float startTime;

    public bool IsPlaying => voice is { Over: false, Paused: false };

    /// <summary>The play position in seconds; set before playing, it is where the clip will begin.</summary>
    public float Time
    {
        get => voice is { Over: false } ? voice.Time : startTime;
        set
        {
            if (voice is { Over: false })
                voice.Seek(value);
            else
                startTime = value;
        }
    }

    static SoundStage Stage => Single<SoundStage>.Instance;

    /// <summary>Starts the clip anew, or goes on with it after a pause.</summary>
    public void Play()
    {
        if (voice is { Over: false, Paused: true } && voice.Clip == Clip)
        {
            Stage.SetPaused(this, false);
            return;
        }

        voice?.End();
        voice = Clip == null || !Running ? null : Stage.Start(this, Clip, oneShot: false, 1);
        voice?.Seek(startTime);
        startTime = 0;
    }

    /// <summary>Plays a clip over whatever is running. It rings out even if the source is destroyed meanwhile.</summary>
    public void PlayOneShot(SoundClip clip, float volume = 1)
    {
        if (Running)
            Stage.Start(this, clip, oneShot: true, volume);
    }

    public void Pause() => Stage.SetPaused(this, true);

    /// <summary>Ends the clip and the one-shots.</summary>
    public void Stop()
    {
        Stage.End(this);
        startTime = 0;
    }

    internal void Forget(Voice retired)
    {
        if (voice == retired)
            voice = null;
    }

    protected override void OnDisable() => voice?.End();
}
