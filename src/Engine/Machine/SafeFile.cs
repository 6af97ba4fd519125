using System.Text;

namespace Zelko.Engine;

/// <summary>Writes files of value so that a crash at any moment leaves a whole one behind.</summary>
public static class SafeFile
{
    /// <summary>Where the content before the last write is kept.</summary>
    public static string Previous(string path) => path + ".previous";

    /// <summary>Writes beside the old file, flushes, then swaps and keeps the old one. Logs and answers false when it cannot.</summary>
    public static bool Write(string path, string text, bool ownerOnly = false) => Attempt(path, () =>
    {
        string fresh = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var stream = Create(fresh, ownerOnly))
        {
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
            File.Replace(fresh, path, Previous(path));
        else
            File.Move(fresh, path);
    });

    /// <summary>Moves a file out of the way, where it can still be looked at; the added ending tells why.</summary>
    public static bool SetAside(string path, string ending = ".damaged") =>
        Attempt(path, () => File.Move(path, path + ending, overwrite: true));

    static FileStream Create(string path, bool ownerOnly)
    {
        // On Windows the user's folders are closed to others as they are.
        if (!ownerOnly || OperatingSystem.IsWindows())
            return new FileStream(path, FileMode.Create, FileAccess.Write);

        // A file that a crash has left behind would keep its rights.
        File.Delete(path);
        const UnixFileMode Rights = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, UnixCreateMode = Rights });
    }

    static bool Attempt(string path, Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"cannot write {path}: {error.Message}");
            return false;
        }
    }
}
