using Zelko.VNetSdk;
using Zelko.VNetSdk.BinaryProtocol;

namespace Zelko.Tests;

/// <summary>Stands where the room server would: it keeps what the local player sends, and says what the test tells it to.</summary>
public sealed class FakeRoom : IByteLink
{
    public const int Me = 1;
    public const int Other = 2;

    readonly PacketCutter cutter = new(HeaderCipher.Shared);
    readonly Queue<byte> unread = new();

    public LinkState State { get; set; } = LinkState.Open;

    /// <summary>All packets of the client.</summary>
    public List<Packet> Packets { get; } = [];

    /// <summary>The messages among them.</summary>
    public List<nmsg_struct> Sent { get; } = [];

    public bool AnswersHeartBeats { get; set; } = true;

    public static VNetObject Client => VNetManager.GetInstance().NetObject!;

    public IEnumerable<CMD> RoomCommands => Packets.Select(packet => Header.Of(packet)!.Value)
        .Where(head => head.m_sProtocol == (int)PROTOCOLS.room).Select(head => (CMD)head.m_sCmd);

    /// <summary>Lets the co-op manager begin to connect to a fake.</summary>
    public static FakeRoom Connect()
    {
        var fake = Single<FakeRoom>.Current = new FakeRoom();
        VNetManager.GetInstance().OpenLink = static (_, _) => Single<FakeRoom>.Instance;
        CGameNetManager.GetInstance().Connect("fake", 1, 0);
        return fake;
    }

    /// <summary>Puts the local player into a room of two at once, without a lobby and without member records.</summary>
    public static FakeRoom Join(bool asMaster)
    {
        var fake = Connect();
        Client.Update();
        var room = new VNetRoom(1, "room") { RoomMasterID = asMaster ? Me : Other, IsJoined = true };
        room.AddUser(Client.Myself = new VNetUser(Me, "me", isItMe: true));
        room.AddUser(new VNetUser(Other, "other"));
        CGameNetManager.GetInstance().m_curRoom = Client.CurRoom = room;
        return fake;
    }

    public void Say(ReadOnlySpan<byte> bytes)
    {
        foreach (byte each in bytes)
            unread.Enqueue(each);
    }

    public void Say(PROTOCOLS protocol, CMD cmd, Action<Packer> write)
    {
        var body = new Packer();
        write(body);
        Say(HeaderCipher.Shared.Seal(body.MakePacket(protocol, cmd)!));
    }

    public void Say(CMD cmd, params int[] numbers) => Say(PROTOCOLS.room, cmd, body => body.PushNumbers(numbers));

    /// <summary>A member's message, or whatever it has put in its place; the client hears it at once.</summary>
    public void Relay(int sender, TypedObject envelope)
    {
        Say(PROTOCOLS.room, CMD.room_msg_notify, body =>
        {
            body.PushNumbers(sender);
            body.PushObject(envelope);
        });
        Client.Update();
    }

    public void Relay(int sender, nmsg_struct message) => Relay(sender, Envelope.Seal(message));

    public int Read(Span<byte> buffer)
    {
        int count = 0;
        while (count < buffer.Length && unread.TryDequeue(out buffer[count]))
            count++;
        return count;
    }

    public void Write(ReadOnlySpan<byte> bytes)
    {
        while (cutter.Cut(ref bytes) is { } packet)
            Take(packet);
    }

    void Take(Packet packet)
    {
        Packets.Add(packet);
        var reader = new UnPacker();
        Assert.True(reader.ParserPacket(packet));
        switch ((PROTOCOLS)reader.Header.m_sProtocol, (CMD)reader.Header.m_sCmd)
        {
            case (PROTOCOLS.sys, CMD.sys_heartbeat) when AnswersHeartBeats:
                Say(PROTOCOLS.sys, CMD.sys_heartbeat_res, body => body.PushUInt64(0));
                break;
            case (PROTOCOLS.room, CMD.room_send_msg) when reader.PopUInt16(out _):
            case (PROTOCOLS.room, CMD.room_broadcast_msg):
                Assert.True(reader.PopField(out var field));
                var (id, data) = Envelope.Open(TypedObject.NewFromBinaryData(new ByteArray(field)));
                Sent.Add(nmsg_struct.UnPack(id, new BodyReader(data))!);
                break;
        }
    }

    public void Flush() { }

    public void Dispose() => State = LinkState.Closed;
}
