using System.Security.Cryptography;
using System.Text;

namespace Zelko;

/// <summary>The save folder with its whole-text files, and a few helpers of the menus.</summary>
public static partial class Utils
{
    const string UnfinishedSuffix = ".new";

    /// <summary>The save folder, made when it is missing.</summary>
    public static string SavePath() => Directory.CreateDirectory(Path.Combine(Folders.Save, "Documents")).FullName;

    /// <summary>Replaces a file of the save folder in one step; a failure is logged and leaves the old file.</summary>
    /// <param name="previousName">The name under which the replaced file is kept, if at all.</param>
    public static bool FileSaveString(string name, string content, string? previousName = null) =>
        TryFile("Save", name, path => ReplaceFile(path, content, previousName == null ? null : PathOf(previousName)));

    /// <summary>Reads a file of the save folder; false when it is missing or, with a log line, unreadable.</summary>
    public static bool FileGetString(string name, ref string content)
    {
        string? read = null;
        TryFile("Load", name, path => read = File.Exists(path) ? File.ReadAllText(path) : null);
        content = read ?? content;
        return read != null;
    }

    /// <summary>Reads a file below the program's own folder.</summary>
    public static void FileGetStringByPath(string path, ref string content)
    {
        string? read = null;
        TryFile("Load", Path.Join(AppContext.BaseDirectory, path), full => read = File.ReadAllText(full));
        content = read ?? content;
    }

    internal static bool FileExists(string name) => File.Exists(PathOf(name));

    internal static bool FileRename(string name, string newName) => TryFile("Save", newName, path => File.Move(PathOf(name), path, true));

    /// <summary>Makes a folder in the save folder; false when it is there already.</summary>
    public static bool CreateDocumentSubDir(string name)
    {
        if (Directory.Exists(SubFolder(name)))
            return false;

        Directory.CreateDirectory(SubFolder(name));
        return true;
    }

    public static void DeleteDocumentDir(string name)
    {
        if (Directory.Exists(SubFolder(name)))
            Directory.Delete(SubFolder(name), recursive: true);
    }

    /// <summary>Writes beside the old file, flushes and then swaps, so that no moment leaves half a file.</summary>
    internal static void ReplaceFile(string path, string content, string? previousPath = null)
    {
        string unfinished = path + UnfinishedSuffix;
        using (var file = File.Create(unfinished))
        {
            file.Write(Encoding.UTF8.GetBytes(content));
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
            File.Replace(unfinished, path, previousPath);
        else
            File.Move(unfinished, path);
    }

    static string PathOf(string name) => Path.Combine(Folders.Save, "Documents", name);

    static string SubFolder(string name)
    {
        string folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(PathOf(name)));
        return folder.StartsWith(SavePath() + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? folder
            : throw new ArgumentException($"{name} is not inside the save folder", nameof(name));
    }

    static bool TryFile(string verb, string name, Action<string> work)
    {
        try
        {
            work(Path.Combine(SavePath(), name));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{verb}{PathOf(name)} error: {error.Message}");
            return false;
        }
    }

    public static string GetTextAsset(string path) => Resources.Text(path) ?? "";

    public static string TimeToString(float fTime) => MyUtils.TimeToString(fTime, bIgnoreHour: false);

    public static string PriceToString(int nPrice) => MyUtils.PriceToString(nPrice);

    /// <summary>Whether a text holds anything but ASCII.</summary>
    public static bool IsChineseLetter(string text) => !Ascii.IsValid(text);

    /// <summary>A text's MD5 with one character for each of its 16 bytes.</summary>
    public static string GetMD5Code(string text) => Encoding.Latin1.GetString(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>True with a chance of <paramref name="rate"/>, from 0 to 1.</summary>
    public static bool ProbabilityIsRandomHit(float rate)
    {
        float half = rate / 2;
        return MathF.Abs(Chance.Float(0, 1) - Chance.Float(half, 1 - half)) < half;
    }
}
