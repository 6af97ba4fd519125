namespace Zelko.Engine;

/// <summary>A recorded sound. Only its length is read here; the samples are the sound device's business.</summary>
public sealed class SoundClip(string name, float length, string? file = null) : IResource
{
    public string Name => name;

    /// <summary>In seconds at pitch 1.</summary>
    public float Length => length;

    /// <summary>The WAV or QOA file; null for a clip that is silent.</summary>
    public string? File => file;

    internal static SoundClip Read(string file)
    {
        Span<byte> header = stackalloc byte[SoundHeader.Bytes];
        using (var stream = System.IO.File.OpenRead(file))
            stream.ReadExactly(header);
        return new(Path.GetFileNameWithoutExtension(file), SoundHeader.Read(header).Seconds, file);
    }
}
