namespace Zelko;

/// <summary>A sound event that triggers several others, at once or spread over a time.</summary>
public sealed class VAudioEffectTogether : VAudioEffect
{
    readonly record struct DelayAndIndex(int index, float deltaTime);

    /// <summary>The templates of the sub-events.</summary>
    public SceneNode[] audioEffectRefs = [];

    /// <summary>The length of the spread, in milliseconds.</summary>
    public float maxDelayTime;

    public bool useDelayPlay;

    /// <summary>When each sub-event plays, as a share of the spread. One without an entry, or with a share above 1, stays silent.</summary>
    public float[] delayTimeArray = [];

    IVAudioEvent?[] audioEvts = [];
    DelayAndIndex[] delayAndIndex = [];
    float playTime;
    bool isPlay;
    int lastPlayIndex = -1;

    public override bool isPlaying => audioEvts.Any(sound => sound is { isPlaying: true });
    public override bool isLoop => audioEvts.Any(sound => sound is { isLoop: true });

    protected override void Prepare()
    {
        audioEvts = [.. audioEffectRefs.Select(template => template.Copy(Node.Position, parent: Node).Get<IVAudioEvent>())];
        delayAndIndex = [.. delayTimeArray.Take(audioEvts.Length)
            .Select((share, index) => new DelayAndIndex(index, share))
            .Where(entry => entry.deltaTime <= 1)
            .OrderBy(entry => entry.deltaTime)];
    }

    protected override void OnFrame()
    {
        if (!isPlay)
            return;

        float elapsed = (Clock.Real - playTime) * 1000;
        while (lastPlayIndex + 1 < delayAndIndex.Length && delayAndIndex[lastPlayIndex + 1].deltaTime * maxDelayTime < elapsed)
            audioEvts[delayAndIndex[++lastPlayIndex].index]?.Trigger();
        isPlay = elapsed <= maxDelayTime;
    }

    public override void Trigger()
    {
        if (audioEffectRefs.Length == 0 || !MayPlay())
            return;

        if (useDelayPlay)
            (isPlay, playTime, lastPlayIndex) = (true, Clock.Real, -1);
        else
            foreach (var sound in audioEvts)
                sound?.Trigger();
        NotifyLimits(null);
    }

    public override void Stop()
    {
        isPlay = false;
        foreach (var sound in audioEvts)
            sound?.Stop();
    }
}
