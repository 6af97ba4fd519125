namespace Zelko;

/// <summary>A service that talks to one named server.</summary>
public abstract class ServerService : Component
{
    /// <summary>The code of a failure for which the server gave none, since no reply came.</summary>
    public const string TransportFailure = "result error";

    protected string m_sServerName = "";

    int m_nTaskId;

    /// <summary>Registers the server. An empty key means plain bodies; no time-out is longer than the usual one.</summary>
    public void Initialize(string sServerName, string sServerUrl, string sKey, float fTimeOut)
    {
        m_sServerName = sServerName;
        float timeOut = fTimeOut is >= 0 and < HttpClient.UsualTimeOut ? fTimeOut : HttpClient.UsualTimeOut;
        HttpClient.Instance.AddServer(sServerName, sServerUrl, timeOut, sKey.Length > 0 ? sKey : null);
    }

    /// <summary>Gives up the request in flight; no callback follows.</summary>
    public void Cancel() => HttpClient.Instance.CancelTask(m_nTaskId);

    /// <summary>For a service that keeps one set of callbacks, which an earlier request's reply would reach: that is given up.</summary>
    protected void Send(string action, string body, string receiverMethod)
    {
        Cancel();
        m_nTaskId = Post(action, body, receiverMethod);
    }

    /// <summary>Sends beside whatever is in flight, and gives the id of the task.</summary>
    protected int Post(string action, string body, string receiverMethod) =>
        HttpClient.Instance.SendRequest(m_sServerName, action, body, Node.Name, GetType().Name, receiverMethod, null);
}
