namespace Zelko;

/// <summary>The login behind the title screen. Without a server it succeeds at once; with one, it can always go on off line.</summary>
public sealed partial class iLoginManager : Component
{
    public enum ENUM_STATE { NONE, LOGIN, SUCCESS, FAILURE }

    public enum kFailedType
    {
        None,
        VersionError,
        ServerMaintain,
        GameCenterChanged,
        FetchSaveDataFailed,
        FetchConfigFailed,
        GMUsing,
        FetchServerTimeFailed,
        Timeout,
    }

    public const string GameName = "grendak";
    public const string ReadyText = "Touch to play";
    public const string OfflineText = "Unable to connect to the server! Touch to play offline";

    public const string RefusedText = "The server's data cannot be used! Touch to play offline";
    public const string UntrustedText = "The server's certificate is not trusted! Touch to play offline";
    public const string UnknownText = "Your settings cannot be saved! Touch to play offline";

    /// <summary>For the whole chain, of which each request has a shorter time-out of its own.</summary>
    const float LongestLogin = 20;

    Action? m_login_success;
    Action<kFailedType>? m_login_failure;
    Action<string>? m_login_status;
    float m_timeout_counter;

    /// <summary>The player has seen a failure's popup, whose only button tries again.</summary>
    bool m_bRetrying;

    public ENUM_STATE LoginState { get; private set; }

    /// <summary>The last login went through to its end.</summary>
    public bool IsOnline { get; private set; }

    /// <summary>The server has answered, but with a configuration or a table that this game cannot use.</summary>
    public bool IsDataRefused { get; private set; }

    /// <summary>What the title shows.</summary>
    public string StatusText { get; private set; } = "";

    static iGameApp App => iGameApp.GetInstance();
    static iServerSaveData Cloud => iServerSaveData.GetInstance();
    static iServerVerify Verify => iServerVerify.GetInstance();

    public static iLoginManager GetInstance() => Singles.OnNode<iLoginManager>("_LoginManager");

    protected override void OnFrame()
    {
        if (LoginState != ENUM_STATE.LOGIN)
            return;

        m_timeout_counter += Clock.Delta;
        if (m_timeout_counter >= LongestLogin)
            Fail(kFailedType.Timeout);
    }

    /// <summary>Runs configuration, cloud save, tables and time. Success means that the player may enter, on line or not.</summary>
    /// <param name="onStatus">Hears each change of <see cref="StatusText"/>.</param>
    public void StartApp(Action? onSuccess, Action<kFailedType>? onFailure, Action<string>? onStatus = null)
    {
        (m_login_success, m_login_failure, m_login_status) = (onSuccess, onFailure, onStatus);
        m_bRetrying = LoginState == ENUM_STATE.FAILURE;
        LoginState = ENUM_STATE.LOGIN;
        m_timeout_counter = 0;
        IsDataRefused = false;
        if (!AccountServer.IsChosen)
        {
            LetPlayerIn(ReadyText);
            return;
        }

        StopServices();
        if (!AccountServer.KeepIdentity())
        {
            LetPlayerIn(UnknownText);
            return;
        }

        Connect(iMacroDefine.sGameVersion, OnConfigured, OnConfigurationRefused, onNetError: GoOffline);
    }

    void OnConfigurationRefused()
    {
        IsDataRefused = !Verify.IsOtherVersion;
        Fail(Verify.IsOtherVersion ? kFailedType.VersionError : kFailedType.FetchConfigFailed);
    }

    void OnConfigured()
    {
        if (LoadServerInfo())
            Fetch_SaveData(iMacroDefine.sGameVersion, MyUtils.GetUUID(), gcAccount: "", OnSaveFetched, OnSaveRefused);
        else
            Fail(kFailedType.ServerMaintain);
    }

    void OnSaveRefused(string code) =>
        Fail(code == iServerSaveData.UnderMaintenance ? kFailedType.GMUsing : kFailedType.FetchSaveDataFailed);

    void OnSaveFetched() => Fetch_Config(OnTablesFetched, OnTablesFailed);

    void OnTablesFailed()
    {
        IsDataRefused = iServerConfigData.GetInstance().IsRefused;
        Fail(kFailedType.FetchConfigFailed);
    }

    void OnTablesFetched() => Fetch_ServerTime(OnTimeFetched, () => Fail(kFailedType.FetchServerTimeFailed));

    void OnTimeFetched(double unixSeconds)
    {
        // A time at the end of the calendar would break every date that is worked out from it.
        if (unixSeconds is not (> 0 and < uint.MaxValue))
        {
            Fail(kFailedType.FetchServerTimeFailed);
            return;
        }

        IsOnline = true;
        App.FollowServer(DateTime.UnixEpoch.AddSeconds(unixSeconds).ToLocalTime());
        Cloud.SetActive(true);
        ReportLogin();
        if (Verify.GetServerConfigInfo() is { m_sServerMessage: not "" } configuration)
            CMessageBoxScript.GetInstance().MessageBox(configuration.m_sServerTitle, configuration.m_sServerMessage, null, null, "OK");
        LetPlayerIn(ReadyText);
    }

    static void ReportLogin()
    {
        iMirexDataCollect.GetInstance().SetUserSymbol(Cloud.CurDeviceId);
        iMirexDataCollect.GetInstance().SetUserName(App.m_GameData.m_DataCenter.NickName);
        if (Cloud.m_bFirstRegister)
            CMirexCollectManager.GetInstance().SendRegister();
        CMirexCollectManager.GetInstance().SendLogin();
    }

    /// <summary>A failure gets its popup once. If the retry fails too, the player goes on off line instead of round in a circle.</summary>
    void Fail(kFailedType kind)
    {
        Log.Warning($"the login failed: {kind}");
        if (m_bRetrying)
        {
            GoOffline();
            return;
        }

        // The failure action still reads the configuration, for the words of a maintenance.
        LoginState = ENUM_STATE.FAILURE;
        m_login_failure?.Invoke(kind);

        // The popup for an old version leads to the store, and not to a retry.
        if (kind == kFailedType.VersionError)
            GoOffline();
        else if (LoginState == ENUM_STATE.FAILURE)
            StopServices();
    }

    void GoOffline()
    {
        StopServices();
        LetPlayerIn(IsDataRefused ? RefusedText : Verify.IsUntrusted ? UntrustedText : OfflineText);
    }

    void LetPlayerIn(string text)
    {
        LoginState = ENUM_STATE.SUCCESS;
        Say(text);
        m_login_success?.Invoke();
    }

    void Say(string text)
    {
        StatusText = text;
        m_login_status?.Invoke(text);
    }
}
