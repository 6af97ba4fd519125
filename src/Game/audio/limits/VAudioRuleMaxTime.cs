namespace Zelko;

/// <summary>Governs how many of a group of sound events play at a time, and who gives way.</summary>
public sealed class VAudioRuleMaxTime : IVAudioRule
{
    public enum Mode
    {
        /// <summary>At most <see cref="max"/> at a time.</summary>
        Default,

        /// <summary>One at a time; a new play cuts the old one off near its end.</summary>
        Cutoff,

        /// <summary>One at a time; a play that comes near the end of the old one follows right after it.</summary>
        Upon,
    }

    /// <summary>A slot for one playing event, with the real time at which its play ends.</summary>
    readonly record struct Orbit(SceneNode? evt, float time, int prior = 0)
    {
        public bool IsFree => evt is not { Alive: true };
    }

    const float Millisecond = 0.001f;

    /// <summary>The templates of the governed events, or other rules whose events join the group.</summary>
    public SceneNode[] evtRefs = [];

    public Mode mode;
    public int max = 1;

    /// <summary>How near its end a play must be, in milliseconds, to be cut off or followed.</summary>
    public float judgeTime;

    /// <summary>How long a play keeps its slot after its end, in milliseconds.</summary>
    public float delayTime;

    /// <summary>When cutting off, an event never interrupts one that is listed before it.</summary>
    public bool usePrior;

    readonly Dictionary<string, int> m_prior = [];
    Orbit[] m_orbits = [];

    protected override void OnWake()
    {
        max = mode switch { Mode.Cutoff => 1, Mode.Upon => 2, _ => max };
        m_orbits = new Orbit[max];
    }

    protected override void OnStart() => RegistRule(this);

    protected override void OnFrame()
    {
        if (mode == Mode.Default)
            FreeEnded();
        else if (mode == Mode.Upon)
            StartFollower();
    }

    /// <summary>Files a rule under the names of all events that this one lists, depth first.</summary>
    public void RegistRule(VAudioRuleMaxTime rule)
    {
        foreach (var reference in evtRefs)
        {
            if (reference.Get<VAudioRuleMaxTime>() is { } group)
            {
                group.RegistRule(rule);
                continue;
            }

            rule.AddPrior(reference.Name);
            VAudioManager.instance.RegistRule(reference.Name, rule);
        }
    }

    /// <summary>Gives the name the next priority number; a lower number is more important.</summary>
    public void AddPrior(string name) => m_prior.TryAdd(name, m_prior.Count);

    public int QueryPrior(string name) => m_prior.GetValueOrDefault(name, int.MaxValue);

    public override bool Try(string sample_name, SceneNode go, float over_time) => mode switch
    {
        Mode.Cutoff => TryCutoff(new Orbit(go, over_time, usePrior ? QueryPrior(sample_name) : 0)),
        Mode.Upon => TryUpon(new Orbit(go, over_time)),
        _ => TryDefault(new Orbit(go, over_time)),
    };

    public override void Stop(SceneNode go)
    {
        switch (mode)
        {
            case Mode.Cutoff: StopCutoff(go); break;
            case Mode.Upon: StopUpon(go); break;
            default: StopDefault(go); break;
        }
    }

    bool IsNearItsEnd(Orbit play) => Clock.Real >= play.time - judgeTime * Millisecond;

    bool IsOver(Orbit play) => Clock.Real > play.time + delayTime * Millisecond;

    bool TryDefault(Orbit play)
    {
        int slot = Array.FindIndex(m_orbits, static orbit => orbit.IsFree);
        if (slot >= 0)
            m_orbits[slot] = play;
        return slot >= 0;
    }

    /// <summary>Stopping a source ends all that sound on it, so it gives back every slot it holds.</summary>
    void StopDefault(SceneNode go)
    {
        foreach (ref var orbit in m_orbits.AsSpan())
            if (orbit.evt == go)
                orbit = default;
    }

    void FreeEnded()
    {
        foreach (ref var orbit in m_orbits.AsSpan())
            if (IsOver(orbit))
                orbit = default;
    }

    bool TryCutoff(Orbit play)
    {
        var held = m_orbits[0];
        if (!held.IsFree)
        {
            if (!IsNearItsEnd(held) || (held.prior < play.prior && !IsOver(held)))
                return false;
            held.evt?.Get<IVAudioEvent>()?.Stop();
        }

        m_orbits[0] = play;
        return true;
    }

    void StopCutoff(SceneNode go)
    {
        if (m_orbits[0].evt == go)
            m_orbits[0] = default;
    }

    bool TryUpon(Orbit play)
    {
        var (held, follower) = (m_orbits[0], m_orbits[1]);
        if (held.IsFree || (follower.evt == play.evt && IsOver(held)))
        {
            (m_orbits[0], m_orbits[1]) = (play, default);
            return true;
        }

        if (follower.IsFree && IsNearItsEnd(held))
            m_orbits[1] = play;
        return false;
    }

    /// <summary>A queued follower goes with the play it waited for.</summary>
    void StopUpon(SceneNode go)
    {
        if (m_orbits[0].evt == go)
            Array.Clear(m_orbits);
    }

    void StartFollower()
    {
        if (m_orbits[0].IsFree || Clock.Real <= m_orbits[0].time)
            return;

        if (m_orbits[1].evt?.Get<IVAudioEvent>() is not { } follower)
        {
            m_orbits[0] = default;
            return;
        }

        // Its new play passes through this rule again, and is refused until the delay is over.
        follower.Stop();
        follower.Trigger();
    }
}
