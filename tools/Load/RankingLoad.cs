using System.Net.Http.Json;

namespace Zelko.Load;

/// <summary>Asks for the first page of a large ranking, as players from all over it would.</summary>
static class RankingLoad
{
    const int Requests = 300;
    const int MostExp = 50_000;

    public static async Task Run(int players, string? connectionString)
    {
        using var server = new ServerProcess(connectionString);
        await using (var database = await Database.Open(connectionString, server.Data))
            await database.Execute(
                """
                WITH RECURSIVE player(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM player WHERE n < @players)
                INSERT INTO scores SELECT 'player' || n, 'Hunter', n * 7919 % @most, 10, 1000, 0 FROM player
                """,
                ("players", players), ("most", MostExp));

        using var web = new HttpClient();
        var delays = new Delays();
        for (int request = 0; request < Requests; request++)
        {
            long began = Stopwatch.GetTimestamp();
            var question = new { userId = "player1", exp = request * MostExp / Requests, page = 1, count = 200 };
            using var reply = await web.PostAsJsonAsync($"{server.Address}/data?action=userHandler.listLeaderboard", question);
            reply.EnsureSuccessStatusCode();
            delays.AddSince(began);
        }
        Console.WriteLine($"a page among {players} players on {(connectionString == null ? "SQLite" : "PostgreSQL")}: {delays}");
    }
}
