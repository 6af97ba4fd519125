namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>Opens a packet and reads its body. A subclass knows the fields of one command.</summary>
public class UnPacker : BufferReader
{
    /// <summary>A packet of 4 KiB could otherwise inflate to 4 MiB.</summary>
    public const int MaxInflatedSize = 64 << 10;

    public Header Header { get; private set; }

    /// <summary>False when the header is unknown, the body does not inflate, or a field is cut short or does not decode.</summary>
    public virtual bool ParserPacket(Packet packet)
    {
        if (Header.Of(packet) is not { IsKnown: true } header)
            return false;

        var sent = new ArraySegment<byte>(packet.ByteArray(), Header.HEADER_LENGTH, packet.Length - Header.HEADER_LENGTH);
        if ((header.m_sCompressType == Header.Compressed ? Zlib.Inflate(sent, MaxInflatedSize) : sent.ToArray()) is not { } body)
            return false;

        Header = header;
        SetData(body);
        return PopFields();
    }

    protected virtual bool PopFields() => true;

    protected bool PopObject(ref TypedObject value)
    {
        if (!PopField(out var bytes))
            return false;

        try
        {
            value = TypedObject.NewFromBinaryData(new ByteArray(bytes));
            return true;
        }
        catch (TypedCodecError)
        {
            return false;
        }
    }
}
