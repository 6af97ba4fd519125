namespace Zelko;

// The single steps of the login, each of which tells the title what it is doing.
public sealed partial class iLoginManager
{
    public const string DataServer = "dataserver";

    public void Connect(string version, Action? onSuccess, Action? onFailed, Action? onNetError)
    {
        Verify.ConnectServer(version, onSuccess, onFailed, onNetError, HttpClient.UsualTimeOut);
        Say("Connecting to the Internet...");
    }

    /// <summary>Starts the services that the configuration names; false when there is none, or the server is closed.</summary>
    public bool LoadServerInfo()
    {
        var configuration = Verify.GetServerConfigInfo();
        if (configuration.m_sVersion == "" || configuration.m_ServerState >= 1)
            return false;

        if (configuration.GetServerInfo(DataServer) is { } data)
            iServerLogin.GetInstance().Initialize(data.sName, data.sUrl, data.sKey, data.fTimeOut);
        if (configuration.GetServerInfo("iapserver") is { } time)
            iServerTime.GetInstance().Initialize("servertime", time.sUrl, time.sKey, time.fTimeOut);
        if (configuration.GetServerInfo("collectserver") is { } collect)
            iMirexDataCollect.GetInstance().Initialize(collect.sName, collect.sUrl, collect.sKey, collect.fTimeOut);
        return true;
    }

    public void Fetch_SaveData(string version, string deviceId, string gcAccount, Action? onSuccess, Action<string>? onFailed)
    {
        Cloud.Fetch(GameName, version, deviceId, gcAccount, onSuccess, onFailed, App.PackSaveData, App.UnPackSaveData);
        Say("Loading save files...");
    }

    public void Fetch_Config(Action? onSuccess, Action? onFailed)
    {
        iServerConfigData.GetInstance().Fetch(onSuccess, onFailed);
        Say("Loading config files...");
    }

    /// <summary>
    /// Brings a player who is on line up to what the server's owner has changed since the login. It goes on in any case, as what the login
    /// has brought still serves.
    /// </summary>
    public void Refresh(Action then)
    {
        Verify.ConnectServer(iMacroDefine.sGameVersion, FetchTables, then, then, HttpClient.UsualTimeOut);

        void FetchTables() => iServerConfigData.GetInstance().Fetch(TakeTables, then);

        void TakeTables()
        {
            App.FollowTables();
            then();
        }
    }

    /// <summary>Gives up a refresh, or its tables would come while the player is already hunting alone.</summary>
    public void CancelRefresh()
    {
        Verify.Cancel();
        iServerFile.Instance.Cancel();
    }

    public void Fetch_ServerTime(Action<double>? onSuccess, Action? onFailed) =>
        iServerTime.GetInstance().GetServerTime(onSuccess, onFailed);

    /// <summary>Ends whatever runs or was started, so that no late reply can change a game that has gone on without it.</summary>
    void StopServices()
    {
        IsOnline = false;
        Verify.Forget();
        Cloud.Stop();
        iServerFile.Instance.Cancel();
        iServerTime.GetInstance().Cancel();
        iMirexDataCollect.GetInstance().Stop();
    }
}
