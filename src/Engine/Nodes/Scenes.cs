namespace Zelko.Engine;

/// <summary>Loads scenes by name and finds what stands in the running one.</summary>
public static class Scenes
{
    sealed class State
    {
        public readonly Dictionary<string, Action> Added = [];
        public readonly List<string> Entered = [];
        public string Current = "";
        public string? Next;
    }

    static State Own => Single<State>.Instance;

    /// <summary>The name of the running scene; empty before the first.</summary>
    public static string Current => Own.Current;

    /// <summary>The names of all scenes that have run, each once, in the order of their first time.</summary>
    public static IReadOnlyList<string> Entered => Own.Entered;

    public static IEnumerable<string> Names => Catalog.Scenes.Keys.Union(Own.Added.Keys);

    /// <summary>The topmost nodes of the running scene and the kept ones, by age.</summary>
    public static IReadOnlyList<SceneNode> Roots => World.Current.Roots;

    public static bool Has(string name) => Layout(name) != null;

    /// <summary>Makes a scene known that no attribute names, or replaces one.</summary>
    public static void Add(string name, Action layout) => Own.Added[name] = layout;

    /// <summary>Replaces the scene after this frame's drawing. An unknown name is logged and the old scene stays.</summary>
    public static void Load(string name)
    {
        if (Has(name))
            Own.Next = name;
        else
            Log.Error($"there is no scene \"{name}\"");
    }

    /// <summary>Replaces the scene at once; for the program's start and for tests, never from inside a hook.</summary>
    public static void LoadNow(string name)
    {
        Load(name);
        LoadPending();
    }

    /// <summary>Replaces the scene by one that never wakes and gives its roots, for tools that examine how it is laid out.</summary>
    public static SceneNode[] LayOutAsleep(string name)
    {
        Clear(World.Current);
        LayOut(World.Current, name);
        return [.. Roots.Where(root => !root.IsKept)];
    }

    /// <summary>The first active node of this name.</summary>
    public static SceneNode? Find(string name)
    {
        foreach (var root in World.Current.Roots)
            if (Find(root, name) is { } found)
                return found;
        return null;
    }

    /// <summary>The first such component on an active node.</summary>
    public static T? Any<T>() where T : class
    {
        foreach (var root in World.Current.Roots)
            if (root.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>All such components on active nodes.</summary>
    public static List<T> All<T>() where T : class => [.. Roots.SelectMany(root => root.GetAllBelow<T>())];

    internal static void LoadPending()
    {
        if (Own.Next is not { } name)
            return;
        Own.Next = null;

        var world = World.Current;
        Clear(world);
        Own.Current = name;
        if (!Own.Entered.Contains(name))
            Own.Entered.Add(name);
        Screen.TakeWindowSize();
        Input.Feed.NoteHands();
        LayOut(world, name);
        world.Wake([.. world.Roots]);
    }

    static Action? Layout(string name) => Own.Added.GetValueOrDefault(name) ?? Catalog.Scenes.GetValueOrDefault(name);

    static SceneNode? Find(SceneNode node, string name)
    {
        if (!node.Active)
            return null;
        if (node.Name == name)
            return node;
        foreach (var child in node.Children)
            if (Find(child, name) is { } found)
                return found;
        return null;
    }

    // Last hooks may leave new nodes behind, such as a parting effect: those go as well.
    static void Clear(World world)
    {
        const int Rounds = 4;
        for (int round = 0; round < Rounds; round++)
        {
            foreach (var root in world.Roots.FindAll(root => !root.IsKept))
                root.Destroy();
            world.Bury();
        }
    }

    static void LayOut(World world, string name)
    {
        try
        {
            world.Build(World.Building.Scene, () =>
            {
                Layout(name)!();
                return name;
            });
        }
        catch (Exception error)
        {
            Log.Error($"scene {name}: {error}");
        }
    }
}
