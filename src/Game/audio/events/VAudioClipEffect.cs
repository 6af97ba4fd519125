namespace Zelko;

/// <summary>A sound event that plays clips of its own on the source beside it.</summary>
public abstract class VAudioClipEffect : VAudioEffect
{
    /// <summary>True obeys the sound switch, false the music switch.</summary>
    public bool isSfx = true;

    /// <summary>The clips; an empty slot plays nothing.</summary>
    public SoundClip?[] audioClips = [];

    // The template's values. The manager and the fades change the source's, so each play starts from these.
    protected float m_volumBase;
    protected float m_pitchBase;

    SoundSource? m_source;

    protected SoundSource Source => m_source ??= Node.GetOrAdd<SoundSource>();

    protected override void Prepare() => (m_volumBase, m_pitchBase) = (Source.Volume, Source.Pitch);

    protected override void OnDestroy() => Stop();

    public override void Stop()
    {
        if (VAudioManager.checkInstance)
            VAudioManager.instance.StopSound(Source);
    }

    protected void Play(SoundClip clip, bool loop, bool cutoff)
    {
        if (isSfx)
            VAudioManager.instance.PlaySound(Source, clip, loop, cutoff);
        else
            VAudioManager.instance.PlayMusic(Source, clip, loop, cutoff);
    }
}
