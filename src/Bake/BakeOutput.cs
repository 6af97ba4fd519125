using System.Collections.Concurrent;
using System.Text;

namespace Zelko.Bake;

/// <summary>Where a step reads its sources and writes its results; any thread may write.</summary>
public sealed class BakeOutput(string repository, string folder)
{
    readonly ConcurrentDictionary<string, bool> written = [];

    /// <summary>The files written so far, from the resource folder on.</summary>
    public IEnumerable<string> Written => written.Keys.Order(StringComparer.Ordinal);

    internal bool Failed { get; set; }

    /// <summary>The full name of a file or folder of the repository.</summary>
    public string Source(string path) => Path.Combine(repository, path);

    /// <summary>The full name under which to write a resource, given with its extension; its folder is made.</summary>
    public string File(string path)
    {
        written[path] = true;
        string file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return file;
    }

    public void Write(string path, ReadOnlySpan<byte> bytes) => System.IO.File.WriteAllBytes(File(path), bytes);

    public void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(SameEverywhere(text)));

    /// <summary>With the line ends of Linux, since players and servers of every system compare their tables.</summary>
    public static string SameEverywhere(string text) => text.ReplaceLineEndings("\n");
}
