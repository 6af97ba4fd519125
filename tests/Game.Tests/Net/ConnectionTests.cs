/*
 * Drives a VNetObject against a scripted FakeRoom and, at the end, against real sockets. Connect
 * makes the client and records the system events it raises, except heartbeats, for the tests to
 * compare in order. Run advances the loop by tenths of a second with one update each, while Await
 * polls in real time. The default link is read from the server field at connect time, so a test
 * that reconnects replaces the field first and then calls Connect on the same client.
 */
using System.Net;
using System.Net.Sockets;
using Zelko.VNetSdk;
using Zelko.VNetSdk.BinaryProtocol;
using static Zelko.VNetSdk.VNetEventSystem;

namespace Zelko.Tests;

/// <summary>The room client by itself: its events, its heartbeat, and a server that misbehaves.</summary>
public class ConnectionTests : EngineTest
{
    readonly List<VNetEventSystem> events = [];
    FakeRoom server = new();

    VNetObject Connect(Func<string, int, IByteLink>? open = null, string host = "fake", int port = 1)
    {
        var client = new VNetObject(open ?? ((_, _) => server));
        foreach (var id in Enum.GetValues<VNetEventSystem>().Where(id => id != HEARTBEAT))
            client.AddEventListener(id, _ => events.Add(id));
        client.Connect(host, port);
        return client;
    }

    static void Run(VNetObject client, float seconds)
    {
        for (int frame = 0; frame < seconds * 10; frame++)
        {
            Loop.Step(0.1f);
            client.Update();
        }
    }

    /// <summary>Gives the system real time; the game's clock stands still.</summary>
    static void Await(VNetObject client, Func<bool> test) => Assert.True(SpinWait.SpinUntil(() =>
    {
        client.Update();
        client.Flush();
        return test();
    }, TimeSpan.FromSeconds(30)));

    [Fact]
    public void SilenceIsNoticedOnEveryConnectionAndEvenWhileTheClockStands()
    {
        // A heartbeat measured in scaled time would stand still here and miss the silence.
        Clock.Scale = 0;
        var client = Connect();
        for (int connection = 0; connection < 2; connection++)
        {
            Run(client, 40);
            server.AnswersHeartBeats = false;
            // 14 seconds of silence raise only the warning, and the next answer withdraws it; 34
            // seconds run through warning, timeout and the end of the connection. The second pass
            // shows that no timer is carried over.
            Run(client, 14);
            server.AnswersHeartBeats = true;
            Run(client, 4);
            server.AnswersHeartBeats = false;
            Run(client, 34);

            Assert.Equal(
                [CONNECTION, REVERSE_HEART_WAITING, REVERSE_HEART_RENEW, REVERSE_HEART_WAITING, REVERSE_HEART_TIMEOUT, CONNECTION_KILLED],
                events);
            Assert.Equal([0xFF, 0xFF], server.Packets[0].Bytes[Header.HEADER_LENGTH..].ToArray());
            events.Clear();
            server = new FakeRoom();
            client.Connect("fake", 1);
        }
    }

    /// <summary>
    /// A closed link fails in the first update, one stuck in connecting only at a time limit below
    /// 11 seconds; both raise the same event.
    /// </summary>
    [Theory]
    [InlineData(LinkState.Closed, 0.1f)]
    [InlineData(LinkState.Connecting, 11)]
    public void AConnectThatFailsCanBeTriedAgainAtOnce(LinkState state, float seconds)
    {
        server.State = state;
        var client = Connect();
        Run(client, seconds);

        server = new FakeRoom();
        client.Connect("fake", 1);
        Run(client, 0.1f);

        Assert.Equal([CONNECTION_TIMEOUT, CONNECTION], events);
    }

    [Fact]
    public void HalfAPacketOfTheLastConnectionDoesNotSpoilTheNext()
    {
        var client = Connect();
        Run(client, 0.2f);
        // Left in the buffer, these three bytes would shift what follows, and the next connection
        // could not read the reply that synchronizes its clock.
        server.Say([1, 2, 3]);
        Run(client, 0.1f);
        client.Close();
        Run(client, 0.1f);

        server = new FakeRoom();
        client.Connect("fake", 1);
        Run(client, 0.2f);

        Assert.Equal([CONNECTION, DISCONNECT, CONNECTION], events);
        Assert.True(client.TimeManager.IsSynchronized());
    }

    [Fact]
    public void AReplyThatIsCutShortOrPosesAsAConnectionEventIsDroppedAndAnImpossibleLengthEndsTheConnection()
    {
        var client = Connect();
        // The login reply ends after one number, and the second packet has the number of a local
        // event as its command; each costs a warning and changes nothing.
        server.Say(PROTOCOLS.sys, CMD.sys_login_res, body => body.PushNumbers(0));
        server.Say(PROTOCOLS.sys, (CMD)DISCONNECT, _ => { });
        Run(client, 0.2f);
        Assert.Equal((null, 2), (client.Myself, Warnings.Count()));

        byte[] header = new byte[Header.HEADER_LENGTH];
        // Encrypted so that the client decrypts it to zeros and finds a length of zero.
        HeaderCipher.Shared.Encrypt(header);
        server.Say(header);
        Run(client, 0.1f);

        Assert.Equal([CONNECTION, CONNECTION_KILLED], events);
    }

    [Fact]
    public void ABacklogIsHandledInOrderOverSeveralUpdatesAndTheEndComesLast()
    {
        var client = Connect();
        List<int> heard = [];
        client.AddEventListener(VNetEventRoom.ROOM_START, notice => heard.Add(notice.Get<ushort>("userId")));
        client.Update();
        int[] backlog = [.. Enumerable.Range(0, 2000)];
        Array.ForEach(backlog, number => server.Say(CMD.room_start_notify, number));
        // Closed with all 2000 packets unread: one update may take at most half of them, and the
        // end is reported only after the last.
        server.State = LinkState.Closed;

        client.Update();
        Assert.InRange(heard.Count, 1, backlog.Length / 2);
        Run(client, 1);

        Assert.Equal(backlog, heard);
        Assert.Equal([CONNECTION, CONNECTION_KILLED], events);
    }

    [Fact]
    public void AHostThatCannotBeLookedUpRaisesAnEvent()
    {
        var client = Connect();

        // A name of 300 characters is longer than DNS permits, so it fails on any network. No
        // update has run, hence no CONNECTION in the list.
        Assert.Equal(("127.0.0.1", ""), (client.GetHostAddresses("127.0.0.1"), client.GetHostAddresses(new string('x', 300))));
        Assert.Equal([GetHostAddresses_Error], events);
    }

    [Fact]
    public void TheServersClockIsTakenFromTheQuickestReply()
    {
        var time = new VNetTimeManager();
        foreach (var (ping, serverTime) in new[] { (0.1f, 0), (0.08f, 5000), (0.12f, 0) })
        {
            time.TimeSyncRequest();
            Loop.Step(ping);
            time.Synchronize(serverTime);
        }

        // The average is (100 + 80 + 120) / 3, and MinPing is half of the quickest round trip, 80
        // / 2. The time is the 5000 of that reply plus its 40 plus the 120 ms passed since; the
        // slower third reply does not replace it.
        Assert.Equal([100, 40, 5000 + 40 + 120], new[] { time.AveragePing, time.MinPing, time.NetworkTime }.Select(Convert.ToInt32));
    }

    [Fact]
    public void OverASocketItTalksAndNoticesTheEnd()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var client = Connect(VNetManager.GetInstance().OpenLink, "localhost", ((IPEndPoint)listener.LocalEndpoint).Port);
        Await(client, client.IsContected);

        using (var socket = listener.AcceptSocket())
        {
            byte[] bytes = new byte[100];
            // Here the fake only parses and answers, its bytes carried by hand; leaving the block
            // closes the socket, which the client must notice.
            server.Write(bytes.AsSpan(0, socket.Receive(bytes)));
            socket.Send(bytes.AsSpan(0, server.Read(bytes)));
            Await(client, client.TimeManager.IsSynchronized);
        }

        Await(client, () => !client.IsContected());
        Assert.Equal([CONNECTION, CONNECTION_KILLED], events);
    }

    [Theory]
    [InlineData("127.0.0.1", 1)]
    [InlineData("", 7341)]
    [InlineData("127.0.0.1", 70000)]
    public void AnAddressThatLeadsNowhereIsATimeOut(string host, int port)
    {
        var client = Connect(VNetManager.GetInstance().OpenLink, host, port);

        Await(client, () => events.Count > 0);

        Assert.Equal([CONNECTION_TIMEOUT], events);
    }
}
