using System.Collections.Concurrent;

namespace Zelko.Server;

/// <summary>
/// Writes what the server has to tell. A thread of its own waits for the terminal, which may be held or slow; the players must not.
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
    public void Say(string line) => waiting.TryAdd(line);

    /// <summary>The same with the time.</summary>
    public void Write(string line) => Say($"{DateTime.Now:s} {line}");

    public void Dispose()
    {
        waiting.CompleteAdding();
        writer.Join(LastWords);
    }

    void WriteAll()
    {
        foreach (string line in waiting.GetConsumingEnumerable())
            try
            {
                Console.WriteLine(line);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The owner has logged out, or the log's disk is full: the players play on.
            }
    }
}
