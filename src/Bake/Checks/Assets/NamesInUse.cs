namespace Zelko.Bake;

/// <summary>The nodes, clips and atlases of all that was laid out, for looking up what the code names.</summary>
sealed class NamesInUse
{
    readonly List<string> paths = [];
    readonly HashSet<string> clips = [];
    readonly HashSet<Atlas> atlases = [];

    public void Take(SceneNode node, string above = "")
    {
        string path = $"{above}/{node.Name}";
        paths.Add(path);
        clips.UnionWith(node.Get<Animation>()?.States.Select(state => state.Name) ?? []);
        if (node.Get<Sprite>()?.Atlas is { } atlas)
            atlases.Add(atlas);
        foreach (var child in node.Children)
            Take(child, path);
    }

    /// <summary>Whether the names of a path follow each other anywhere.</summary>
    public bool HasNode(string path) => paths.Exists(full => full.EndsWith("/" + path, StringComparison.Ordinal));

    public bool HasClip(string name) => clips.Contains(name);

    public bool HasFrame(string name) => atlases.Any(atlas => atlas.Find(name) != null) || MenuRules.HasFrame(name);
}
