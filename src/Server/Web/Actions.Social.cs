using System.Text.Json.Nodes;

namespace Zelko.Server;

// Name cards and rankings, which every player may read. Titles and applause travel as texts.
sealed partial class Actions
{
    const int LargestCard = 32 << 10;
    const int LastPage = 200;
    const int LargestPage = 200;

    async Task<JsonObject> SaveCard(string id, Call call)
    {
        var body = call.Body;
        await players.StoreCard(new(id, body.Nickname("nickName"), body.Number("title"), body.Packed("exts", LargestCard)));
        return [];
    }

    async Task<JsonObject> SaveScore(string id, Call call)
    {
        var body = call.Body;
        await players.StoreScore(new(
            id,
            body.Nickname("nickName"),
            Exp: body.Number("exp"),
            Level: body.Number("hunterLv"),
            Power: body.Number("combatpower"),
            Applause: body.Number("applause")));
        return [];
    }

    async Task<JsonObject> LoadCard(Fields body)
    {
        if (await players.CardOf(body.Id("userId")) is not { } card)
            return Failure("notFound");

        var reply = Describe(card);
        reply["exts"] = card.Exts;
        return reply;
    }

    async Task<JsonObject> ListCards(Fields body) =>
        new() { ["users"] = new JsonArray([.. (await players.CardsOf(body.Ids("userIds"))).Select(Describe)]) };

    async Task<JsonObject> ListRanking(Fields body)
    {
        int page = Math.Clamp(body.Number("page"), 1, LastPage);
        int count = Math.Clamp(body.Number("count"), 1, LargestPage);
        long rank = await players.RankOf(body.Id("userId"), body.Number("exp"));
        var reply = Describe(await players.Ranking((page - 1) * count, count));
        reply["myrank"] = rank;
        return reply;
    }

    async Task<JsonObject> ListFriendsRanking(Fields body) => Describe(await players.RankingOf(body.Ids("userIds")));

    static JsonObject Describe(Card card) => new() { ["userId"] = card.Id, ["nickName"] = card.Nickname, ["title"] = $"{card.Title}" };

    static JsonObject Describe(List<Score> ranking) => new() { ["leaderboards"] = new JsonArray([.. ranking.Select(Describe)]) };

    static JsonObject Describe(Score score) => new()
    {
        ["userId"] = score.Id,
        ["applause"] = $"{score.Applause}",
        ["rankName"] = $"{score.Level}|{score.Power}|{score.Nickname}",
        ["exp"] = score.Exp,
    };
}
