namespace Zelko;

/// <summary>A sound event that plays one of its clips by chance, never the same twice running, with varied volume and pitch.</summary>
public sealed class VAudioEffectRandom : VAudioClipEffect
{
    public enum LoopMode
    {
        /// <summary>Loops or not, as the source is set.</summary>
        Default,

        /// <summary>Repeats the clip it chose.</summary>
        SingleLoop,

        /// <summary>Chooses another clip whenever one ends.</summary>
        MultiLoop,
    }

    /// <summary>What all instances of one event share, by the event's name.</summary>
    sealed class Shared
    {
        /// <summary>The clip last chosen.</summary>
        public readonly Dictionary<string, int> s_random_index = [];

        /// <summary>The real time for which the last play was planned.</summary>
        public readonly Dictionary<string, float> s_play_interval = [];
    }

    const int Silence = -1;
    const float Millisecond = 0.001f;
    const float LeastChance = 0.001f;
    const float LowestPitch = 0.01f;
    const float HighestPitch = 3;

    /// <summary>One weight for each clip, or none. What their sum lacks of 1 is the chance of silence.</summary>
    public float[] probability = [];

    /// <summary>The volume varies by up to this much either way.</summary>
    public float volumOffset;

    /// <summary>The pitch varies by up to a factor of 1 plus this, either way.</summary>
    public float pitchOffset;

    public LoopMode loopMode;

    /// <summary>A play replaces the one before instead of sounding over it.</summary>
    public bool cutoff;

    /// <summary>Milliseconds from the trigger to the play.</summary>
    public int delayTime;

    /// <summary>The event's node goes when a play ends.</summary>
    public bool autoDestroy;

    public bool randomStartPosition;

    /// <summary>Above 0, triggers that follow each other within these seconds are spaced out.</summary>
    public int maxIntervalTime;

    /// <summary>The least and the greatest gap between spaced plays, in milliseconds.</summary>
    public int intervalRangeMin, intervalRangeMax;

    // The real times at which delayed triggers are due, and at which the play is over.
    readonly List<float> m_triggerTimes = [];
    float? m_playOverTime;

    int m_lastRandomIndex = Silence;
    float nullProbability;
    bool m_isPlaying;

    public int currentPlayIndex => m_lastRandomIndex;
    public override bool isPlaying => m_isPlaying;
    public override bool isLoop => loopMode != LoopMode.Default || Source.Loop;

    protected override void Prepare()
    {
        base.Prepare();
        float lacking = 1 - probability.Sum();
        nullProbability = lacking > LeastChance ? lacking : 0;
        if (audioClips.Length == 1 && loopMode == LoopMode.MultiLoop)
            loopMode = LoopMode.Default;
    }

    protected override void OnFrame()
    {
        if (m_triggerTimes.Count > 0 && m_triggerTimes[0] <= Clock.Real)
        {
            m_triggerTimes.RemoveAt(0);
            Trigger(delay: true);
        }

        if (m_playOverTime <= Clock.Real)
            PlayOver();
    }

    public override void Trigger() => Trigger(delay: false);

    /// <summary>Plays; <paramref name="delay"/> tells that the trigger has done its waiting already.</summary>
    public void Trigger(bool delay)
    {
        if (audioClips.Length == 0 || !MayPlay())
            return;

        // Asking again for a loop that runs, as every menu does for the theme, must not start it anew.
        if (!delay && isLoop && Source.IsPlaying)
            return;

        float wait = delay || loopMode != LoopMode.Default ? 0 : PlanWait();
        if (wait > Millisecond)
            TriggerDelay(wait);
        else if (ChooseClip() is { } clip)
            Begin(clip);
    }

    public override void Stop()
    {
        m_isPlaying = false;
        CancelWaits();
        base.Stop();
    }

    /// <summary>The seconds until this trigger may play: its delay, or its place behind the plays just before it.</summary>
    float PlanWait()
    {
        float wait = delayTime * Millisecond;
        if (maxIntervalTime <= 0)
            return wait;

        var plans = Single<Shared>.Instance.s_play_interval;
        float now = Clock.Real;
        if (plans.TryGetValue(Node.Name, out float last) && now - last <= maxIntervalTime && now - last < intervalRangeMin * Millisecond)
            wait = last + Chance.Float(intervalRangeMin, intervalRangeMax) * Millisecond - now;
        plans[Node.Name] = now + wait;
        return wait;
    }

    SoundClip? ChooseClip()
    {
        var chosen = Single<Shared>.Instance.s_random_index;
        int last = chosen.GetValueOrDefault(Node.Name, m_lastRandomIndex);
        int index = probability.Length > 0 ? DrawByWeight(last) : DrawEvenly(last);
        chosen[Node.Name] = m_lastRandomIndex = index;
        return index >= 0 && index < audioClips.Length ? audioClips[index] : null;
    }

    int DrawEvenly(int last)
    {
        int count = audioClips.Length;
        return last == Silence || count == 1 ? Chance.Index(count) : (last + 1 + Chance.Index(count - 1)) % count;
    }

    /// <summary>The last clip is left out of the draw, and plays again only when nothing else can.</summary>
    int DrawByWeight(int last)
    {
        float total = 0;
        for (int i = 0; i < probability.Length; i++)
            total += i == last ? 0 : probability[i];

        float draw = Chance.Float(0, total + nullProbability);
        if (draw > total)
            return Silence;

        for (int i = probability.Length - 1; i >= 0; i--)
        {
            if (i == last)
                continue;

            total -= probability[i];
            if (draw > total)
                return i;
        }
        return last;
    }

    void Begin(SoundClip clip)
    {
        Source.Volume = Maths.Clamp01(Chance.Float(m_volumBase - volumOffset, m_volumBase + volumOffset));
        float pitch = Chance.Float(m_pitchBase / (1 + pitchOffset), m_pitchBase * (1 + pitchOffset));
        Source.Pitch = Math.Clamp(pitch, LowestPitch, HighestPitch);

        Play(clip, isLoop, cutoff || loopMode == LoopMode.MultiLoop);
        if (randomStartPosition && (loopMode == LoopMode.Default || !m_isPlaying))
            Source.Time = Chance.Float(0, clip.Length);
        WaitForEnd(clip.Length / Source.Pitch);
        NotifyLimits(clip);
        m_isPlaying = true;
    }

    void WaitForEnd(float seconds)
    {
        CancelWaits();
        if (loopMode == LoopMode.MultiLoop)
            TriggerDelay(seconds);
        else if (!isLoop)
            m_playOverTime = Clock.Real + seconds;
    }

    void TriggerDelay(float seconds) => m_triggerTimes.Add(Clock.Real + seconds);

    void PlayOver()
    {
        m_playOverTime = null;
        m_isPlaying = false;
        if (autoDestroy)
            Node.Destroy();
    }

    void CancelWaits()
    {
        m_triggerTimes.Clear();
        m_playOverTime = null;
    }
}
