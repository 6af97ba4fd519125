using System.Diagnostics;
using System.Net;
using Zelko.Server;
using Task = System.Threading.Tasks.Task;

namespace Zelko.Tests;

/// <summary>Three real programs meet on a real server, over sockets and in real time.</summary>
public class CoopProcessTests : EngineTest
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2), Fight = TimeSpan.FromSeconds(8);

    readonly List<Process> games = [];

    public override void Dispose()
    {
        foreach (var game in games)
        {
            game.Kill();
            game.WaitForExit();
            game.Dispose();
        }
        base.Dispose();
    }

    [Fact]
    public async Task ThreeBotsGoThroughTheMenusIntoOneBattleWhichOutlivesItsMaster()
    {
        var options = new ServerOptions { Listen = IPAddress.Loopback, Port = 0, Data = Path.Combine(SaveFolder, "server") };
        await using var server = await ZelkoServer.Start(options, _ => { });
        string[] players = ["ann", "bob", "cid"];

        // The first in the room is its master.
        Start(players[0], server.Address);
        AwaitLog(players[0], "i enter room");
        Start(players[1], server.Address);
        Start(players[2], server.Address);
        foreach (string player in players)
            AwaitLog(player, "namecard npcpack length", "with 3 hunters", "inittask");
        await Task.Delay(Fight);

        games[0].Kill();
        foreach (string player in players[1..])
            AwaitLog(player, "new master is");
        await Task.Delay(Fight / 4);

        Assert.DoesNotContain(games[1..], game => game.HasExited);
        Assert.DoesNotContain(players.SelectMany(player => LogOf(player).Split('\n')), line => line.Contains($" {LogLevel.Error} "));
    }

    void Start(string player, string server)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zelko.dll");
        string arguments = $"\"{program}\" --save {player} --server {server} --bot --coop 3 --no-window --seconds 300";
        games.Add(Process.Start(new ProcessStartInfo("dotnet", arguments) { WorkingDirectory = SaveFolder })!);
    }

    string LogOf(string player)
    {
        string path = Path.Combine(SaveFolder, player, "log.txt");
        if (!File.Exists(path))
            return "";

        using var reader = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    void AwaitLog(string player, params string[] texts)
    {
        for (var waited = Stopwatch.StartNew(); !texts.All(LogOf(player).Contains); Thread.Sleep(100))
            if (waited.Elapsed > Patience)
                Assert.Fail($"{player} does not log {string.Join(", ", texts)}:\n{LogOf(player)}");
    }
}
