namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>The five big-endian numbers with which every packet begins. The length counts the header too.</summary>
public readonly record struct Header(ushort m_sLength, ushort m_sVersion, ushort m_sProtocol, ushort m_sCmd, ushort m_sCompressType)
{
    public const int HEADER_LENGTH = 10;

    // The compress types.
    public const ushort Plain = 0;
    public const ushort Compressed = 1;

    public bool IsKnown =>
        m_sVersion == (ushort)PROTOCOLS.version
        && (PROTOCOLS)m_sProtocol is PROTOCOLS.sys or PROTOCOLS.room
        && m_sCompressType is Plain or Compressed;

    /// <summary>Null when the packet is too short to have a header.</summary>
    public static Header? Of(Packet packet)
    {
        return packet.Length < HEADER_LENGTH ? null : new Header(Field(0), Field(1), Field(2), Field(3), Field(4));

        ushort Field(int index) => packet.WatchUInt16(out ushort value, index * sizeof(ushort)) ? value : default;
    }

    public void PushTo(Packet packet)
    {
        foreach (ushort field in (ReadOnlySpan<ushort>)[m_sLength, m_sVersion, m_sProtocol, m_sCmd, m_sCompressType])
            packet.PushUInt16(field);
    }
}
