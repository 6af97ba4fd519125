namespace Zelko;

/// <summary>Turns resource ids into templates, caches them, and keeps the pools of what a battle shows many times.</summary>
public static class PrefabManager
{
    const string PreLoadNodeName = "GamePreLoad";
    const int DefaultPoolSize = 5;

    static readonly (int Id, int Count)[] BattlePools =
    [
        (PrefabPath.gold_emitter, 5),
        (PrefabPath.item_gold, 10),
        (PrefabPath.item_material, 10),
        (PrefabPath.player_eatitem, 10),
        (PrefabPath.monster_roar, 0),
        (PrefabPath.item_crystal, 10),
    ];

    sealed class Store
    {
        public SceneNode? mPreLoadNode;
        public readonly Dictionary<int, SceneNode> m_dictCache = [];
        public readonly Dictionary<int, CPoolManage> m_dictPool = [];
        public readonly Dictionary<string, SceneNode> m_dictCacheByPath = [];
        public readonly Dictionary<string, object> m_dictCacheObjectByPath = [];
    }

    /// <summary>The parent of all idle pooled objects, made anew in each scene.</summary>
    public static SceneNode PreLoadNode => Held.mPreLoadNode is { Alive: true } node
        ? node
        : Held.mPreLoadNode = Scenes.Find(PreLoadNodeName) ?? new SceneNode(PreLoadNodeName);

    static IReadOnlyDictionary<int, string> m_dictData => PrefabPathTable.All;

    static Store Held => Single<Store>.Instance;

    /// <summary>Starts with empty caches and no pools.</summary>
    public static void Initialize()
    {
        DestroyPreLoad();
        DestroyAll();
    }

    /// <summary>The path of an id; empty for an id that has none.</summary>
    public static string GetPath(int nPrefabPath) => m_dictData.GetValueOrDefault(nPrefabPath, "");

    public static SceneNode? Get(int nPrefabPath) => Cached(Held.m_dictCache, nPrefabPath, Load);

    public static SceneNode? Get(string sPath) => Cached(Held.m_dictCacheByPath, sPath, Load);

    /// <summary>The resource of any kind at a path.</summary>
    public static object? GetObject(string sPath) => Cached(Held.m_dictCacheObjectByPath, sPath, LoadObject);

    static SceneNode? Load(int id) => m_dictData.TryGetValue(id, out string? path) ? Load(path) : null;

    static SceneNode? Load(string path) => Resources.Template(path);

    static object? LoadObject(string path) => Resources.Any(path);

    static T? Cached<TKey, T>(Dictionary<TKey, T> cache, TKey key, Func<TKey, T?> load) where TKey : notnull where T : class
    {
        if (cache.TryGetValue(key, out var resource))
            return resource;

        return load(key) is { } loaded ? cache[key] = loaded : null;
    }

    /// <summary>A pooled copy, still inactive, that returns by itself after <paramref name="fTime"/> seconds (0: never).</summary>
    public static SceneNode? GetPoolObject(int nPrefabPath, float fTime)
    {
        if (!Held.m_dictPool.ContainsKey(nPrefabPath))
            AddPool(nPrefabPath, DefaultPoolSize);

        return Held.m_dictPool[nPrefabPath].Get(fTime);
    }

    /// <summary>Makes the pool of an id, or fills it up to a count.</summary>
    public static void AddPool(int nPrefabPath, int nCount)
    {
        var pool = Held.m_dictPool.GetOrAdd(nPrefabPath, _ => new CPoolManage());
        pool.Initialize(GetPath(nPrefabPath), PreLoadNode, null, nCount);
    }

    /// <summary>Fills the pools that every battle needs.</summary>
    public static void PreLoad()
    {
        Log.Info("PreLoadGameEffect");
        foreach (var (id, count) in BattlePools)
            AddPool(id, count);
    }

    /// <summary>Destroys all pools with their objects.</summary>
    public static void DestroyPreLoad()
    {
        foreach (var pool in Held.m_dictPool.Values)
            pool.Destroy();
        Held.m_dictPool.Clear();
    }

    /// <summary>Empties the caches, so that the engine may drop the templates.</summary>
    public static void DestroyAll()
    {
        Held.m_dictCache.Clear();
        Held.m_dictCacheByPath.Clear();
        Held.m_dictCacheObjectByPath.Clear();
    }

    /// <summary>Lets go of one template; the engine owns it and drops it at the next trim.</summary>
    public static void Destroy(int nPrefabPath) => Held.m_dictCache.Remove(nPrefabPath);
}
