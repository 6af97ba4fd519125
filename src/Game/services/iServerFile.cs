using Download = System.Threading.Tasks.Task<string>;

namespace Zelko;

/// <summary>Downloads one text file at a time, and hands it over in a later frame. A new request replaces the pending one.</summary>
public sealed class iServerFile : Component
{
    const int LargestFile = 8 << 20;

    static readonly System.Net.Http.HttpClient Web =
        new() { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LargestFile };

    sealed record Request(string Url, Download Reply, CancellationTokenSource Abort, Action<string>? OnSuccess, Action? OnFailed);

    Request? m_www;
    float m_fTimeout;
    float m_fTimeoutCount;

    public static iServerFile Instance => Singles.OnNode<iServerFile>("_ServerFile");

    /// <summary>Starts a download; a time-out of 0 or less waits for as long as it takes.</summary>
    public void Visit(string url, Action<string>? onsuccess, Action? onfailed, float timeout)
    {
        Log.Info(url);
        Drop();

        // The number keeps caches on the way from answering with an old file.
        string address = $"{url}?rand={Chance.Int(10, 99998)}";
        var abort = new CancellationTokenSource();
        m_www = new Request(address, Fetch(address, abort.Token), abort, onsuccess, onfailed);
        m_fTimeout = timeout;
        m_fTimeoutCount = 0;
    }

    /// <summary>Asynchronous, so that a malformed address too arrives as a failed download.</summary>
    static async Download Fetch(string address, CancellationToken abort) => await Web.GetStringAsync(address, abort).ConfigureAwait(false);

    protected override void OnFrame()
    {
        if (m_www is not { } request)
            return;

        m_fTimeoutCount += Clock.Delta;
        if (request.Reply.IsCompleted || (m_fTimeout > 0 && m_fTimeoutCount >= m_fTimeout))
            Finish(request);
    }

    protected override void OnDestroy() => Drop();

    void Finish(Request request)
    {
        if (request.Reply.Exception?.InnerException is { } error)
            Log.Warning($"{request.Url} {error.Message}");

        Drop();
        if (request.Reply.IsCompletedSuccessfully)
            request.OnSuccess?.Invoke(request.Reply.Result);
        else
            request.OnFailed?.Invoke();
    }

    void Drop()
    {
        m_www?.Abort.Cancel();
        m_www = null;
    }
}
