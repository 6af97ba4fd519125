namespace Zelko.Engine;

/// <summary>Frames by name. It answers on a template as well, which is where sprites usually find it.</summary>
public sealed class Atlas : Component
{
    /// <summary>The resource path of the description; the pages lie in the same folder.</summary>
    public string Description = "";

    [NotCopied] AtlasDescription? loaded;

    AtlasDescription Loaded => loaded ??= AtlasDescription.Load(Description);

    /// <summary>Reads the description now, so that the pages are ready before a frame is first shown.</summary>
    public void Prepare() => _ = Loaded;

    public AtlasFrame? Find(string name) => Loaded.Frames.GetValueOrDefault(name);

    public AtlasFrame? FindOrFirst(string name) => Find(name) ?? (Loaded.Frames.Count > 0 ? Loaded.Frames.GetAt(0).Value : null);
}
