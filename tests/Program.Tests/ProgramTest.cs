using System.Diagnostics;

namespace Zelko.Tests;

/// <summary>Starts the real program, without a display, in the save folder. No game outlives its test.</summary>
public abstract class ProgramTest : EngineTest
{
    protected static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    protected List<Process> Games { get; } = [];

    public override void Dispose()
    {
        foreach (var game in Games)
        {
            game.Kill();
            game.WaitForExit();
            game.Dispose();
        }
        base.Dispose();
    }

    protected Process Start(string arguments, string? program = null, params (string Name, string? Value)[] environment)
    {
        program ??= Path.Combine(AppContext.BaseDirectory, "Zelko.dll");
        var start = new ProcessStartInfo("dotnet", $"\"{program}\" {arguments}")
        {
            WorkingDirectory = SaveFolder,
            RedirectStandardError = true,
        };
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        Games.Add(Terminal.Start(start));
        return Games[^1];
    }

    /// <summary>What the game with this save has logged so far.</summary>
    protected string LogOf(string save)
    {
        string path = Path.Combine(SaveFolder, save, "log.txt");
        if (!File.Exists(path))
            return "";

        using var reader = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    protected void AwaitLog(string save, params string[] texts)
    {
        for (var waited = Stopwatch.StartNew(); !texts.All(LogOf(save).Contains); Thread.Sleep(100))
            if (waited.Elapsed > Patience)
                Assert.Fail($"{save} does not log {string.Join(", ", texts)}:\n{LogOf(save)}");
    }
}
