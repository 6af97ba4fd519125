using System.Diagnostics;
using System.Net;
using Zelko.Server;
using Task = System.Threading.Tasks.Task;

namespace Zelko.Tests;

/// <summary>The game with its real tables, and a real server behind a <see cref="Relay"/>.</summary>
public abstract class OnlineTest : EngineTest
{
    readonly string serverFolder = Directory.CreateTempSubdirectory("zelko-online-").FullName;
    ZelkoServer? server;

    protected OnlineTest()
    {
        StartServer();
        AccountServer.Choose(Relay.Address);
    }

    private protected Relay Relay { get; } = new();

    /// <summary>Each outcome that the last login has told the title.</summary>
    protected List<string> Outcomes { get; } = [];

    /// <summary>The status lines that the last login has shown on the title.</summary>
    protected List<string> StatusLines { get; } = [];

    protected static iGameApp App => iGameApp.GetInstance();
    protected static iDataCenter Save => App.m_GameData.m_DataCenter;
    protected static iLoginManager Login => iLoginManager.GetInstance();
    protected static iServerSaveData Cloud => iServerSaveData.GetInstance();
    protected static string? Message => Scenes.Any<Dialog>()?.Text?.Text;

    public override void Dispose()
    {
        Relay.Dispose();
        StopServer();
        Directory.Delete(serverFolder, recursive: true);
        base.Dispose();
    }

    /// <summary>Starts the server anew, with these files of its owner's and no others.</summary>
    protected void StartServer(params (string Name, string Text)[] files)
    {
        StopServer();
        foreach (string file in Directory.GetFiles(serverFolder, "*.xml", SearchOption.AllDirectories))
            File.Delete(file);
        Directory.CreateDirectory(Path.Combine(serverFolder, "tables"));
        foreach (var (name, text) in files)
            File.WriteAllText(Path.Combine(serverFolder, name), text);

        var options = new ServerOptions { Listen = IPAddress.Loopback, Port = 0, Data = serverFolder };
        server = Task.Run(() => ZelkoServer.Start(options, _ => { })).Result;
        Relay.ServerPort = new Uri(server.Address).Port;
    }

    protected void StopServer()
    {
        if (server is { } running)
            Task.Run(async () => await running.DisposeAsync()).Wait();
        server = null;
    }

    /// <summary>The save on the server, read and written behind its back.</summary>
    protected string CloudCopy
    {
        get => Ask("SELECT COALESCE(save, '') FROM players") ?? "";
        set => Ask("UPDATE players SET save = @save RETURNING id", ("save", value));
    }

    protected string? Ask(string sql, params (string, object)[] parameters) => Task.Run(async () =>
    {
        await using var database = await Database.Open(null, serverFolder);
        return await database.Text(sql, parameters);
    }).Result;

    /// <summary>Does what the title does when it opens.</summary>
    protected void BeginLogin()
    {
        _ = App;
        Outcomes.Clear();
        StatusLines.Clear();
        Login.StartApp(() => Outcomes.Add(Login.IsOnline ? "online" : "offline"), kind => Outcomes.Add($"{kind}"), StatusLines.Add);
    }

    /// <summary>Runs the login and the upload that follows it, and gives the outcomes.</summary>
    protected string LogIn()
    {
        BeginLogin();
        Await(() => Outcomes.Count > 0);
        Settle();
        return string.Join(' ', Outcomes);
    }

    /// <summary>Waits for the upload in flight, and for one that was asked for meanwhile.</summary>
    protected static void Settle()
    {
        do
        {
            Await(() => Cloud.m_StateUpload != iServerSaveData.kStateUpload.Upload);
            Step();
        }
        while (Cloud.m_StateUpload == iServerSaveData.kStateUpload.Upload);
    }

    /// <summary>Lets the three tries of an upload fail, with the pauses between them.</summary>
    private protected void FailUpload()
    {
        int before = Relay.Count("saveProfile");
        for (int tries = 1; tries <= 3; tries++)
        {
            Await(() => Relay.Count("saveProfile") >= before + tries && Cloud.IsUploadFailed());
            StepSeconds(3.1f);
        }
    }

    /// <summary>Runs frames in which hardly any game time passes, so that a busy machine times nothing out.</summary>
    protected static void Await(Func<bool> test)
    {
        for (var waited = Stopwatch.StartNew(); !test(); Thread.Sleep(1))
        {
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(2), "waited in vain");
            Loop.Step(0.0001f);
        }
    }
}
