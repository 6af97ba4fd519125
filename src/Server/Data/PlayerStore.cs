using System.Data.Common;
using System.Security.Cryptography;
using Parameter = (string Name, object Value);

namespace Zelko.Server;

/// <summary>A player's name card. The server never unpacks <paramref name="Exts"/>.</summary>
sealed record Card(string Id, string Nickname, long Title, string Exts);

/// <summary>A player's row in the ranking.</summary>
sealed record Score(string Id, string Nickname, long Exp, long Level, long Power, long Applause);

/// <summary>Players with their saves, cards and scores. Each write is one statement, so several servers can share a database.</summary>
sealed class PlayerStore(Database database)
{
    const int RandomDigits = 32;
    const string Scores = "SELECT id, nickname, exp, level, power, applause FROM scores";
    const string ByRank = "ORDER BY exp DESC, id";

    /// <summary>How many questions it answers at the same time.</summary>
    public int AtOnce => database.AtOnce;

    /// <summary>What tells this database from all others; made once.</summary>
    public async Task<string> Realm() => (await database.Text(
        "INSERT INTO meta VALUES('realm', @realm) ON CONFLICT(name) DO UPDATE SET value = meta.value RETURNING value",
        ("realm", RandomText())))!;

    /// <summary>The hash of the secret that owns an id, or null when the id is free.</summary>
    public Task<string?> OwnerOf(string id) => database.Text("SELECT secret_hash FROM players WHERE id = @id", ("id", id));

    /// <summary>Gives an id to a secret, unless another was quicker, and answers its owner.</summary>
    public Task<string?> Claim(string id, string secretHash) => database.Text(
        "INSERT INTO players(id, secret_hash) VALUES(@id, @hash) ON CONFLICT(id) DO UPDATE SET id = players.id RETURNING secret_hash",
        ("id", id), ("hash", secretHash));

    /// <summary>The save, empty if there is none, and the new rand, which from now on alone can replace it.</summary>
    public async Task<(string Save, string Rand)> LoadSave(string id)
    {
        string rand = RandomText();
        string? save = await database.Text(
            "UPDATE players SET rand = @rand WHERE id = @id RETURNING COALESCE(save, '')", ("id", id), ("rand", rand));
        return (save ?? "", rand);
    }

    public async Task<bool> StoreSave(string id, string rand, string save) => 1 == await database.Execute(
        "UPDATE players SET save = @save WHERE id = @id AND rand = @rand", ("id", id), ("rand", rand), ("save", save));

    public Task StoreCard(Card card) => database.Execute(
        """
        INSERT INTO cards VALUES(@id, @nickname, @title, @exts)
        ON CONFLICT(id) DO UPDATE SET nickname = @nickname, title = @title, exts = @exts
        """,
        ("id", card.Id), ("nickname", card.Nickname), ("title", card.Title), ("exts", card.Exts));

    public async Task<Card?> CardOf(string id) =>
        (await database.Query(ReadCard, "SELECT id, nickname, title, exts FROM cards WHERE id = @id", ("id", id))).SingleOrDefault();

    /// <summary>The cards without their packs.</summary>
    public Task<List<Card>> CardsOf(string[] ids) => Among(ids, ReadCard, "SELECT id, nickname, title, '' FROM cards", "ORDER BY id");

    public Task StoreScore(Score score) => database.Execute(
        """
        INSERT INTO scores VALUES(@id, @nickname, @exp, @level, @power, @applause)
        ON CONFLICT(id) DO UPDATE SET nickname = @nickname, exp = @exp, level = @level, power = @power, applause = @applause
        """,
        ("id", score.Id), ("nickname", score.Nickname), ("exp", score.Exp),
        ("level", score.Level), ("power", score.Power), ("applause", score.Applause));

    public Task<List<Score>> Ranking(int skip, int count) =>
        database.Query(ReadScore, $"{Scores} {ByRank} LIMIT @count OFFSET @skip", ("count", count), ("skip", skip));

    public Task<List<Score>> RankingOf(string[] ids) => Among(ids, ReadScore, Scores, ByRank);

    /// <summary>The place that this player would have with that much experience.</summary>
    public async Task<long> RankOf(string id, long exp) => (await database.Query(
        row => row.GetInt64(0),
        """
        SELECT 1 + (SELECT COUNT(*) FROM scores WHERE exp > @exp)
                 - (SELECT COUNT(*) FROM scores WHERE exp > @exp AND id = @id)
                 + (SELECT COUNT(*) FROM scores WHERE exp = @exp AND id < @id)
        """,
        ("id", id), ("exp", exp))).Single();

    async Task<List<T>> Among<T>(string[] ids, Func<DbDataReader, T> read, string select, string order)
    {
        Parameter[] parameters = [.. ids.Select((id, index) => ($"id{index}", id))];
        string names = string.Join(", ", parameters.Select(parameter => "@" + parameter.Name));
        return ids.Length == 0 ? [] : await database.Query(read, $"{select} WHERE id IN ({names}) {order}", parameters);
    }

    static Card ReadCard(DbDataReader row) => new(row.GetString(0), row.GetString(1), row.GetInt64(2), row.GetString(3));

    static Score ReadScore(DbDataReader row) =>
        new(row.GetString(0), row.GetString(1), row.GetInt64(2), row.GetInt64(3), row.GetInt64(4), row.GetInt64(5));

    static string RandomText() => RandomNumberGenerator.GetHexString(RandomDigits, lowercase: true);
}
