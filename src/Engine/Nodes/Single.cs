namespace Zelko.Engine;

/// <summary>The one object of a class in this process. All of them are forgotten together, so that a test starts afresh.</summary>
public static class Single<T> where T : class, new()
{
    static T? instance;

    static Single() => Singles.Register(other => Interlocked.Exchange(ref instance, (T?)other));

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
    /// <summary>A whole table that has been set aside.</summary>
    public sealed class Parked
    {
        internal readonly List<object?> Objects = [];
    }

    /// <summary>For each class, puts an object in its place and gives the one that was there.</summary>
    static readonly List<Func<object?, object?>> Places = [];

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

    /// <summary>Sets all objects aside and leaves the table empty, so that several games can take turns in one process.</summary>
    public static Parked Park()
    {
        var parked = new Parked();
        lock (Places)
            foreach (var exchange in Places)
                parked.Objects.Add(exchange(null));
        return parked;
    }

    /// <summary>Brings parked objects back, in place of whatever the table holds.</summary>
    public static void Resume(Parked parked)
    {
        lock (Places)
            for (int place = 0; place < Places.Count; place++)
                Places[place](parked.Objects.ElementAtOrDefault(place));
    }

    internal static void Register(Func<object?, object?> exchange)
    {
        lock (Places)
            Places.Add(exchange);
    }

    // The system would close the sockets of a process that ends.
    internal static void ForgetAll()
    {
        foreach (var holder in Park().Objects.OfType<IDisposable>())
            holder.Dispose();
    }
}
