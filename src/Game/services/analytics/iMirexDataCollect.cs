using System.Text.Json;

namespace Zelko;

/// <summary>Posts actions to the collection server under the game's and the user's identity. Without a server it drops them.</summary>
public sealed class iMirexDataCollect : ServerService
{
    string m_sAppSymbol = "";
    string m_sUserSymbol = "";
    string m_sUserName = "";

    public static iMirexDataCollect GetInstance() => Singles.OnNode<iMirexDataCollect>("_MirexDataCollect");

    /// <summary>Drops all actions from now on.</summary>
    public void Stop() => m_sServerName = "";

    public void SetAppSymbol(string sSymbol) => m_sAppSymbol = sSymbol;

    public void SetUserSymbol(string sSymbol) => m_sUserSymbol = sSymbol;

    public void SetUserName(string sName) => m_sUserName = sName;

    public void logEvent(int nAction, Dictionary<string, string>? parameters = null)
    {
        if (m_sServerName == "")
            return;

        string body = JsonSerializer.Serialize(new Dictionary<string, string>(parameters ?? [])
        {
            ["gamename"] = m_sAppSymbol,
            ["uuid"] = m_sUserSymbol,
            ["uname"] = m_sUserName,
            ["action"] = nAction.ToString(),
        });
        Post("logAllInfo", body, nameof(OnRequest));
    }

    public void OnRequest(int taskId, int result, string server, string action, string response, string? param)
    {
        if (result == kHttpResult.Received)
            Log.Info($"MirexCollect OnRequest {result} {action} {response.Length} characters {param}");
    }
}
