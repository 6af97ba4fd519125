using System.Text.Json.Nodes;
using static Zelko.Tests.Caller;

namespace Zelko.Tests;

/// <summary>Saves, cards and scores, on each database.</summary>
public class PlayerDataTests : ServerTest
{
    static string? SaveIn(JsonNode loaded) => (string?)loaded["profile"]?["data"];

    static string IdsIn(JsonNode ranking) => string.Join(' ', ranking["leaderboards"]!.AsArray().Select(row => row!["userId"]));

    [Theory]
    [MemberData(nameof(Databases))]
    public async Task ASaveOutlivesTheServerAndOnlyTheLastLoadMayReplaceIt(string database)
    {
        var options = await On(database);
        var ana = new Caller((await Start(options)).Address, 'a');
        await ana.Enter("ana");
        Assert.Equal("invalidRand", await ana.Save("ana", "000", "AAAA"));
        var first = await ana.Load("ana");
        Assert.Equal("", SaveIn(first));
        Assert.Equal("0", await ana.Save("ana", first["rand"], "AAAA"));
        Assert.Equal("0", await ana.Save("ana", first["rand"], "BBBB"));

        await StopAll();
        ana = new Caller((await Start(options)).Address, 'a');

        Assert.Equal("BBBB", SaveIn(await ana.Load("ana")));
        Assert.Equal("invalidRand", await ana.Save("ana", first["rand"], "CCCC"));
        Assert.Equal("BBBB", SaveIn(await ana.Load("ana")));
    }

    [Theory]
    [MemberData(nameof(Databases))]
    public async Task NobodyReadsOrWritesForAnotherPlayer(string database)
    {
        string address = (await Start(await On(database))).Address;
        string id = new('x', 64);
        Caller ana = new(address, 'a'), thief = new(address, 'b'), nobody = new(address, null);
        await ana.Enter(id);
        var rand = (await ana.Load(id))["rand"];

        Assert.Equal(new string('x', 55) + ".a0fab137", await thief.Enter(id));
        Assert.Equal((id, await thief.Enter(id), null), (await ana.Enter(id), await thief.Enter(id), await nobody.Enter("free")));
        foreach (var other in new[] { thief, nobody })
        {
            JsonNode[] replies = [await other.Load(id), await other.Card(id, "Fool"), await other.Score(id, 0), await other.Load("free")];
            Assert.All(replies, reply => Same(new { code = "denied" }, reply));
            Assert.Equal("denied", await other.Save(id, rand, "AAAA"));
        }
        Assert.Equal("0", await ana.Save(id, rand, "BBBB"));
    }

    [Theory]
    [MemberData(nameof(Databases))]
    public async Task CardsComeBackAsTheyWereLastSent(string database)
    {
        const string Sly = "'); DROP TABLE cards;-- ö";
        string address = (await Start(await On(database))).Address;
        Caller ana = new(address, 'a'), reader = new(address, null);
        await ana.Enter("ana");
        await ana.Card("ana", "first");
        await ana.Card("ana", Sly);

        Same(
            new { userId = "ana", nickName = Sly, title = "3", exts = "QUJD", code = "0" },
            await reader.Ask("userHandler.loadUser", new { userId = "ana" }));
        Same(new { code = "notFound" }, await reader.Ask("userHandler.loadUser", new { userId = "bo" }));
        Same(
            new[] { new { userId = "ana", nickName = Sly, title = "3" } },
            (await reader.Ask("userHandler.listUsers", new { userIds = "bo,ana,,a'b,ana" }))["users"]);
        Same(Array.Empty<int>(), (await reader.Ask("userHandler.listUsers", new { userIds = "" }))["users"]);
    }

    [Theory]
    [MemberData(nameof(Databases))]
    public async Task TheRankingFallsByExperienceThenGoesById(string database)
    {
        var caller = new Caller((await Start(await On(database))).Address, 'a');
        foreach (var (id, exp) in new[] { ("d", 99), ("c", 20), ("b", 20), ("a", 10), ("e", 30), ("d", 5) })
            await caller.Score((await caller.Enter(id))!, exp);
        Task<JsonNode> Page(string userId, int exp, int page = 1, int count = 200) =>
            caller.Ask("userHandler.listLeaderboard", new { userId, exp, page, count });

        var all = await Page("c", 20);
        Assert.Equal(("e b c a d", 3), (IdsIn(all), (int)all["myrank"]!));
        Same(new { userId = "e", applause = "9", rankName = "4|70|N", exp = 30 }, all["leaderboards"]![0]);
        Assert.Equal(("c a", "e"), (IdsIn(await Page("c", 20, page: 2, count: 2)), IdsIn(await Page("c", 20, page: -1, count: 0))));
        Assert.Equal((5, 6), ((int)(await Page("e", 0))["myrank"]!, (int)(await Page("new", 0))["myrank"]!));
        Assert.Equal("b a", IdsIn(await caller.Ask("userHandler.listFriendLeaderboard", new { userIds = "a,b,stranger" })));
    }

    [Theory]
    [MemberData(nameof(Databases))]
    public async Task ServersThatStartTogetherShareOneDatabase(string database)
    {
        var options = await On(database);
        var servers = await Task.WhenAll(Task.Run(() => Start(options)), Task.Run(() => Start(options)));

        // Sixteen secrets race for one id, half of them on each server.
        var callers = "0123456789abcdef".Select((digit, index) => new Caller(servers[index % 2].Address, digit)).ToList();
        string?[] ids = await Task.WhenAll(callers.Select(caller => caller.Enter("wanted")));
        Assert.Equal((1, 16), (ids.Count(id => id == "wanted"), ids.Distinct().Count()));

        Caller here = callers[0], there = new(servers[1].Address, '0');
        var rand = (await here.Load(ids[0]!))["rand"];
        Assert.Equal("0", await there.Save(ids[0]!, rand, "AAAA"));
        Assert.Equal("AAAA", SaveIn(await there.Load(ids[0]!)));
        Assert.Equal("invalidRand", await here.Save(ids[0]!, rand, "BBBB"));
    }

    [Theory]
    [MemberData(nameof(Databases))]
    public async Task WhileTheDatabaseFailsTheServerSaysSoAndStaysUp(string database)
    {
        var options = await On(database);
        var ana = new Caller((await Start(options)).Address, 'a');
        await using var meddler = await Database.Open(options.Database, Data);

        await meddler.Execute("ALTER TABLE players RENAME TO away");
        var refusal = await Assert.ThrowsAsync<HttpRequestException>(() => ana.Enter("ana"));
        Assert.Equal(HttpStatusCode.ServiceUnavailable, refusal.StatusCode);
        await meddler.Execute("ALTER TABLE away RENAME TO players");
        Assert.Equal("ana", await ana.Enter("ana"));
    }
}
