namespace Zelko.Engine;

public static partial class Resources
{
    /// <summary>The file endings of pictures with one, two, three and four pixels per point.</summary>
    static readonly string[] PictureEndings = [".png", "@2x.png", "@3x.png", "@4x.png"];

    /// <summary>A baked picture. One baked as "name@2x.png" answers to "name" and has two pixels per point.</summary>
    public static Texture? Texture(string path) => Reported(path, FindTexture(path));

    /// <summary>The sprite material that shows the picture at a path, shared by all who ask so that their quads merge.</summary>
    public static Material? Material(string path) =>
        Shelf.Kept<Material>(path)
        ?? Shelf.Keep(path, Texture(path) is { } picture ? new Material(Shaders.Sprite) { MainTexture = picture } : null);

    public static Mesh? Mesh(string path) => Load(path, MeshFile.Extension, file =>
    {
        var mesh = MeshFile.Read(File.ReadAllBytes(file)) ?? throw new InvalidDataException("it is no whole mesh");
        mesh.Name = Path.GetFileName(path);
        return mesh;
    });

    static Texture? FindTexture(string path)
    {
        if (Shelf.Kept<Texture>(path) is { } kept)
            return kept;

        foreach (var (index, ending) in PictureEndings.Index())
            if (Find(path, ending, file => ReadTexture(file, Path.GetFileName(path), index + 1)) is { } texture)
                return texture;
        return null;
    }

    static Texture ReadTexture(string file, string name, int pixelsPerPoint)
    {
        var texture = Png.Decode(File.ReadAllBytes(file)) ?? throw new InvalidDataException("it is no picture");
        texture.Name = name;
        texture.PixelsPerPoint = pixelsPerPoint;
        return texture;
    }
}
