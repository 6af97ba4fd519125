namespace Zelko.Engine;

/// <summary>Plays named clips on its node and the nodes below it, in layers and with cross-fades.</summary>
public sealed class Animation : Component
{
    const float UsualFade = 0.3f;

    /// <summary>The clip that plays when none is named; the first one added unless set.</summary>
    public string? DefaultClip;

    /// <summary>Whether the default clip starts anew whenever the node becomes active.</summary>
    public bool PlaysByItself;

    readonly List<string> names = [];
    readonly List<Clip> clips = [];
    readonly Dictionary<string, ClipState> statesByName = [];
    readonly List<ClipState> usedStates = [];
    readonly List<ClipState> shown = [];
    readonly Dictionary<string, Joint?> jointsByPath = [];
    readonly List<Joint> joints = [];

    /// <summary>The states of all clips, in the order in which they were added.</summary>
    public IEnumerable<ClipState> States => names.Select(name => this[name]);

    public bool IsAnyPlaying => usedStates.Exists(state => state.Enabled);

    /// <summary>Never null: the state of a missing clip has length 0 and does not play.</summary>
    public ClipState this[string name] => statesByName.GetValueOrDefault(name) ?? MakeState(name);

    public bool Has(string name) => this[name].Clip != null;

    /// <summary>Adds a clip under its own name or another one, in place of any clip of that name.</summary>
    public Animation Add(Clip clip, string? name = null)
    {
        name ??= clip.Name;
        if (statesByName.Remove(name, out var old))
            usedStates.Remove(old);
        if (names.IndexOf(name) is >= 0 and int index)
        {
            clips[index] = clip;
            return this;
        }

        names.Add(name);
        clips.Add(clip);
        DefaultClip ??= name;
        return this;
    }

    /// <summary>Plays a clip from where its time stands and stops the others of its layer; false when there is no such clip.</summary>
    public bool Play(string? name = null) => (name ?? DefaultClip) is { } chosen && CrossFade(chosen, 0);

    /// <summary>Fades a clip in and the others of its layer out; false when there is no such clip.</summary>
    public bool CrossFade(string name, float seconds = UsualFade)
    {
        var chosen = this[name];
        if (chosen.Clip == null)
            return false;
        foreach (var state in usedStates)
            if (state != chosen && state.Layer == chosen.Layer && state.Enabled)
                state.FadeOut(seconds);

        // Above another layer clips may come and go at once, as a shot does while the arms are raised, and any may fade into itself,
        // as when a beast roars once more in mid-roar. But limbs must not be seen to jump.
        bool jumps = seconds > 0 ? chosen.IsSetBack : PlaysBelow(chosen.Layer);
        chosen.FadeIn(seconds);

        // The latest is blended into the others.
        usedStates.Remove(chosen);
        usedStates.Add(chosen);
        if (jumps)
            CatchUp(chosen, seconds);
        return true;
    }

    /// <summary>Stops and rewinds a clip; the nodes keep their pose.</summary>
    public void Stop(string name) => Stop(this[name]);

    void Stop(ClipState state)
    {
        bool jumps = state.Enabled && PlaysBelow(state.Layer);
        state.Stop();
        if (jumps)
            CatchUp(state, 0);
    }

    /// <summary>Stops and rewinds all clips.</summary>
    public void Stop() => usedStates.ForEach(state => state.Stop());

    public bool IsPlaying(string name) => this[name].Enabled;

    /// <summary>Poses the nodes now by the enabled states, without moving time.</summary>
    public void Sample() => Sample(0);

    void Sample(float seconds)
    {
        Blend();

        // Limbs that a pause stops on their way go on from there.
        if (shown.Count == 0)
            return;
        foreach (var joint in joints)
            joint.Apply(seconds);
    }

    /// <summary>Poses the nodes by one clip alone at one of its seconds, and leaves all clips stopped.</summary>
    public void Pose(string name, float seconds)
    {
        Stop();
        Play(name);
        this[name].Time = seconds;
        Sample();
        Stop();
    }

    protected override void OnEnable()
    {
        Single<Animator>.Instance.Add(this);
        if (!PlaysByItself)
            return;
        Stop();
        Play();
        Sample();
    }

    protected override void OnDisable() => Single<Animator>.Instance.Remove(this);

    internal void Advance(float seconds, List<(SceneNode, ClipEvent)> events)
    {
        foreach (var state in usedStates)
            if (state.Enabled)
                state.Advance(seconds, Node, events);
        Sample(seconds);

        // Its last pose has been seen, too.
        foreach (var state in usedStates)
            if (state.Enabled && state.HasEnded)
                Stop(state);
    }

    void CatchUp(ClipState state, float seconds)
    {
        Blend();
        foreach (var joint in JointsOf(state))
            joint?.CatchUp(seconds);
    }

    bool PlaysBelow(int layer)
    {
        foreach (var state in usedStates)
            if (state.Enabled && state.Layer < layer)
                return true;
        return false;
    }

    ClipState MakeState(string name)
    {
        int index = names.IndexOf(name);
        var state = statesByName[name] = new(name, index < 0 ? null : clips[index]);
        usedStates.Add(state);
        return state;
    }

    // Lowest layer first.
    void GatherShown()
    {
        shown.Clear();
        foreach (var state in usedStates)
        {
            if (state.ShownWeight <= 0)
                continue;
            int place = shown.Count;
            while (place > 0 && shown[place - 1].Layer > state.Layer)
                place--;
            shown.Insert(place, state);
        }
    }

    void Blend()
    {
        GatherShown();
        for (int i = 0; i < shown.Count; i++)
        {
            Blend(shown[i]);
            if (i + 1 == shown.Count || shown[i + 1].Layer != shown[i].Layer)
                joints.ForEach(joint => joint.EndLayer());
        }
    }

    void Blend(ClipState state)
    {
        var tracks = state.Clip!.Tracks;
        var bound = JointsOf(state);
        var (fraction, weight) = (state.ShownFraction, state.ShownWeight);
        for (int i = 0; i < tracks.Length; i++)
            bound[i]?.Add(tracks[i], fraction, weight, ref state.Turns[i]);
    }

    Joint?[] JointsOf(ClipState state) => state.Joints ??= Bind(state);

    Joint?[] Bind(ClipState state) =>
        Array.ConvertAll(state.Clip!.Tracks, track => JointAt(track.Path) is { } joint && state.Moves(joint.Node) ? joint : null);

    Joint? JointAt(string path)
    {
        if (jointsByPath.TryGetValue(path, out var joint))
            return joint;
        if ((path.Length == 0 ? Node : Node.Find(path)) is { } node)
            joints.Add(joint = new(node));
        return jointsByPath[path] = joint;
    }
}
