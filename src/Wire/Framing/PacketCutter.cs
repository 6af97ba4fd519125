using System.Buffers.Binary;

namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>Cuts the bytes of one connection, in whatever pieces they come, into packets with deciphered headers.</summary>
public sealed class PacketCutter(HeaderCipher cipher)
{
    readonly byte[] header = new byte[Header.HEADER_LENGTH];

    /// <summary>The packet whose header has come and whose body is still coming.</summary>
    Packet? packet;

    int filled;

    /// <summary>A header gave a length that no packet has, so the next one cannot be found: the connection must end.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>Takes bytes off the front until a packet is whole. Null when they are used up first, or the stream is broken.</summary>
    public Packet? Cut(ref ReadOnlySpan<byte> received)
    {
        if (IsBroken)
            return null;
        if (packet == null && Fill(header, ref received))
            Begin();
        if (packet is not { } whole || !Fill(whole.Bytes, ref received))
            return null;

        packet = null;
        filled = 0;
        return whole;
    }

    void Begin()
    {
        cipher.Decrypt(header);
        int length = BinaryPrimitives.ReadUInt16BigEndian(header);
        IsBroken = length < Header.HEADER_LENGTH || !Packet.LengthIsVaild(length);
        if (IsBroken)
            return;

        packet = new Packet(length);
        header.CopyTo(packet.Bytes);
    }

    bool Fill(Span<byte> target, ref ReadOnlySpan<byte> received)
    {
        int count = Math.Min(target.Length - filled, received.Length);
        received[..count].CopyTo(target[filled..]);
        received = received[count..];
        filled += count;
        return filled == target.Length;
    }
}
