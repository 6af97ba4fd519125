namespace Zelko.Engine;

/// <summary>How one <see cref="Animation"/> plays one of its clips.</summary>
public sealed class ClipState
{
    readonly List<SceneNode> mixingBones = [];
    bool enabled;
    float weight;
    float fadePerSecond;
    float timeBefore;

    internal ClipState(string name, Clip? clip)
    {
        (Name, Clip, Wrap) = (name, clip, clip?.Wrap ?? WrapMode.Default);
        Turns = new Vector4[clip?.Tracks.Length ?? 0];
    }

    public string Name { get; }

    /// <summary>Null for a name that the animation does not have; such a state has length 0 and does not play.</summary>
    public Clip? Clip { get; }

    public float Length => Clip?.Length ?? 0;

    public WrapMode Wrap { get; set; }

    /// <summary>0 freezes the pose; below 0 it plays backward.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds into the clip; it counts on past the end while the clip repeats or holds.</summary>
    /// <remarks>A speed worked out as 0 / 0 must not reach the joints, so what is no number counts as the start.</remarks>
    public float Time
    {
        get;
        set => field = float.IsNaN(value) ? 0 : value;
    }

    /// <summary>The time as a share of the length.</summary>
    public float Fraction
    {
        get => Length > 0 ? Time / Length : 0;
        set => Time = value * Length;
    }

    /// <summary>A higher layer covers the lower ones by its weight.</summary>
    public int Layer { get; set; }

    /// <summary>Writing it ends a running cross-fade of this state.</summary>
    public float Weight
    {
        get => weight;
        set => (weight, fadePerSecond) = (value, 0);
    }

    public bool Enabled
    {
        get => enabled;
        set => enabled = value && Clip != null;
    }

    /// <summary>Another clip takes its place.</summary>
    public bool IsFadingOut => fadePerSecond < 0;

    /// <summary>The nodes that the clip's tracks move, null where there is none or the mixing bones leave it out.</summary>
    internal Joint?[]? Joints { get; set; }

    /// <summary>The rotation that each track gave last, with the sign that it keeps while the clip is seen; 0 before that.</summary>
    internal Vector4[] Turns { get; }

    /// <summary>Whether its time has been set back since it was last seen.</summary>
    internal bool IsSetBack => enabled && Time < timeBefore;

    internal float ShownWeight => enabled ? Math.Max(weight, 0) : 0;

    internal float ShownFraction => Mode switch
    {
        WrapMode.Loop => Maths.Repeat(Fraction, 1),
        WrapMode.PingPong => 1 - Math.Abs(Maths.Repeat(Fraction, 2) - 1),
        _ => Maths.Clamp01(Fraction),
    };

    internal bool HasEnded => Mode == WrapMode.Once && (Speed > 0 ? Time >= Length : Speed < 0 && Time <= 0);

    WrapMode Mode => Wrap != WrapMode.Default ? Wrap : Clip?.Wrap is { } own and not WrapMode.Default ? own : WrapMode.Once;

    /// <summary>From now on the clip moves only its mixing bones and what hangs below them.</summary>
    public void AddMixingBone(SceneNode bone)
    {
        if (mixingBones.Contains(bone))
            return;
        mixingBones.Add(bone);
        Joints = null;
    }

    internal bool Moves(SceneNode node) => mixingBones.Count == 0 || mixingBones.Exists(node.IsAtOrBelow);

    internal void FadeIn(float seconds)
    {
        if (!enabled)
        {
            weight = timeBefore = 0;
            Array.Clear(Turns);
        }
        Enabled = true;
        (weight, fadePerSecond) = seconds > 0 ? (Math.Max(weight, 0), 1 / seconds) : (1, 0);
    }

    internal void FadeOut(float seconds)
    {
        if (!enabled || seconds <= 0)
            Stop();
        else
            fadePerSecond = -1 / seconds;
    }

    internal void Stop() => (enabled, Time, Weight) = (false, 0, 0);

    /// <summary>Moves time and fade on, and queues the events that were passed.</summary>
    internal void Advance(float seconds, SceneNode owner, List<(SceneNode, ClipEvent)> events)
    {
        float before = Time;
        Time += seconds * Speed;
        if (fadePerSecond >= 0)
            QueueEvents(before, HasEnded ? Time + Speed : Time, owner, events);
        Fade(seconds);
        timeBefore = Time;
    }

    void Fade(float seconds)
    {
        if (fadePerSecond == 0)
            return;
        weight += fadePerSecond * seconds;
        if (fadePerSecond > 0 && weight >= 1)
            Weight = 1;
        else if (fadePerSecond < 0 && weight <= 0)
            Stop();
    }

    void QueueEvents(float from, float to, SceneNode owner, List<(SceneNode, ClipEvent)> events)
    {
        foreach (var call in Clip!.Events)
        {
            bool passed = Mode switch
            {
                WrapMode.Loop => Passes(from, to, call.Time, Length),
                WrapMode.PingPong => Passes(from, to, call.Time, 2 * Length) || Passes(from, to, -call.Time, 2 * Length),
                _ => Passes(from, to, call.Time),
            };
            if (passed)
                events.Add((owner, call));
        }
    }

    // A stretch holds its first moment and not its last, so that each event falls into exactly one frame.
    static bool Passes(float from, float to, float moment) => from <= to ? from <= moment && moment < to : to < moment && moment <= from;

    static bool Passes(float from, float to, float moment, float period)
    {
        float rounds = (from - moment) / period;
        return Passes(from, to, moment + period * (from <= to ? MathF.Ceiling(rounds) : MathF.Floor(rounds)));
    }
}
