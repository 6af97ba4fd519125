using System.Text;

namespace Zelko.Engine;

/// <summary>Answers by path, without extension and with letter case counting, from baked files and authored templates.</summary>
/// <remarks>What is missing or of another kind is null, with one warning for each path.</remarks>
public static partial class Resources
{
    static readonly string[] TextExtensions = [".txt", ".xml", ".fnt"];

    static ResourceShelf Shelf => Single<ResourceShelf>.Instance;

    /// <summary>A text exactly as it is stored.</summary>
    public static string? Text(string path) => Reported(path, FindText(path));

    /// <summary>A template: built once, never awake, there to be copied.</summary>
    public static SceneNode? Template(string path) => Reported(path, FindTemplate(path));

    /// <summary>Whatever stands at the path.</summary>
    public static object? Any(string path) => Reported(path, FindAny(path));

    /// <summary>Whether anything stands at the path; asking is never logged.</summary>
    public static bool Has(string path) => Shelf.HasFile(path) || FindAny(path) != null;

    /// <summary>Puts a resource at a path for good, in front of any file or template there.</summary>
    public static void Add(string path, object resource) => Shelf.Add(path, resource);

    /// <summary>The resource that a function reads from the baked file with this extension; it is read once and shared.</summary>
    public static T? Load<T>(string path, string extension, Func<string, T> readFile) where T : class =>
        Reported(path, Find(path, extension, readFile));

    /// <summary>The paths of the baked files below a folder, without their extensions.</summary>
    public static IEnumerable<string> Below(string folder) => Shelf.Below(folder);

    /// <summary>Drops what nothing alive uses, with a full garbage collection.</summary>
    public static void Trim() => Shelf.Trim();

    /// <summary>Looks at the folder anew, after files were written into it.</summary>
    public static void Rescan() => Shelf.Rescan();

    static object? FindAny(string path) =>
        Shelf.Added(path) ?? (object?)FindText(path) ?? (object?)FindTexture(path) ?? (object?)FindSound(path) ?? FindTemplate(path);

    static T? Find<T>(string path, string extension, Func<string, T> readFile) where T : class =>
        Shelf.Kept<T>(path) ?? Shelf.Keep(path, Read(Shelf.File(path + extension), readFile));

    static string? FindText(string path)
    {
        foreach (string extension in TextExtensions)
            if (Find(path, extension, file => File.ReadAllText(file, Encoding.UTF8)) is { } text)
                return text;
        return null;
    }

    static SceneNode? FindTemplate(string path) => Shelf.Kept<SceneNode>(path) ?? Shelf.Keep(path, BuildTemplate(path));

    static SceneNode? BuildTemplate(string path)
    {
        try
        {
            return SceneNode.Template(() => Catalog.BuildTemplate(path));
        }
        catch (Exception error)
        {
            Log.Error($"template {path}: {error}");
            return null;
        }
    }

    static T? Read<T>(string? file, Func<string, T> readFile) where T : class
    {
        try
        {
            return file == null ? null : readFile(file);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"cannot read {file}: {error.Message}");
            return null;
        }
    }

    static T? Reported<T>(string path, T? resource) where T : class
    {
        if (resource == null && Shelf.IsFirstMiss(path))
            Log.Warning($"missing resource \"{path}\"");
        return resource;
    }
}
