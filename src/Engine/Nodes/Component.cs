namespace Zelko.Engine;

/// <summary>A piece of data and behaviour on a node, which the engine calls through its hooks.</summary>
public abstract class Component
{
    bool enabled = true;
    bool switchedOn;

    public SceneNode Node { get; internal set; } = null!;

    /// <summary>False stops the start, physics, frame, late and GUI steps; the other hooks and calls still arrive.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            RefreshSwitch();
        }
    }

    /// <summary>False from the moment the component is discarded or its node destroyed.</summary>
    public bool Alive { get; private set; } = true;

    /// <summary>Whether it is alive, awake, enabled and on an active node.</summary>
    public bool Running => switchedOn && Alive;

    /// <summary>Whether <see cref="OnWake"/> has been called.</summary>
    public bool IsAwake { get; private set; }

    internal bool Started { get; private set; }

    /// <summary>Its place in every pass: the class's order first, then its age.</summary>
    internal long Rank { get; set; }

    /// <summary>Runs inside the call that creates the component, or on the first activation of its node.</summary>
    protected virtual void OnWake() { }

    /// <summary>Runs whenever the component becomes enabled on an active node.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Runs once, before any other step of this component.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnPhysics() { }

    protected virtual void OnFrame() { }

    /// <summary>Runs after all frame steps and animation poses.</summary>
    protected virtual void OnLate() { }

    protected virtual void OnGui() { }

    protected virtual void OnGizmos() { }

    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerStay(Collider other) { }

    /// <summary>The <see cref="Mover"/> of this node has touched an item.</summary>
    protected virtual void OnTouched(Collider item) { }

    /// <summary>The window was minimised or brought back.</summary>
    protected virtual void OnPause(bool paused) { }

    protected virtual void OnQuit() { }

    protected virtual void OnDisable() { }

    /// <summary>Runs last, and only if the component ever woke.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Calls a method by name, public or not, dropping surplus arguments; false when there is none that fits.</summary>
    public bool Call(string method, params ReadOnlySpan<object?> arguments) => Alive && NamedCalls.Call(this, method, arguments);

    /// <summary>Calls a method by name after some scaled seconds.</summary>
    public void After(float seconds, string method) => World.Current.Schedule.Call(this, method, seconds);

    public void CancelAfter(string method) => World.Current.Schedule.CancelCalls(this, method);

    /// <summary>Runs the steps up to their first wait at once, and the rest as their waits end.</summary>
    public void Run(IEnumerable<Wait> steps) => World.Current.Schedule.Run(this, steps);

    public void StopRuns() => World.Current.Schedule.StopRuns(this);

    /// <summary>Destroys this component alone, after some scaled seconds.</summary>
    public void Discard(float after = 0)
    {
        if (after > 0)
        {
            After(after, nameof(Discard));
            return;
        }

        Node.Detach(this);
        Die(World.Current.Dying);
    }

    public override string ToString() => $"{GetType().Name} on {Node}";

    internal void Wake()
    {
        if (!IsAwake && Alive)
        {
            IsAwake = true;
            World.Current.Enlist(this);
            Fire(Hook.Wake);
        }
        RefreshSwitch();
    }

    internal void Start()
    {
        if (Started || !Running)
            return;
        Started = true;
        Fire(Hook.Start);
    }

    internal void Die(List<Component> dying)
    {
        if (Alive && IsAwake)
            dying.Add(this);
        Alive = false;
    }

    internal void Finish()
    {
        if (switchedOn)
            Fire(Hook.Disable);
        switchedOn = false;
        Fire(Hook.Destroy);
    }

    /// <summary>Runs one hook. What it throws is logged, so that one faulty component does not end the frame.</summary>
    internal void Fire(Hook hook, Collider? other = null)
    {
        try
        {
            Dispatch(hook, other!);
        }
        catch (Exception error)
        {
            Log.Error($"{this}, {hook}: {error}");
        }
    }

    void Dispatch(Hook hook, Collider other)
    {
        switch (hook)
        {
            case Hook.Wake: OnWake(); break;
            case Hook.Enable: OnEnable(); break;
            case Hook.Start: OnStart(); break;
            case Hook.Physics: OnPhysics(); break;
            case Hook.Frame: OnFrame(); break;
            case Hook.Late: OnLate(); break;
            case Hook.Gui: OnGui(); break;
            case Hook.Gizmos: OnGizmos(); break;
            case Hook.TriggerEnter: OnTriggerEnter(other); break;
            case Hook.TriggerStay: OnTriggerStay(other); break;
            case Hook.Touched: OnTouched(other); break;
            case Hook.Pause: OnPause(true); break;
            case Hook.Resume: OnPause(false); break;
            case Hook.Quit: OnQuit(); break;
            case Hook.Disable: OnDisable(); break;
            case Hook.Destroy: OnDestroy(); break;
        }
    }

    internal void RefreshSwitch()
    {
        if (!IsAwake || !Alive || switchedOn == (enabled && Node.ActiveInTree))
            return;
        switchedOn = !switchedOn;
        if (switchedOn && !Started)
            World.Current.DueToStart.Add(this);
        Fire(switchedOn ? Hook.Enable : Hook.Disable);
    }
}

/// <summary>The engine's calls into a component.</summary>
enum Hook
{
    Wake, Enable, Start,
    Physics, Frame, Late, Gui, Gizmos,
    TriggerEnter, TriggerStay, Touched,
    Pause, Resume, Quit,
    Disable, Destroy,
}

/// <summary>Copying through a component, for fields that hold a template by one of its components.</summary>
public static class ComponentCopies
{
    /// <summary>Copies the component's node and gives the copy's twin of the component.</summary>
    public static T Copy<T>(this T component, Vector3? position = null, Quaternion? rotation = null, SceneNode? parent = null)
        where T : Component
    {
        var (copy, twins) = Copier.CopyTree(component.Node, parent);
        copy.Launch(position, rotation);
        return (T)twins[component];
    }
}
