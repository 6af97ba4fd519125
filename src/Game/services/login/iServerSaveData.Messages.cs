namespace Zelko;

// Telling the player that the account needs a new login.
public sealed partial class iServerSaveData
{
    public delegate void OnDialog(string message, Action? onOK, Action<string>? onCancel);

    const string RetryLater = "Connection error. Please retry later.";

    OnDialog? m_OnDialog;

    /// <summary>An error that waits for the battle to end: its button leads to the title, which would throw the hunt away.</summary>
    string? m_sWaitingError;

    public void SetDialog(OnDialog? hook) => m_OnDialog = hook;

    public void ShowDialog(string message, Action? onOK, Action<string>? onCancel) => m_OnDialog?.Invoke(message, onOK, onCancel);

    public void OnBackToAppSuccess() => Collector.SendLogin();

    public void OnBackToAppNetError() => m_sWaitingError = RetryLater;

    public void OnBackToAppFailed(iLoginManager.kFailedType kind)
    {
        Log.Info($"OnBackToAppFailed {kind}");
        m_sWaitingError = kind switch
        {
            iLoginManager.kFailedType.VersionError => "An updated version is required. Download it now to continue playing.",
            iLoginManager.kFailedType.ServerMaintain => "Our server is down for maintenance. Please retry later!",
            iLoginManager.kFailedType.GameCenterChanged => "Game Center ID changed. Please re-login.",
            _ => RetryLater,
        };
    }

    /// <summary>Another message would no longer act on its answer, and a text that is being typed would stay open over the title.</summary>
    static bool CanGoToTitle => App.m_GameScene == null && !App.IsBetweenScenes && !Dialog.IsOpen && TextEntry.Current == null;

    void ShowWaitingError()
    {
        if (m_sWaitingError is not { } message || !CanGoToTitle)
            return;

        Save.Save();
        CMessageBoxScript.GetInstance().MessageBox("", message, OnOK, null, "OK");
    }

    void OnOK()
    {
        // When the party has begun its hunt behind the message, that comes again after it.
        if (!CanGoToTitle)
            return;

        // The server may have come back while the message was open, and then nobody need go.
        if (m_sWaitingError == OutageText)
            AskOnceMore();
        if (m_sWaitingError == null)
            return;

        m_sWaitingError = null;
        Net.DisConnect();
        App.EnterScene(iGameCGScene.TitleScene);
    }
}
