using System.Collections.Concurrent;
using System.Reflection;

namespace Zelko.Engine;

/// <summary>All living nodes, and the lists by which their components are woken, stepped and ended.</summary>
sealed class World
{
    /// <summary>What the nodes that are made just now are part of.</summary>
    public enum Building { Nothing, Scene, Template }

    static readonly Hook[] SteppedHooks = [Hook.Physics, Hook.Frame, Hook.Late, Hook.Gui, Hook.Gizmos];
    static readonly ConcurrentDictionary<Type, (int Order, Hook[] Steps)> Classes = [];
    static readonly Comparison<Component> ByRank = (a, b) => a.Rank.CompareTo(b.Rank);

    // The bake builds templates on several threads at once.
    [ThreadStatic] static Building building;

    readonly Dictionary<Hook, Pass> passes = SteppedHooks.ToDictionary(hook => hook, hook => new Pass(hook));
    readonly List<Component> starting = [];
    readonly List<(Component Component, bool WasActive)> waking = [];
    uint births;

    public static World Current => Single<World>.Instance;

    public List<SceneNode> Roots { get; } = [];

    public List<Component> DueToStart { get; } = [];

    /// <summary>The destroyed components whose last hooks are still to run.</summary>
    public List<Component> Dying { get; } = [];

    public Schedule Schedule { get; } = new();

    public bool BuildsTemplate => building == Building.Template;

    public bool RunsHooks => building == Building.Nothing;

    /// <summary>Runs a function during which nodes are only built: no hook runs.</summary>
    public T Build<T>(Building what, Func<T> build)
    {
        var before = building;
        building = what;
        try
        {
            return build();
        }
        finally
        {
            building = before;
        }
    }

    /// <summary>Wakes the components that are active now, parents first, even if an earlier one switches them off meanwhile.</summary>
    public void Wake(ReadOnlySpan<SceneNode> trees)
    {
        // Hooks activate further trees: each call works on its own end of the one list.
        int first = waking.Count;
        foreach (var tree in trees)
            Gather(tree);

        for (int i = first, end = waking.Count; i < end; i++)
            if (waking[i].WasActive)
                waking[i].Component.Wake();
            else
                waking[i].Component.RefreshSwitch();
        waking.RemoveRange(first, waking.Count - first);
    }

    /// <summary>Enters a waking component into the passes for which its class has a step.</summary>
    public void Enlist(Component component)
    {
        var (order, steps) = Classes.GetOrAdd(component.GetType(), Describe);
        component.Rank = ((long)order << 32) + births++;
        foreach (var hook in steps)
            passes[hook].Add(component);
    }

    /// <summary>Runs the starts that are due, and then one step of every running component.</summary>
    public void Step(Hook hook)
    {
        RunStarts();
        passes[hook].Run();
    }

    /// <summary>Calls a hook of every component that is awake, enabled or not.</summary>
    public void Broadcast(Hook hook)
    {
        var components = Roots.SelectMany(root => root.GetAllBelow<Component>(inactiveToo: true)).Where(each => each.IsAwake);
        foreach (var component in components.OrderBy(each => each.Rank).ToList())
            if (component.Alive)
                component.Fire(hook);
    }

    /// <summary>Runs the last hooks of all that was destroyed, and lets go of it.</summary>
    public void Bury()
    {
        if (Dying.Count == 0)
            return;
        Finish(Dying);
        foreach (var pass in passes.Values)
            pass.DropDead();
    }

    public static void Finish(List<Component> dying)
    {
        // A last hook may destroy more, which joins the end of the list.
        for (int i = 0; i < dying.Count; i++)
            dying[i].Finish();
        dying.Clear();
    }

    void Gather(SceneNode node)
    {
        foreach (var component in node.Components)
            waking.Add((component, node.ActiveInTree));
        foreach (var child in node.Children)
            Gather(child);
    }

    void RunStarts()
    {
        while (DueToStart.Count > 0)
        {
            starting.AddRange(DueToStart);
            DueToStart.Clear();
            starting.Sort(ByRank);
            foreach (var component in starting)
                component.Start();
            starting.Clear();
        }
    }

    static (int Order, Hook[] Steps) Describe(Type type)
    {
        bool Overrides(Hook hook) =>
            type.GetMethod($"On{hook}", BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(Component);

        return (type.GetCustomAttribute<OrderAttribute>(inherit: true)?.Order ?? 0, [.. SteppedHooks.Where(Overrides)]);
    }

    /// <summary>The components that have one kind of step, in the order of their ranks.</summary>
    sealed class Pass(Hook hook)
    {
        static readonly Comparer<Component> Ranks = Comparer<Component>.Create(ByRank);

        readonly List<Component> members = [];
        readonly List<Component> newcomers = [];

        public void Add(Component component) => newcomers.Add(component);

        public void Run()
        {
            foreach (var newcomer in newcomers)
                members.Insert(~members.BinarySearch(newcomer, Ranks), newcomer);
            newcomers.Clear();

            foreach (var member in members)
                if (member.Running && member.Started)
                    member.Fire(hook);
        }

        public void DropDead()
        {
            members.RemoveAll(member => !member.Alive);
            newcomers.RemoveAll(member => !member.Alive);
        }
    }
}
