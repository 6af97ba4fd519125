using System.Security.Cryptography;
using System.Text;

namespace Zelko;

/// <summary>The save folder with its whole-text files, and a few helpers of the menus.</summary>
public static partial class Utils
{
    static string m_SavePath => Path.Combine(Folders.Save, "Documents");

    /// <summary>The save folder, made when it is missing.</summary>
    public static string SavePath() => Directory.CreateDirectory(m_SavePath).FullName;

    /// <summary>The full name of a file of the save folder.</summary>
    public static string PathOf(string name) => Path.Combine(m_SavePath, name);

    /// <summary>Replaces a file of the save folder in one step and keeps the one before; a failure is logged.</summary>
    public static bool FileSaveString(string name, string content)
    {
        bool written = SafeFile.Write(PathOf(name), content);
        if (!written)
            Log.Error($"Save{PathOf(name)} error");
        return written;
    }

    /// <summary>Reads a file of the save folder; false when it is missing or, with a log line, unreadable.</summary>
    public static bool FileGetString(string name, ref string content) => File.Exists(PathOf(name)) && ReadFile(PathOf(name), ref content);

    /// <summary>Reads a file below the program's own folder.</summary>
    public static void FileGetStringByPath(string path, ref string content) =>
        ReadFile(Path.Join(AppContext.BaseDirectory, path), ref content);

    static bool ReadFile(string path, ref string content)
    {
        try
        {
            content = File.ReadAllText(path);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Load{path} error: {error.Message}");
            return false;
        }
    }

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

    static string SubFolder(string name)
    {
        string folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(PathOf(name)));
        return folder.StartsWith(m_SavePath + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? folder
            : throw new ArgumentException($"{name} is not inside the save folder", nameof(name));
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
