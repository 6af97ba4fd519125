using System.Buffers.Binary;

namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>The cipher over the first eight bytes of every packet; without a key it changes nothing. Any thread may use it.</summary>
public sealed class HeaderCipher(string? key)
{
    readonly BlowFish? fish = string.IsNullOrEmpty(key) ? null : new BlowFish(key);

    /// <summary>Under the key that game and server share.</summary>
    public static HeaderCipher Shared { get; } = new(KeyHolder.GetKey());

    /// <summary>The bytes that go out for a packet, which itself stays as it is.</summary>
    public byte[] Seal(Packet packet)
    {
        byte[] bytes = packet.Bytes.ToArray();
        Encrypt(bytes);
        return bytes;
    }

    public void Encrypt(Span<byte> header)
    {
        var (xL, xR) = Read(header);
        fish?.Encrypt(ref xL, ref xR);
        Write(header, xL, xR);
    }

    public void Decrypt(Span<byte> header)
    {
        var (xL, xR) = Read(header);
        fish?.Decrypt(ref xL, ref xR);
        Write(header, xL, xR);
    }

    // The right word stands first.
    static (uint xL, uint xR) Read(ReadOnlySpan<byte> header) =>
        (BinaryPrimitives.ReadUInt32BigEndian(header[sizeof(uint)..]), BinaryPrimitives.ReadUInt32BigEndian(header));

    static void Write(Span<byte> header, uint xL, uint xR) => BinaryPrimitives.WriteUInt64BigEndian(header, ((ulong)xR << 32) | xL);
}
