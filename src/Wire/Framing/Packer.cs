using System.Runtime.InteropServices;

namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>Writes a command's body and puts it into a packet.</summary>
public class Packer : BufferWriter
{
    public const int COMPRESS_SIZE = 256;

    /// <summary>Null when the body does not fit a packet, or is more than a reader would inflate.</summary>
    public Packet? MakePacket(PROTOCOLS protocol, CMD cmd, bool allowCompress = true)
    {
        if (m_data.Count > UnPacker.MaxInflatedSize)
            return null;

        ReadOnlySpan<byte> body = CollectionsMarshal.AsSpan(m_data);
        bool compress = allowCompress && body.Length >= COMPRESS_SIZE;
        if (compress)
            body = Zlib.Deflate(body);

        int length = Header.HEADER_LENGTH + body.Length;
        if (!Packet.LengthIsVaild(length))
            return null;

        var packet = new Packet(length);
        ushort compressType = compress ? Header.Compressed : Header.Plain;
        new Header((ushort)length, (ushort)PROTOCOLS.version, (ushort)protocol, (ushort)cmd, compressType).PushTo(packet);
        packet.PushByteArray(body, body.Length);
        return packet;
    }

    public void PushObject(ITypedObject value) => PushField(value.ToBinary().Bytes);
}
