using System.Buffers.Binary;
using System.IO.Compression;

namespace Zelko;

/// <summary>Whole zlib streams in memory.</summary>
public static class Zlib
{
    const int ChunkSize = 4096;
    const int HeaderSize = 2;
    const int ChecksumSize = sizeof(uint);
    const uint AdlerModulus = 65521;

    public static byte[] Deflate(ReadOnlySpan<byte> plain)
    {
        var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
            zlib.Write(plain);
        return packed.ToArray();
    }

    /// <summary>The plain bytes, or null when the stream is damaged, cut short, or holds more than the limit.</summary>
    public static byte[]? Inflate(ArraySegment<byte> packed, int limit)
    {
        if (packed.Count < HeaderSize + ChecksumSize || ReadUpTo(packed, limit) is not { } plain)
            return null;

        // ZLibStream takes the end of its input for the end of the stream, so only the checksum tells that nothing is missing.
        return BinaryPrimitives.ReadUInt32BigEndian(packed[^ChecksumSize..]) == Adler32(plain) ? plain : null;
    }

    static byte[]? ReadUpTo(ArraySegment<byte> packed, int limit)
    {
        using var zlib = new ZLibStream(new MemoryStream(packed.Array!, packed.Offset, packed.Count), CompressionMode.Decompress);
        var plain = new MemoryStream();
        Span<byte> chunk = stackalloc byte[ChunkSize];
        try
        {
            while (plain.Length <= limit && zlib.Read(chunk) is > 0 and var count)
                plain.Write(chunk[..count]);
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            return null;
        }
        return plain.Length <= limit ? plain.ToArray() : null;
    }

    static uint Adler32(ReadOnlySpan<byte> bytes)
    {
        uint sum = 1;
        uint sumOfSums = 0;
        foreach (byte value in bytes)
        {
            sum = (sum + value) % AdlerModulus;
            sumOfSums = (sumOfSums + sum) % AdlerModulus;
        }
        return (sumOfSums << 16) | sum;
    }
}
