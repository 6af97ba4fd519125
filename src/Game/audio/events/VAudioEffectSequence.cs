namespace Zelko;

/// <summary>A sound event whose triggers play its clips one after another and stay on the last, until a pause starts it anew.</summary>
public sealed class VAudioEffectSequence : VAudioClipEffect
{
    /// <summary>The real seconds without a trigger after which the first clip comes again; never when negative.</summary>
    public float deltaTime = 0.2f;

    int m_lastPlayIndex = -1;
    float m_triggerTime;

    public override bool isPlaying => false;
    public override bool isLoop => false;

    bool m_isTimeout => deltaTime >= 0 && Clock.Real - m_triggerTime > deltaTime;

    public override void Trigger()
    {
        if (audioClips.Length == 0 || !MayPlay())
            return;

        m_lastPlayIndex = m_isTimeout ? 0 : Math.Min(m_lastPlayIndex + 1, audioClips.Length - 1);
        m_triggerTime = Clock.Real;
        if (audioClips[m_lastPlayIndex] is not { } clip)
            return;

        Source.Volume = m_volumBase;
        Play(clip, Source.Loop, cutoff: false);
        NotifyLimits(clip);
    }
}
