namespace Zelko.Engine;

/// <summary>Keeps the streams filled from a thread of its own, so that music goes on through a slow frame or a scene's loading.</summary>
sealed class StreamFeeder : IDisposable
{
    static readonly TimeSpan Step = TimeSpan.FromMilliseconds(10);

    readonly List<StreamPlayback> streams = [];
    readonly Thread thread;
    volatile bool closing;

    public StreamFeeder()
    {
        thread = new(Run) { Name = "sound streams", IsBackground = true };
        thread.Start();
    }

    /// <summary>Held while the streams are fed.</summary>
    public Lock Lock { get; } = new();

    public void Add(StreamPlayback stream)
    {
        lock (Lock)
            streams.Add(stream);
    }

    public void Dispose()
    {
        closing = true;
        thread.Join();
        streams.ForEach(stream => stream.Close());
    }

    void Run()
    {
        for (; !closing; Thread.Sleep(Step))
            lock (Lock)
                FeedAll();
    }

    void FeedAll()
    {
        for (int i = streams.Count - 1; i >= 0; i--)
            if (!streams[i].Feed())
            {
                streams[i].Close();
                streams.RemoveAt(i);
            }
    }
}
