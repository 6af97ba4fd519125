namespace Zelko;

// Turning the game-centre accounts of friends into their device ids, one after the other.
public sealed partial class CGameNetManager
{
    sealed class CFetchUUIDInfo(string account)
    {
        public readonly string m_sGCAccount = account;
        public string m_sUUID = "";
    }

    readonly List<CFetchUUIDInfo> m_ltFetchUUIDList = [];
    int m_nFetchUUIDIndex;
    Action<List<string>>? m_OnFetchUUIDList_S;

    /// <summary>Calls back with the ids that were found, in the order of the accounts.</summary>
    public void FetchUUIDList(IEnumerable<string>? accounts, Action<List<string>>? onFetched)
    {
        if (accounts?.ToList() is not [_, ..] wanted)
            return;

        m_ltFetchUUIDList.Clear();
        m_ltFetchUUIDList.AddRange(wanted.Select(account => new CFetchUUIDInfo(MyUtils.TranslateGCAccount(account, false) ?? "")));
        (m_nFetchUUIDIndex, m_OnFetchUUIDList_S) = (0, onFetched);
        FetchUUID(m_ltFetchUUIDList[0].m_sGCAccount);
    }

    public void FetchUUID(string account)
    {
        Log.Info($"gc friends ready to fetch uuid {account}");
        if (HttpClient.Instance.GetServer(iLoginManager.DataServer) is not { } server)
            return;

        string ownId = iServerSaveData.GetInstance().CurDeviceId;
        string body = iServerLogin.EnterBody(iLoginManager.GameName, iMacroDefine.sGameVersion, ownId, facebookId: "", account);
        iServerHttp.SendRequest(
            server.url, server.timeout, server.key, iServerLogin.EnterAction, body, OnFetchUUID_S, _ => FetchNextUUID());
    }

    public void OnFetchUUID_S(string response)
    {
        var reply = JsonReply.Parse(response);
        if (reply.Code != JsonReply.Success || reply["user"]["deviceId"].Text is not { } found)
            Log.Warning("OnFetchGCAccount_S parse error!");
        else if (found != iServerSaveData.GetInstance().CurDeviceId && m_ltFetchUUIDList.ElementAtOrDefault(m_nFetchUUIDIndex) is { } entry)
            entry.m_sUUID = found;
        FetchNextUUID();
    }

    void FetchNextUUID()
    {
        if (++m_nFetchUUIDIndex < m_ltFetchUUIDList.Count)
            FetchUUID(m_ltFetchUUIDList[m_nFetchUUIDIndex].m_sGCAccount);
        else if (m_nFetchUUIDIndex == m_ltFetchUUIDList.Count)
            m_OnFetchUUIDList_S?.Invoke([.. m_ltFetchUUIDList.Select(entry => entry.m_sUUID).Where(id => id != "")]);
    }
}
