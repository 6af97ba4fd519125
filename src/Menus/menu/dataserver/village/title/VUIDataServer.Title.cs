using static Zelko.iLoginManager;
using static Zelko.NewHelpState;
using static Zelko.VUIEvent.SceneMainEventType;

namespace Zelko;

// The title: the login, and where a player goes on.
public sealed partial class VUIDataServer
{
    public delegate void OnDialogEvent();

    OnDialogEvent? m_OnDialogOK;
    OnDialogEvent? m_OnDialogCancel;

    void VUIEvent_BackInfo_SceneMain(object? sender, SendEvent_SceneMain request)
    {
        switch (request.name)
        {
            case VUIEvent_EnterInfo: OpenTitle(); break;
            case VUIEvent_EnterLevel: EnterGame(); break;
            case VUIEvent_ConnectAgain: LogIn(); break;
            case VUIEvent_PopupServerOK: CloseDialog(m_OnDialogOK); break;
            case VUIEvent_PopupServerCancle: CloseDialog(m_OnDialogCancel); break;
            case VUIEvent_GotoUpdate:
                WebLinks.Open(WebLinks.Store);
                Answer(request.name);
                break;
            case VUIEvent_FetchFailed or VUIEvent_GMUsing or VUIEvent_ServerMaintain or VUIEvent_UnkownError:
                LogIn();
                Answer(request.name);
                break;
        }
    }

    void Answer(SceneMainEventType kind, bool success = false, int wparam = 0, string text = "") =>
        Publish(new BackEvent_SceneMain(kind, success, wparam, text));

    void OpenTitle()
    {
        // The first request of a run starts the application, which the login needs.
        iGameApp.GetInstance();
        SetBackgroundUploads(isPlaying: false);
        LogIn();
        AndroidReturnPlugin.instance.SetBackFunc(null);
        Answer(VUIEvent_EnterInfo);
    }

    static void SetBackgroundUploads(bool isPlaying)
    {
        var cloud = iServerSaveData.GetInstance();
        (cloud.IsBackgroundUpload, cloud.IsBackgroundBack, cloud.IsBackgroundRelogin) = (isPlaying, isPlaying, !isPlaying);
    }

    void LogIn() => iLoginManager.GetInstance()
        .StartApp(OnLoginSuccess, OnLoginFailed, text => Answer(VUIEvent_ChangeText, text: text));

    public void OnLoginSuccess() => Answer(VUIEvent_ConnectResult, success: true);

    public void OnLoginNetError() => TellNotConnected(ServerConnectFailType.NeedNet);

    public void OnLoginFailed(kFailedType type)
    {
        Log.Info($"OnLoginFailed {type}");
        switch (type)
        {
            case kFailedType.VersionError: TellNotConnected(ServerConnectFailType.NeedUpdate); break;
            case kFailedType.ServerMaintain:
                TellNotConnected(ServerConnectFailType.ServerMaintain, ServerConfig.GetServerStateStr());
                break;
            case kFailedType.GMUsing: TellNotConnected(ServerConnectFailType.GMUsing); break;
            case kFailedType.GameCenterChanged:
                CMessageBoxScript.GetInstance()
                    .MessageBox("", "Game Center ID changed. Please re-login.", OnLoginFailedOnOK, null, "Reconnect");
                break;
            case kFailedType.FetchConfigFailed when iLoginManager.GetInstance().IsDataRefused:
                TellNotConnected(ServerConnectFailType.FetchFailed, "The server's data cannot be used! Try again?");
                break;
            default: TellNotConnected(ServerConnectFailType.FetchFailed); break;
        }
    }

    public void OnLoginFailedOnOK() => App.EnterScene(nameof(VUISceneType.Scene_Main));

    void TellNotConnected(ServerConnectFailType reason, string text = "") => Answer(VUIEvent_ConnectResult, false, (int)reason, text);

    /// <summary>Opens the title's dialog of two buttons.</summary>
    public void ShowDialogInMain(string message, OnDialogEvent? onok, OnDialogEvent? oncancel)
    {
        (m_OnDialogOK, m_OnDialogCancel) = (onok, oncancel);
        Log.Info($"ShowDialogInMain {message}");
        Answer(VUIEvent_ShowPopupServer, text: message);
    }

    void CloseDialog(OnDialogEvent? action)
    {
        Answer(VUIEvent_HidePopupServer);
        action?.Invoke();
    }

    void EnterGame()
    {
        SetBackgroundUploads(isPlaying: true);
        var saved = (NewHelpState)m_DataCenter.nTutorialVillageState;
        if (saved == NewHelpState.None && !m_DataCenter.IsLevelPassed(Tutorial.FirstHunt))
        {
            // Today's missions are drawn now, and not in the village, so that this hunt counts for them.
            App.RefreshDay();
            m_GameState.GameLevel = Tutorial.FirstHunt;
            Answer(VUIEvent_EnterLevel, true, (int)kGameSceneEnum.Game);
            return;
        }

        AdvertHubEasy.instance?.Show();
        var (step, scene) = ResumePoint(saved);
        Mapping.SetNewHelpState(step);

        // Only the way back to the village was left to do. Unless the save hears of that, the village never shows its popups.
        if (saved == Help25_ClickBackToVillage)
            SkipTutorial();
        Answer(VUIEvent_EnterLevel, false, (int)scene);
    }

    /// <summary>An interrupted tutorial goes on at the first step of its leg that can be reached from the title.</summary>
    static (NewHelpState Step, VUISceneType Scene) ResumePoint(NewHelpState saved) => saved switch
    {
        < Help01_ClickEnterForge or >= Help_Over => (saved, VUISceneType.Scene_MainMenu),
        <= Help03_ClickWeaponMake => (Help01_ClickEnterForge, VUISceneType.Scene_MainMenu),
        <= Help06_ClickWeaponEquip => (Help05_ClickOpenWeaponEquip, VUISceneType.Scene_Equip),
        <= Help11_ClickEnterSkills => (Help08_ClickMap, VUISceneType.Scene_MainMenu),
        <= Help13_ClickSkillBuy => (Help11_ClickEnterSkills, VUISceneType.Scene_MainMenu),
        <= Help16_ClickSkillEquip => (Help15_ClickOpenSkillEquip, VUISceneType.Scene_Equip),
        <= Help21_ClickEnterForge => (Help18_ClickMap, VUISceneType.Scene_MainMenu),
        <= Help24_ClickWeaponUpgrade => (Help21_ClickEnterForge, VUISceneType.Scene_MainMenu),
        Help25_ClickBackToVillage => (Help_Over, VUISceneType.Scene_MainMenu),
    };
}
