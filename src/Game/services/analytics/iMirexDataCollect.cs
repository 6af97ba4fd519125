using System.Text.Json;

namespace Zelko;

/// <summary>Posts actions to the collection server under the game's and the user's identity. Without a server it drops them.</summary>
public sealed class iMirexDataCollect : Component
{
    const string NodeName = "_MirexDataCollect";

    IHttpTransport? m_Transport;
    string m_sServerName = "";
    string m_sAppSymbol = "";
    string m_sUserSymbol = "";
    string m_sUserName = "";

    public static iMirexDataCollect GetInstance() => Singles.OnNode<iMirexDataCollect>(NodeName);

    /// <summary>Registers the collection server with the transport that will carry the actions. An empty key means plain bodies.</summary>
    public void Initialize(IHttpTransport transport, string sServerName, string sServerUrl, string sKey, float fTimeOut)
    {
        m_Transport = transport;
        m_sServerName = sServerName;
        transport.AddServer(sServerName, sServerUrl, fTimeOut, sKey.Length > 0 ? sKey : null);
    }

    /// <summary>Drops all actions from now on.</summary>
    public void Stop() => m_sServerName = "";

    public void SetAppSymbol(string sSymbol) => m_sAppSymbol = sSymbol;

    public void SetUserSymbol(string sSymbol) => m_sUserSymbol = sSymbol;

    public void SetUserName(string sName) => m_sUserName = sName;

    public void logEvent(int nAction, Dictionary<string, string>? parameters = null)
    {
        if (m_Transport is null || m_sServerName.Length == 0)
            return;

        string body = JsonSerializer.Serialize(new Dictionary<string, string>(parameters ?? [])
        {
            ["gamename"] = m_sAppSymbol,
            ["uuid"] = m_sUserSymbol,
            ["uname"] = m_sUserName,
            ["action"] = nAction.ToString(),
        });
        m_Transport.SendRequest(m_sServerName, "logAllInfo", body, NodeName, nameof(iMirexDataCollect), nameof(OnRequest), null);
    }

    public void OnRequest(int taskId, int result, string server, string action, string response, string? param)
    {
        if (result == 0)
            Log.Info($"MirexCollect OnRequest {result} {action} {response.Length} characters {param}");
    }
}
