using System.Net;
using Zelko.Server;
using Task = System.Threading.Tasks.Task;

namespace Zelko.Tests;

/// <summary>Three real programs meet on a real server, over sockets and in real time.</summary>
public class CoopProcessTests : ProgramTest
{
    static readonly TimeSpan Fight = TimeSpan.FromSeconds(8);

    [Fact]
    public async Task ThreeBotsGoThroughTheMenusIntoOneBattleWhichOutlivesItsMaster()
    {
        var options = new ServerOptions { Listen = IPAddress.Loopback, Port = 0, Data = Path.Combine(SaveFolder, "server") };
        await using var server = await ZelkoServer.Start(options, _ => { });
        string[] players = ["ann", "bob", "cid"];

        // The first in the room is its master.
        Join(players[0]);
        AwaitLog(players[0], "i enter room");
        Join(players[1]);
        Join(players[2]);
        foreach (string player in players)
            AwaitLog(player, "namecard npcpack length", "with 3 hunters", "inittask");
        await Task.Delay(Fight);

        Games[0].Kill();
        foreach (string player in players[1..])
            AwaitLog(player, "new master is");
        await Task.Delay(Fight / 4);

        Assert.DoesNotContain(Games[1..], game => game.HasExited);
        Assert.DoesNotContain(players.SelectMany(player => LogOf(player).Split('\n')), line => line.Contains($" {LogLevel.Error} "));

        void Join(string player) =>
            Start($"--save {player} --server {server.Address} --bot --coop 3 --no-window --seconds 300");
    }
}
