using System.Net;
using System.Net.Sockets;
using static Zelko.VNetSdk.RoomCreateCmd;

namespace Zelko.Load;

/// <summary>Rooms of three, in which every member broadcasts 100 bytes twenty times a second.</summary>
static class RoomLoad
{
    const int RoomSize = 3;
    const int MessagesPerSecond = 20;
    const int WarmUpSeconds = 3;

    /// <summary>False when a message was lost.</summary>
    public static async Task<bool> Run(int rooms, int seconds)
    {
        using var server = new ServerProcess();
        List<Member> members = [];
        for (int room = 1; room <= rooms; room++)
            for (int seat = 0; seat < RoomSize; seat++)
                members.Add(await Member.Join(server.RoomPort, room, creates: seat == 0));

        await Measure(members, WarmUpSeconds);
        var (busyBefore, began) = (server.Process.TotalProcessorTime, Stopwatch.GetTimestamp());
        var (delays, lost) = await Measure(members, seconds);

        server.Process.Refresh();
        double cores = (server.Process.TotalProcessorTime - busyBefore) / Stopwatch.GetElapsedTime(began);
        Console.WriteLine($"{rooms} rooms: {delays.Count} delivered, {lost} lost; {delays}");
        Console.WriteLine($"the server: {cores:F1} cores, at most {server.Process.PeakWorkingSet64 >> 20} MB");
        return lost == 0;
    }

    static async Task<(Delays Delays, long Lost)> Measure(List<Member> members, int seconds)
    {
        var delays = new Delays();
        members.ForEach(member => member.Delays = delays);
        var shares = members.Chunk(Math.Max(members.Count / Environment.ProcessorCount, 1));
        await Task.WhenAll(shares.Select(share => Task.Factory.StartNew(() => Talk(share, seconds), TaskCreationOptions.LongRunning)));

        long expected = (long)members.Count * seconds * MessagesPerSecond * RoomSize;
        for (var waited = Stopwatch.StartNew(); delays.Count < expected && waited.Elapsed.TotalSeconds < 10;)
            await Task.Delay(100);
        return (delays, expected - delays.Count);
    }

    /// <summary>A message carries the time at which it was due, so that a load that falls behind does not flatter the server.</summary>
    static void Talk(Member[] members, int seconds)
    {
        long began = Stopwatch.GetTimestamp();
        int perSecond = members.Length * MessagesPerSecond;
        for (long message = 0; message < perSecond * seconds; message++)
        {
            long due = began + message * Stopwatch.Frequency / perSecond;
            while (Stopwatch.GetTimestamp() < due)
                Thread.Sleep(1);
            members[message % members.Length].Broadcast(due);
        }
    }

    sealed class Member(Socket socket)
    {
        const int MessageSize = 100;

        /// <summary>The sender's id and the size of the object stand before it.</summary>
        const int StampOffset = Header.HEADER_LENGTH + 2 * sizeof(ushort);

        readonly PacketCutter cutter = new(HeaderCipher.Shared);
        readonly TaskCompletionSource joined = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Delays? Delays { get; set; }

        /// <summary>A fresh server numbers its rooms from 1.</summary>
        public static async Task<Member> Join(int port, int room, bool creates)
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            await socket.ConnectAsync(IPAddress.Loopback, port);
            var member = new Member(socket);
            _ = member.Listen();
            member.Send(new SysLoginCmd("", "", "load").MakePacket());
            if (creates)
                member.Send(new RoomCreateCmd("load", "", 9000, RoomSize, RoomType.open, RoomSwitchMasterType.Auto, "").MakePacket());
            member.Send(new RoomJoinCmd(room, "").MakePacket());
            await member.joined.Task;
            return member;
        }

        public void Broadcast(long stamp)
        {
            Span<byte> message = stackalloc byte[MessageSize];
            BitConverter.TryWriteBytes(message, stamp);
            var command = new RoomCmd(CMD.room_broadcast_msg);
            command.PushField(message);
            Send(command.MakePacket());
        }

        void Send(Packet? packet) => socket.Send(HeaderCipher.Shared.Seal(packet!));

        async Task Listen()
        {
            byte[] buffer = new byte[Packet.MAX_PACKET_SIZE];
            while (await socket.ReceiveAsync(buffer.AsMemory()) is > 0 and var count)
                Hear(buffer.AsSpan(0, count));
        }

        void Hear(ReadOnlySpan<byte> bytes)
        {
            while (cutter.Cut(ref bytes) is { } packet)
            {
                switch ((CMD)Header.Of(packet)!.Value.m_sCmd)
                {
                    case CMD.room_join_res: joined.SetResult(); break;
                    case CMD.room_msg_notify: Delays?.AddSince(BitConverter.ToInt64(packet.Bytes[StampOffset..])); break;
                }
            }
        }
    }
}
