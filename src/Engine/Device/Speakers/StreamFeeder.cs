namespace Zelko.Engine;

/// <summary>Keeps the streams filled and fades what is cut off, from a thread of its own that no slow frame or loading holds up.</summary>
sealed class StreamFeeder : IDisposable
{
    public static readonly TimeSpan Step = TimeSpan.FromMilliseconds(10);

    readonly List<Playback> fed = [];
    readonly Thread thread;
    volatile bool closing;

    public StreamFeeder()
    {
        thread = new(Run) { Name = "sound streams", IsBackground = true };
        thread.Start();
    }

    /// <summary>Held during each step.</summary>
    public Lock Lock { get; } = new();

    public void Add(Playback playback)
    {
        lock (Lock)
            fed.Add(playback);
    }

    public void Dispose()
    {
        closing = true;
        thread.Join();
        fed.ForEach(playback => playback.Close());
    }

    void Run()
    {
        for (; !closing; Thread.Sleep(Step))
            lock (Lock)
                FeedAll();
    }

    void FeedAll()
    {
        for (int i = fed.Count - 1; i >= 0; i--)
            if (!fed[i].Feed())
            {
                fed[i].Close();
                fed.RemoveAt(i);
            }
    }
}
