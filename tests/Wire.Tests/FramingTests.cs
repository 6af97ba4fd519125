namespace Zelko.Tests;

public class FramingTests
{
    static Packet? PacketOf(byte[] body, bool allowCompress = true)
    {
        var packer = new Packer();
        packer.PushByteArray(body, body.Length);
        return packer.MakePacket(PROTOCOLS.room, CMD.room_msg_notify, allowCompress);
    }

    static List<Packet> Cut(PacketCutter cutter, byte[] stream, int pieceSize)
    {
        List<Packet> packets = [];
        foreach (byte[] piece in stream.Chunk(pieceSize))
        {
            ReadOnlySpan<byte> rest = piece;
            while (cutter.Cut(ref rest) is { } packet)
                packets.Add(packet);
        }
        return packets;
    }

    [Fact]
    public void RequestsHaveTheirBytes()
    {
        Assert.Equal("000A00010002000B0000", Convert.ToHexString(new RoomLeaveCmd().MakePacket()!.Bytes));
        Assert.Equal("000E000100020008000001020000", Convert.ToHexString(new RoomJoinCmd(0x102, null).MakePacket()!.Bytes));
        Assert.Equal("000C0001000100010000FFFF", Convert.ToHexString(new SysHeartbeatCmd(-1).MakePacket()!.Bytes));
        Assert.Equal("000000000002613F", Convert.ToHexString(new SysLoginCmd("", "", "aä").ToByteArray()));
    }

    [Fact]
    public void TheHeaderCipherMatchesAValueWorkedOutElsewhere()
    {
        var leave = new RoomLeaveCmd().MakePacket()!;

        Assert.Equal("zelkohunters", KeyHolder.GetKey());
        Assert.Equal(Enumerable.Range(0, 128), KeyHolder.GetKeyMap().Order());
        Assert.Equal("777A5FF31ED0FF450000", Convert.ToHexString(HeaderCipher.Shared.Seal(leave)));
        Assert.Equal(leave.ByteArray(), new HeaderCipher("").Seal(leave));
    }

    [Theory]
    [InlineData(255, Header.Plain)]
    [InlineData(256, Header.Compressed)]
    [InlineData(UnPacker.MaxInflatedSize, Header.Compressed)]
    public void LargeBodiesTravelCompressed(int size, ushort compressType)
    {
        byte[] body = [.. Enumerable.Range(0, size).Select(i => (byte)i)];
        var reader = new UnPacker();

        Assert.True(reader.ParserPacket(PacketOf(body)!));
        Assert.Equal(compressType, reader.Header.m_sCompressType);
        Assert.Equal(body, reader.ByteArray());
    }

    [Fact]
    public void WhatIsTooLargeMakesNoPacket()
    {
        Assert.Equal(4096, PacketOf(new byte[4086], allowCompress: false)!.Length);
        Assert.Null(PacketOf(new byte[4087], allowCompress: false));
        Assert.Null(PacketOf(new byte[UnPacker.MaxInflatedSize + 1]));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(10_000)]
    public void AStreamIsCutAlikeInWhateverPiecesItComes(int pieceSize)
    {
        Packet[] sent = [PacketOf([1, 2, 3])!, PacketOf([])!, PacketOf(new byte[4086], allowCompress: false)!, PacketOf([])!];

        var received = Cut(new PacketCutter(HeaderCipher.Shared), [.. sent.SelectMany(HeaderCipher.Shared.Seal)], pieceSize);

        Assert.Equal(sent.Select(packet => packet.ByteArray()), received.Select(packet => packet.ByteArray()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(4097)]
    public void AnImpossibleLengthBreaksTheStream(ushort length)
    {
        var bad = new Packet(Header.HEADER_LENGTH);
        bad.PushUInt16(length);
        var cutter = new PacketCutter(HeaderCipher.Shared);

        Assert.Single(Cut(cutter, [.. new[] { PacketOf([1])!, bad, PacketOf([2])! }.SelectMany(HeaderCipher.Shared.Seal)], 3));
        Assert.True(cutter.IsBroken);
    }

    [Fact]
    public void AReplyThatIsCutShortIsNoSuccess()
    {
        var room = new RoomDragListResCmd.RoomInfo { m_room_id = 7, m_room_name = "sixteen letters, and more", m_comment = "3" };
        var writer = new BufferWriter();
        writer.PushNumbers(0, 2);
        room.PushTo(writer);
        byte[] body = writer.ToByteArray();
        var reply = new RoomJoinResCmd();

        Assert.Equal(4 + 110, body.Length);
        Assert.All(Enumerable.Range(0, body.Length), length => Assert.False(reply.ParserPacket(PacketOf(body[..length])!)));
        Assert.True(reply.ParserPacket(PacketOf(body)!));
        Assert.Equal((2, "sixteen letters,", "3"), (reply.m_sit_index, reply.m_room_info.m_room_name, reply.m_room_info.m_comment));
    }

    [Fact]
    public void ACompressedStreamCountsOnlyWhenItIsWhole()
    {
        byte[] plain = [.. Enumerable.Range(0, 3000).Select(i => (byte)(i * i / 7))];
        byte[] packed = Zlib.Deflate(plain);

        Assert.Equal(plain, Zlib.Inflate(packed, plain.Length));
        Assert.Null(Zlib.Inflate(packed, plain.Length - 1));
        Assert.All(Enumerable.Range(0, packed.Length), length => Assert.Null(Zlib.Inflate(packed[..length], plain.Length)));
        Assert.Throws<InvalidDataException>(() => StoredForm.UnZip(Convert.ToBase64String(packed[..^4])));

        packed[^1] ^= 1;
        Assert.Null(Zlib.Inflate(packed, plain.Length));
    }
}
