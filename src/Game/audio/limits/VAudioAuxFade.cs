namespace Zelko;

/// <summary>Fades its event's source in on every play, and on request out before the clip ends. It never refuses a play.</summary>
public sealed class VAudioAuxFade : IVAudioLimit
{
    public delegate void OnFadeOutDegelate();

    const float Millisecond = 0.001f;

    /// <summary>The lengths of the fades in milliseconds; below 1 there is none.</summary>
    public int fadeInTime, fadeOutTime;

    public bool autoFadeout;

    public override bool isCanPlay => true;

    public override void OnAudioTrigger(SoundClip? clip)
    {
        StopRuns();
        Run(FadeIn());
        if (autoFadeout && clip != null)
            Run(AutoFadeOut(clip));
    }

    public IEnumerable<Wait> FadeIn()
    {
        if (fadeInTime < 1 || Node.Get<SoundSource>() is not { } source)
            yield break;

        foreach (var wait in Fade(source, 0, source.Volume, fadeInTime))
            yield return wait;
    }

    /// <summary>Fades to silence, stops the source and then calls back.</summary>
    public IEnumerable<Wait> FadeOut(OnFadeOutDegelate? onFadeOutDegelate = null)
    {
        if (fadeOutTime < 1 || Node.Get<SoundSource>() is not { } source)
            yield break;

        foreach (var wait in Fade(source, source.Volume, 0, fadeOutTime))
            yield return wait;
        VAudioManager.instance.StopSound(source);
        onFadeOutDegelate?.Invoke();
    }

    public IEnumerable<Wait> AutoFadeOut(SoundClip clip)
    {
        float untilFade = clip.Length - fadeOutTime * Millisecond;
        if (untilFade > 0)
            yield return Wait.RealSeconds(untilFade);

        foreach (var wait in FadeOut())
            yield return wait;
    }

    static IEnumerable<Wait> Fade(SoundSource source, float from, float to, int milliseconds)
    {
        for (float share = 0; share < 1; share += Clock.RealDelta / (milliseconds * Millisecond))
        {
            source.Volume = Maths.Lerp(from, to, share);
            yield return Wait.Frame;
        }
        source.Volume = to;
    }
}
