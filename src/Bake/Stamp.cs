using System.Security.Cryptography;
using System.Text;

namespace Zelko.Bake;

/// <summary>Remembers from which sources a step last ran and which files it wrote, each with its size.</summary>
sealed class Stamp(string folder, string name, string digest)
{
    readonly string file = Path.Combine(folder, ".stamps", name);

    public string Digest => digest;

    public bool IsFresh => Lines is [var last, .. var outputs] && last == digest && outputs.All(line => line == LineOf(PathIn(line)));

    string[] Lines => File.Exists(file) ? File.ReadAllLines(file) : [];

    /// <summary>The digest of the names and contents of all files among the sources, and of some further digests.</summary>
    public static string DigestOf(string repository, IEnumerable<string> sources, IEnumerable<string> further)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string source in sources.SelectMany(source => FilesAt(Path.Combine(repository, source))))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(repository, source)));
            hash.AppendData(File.ReadAllBytes(source));
        }
        hash.AppendData(Encoding.UTF8.GetBytes(string.Concat(further)));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    /// <summary>Removes what the last run wrote, so that nothing stays whose source is gone.</summary>
    public void Clear()
    {
        foreach (string path in Lines.Skip(1).Select(line => Path.Combine(folder, PathIn(line))).Append(file).Where(File.Exists))
            File.Delete(path);
    }

    public void Write(IEnumerable<string> outputs)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllLines(file, outputs.Select(LineOf).OfType<string>().Prepend(digest));
    }

    string? LineOf(string path) => new FileInfo(Path.Combine(folder, path)) is { Exists: true } output ? $"{path}\t{output.Length}" : null;

    static string PathIn(string line) => line.Split('\t')[0];

    static IEnumerable<string> FilesAt(string path) =>
        Directory.Exists(path) ? Directory.GetFiles(path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal) : [path];
}
