namespace Zelko;

/// <summary>Downloads one text file at a time, and hands it over in a later frame. A new request replaces the pending one.</summary>
public sealed class iServerFile : Component, IDisposable
{
    Action<string>? m_OnSuccess;
    Action? m_OnFailed;
    string m_sUrl = "";
    WebRequest? m_www;
    float m_fDeadline;

    public static iServerFile Instance => Singles.OnNode<iServerFile>("_ServerFile");

    /// <summary>Starts a download; a time-out of 0 or less waits for as long as it takes.</summary>
    public void Visit(string url, Action<string>? onsuccess, Action? onfailed, float timeout)
    {
        Log.Info(url);
        Cancel();
        (m_sUrl, m_OnSuccess, m_OnFailed) = (url, onsuccess, onfailed);
        m_fDeadline = timeout > 0 ? Clock.Real + timeout : float.PositiveInfinity;
        m_www = WebRequest.GetFresh(url);
    }

    /// <summary>Gives up the pending download; no callback follows.</summary>
    public void Cancel()
    {
        m_www?.Dispose();
        m_www = null;
    }

    public void Dispose() => Cancel();

    protected override void OnFrame()
    {
        if (m_www is not { } request || !(request.IsDone || Clock.Real >= m_fDeadline))
            return;

        string? error = request.IsDone ? request.Error : "no reply in time";
        Cancel();
        if (error == null)
        {
            m_OnSuccess?.Invoke(request.Text);
            return;
        }

        Log.Warning($"{m_sUrl} {error}");
        m_OnFailed?.Invoke();
    }

    protected override void OnDestroy() => Cancel();
}
