namespace Zelko;

/// <summary>The requests and answers of all menus, a file for each.</summary>
public static partial class VUIEvent
{
    /// <summary>Why the title could not connect.</summary>
    public enum ServerConnectFailType { None, NeedNet, NeedUpdate, FetchFailed, GMUsing, ServerMaintain }

    public enum SceneMainEventType
    {
        None = 0,
        VUIEvent_OptionInfo = 1,
        VUIEvent_EnterInfo = 2,
        VUIEvent_EnterLevel = 3,         // answer: true and a kGameSceneEnum for the first hunt, else false and a menu scene
        VUIEvent_ConnectResult = 4,      // answer only; when false, wparam is a ServerConnectFailType
        VUIEvent_HidePopupWarnning = 5,  // answer only
        VUIEvent_ShowPopupServer = 6,    // answer only; str: the message
        VUIEvent_HidePopupServer = 7,    // answer only
        VUIEvent_ChangeText = 8,         // answer only; str: the status line
        VUIEvent_ConnectAgain = 9,
        VUIEvent_GotoUpdate = 10,
        VUIEvent_FetchFailed = 11,
        VUIEvent_PopupServerOK = 12,
        VUIEvent_PopupServerCancle = 13,
        VUIEvent_GMUsing = 15,
        VUIEvent_ServerMaintain = 16,
        VUIEvent_UnkownError = 17,
    }

    public sealed record SendEvent_SceneMain(SceneMainEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneMainEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneMain(SceneMainEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneMainEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneMain(SceneMainEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneMain(SceneMainEventType name, string text) : this(name) => str = text;

        public BackEvent_SceneMain(SceneMainEventType name, bool success, int wparam, string text)
            : this(name, success, wparam) => str = text;
    }
}
