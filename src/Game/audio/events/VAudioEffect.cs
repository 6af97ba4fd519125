namespace Zelko;

/// <summary>What all kinds of sound event share: they ask the limits on their node before a play, and tell them of it.</summary>
public abstract class VAudioEffect : IVAudioEvent
{
    List<IVAudioLimit> m_audioLimits = [];
    bool m_awake;

    protected sealed override void OnWake() => PrepareOnce();

    /// <summary>Runs once, before the first play.</summary>
    protected abstract void Prepare();

    protected bool MayPlay()
    {
        // An event under an inactive node has not woken yet.
        if (!m_awake)
            Log.Warning($"{GetType().Name} is not Awake");
        PrepareOnce();

        foreach (var limit in m_audioLimits)
            if (!limit.isCanPlay)
                return false;
        return true;
    }

    protected void NotifyLimits(SoundClip? clip)
    {
        foreach (var limit in m_audioLimits)
            limit.OnAudioTrigger(clip);
    }

    void PrepareOnce()
    {
        if (m_awake)
            return;

        m_awake = true;
        m_audioLimits = Node.GetAll<IVAudioLimit>();
        Prepare();
    }
}
