using System.Net;
using System.Net.Sockets;
using System.Text.Json;

namespace Zelko.Tests;

public class ServiceTests : EngineTest
{
    /// <summary>Listens on a free port, and is the game's collection server from its making on.</summary>
    sealed class CollectionServer : IDisposable
    {
        readonly TcpListener listener = new(IPAddress.Loopback, 0);

        public CollectionServer()
        {
            listener.Start();
            iMirexDataCollect.GetInstance().Initialize("collect", $"http://{listener.LocalEndpoint}", "", 5);
        }

        /// <summary>Waits for the next action. Those that are sent together may overtake each other.</summary>
        public Dictionary<string, string> Take()
        {
            Assert.True(SpinWait.SpinUntil(listener.Pending, TimeSpan.FromSeconds(30)));
            using var request = new StreamReader(listener.AcceptTcpClient().GetStream());
            int length = 0;
            while (request.ReadLine() is { Length: > 0 } line)
                length = line.Split(": ") is ["Content-Length", var digits] ? int.Parse(digits) : length;
            char[] body = new char[length];
            request.ReadBlock(body);
            request.BaseStream.Write("HTTP/1.1 204 No Content\r\nConnection: close\r\n\r\n"u8);
            return JsonSerializer.Deserialize<Dictionary<string, string>>(body)!;
        }

        public void Dispose() => listener.Dispose();
    }

    static CMirexCollectManager Collector => CMirexCollectManager.GetInstance();

    int RequestsSent => Logged.Count(line => line.Text.Contains("requestdata length"));

    IEnumerable<string> LinesStarting(string start) => Logged.Select(line => line.Text).Where(text => text.StartsWith(start));

    /// <summary>A server ends them after 10 s, and what the game sends at that moment would be lost.</summary>
    [Fact]
    public void TheGameEndsItsIdleConnectionsBeforeTheServerDoes()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var request = WebRequest.Get($"http://{listener.LocalEndpoint}/");
        using var connection = listener.AcceptTcpClient().GetStream();
        connection.ReadTimeout = 9000;
        connection.Write("HTTP/1.1 204 No Content\r\n\r\n"u8);

        while (connection.ReadByte() >= 0) { }
    }

    [Fact]
    public void ActionsAreDroppedUntilThereIsAServerAndThenCarryTheIdentity()
    {
        Collector.SendLogin();
        using var server = new CollectionServer();
        iMirexDataCollect.GetInstance().SetAppSymbol("zelko");
        Collector.SendConsumeGold(300, kEnumConsume.upgradeweapon, 5, 1);

        Assert.Equal(
            "action=6 gamename=zelko gid=5 gnum=300 num=1 typ=upweapon uname= uuid=",
            string.Join(' ', server.Take().Select(member => $"{member.Key}={member.Value}").Order()));
        Assert.Equal(1, RequestsSent);
    }

    [Fact]
    public void TheHeartbeatRestsBetweenStaysInCoop()
    {
        using var server = new CollectionServer();
        Collector.Update(125.5f);
        Collector.SendQuitCoop();
        Collector.SendQuitCoop();
        Collector.Update(500);
        Collector.SendEnterCoop();
        Collector.Update(119);

        var actions = Enumerable.Range(0, RequestsSent).Select(_ => server.Take()).ToDictionary(action => action["action"]);
        Assert.Equal(["10", "11", "4"], actions.Keys.Order());
        Assert.Equal("125.5", actions["11"]["utime"]);
    }

    [Fact]
    public void AGameThatIsClosedInAPartyTellsOfTheEndOfBoth()
    {
        using var server = new CollectionServer();
        FakeRoom.Join(asMaster: false);
        _ = iServerSaveData.GetInstance();

        Loop.Close();

        Assert.Equal(["10", "11", "9"], Enumerable.Range(0, RequestsSent).Select(_ => server.Take()["action"]).Order());
        Assert.False(CGameNetManager.GetInstance().IsConnected());
    }

    [Fact]
    public void AWonLevelLeavesOutEmptyListsAndEndsItsTimedEvent()
    {
        var stage = new CEnterStageInfo
        {
            sCharID = "1", sCharLevel = "2", arrWeaponID = ["3", "4"], sEquipStoneID = "0", sLevelID = "1001",
        };
        CAnalyticsManager.GetInstance().WinStage("all", stage);
        Assert.Equal(
            [
                "analytics event Fight_Win_all charid=1 charlevel=2 weapon=3,4 stone=0 stage=1001 stageproccess=0 laststagearrive=0",
                "analytics end Fight_Normal_all",
            ],
            LinesStarting("analytics"));
    }

    [Fact]
    public void QueuedRemindersAreRegisteredWheneverTheGameIsLeft()
    {
        CLocalNotification.GetInstance().AddLocalNotification("Come back", 3661);
        Loop.SetPaused(true);
        Loop.SetPaused(false);
        Loop.Close();
        Assert.Equal(Enumerable.Repeat("register local notification :Come back  lefttime:01:01:01", 2), LinesStarting("register"));
    }

    [Theory]
    [InlineData(Key.Enter, "login ok")]
    [InlineData(Key.Escape, "login cancel")]
    public void EachMessageActsOnItsOwnAnswer(Key answer, string expected)
    {
        Resources.Add(Dialog.TemplatePath, SceneNode.Template(() =>
        {
            var node = new SceneNode("dialog");
            DialogButton[] buttons = [new SceneNode("ok", node).Add<DialogButton>(), new SceneNode("cancel", node).Add<DialogButton>()];
            return node.Add(new Dialog { Buttons = buttons }).Node;
        }));
        string called = "";
        var boxes = CMessageBoxScript.GetInstance();
        boxes.MessageBox("", "Please re-login.", () => called += "login ", null, "OK");
        boxes.MessageBox("", "Connection lost!", () => called += "ok", () => called += "cancel", "Reconnect", "Leave");

        foreach (var key in new[] { Key.Enter, answer })
        {
            StepSeconds(0.5f);
            Input.Feed.Tap(key);
            Step(2);
        }
        Assert.Equal((expected, false), (called, Dialog.IsOpen));
    }

    [Fact]
    public void AnAddressThatIsNoneFailsInALaterFrame()
    {
        string outcome = "";
        iServerFile.Instance.Visit("/no/host", _ => outcome += "replaced", () => outcome += "replaced", -1);
        iServerFile.Instance.Visit("/no/host", _ => outcome += "success", () => outcome += "failure", -1);
        Assert.Equal("", outcome);
        Step(2);
        Assert.Equal("failure", outcome);
    }

    [Theory]
    [InlineData("host", "http://host:7340")]
    [InlineData("Host:80", "http://host:80")]
    [InlineData("https://host/", "https://host:7340")]
    [InlineData("https://host:443", "https://host:443")]
    [InlineData("[::1]", "http://[::1]:7340")]
    [InlineData("off", "")]
    [InlineData("host:0", null)]
    [InlineData("host:99999", null)]
    [InlineData("user@host", null)]
    [InlineData("host/path", null)]
    public void AServerIsNamedByItsHost(string text, string? address) => Assert.Equal(address, AccountServer.Parse(text));

    [Theory]
    [InlineData("", "ab|!|cdef", "abcd")]
    [InlineData("old", "?", "old")]
    [InlineData("a", "?b! c?|d!e", "abcd")]
    [InlineData("no good", "", "")]
    public void TheKeyboardUndoesWhatBreaksItsRule(string initial, string keys, string expected)
    {
        string? done = null;
        var keyboard = IphoneInputPlugin.GetInstance();
        keyboard.Open("Name", initial, 4, text => done = text, @"^\w+$");

        foreach (string typed in keys.Split('|'))
        {
            TextEntry.Current!.Text += typed;
            keyboard.Update(FrameTime);
        }
        TextEntry.Current!.Close();
        keyboard.Update(FrameTime);

        Assert.Equal(expected, done);
    }

    [Fact]
    public void TheFrameCounterShowsTheRealRateInSlowMotion()
    {
        var counter = new SceneNode("counter").Add<FrameCounter>();
        Clock.Scale = 0.5f;
        StepSeconds(1.1f);
        Assert.Equal("timePerFrame: 16.67ms\nframePerSecond: 60.00", counter.Text);
    }
}
