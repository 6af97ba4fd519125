namespace Zelko.Engine;

/// <summary>The picture of an atlas or a font. It is read with the next drawing, so a game without a window never pays.</summary>
public sealed class AtlasPage(string path)
{
    public string Path => path;

    /// <summary>Shared by all that the page shows, so that neighbouring quads are drawn together.</summary>
    public Material Material => field ??= Resources.Material(path) ?? new Material(Shaders.Sprite);

    /// <summary>The same without its colours, and shared as well.</summary>
    public Material GreyMaterial => field ??= new(Material) { Shader = Shaders.GreySprite };

    /// <summary>The page of this name in the folder of a description.</summary>
    public static AtlasPage Beside(string description, string name)
    {
        string path = description[..(description.LastIndexOf('/') + 1)] + name;
        Single<Scenery>.Instance.UnreadPages.Add(path);
        return new(path);
    }

    /// <summary>The texture coordinate of a point counted from the upper left corner.</summary>
    public Vector2 ToUv(float x, float y) => Material.MainTexture is { } texture ? new(x / texture.Width, 1 - y / texture.Height) : default;
}
