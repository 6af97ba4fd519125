using System.Buffers.Binary;

namespace Zelko.Engine;

/// <summary>A recorded sound. Only its length is read here; the samples are the sound device's business.</summary>
public sealed class SoundClip(string name, float length, string? file = null) : IResource
{
    const int HeaderBytes = 44;

    public string Name => name;

    /// <summary>In seconds at pitch 1.</summary>
    public float Length => length;

    /// <summary>The WAV or QOA file; null for a clip that is silent.</summary>
    public string? File => file;

    internal static SoundClip Read(string file)
    {
        Span<byte> header = stackalloc byte[HeaderBytes];
        using (var stream = System.IO.File.OpenRead(file))
            stream.ReadExactly(header);
        float seconds = header.StartsWith("qoaf"u8) ? QoaSeconds(header) : WavSeconds(header);
        if (!float.IsFinite(seconds))
            throw new InvalidDataException("the sound has no sample rate");
        return new(Path.GetFileNameWithoutExtension(file), seconds, file);
    }

    // The count of samples, then the first frame's header with the rate in its lower three bytes.
    static float QoaSeconds(ReadOnlySpan<byte> header) =>
        (float)BinaryPrimitives.ReadUInt32BigEndian(header[4..]) / (BinaryPrimitives.ReadUInt32BigEndian(header[8..]) & 0xFFFFFF);

    // The plain header that the bake writes: bytes of data over bytes a second.
    static float WavSeconds(ReadOnlySpan<byte> header) => header.StartsWith("RIFF"u8) && header[36..].StartsWith("data"u8)
        ? (float)BinaryPrimitives.ReadUInt32LittleEndian(header[40..]) / BinaryPrimitives.ReadUInt32LittleEndian(header[28..])
        : throw new InvalidDataException("neither a plain WAV nor a QOA file");
}
