using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zelko.Tests;

/// <summary>Starts the real program, without a display, and looks at what it says, writes and ends with.</summary>
public class CommandLineTests : EngineTest
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    [Theory]
    [InlineData("--frobnicate", "unknown option --frobnicate")]
    [InlineData("--seed", "--seed needs N")]
    [InlineData("--seconds NaN", "--seconds needs S")]
    [InlineData("--size 1280x7", "--size needs WxH")]
    [InlineData("--account ../other", "--account needs NAME")]
    [InlineData("--scene SceneForest --level 1001", "choose one of")]
    [InlineData("--no-window", "--no-window needs --seconds")]
    [InlineData("--bot --habit flies", "--habit needs NAME")]
    [InlineData("--habit novice", "--habit needs --bot")]
    [InlineData("--scene Nowhere", "unknown scene Nowhere")]
    [InlineData("--level 77", "unknown level 77")]
    [InlineData("--template Nothing", "unknown template Nothing")]
    [InlineData("--template Artist/GameUI/TolvDamage --clip dance", "has no clip dance")]
    public void BadInputGetsOneLineAndExitCode2(string arguments, string complaint)
    {
        var (exitCode, said) = Run(arguments);

        Assert.Contains(complaint, Assert.Single(said));
        Assert.Equal(2, exitCode);
    }

    [Fact]
    public void WithoutADisplayOneLineNamesThePackageThatHelps()
    {
        // Other systems always have a desktop, on which the game would open and wait.
        if (!OperatingSystem.IsLinux())
            return;

        var (exitCode, said) = Run("");

        Assert.Contains("package", Assert.Single(said));
        Assert.Equal(Window.NoScreenExitCode, exitCode);
    }

    [Fact]
    public void ATimedRunPlaysReportsAndSavesUnderItsAccount()
    {
        var (exitCode, _) = Run("--level 1001 --bot --seed 1 --no-window --seconds 30 --account ann --report out/report.json");

        using var report = JsonDocument.Parse(File.ReadAllText(Path.Combine(SaveFolder, "out", "report.json")));
        Assert.Equal((0, 0), (exitCode, report.RootElement.GetProperty("errors").GetInt32()));
        Assert.True(report.RootElement.GetProperty("kills").GetInt32() > 0);
        Assert.NotEmpty(Directory.GetFiles(Path.Combine(SaveFolder, "accounts", "ann", "Documents")));
    }

    [Fact]
    public void TheReportListsScenesAndBattlesAndABotThatOnlyRunsKillsNothing()
    {
        Run("--level 1003 --bot --habit runs --seed 1 --no-window --seconds 20 --report report.json");

        var report = JsonNode.Parse(File.ReadAllText(Path.Combine(SaveFolder, "report.json")))!;
        var battle = Assert.Single(report["battles"]!.AsArray())!;
        Assert.Equal((1003, "none"), ((int)battle["level"]!, (string)battle["outcome"]!));
        Assert.Equal((0, 1, 0), ((int)battle["kills"]!, (int)battle["players"]!, (int)report["warnings"]!));
        Assert.InRange((float)battle["seconds"]!, 5, 20);
        Assert.InRange((float)battle["lowestLife"]!, 0.01f, 1);
        Assert.Contains("SceneForest", report["scenes"]!.AsArray().GetValues<string>());
    }

    [Fact]
    public void ATimedRunThatLoggedAnErrorEndsWith1()
    {
        var (exitCode, said) = Run("--no-window --seconds 0.1 --report log.txt/report.json");

        Assert.Contains(said, line => line.StartsWith("error: cannot write"));
        Assert.Equal(1, exitCode);
    }

    (int ExitCode, string[] Said) Run(string arguments)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zelko.dll");
        var start = new ProcessStartInfo("dotnet", $"\"{program}\" --save . {arguments}")
        {
            WorkingDirectory = SaveFolder,
            RedirectStandardError = true,
        };
        start.Environment.Remove("DISPLAY");

        using var process = Process.Start(start)!;
        var said = process.StandardError.ReadToEndAsync();
        if (!process.WaitForExit(Patience))
            process.Kill();
        return (process.ExitCode, said.Result.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries));
    }
}
