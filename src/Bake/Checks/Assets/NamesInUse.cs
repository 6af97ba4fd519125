namespace Zelko.Bake;

/// <summary>The nodes, clips and atlases of all that was laid out, for looking up what the code names.</summary>
sealed class NamesInUse
{
    readonly Dictionary<string, List<SceneNode>> nodes = [];
    readonly HashSet<string> clips = [];
    readonly HashSet<Atlas> atlases = [];

    public void Take(SceneNode root)
    {
        foreach (var node in root.Tree)
        {
            nodes.TryAdd(node.Name, []);
            nodes[node.Name].Add(node);
            clips.UnionWith(node.Get<Animation>()?.States.Select(state => state.Name) ?? []);
            if (node.Get<Sprite>()?.Atlas is { } atlas)
                atlases.Add(atlas);
        }
    }

    /// <summary>Whether the names of a path follow each other anywhere.</summary>
    public bool HasNode(string path) => path.Split('/', 2) is var parts
        && nodes.TryGetValue(parts[0], out var firsts) && (parts.Length == 1 || firsts.Exists(first => first.Find(parts[1]) != null));

    public bool HasClip(string name) => clips.Contains(name);

    public bool HasFrame(string name) => atlases.Any(atlas => atlas.Find(name) != null);
}
