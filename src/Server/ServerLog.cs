using System.Collections.Concurrent;

namespace Zelko.Server;

/// <summary>
/// Writes lines with their times. A thread of its own waits for the terminal, which may be held or slow; the players must not.
/// </summary>
sealed class ServerLog : IDisposable
{
    const int MostWaiting = 10_000;
    static readonly TimeSpan LastWords = TimeSpan.FromSeconds(1);

    readonly BlockingCollection<string> waiting = new(MostWaiting);
    readonly Thread writer;

    public ServerLog()
    {
        writer = new Thread(WriteAll) { IsBackground = true };
        writer.Start();
    }

    /// <summary>While nobody takes the lines, those that find no room are lost.</summary>
    public void Write(string line) => waiting.TryAdd($"{DateTime.Now:s} {line}");

    public void Dispose()
    {
        waiting.CompleteAdding();
        writer.Join(LastWords);
    }

    void WriteAll()
    {
        foreach (string line in waiting.GetConsumingEnumerable())
            Console.WriteLine(line);
    }
}
