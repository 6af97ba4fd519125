namespace Zelko;

/// <summary>Downloads one text file at a time, and hands it over in a later frame. A new request replaces the pending one.</summary>
public sealed class iServerFile : Component, IDisposable
{
    WebRequest? m_www;

    public static iServerFile Instance => Singles.OnNode<iServerFile>("_ServerFile");

    /// <summary>Starts a download; a time-out of 0 or less waits for as long as it takes.</summary>
    public void Visit(string url, Action<string>? onsuccess, Action? onfailed, float timeout)
    {
        Log.Info($"fetch {url}");
        Cancel();
        m_www = WebRequest.GetFresh(url);
        Run(m_www.Finish(text => onsuccess?.Invoke(text), Fail, timeout > 0 ? timeout : float.PositiveInfinity));

        void Fail(string error)
        {
            Log.Warning($"fetching {url} failed: {error}");
            onfailed?.Invoke();
        }
    }

    /// <summary>Gives up the pending download; no callback follows.</summary>
    public void Cancel()
    {
        StopRuns();
        Dispose();
    }

    public void Dispose() => m_www?.Dispose();
}
