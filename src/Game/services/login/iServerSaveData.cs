namespace Zelko;

/// <summary>Looks after the save while the game runs, is minimised and closes, and keeps the server's copy of it.</summary>
public sealed partial class iServerSaveData : Component
{
    const string BlackMarketReminder = "Check new arrivals in blackmarket for the limited time only!";

    float m_fGameInBackgroundTime;

    /// <summary>Whether the save may be written and uploaded unasked; the title screen turns it off.</summary>
    public bool IsBackgroundUpload { get; set; }

    public bool IsBackgroundBack { get; set; }
    public bool IsBackgroundRelogin { get; set; }

    // The ids that a login was asked for, and those it confirmed. All are empty until then.
    public string DeviceId { get; internal set; } = "";
    public string GameCenterId { get; internal set; } = "";
    public string CurDeviceId { get; internal set; } = "";
    public string CurGameCenterId { get; internal set; } = "";

    static iGameApp App => iGameApp.GetInstance();
    static iDataCenter Save => App.m_GameData.m_DataCenter;
    static CMirexCollectManager Collector => CMirexCollectManager.GetInstance();
    static CGameNetManager Net => CGameNetManager.GetInstance();

    public static iServerSaveData GetInstance() => Singles.OnNode<iServerSaveData>("_ServerSaveData");

    protected override void OnWake() => Log.Info($"system {DevicePlugin.GetSysVersion()}");

    protected override void OnFrame()
    {
        StepUploads(Clock.Delta);
        ShowWaitingError();
        Collector.Update(Clock.Delta);
        App.m_GameData.m_BlackMarketCenter.Update(Clock.Delta);
        App.FollowDate();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            GoToBackground();
        else
            ComeBack();
    }

    protected override void OnQuit()
    {
        ReportLeaving();
        Net.DisConnect();
        SaveAndRemind();
        UploadBeforeQuitting();
    }

    public void SetCurGCAccount(string account) => GameCenterId = account;

    public bool CheckGCAccountIsValid(string account) => account == GameCenterId;

    public string GetDeviceInfoTitle() => $"{DevicePlugin.GetSysName()} VERSION: {DevicePlugin.GetSysVersion()}";

    /// <summary>The device id, starred when the game-centre account is confirmed, and the confirmed id when that is another.</summary>
    public string GetDeviceInfoDesc()
    {
        string star = CurGameCenterId.Length > 0 && CurGameCenterId == GameCenterId ? "*" : "";
        string confirmed = CurDeviceId.Length > 0 && CurDeviceId != DeviceId ? " " + CurDeviceId : "";
        return star + DeviceId + confirmed;
    }

    void GoToBackground()
    {
        ReportLeaving();
        App.m_GameScene?.LeaveMutiplyPunish();
        m_fGameInBackgroundTime = Clock.Real;
        SaveAndRemind();
    }

    void ComeBack()
    {
        App.RefreshDay();
        if (Net.IsConnected())
            Collector.SendEnterCoop();
        if (Clock.Real - m_fGameInBackgroundTime < iMacroDefine.ReloginInBackgroundTime)
            Collector.SendLogin();
    }

    static void ReportLeaving()
    {
        Collector.SendLeaveGame();
        if (Net.IsConnected())
            Collector.SendQuitCoop();
    }

    void SaveAndRemind()
    {
        if (IsBackgroundUpload)
            Save.Save();

        float seconds = 0;
        if (App.m_GameData.m_BlackMarketCenter.CheckBlackMarketRefreshTime(ref seconds))
            CLocalNotification.GetInstance().Register(BlackMarketReminder, seconds);
    }
}
