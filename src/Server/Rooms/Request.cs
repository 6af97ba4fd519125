namespace Zelko.Server;

/// <summary>A client's packet, read field by field. One that breaks the protocol throws an <see cref="InvalidDataException"/>.</summary>
sealed class Request
{
    const int LongestName = RoomDragListResCmd.RoomInfo.NameWidth;
    const int LongestText = RoomDragListResCmd.RoomInfo.CommentWidth;
    const int LobbyCost = 20;

    readonly UnPacker body = new();

    public Request(Packet packet)
    {
        if (!body.ParserPacket(packet))
            throw new InvalidDataException("unknown header, or a body that does not inflate");
    }

    public PROTOCOLS Protocol => (PROTOCOLS)body.Header.m_sProtocol;
    public CMD Command => (CMD)body.Header.m_sCmd;
    public int BodySize => body.ByteArray().Length;

    /// <summary>In packets. Who is where is asked and changed under one lock for all, and a game rarely does either.</summary>
    public int Cost => Protocol == PROTOCOLS.room && Command is <= CMD.room_kick_user or CMD.room_start ? LobbyCost : 1;

    public ushort Number() => body.PopUInt16(out ushort number) ? number : throw CutShort();

    /// <summary>The bytes of an object; the server never decodes one.</summary>
    public ReadOnlySpan<byte> Object() => body.PopField(out var bytes) ? bytes : throw CutShort();

    public string Name() => Printable(LongestName);

    public string Text() => Printable(LongestText);

    string Printable(int longest) => body.PopString(out string text)
        ? string.Concat(text.Take(longest).Select(letter => char.IsControl(letter) ? '?' : letter))
        : throw CutShort();

    static InvalidDataException CutShort() => new("a body shorter than its fields");
}
