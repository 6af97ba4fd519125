using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;
using Npgsql;

namespace Zelko.Tests;

/// <summary>A test with real servers on loopback, and a data folder of its own.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    /// <summary>Set by tools/with-postgres.</summary>
    protected static readonly string? Postgres = Environment.GetEnvironmentVariable("ZELKO_TEST_DATABASE");

    protected readonly string Data = Directory.CreateTempSubdirectory("zelko-server-").FullName;
    protected readonly ConcurrentQueue<string> Logged = [];
    protected readonly List<ZelkoServer> Running = [];

    public static TheoryData<string> Databases => Postgres == null ? ["SQLite"] : ["SQLite", "PostgreSQL"];

    protected ServerOptions Options => new() { Listen = IPAddress.Loopback, Port = 0, Data = Data };

    public Task InitializeAsync() => Task.CompletedTask;

    public async Task DisposeAsync()
    {
        await StopAll();
        Directory.Delete(Data, recursive: true);
        Assert.DoesNotContain(Logged, line => line.Contains("Exception"));
    }

    protected async Task StopAll()
    {
        await Task.WhenAll(Running.Select(server => server.DisposeAsync().AsTask()));
        Running.Clear();
    }

    /// <summary>The options for an empty database of that kind.</summary>
    protected async Task<ServerOptions> On(string database)
    {
        if (database == "SQLite")
            return Options;

        string schema = $"test_{Guid.NewGuid():N}";
        await using var source = NpgsqlDataSource.Create(Postgres!);
        await source.CreateCommand($"CREATE SCHEMA {schema}").ExecuteNonQueryAsync();
        return Options with { Database = $"{Postgres};Search Path={schema}" };
    }

    protected async Task<ZelkoServer> Start(ServerOptions? options = null)
    {
        var server = await ZelkoServer.Start(options ?? Options, Logged.Enqueue);
        lock (Running)
            Running.Add(server);
        return server;
    }
}

/// <summary>Someone who asks a server for actions, with a secret of 64 equal digits or with none.</summary>
sealed class Caller(string address, char? secret)
{
    static readonly HttpClient Web = new();

    public static void Same(object expected, JsonNode? actual) =>
        Assert.Equal(JsonSerializer.Serialize(expected), actual?.ToJsonString());

    public async Task<HttpResponseMessage> Post(string action, byte[] body, string path = "/data")
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}{path}?action={action}");
        request.Content = new ByteArrayContent(body);
        request.Headers.ExpectContinue = body.Length > 100_000;
        if (secret is { } digit)
            request.Headers.Authorization = new("Bearer", new string(digit, 64));
        return await Web.SendAsync(request);
    }

    public async Task<JsonNode> Ask(string action, object body, object? query = null)
    {
        string json = query == null ? "" : "&json=" + Uri.EscapeDataString(JsonSerializer.Serialize(query));
        using var reply = await Post(action + json, JsonSerializer.SerializeToUtf8Bytes(body));
        return JsonNode.Parse(await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync())!;
    }

    public async Task<string?> Enter(string deviceId) => (string?)(await Ask("multiCsHandler.enter", new { deviceId }))["user"]?["userId"];

    public Task<JsonNode> Load(string userId) => Ask("userHandler.loadProfile", "nodata", new { userId });

    public async Task<string?> Save(string userId, JsonNode? rand, string data) =>
        (string?)(await Ask("userHandler.saveProfile", new { data }, new { userId, rand }))["code"];

    public Task<JsonNode> Score(string userId, int exp, string nickName = "N") =>
        Ask("userHandler.insertLeaderboard", new { userId, nickName, combatpower = 70, exp, hunterLv = 4, applause = 9, gold = 1 });

    public Task<JsonNode> Card(string userId, string nickName) =>
        Ask("userHandler.saveUser", new { userId, nickName, title = 3, exts = "QUJD" });
}
