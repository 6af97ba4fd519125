using System.Collections.Concurrent;

namespace Zelko.Engine;

/// <summary>The list of the baked files and the resources that are loaded. The bake's threads share it.</summary>
sealed class ResourceShelf
{
    /// <summary>A loaded resource: held until the next trim, and found again after it for as long as someone else holds it.</summary>
    sealed class Entry(object resource)
    {
        public readonly WeakReference Weak = new(resource);
        public object? Held = resource;
    }

    readonly ConcurrentDictionary<(Type, string), Entry> loaded = [];
    readonly ConcurrentDictionary<string, object> added = [];
    readonly ConcurrentDictionary<string, bool> missed = [];
    Dictionary<string, string>? files;

    // Going through a list makes letter case count on every system, and no path can lead out of the folder.
    Dictionary<string, string> Files => files ??= ListFiles(Folders.Resources);

    public string? File(string pathWithExtension) => Files.GetValueOrDefault(pathWithExtension);

    public bool HasFile(string path) => Files.ContainsKey(path);

    public IEnumerable<string> Below(string folder) => Files
        .Where(file => file.Key.StartsWith(folder, StringComparison.Ordinal))
        .Where(file => Path.GetFileName(file.Key) != Path.GetFileName(file.Value))
        .Select(file => file.Key)
        .Order(StringComparer.Ordinal);

    public void Rescan() => files = null;

    public void Add(string path, object resource) => added[path] = resource;

    public object? Added(string path) => added.GetValueOrDefault(path);

    public T? Kept<T>(string path) where T : class
    {
        if (Added(path) is T given)
            return given;
        return loaded.TryGetValue((typeof(T), path), out var entry) ? (T?)(entry.Held ??= entry.Weak.Target) : null;
    }

    public T? Keep<T>(string path, T? resource) where T : class
    {
        if (resource != null)
            loaded[(typeof(T), path)] = new(resource);
        return resource;
    }

    public bool IsFirstMiss(string path) => missed.TryAdd(path, true);

    public void Trim()
    {
        foreach (var entry in loaded.Values)
            entry.Held = null;
        GC.Collect();
        foreach (var (key, entry) in loaded)
            if (!entry.Weak.IsAlive)
                loaded.TryRemove(key, out _);
    }

    // Each file stands under its path with the extension and without it.
    static Dictionary<string, string> ListFiles(string root)
    {
        Dictionary<string, string> found = [];
        if (!Directory.Exists(root))
            return found;
        foreach (string file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
        {
            string path = Path.GetRelativePath(root, file).Replace('\\', '/');
            found[path] = file;
            found.TryAdd(Path.ChangeExtension(path, null), file);
        }
        return found;
    }
}
