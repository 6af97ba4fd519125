namespace Zelko.Engine;

/// <summary>The one object of a class in this process. All of them are forgotten together, so that a test starts afresh.</summary>
public static class Single<T> where T : class, new()
{
    static T? instance;

    static Single() => Singles.Register(() => instance = null);

    /// <summary>The object, made on the first request.</summary>
    public static T Instance => instance ?? Interlocked.CompareExchange(ref instance, new T(), null) ?? instance!;

    /// <summary>The object if there is one; writing replaces or forgets it.</summary>
    public static T? Current
    {
        get => instance;
        set => instance = value;
    }

    /// <summary>The object; a new one is published before it is set up, so that its set-up may ask for it again.</summary>
    public static T Get(Action<T> setUp)
    {
        if (instance is { } known)
            return known;
        var made = instance = new T();
        setUp(made);
        return made;
    }
}

/// <summary>The table of all process-wide objects.</summary>
public static class Singles
{
    static readonly List<Action> Forgetters = [];

    /// <summary>The one component of a class, on a node of its own that is made anew when it is missing.</summary>
    public static T OnNode<T>(string nodeName, bool keepAcrossScenes = true) where T : Component, new()
    {
        if (Single<T>.Current is { Alive: true } known)
            return known;
        var node = new SceneNode(nodeName);
        if (keepAcrossScenes)
            node.KeepAcrossScenes();
        return node.Add(Single<T>.Current = new T());
    }

    internal static void Register(Action forget)
    {
        lock (Forgetters)
            Forgetters.Add(forget);
    }

    internal static void ForgetAll()
    {
        lock (Forgetters)
            Forgetters.ForEach(forget => forget());
    }
}
