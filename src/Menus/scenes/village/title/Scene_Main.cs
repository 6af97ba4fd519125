/*
 * Runs the title as an exchange of events: OnStart and the click handlers send requests, and
 * OnAnswer acts on what comes back. The result of the login sets connect_success, which opens the
 * way for clicks, or server_connect_fail, which picks the warning's text and the request sent on
 * closing it. A granted entry goes through Leave, which stores the target before the scene change
 * that ends in SwitchScene. Server messages are shown on a copied popup, of which one at most is
 * kept.
 */
using Event = Zelko.VUIEvent.SceneMainEventType;

namespace Zelko;

/// <summary>The title: it waits for the login, tells why that failed, and lets a click into the game.</summary>
public class Scene_Main : MenuScene<Event, BackEvent_SceneMain>
{
    /// <summary>For each failure of the login: its text, unless the server sends one, and what closing the warning asks for.</summary>
    static readonly Dictionary<ServerConnectFailType, (string Text, Event Request)> s_dictFailures = new()
    {
        [ServerConnectFailType.NeedNet] = ("Unable to connect to the server! Please try again later.", Event.VUIEvent_ConnectAgain),
        [ServerConnectFailType.NeedUpdate] = ("A new update is available! Please download to continue playing.", Event.VUIEvent_GotoUpdate),
        [ServerConnectFailType.FetchFailed] = ("Disconnected! Reconnect now?", Event.VUIEvent_FetchFailed),
        [ServerConnectFailType.GMUsing] = ("Your account is under maintenance. Please try again later.", Event.VUIEvent_GMUsing),
        [ServerConnectFailType.ServerMaintain] = ("Our server is down for maintenance. Please retry later!", Event.VUIEvent_ServerMaintain),
    };

    public VUILabel label_text;
    public PopupMessage popup_warning;
    public PopupServer popup_server_template;

    /// <summary>The server's messages are put below it.</summary>
    public SceneNode tui_control;

    /// <summary>The kind of scene to enter, when that is a hunt and not a menu.</summary>
    int next_scene_id;

    /// <summary>
    /// Set by Leave and read by SwitchScene, to choose between the hunt and the menu route.
    /// </summary>
    bool is_enter_level_scene;
    bool connect_success;
    /// <summary>
    /// Kept after the warning is shown, because closing it looks up the request for this failure.
    /// </summary>
    ServerConnectFailType server_connect_fail;
    PopupServer? popup_server;

    protected override void OnStart()
    {
        Send(Event.VUIEvent_EnterInfo);
        CUISound.GetInstance().Play(iGameApp.ThemeMusic);
    }

    protected override void SwitchScene()
    {
        if (!is_enter_level_scene)
        {
            base.SwitchScene();
            return;
        }

        // The theme is stopped here on the way to a hunt only; the menu route returns above
        // without touching it.
        CUISound.GetInstance().Stop(iGameApp.ThemeMusic);
        Mapping.GetSwitchSceneInt()?.Invoke(next_scene_id);
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneMain(type, wparam, lparam));

    protected override void OnAnswer(BackEvent_SceneMain answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_EnterLevel: Leave(answer.control_success, answer.wparam); break;
            case Event.VUIEvent_ConnectResult: OnConnectResult(answer); break;
            case Event.VUIEvent_HidePopupWarnning: Close(popup_warning, VUIEvent_CloseWarnning); break;
            case Event.VUIEvent_ShowPopupServer: ShowServerMessage(answer.str); break;
            case Event.VUIEvent_HidePopupServer: HideServerMessage(); break;
            case Event.VUIEvent_ChangeText: label_text.Text = Invitation(answer.str); break;
        }
    }

    // The login speaks to a touch screen, and nobody has touched or clicked anything yet.
    static string Invitation(string text) => Input.TouchControl ? text : text.Replace("Touch to play", "Play");

    /// <summary>
    /// With target 5, a hunt stores 5 for SwitchScene and passes 0 to DoSceneChange, while a menu
    /// passes the 5 itself.
    /// </summary>
    void Leave(bool toHunt, int target)
    {
        (is_enter_level_scene, next_scene_id) = (toHunt, target);
        DoSceneChange(toHunt ? 0 : target, Hub);
    }

    void OnConnectResult(BackEvent_SceneMain answer)
    {
        connect_success = answer.control_success;
        if (connect_success)
            return;

        server_connect_fail = (ServerConnectFailType)answer.wparam;
        // The server's own text comes first, then the table's. With neither, KnownFailure logs the
        // unknown failure and no warning is shown.
        if ((answer.str is { Length: > 0 } told ? told : KnownFailure()?.Text) is { } text)
            popup_warning.ShowPopupYes(text);
        PushClose(VUIEvent_CloseWarnning);
    }

    (string Text, Event Request)? KnownFailure()
    {
        if (s_dictFailures.TryGetValue(server_connect_fail, out var failure))
            return failure;

        Log.Error($"error! the title knows no failure {server_connect_fail}");
        return null;
    }

    void ShowServerMessage(string text)
    {
        // Takes away an earlier message first, so that neither its popup nor its close handler is
        // left behind when the new one is set up.
        HideServerMessage();
        popup_server = popup_server_template.Copy(parent: tui_control);
        popup_server.Node.MoveTo(0, 0);
        popup_server.DoCreate(text, Node, nameof(Scene_Main), nameof(VUIEvent_PopupServerOK), nameof(VUIEvent_PopupServerCancle));
        PushClose(VUIEvent_PopupServerCancle);
    }

    void HideServerMessage()
    {
        popup_server?.DoDestroy();
        popup_server = null;
        DropClose(VUIEvent_PopupServerCancle);
    }

    /// <summary>
    /// Clicks do nothing until a login has succeeded. A click only asks to enter; the scene is left
    /// when the answer VUIEvent_EnterLevel arrives.
    /// </summary>
    public void VUIEvent_Enter(VUIControl? control, int eventType)
    {
        if (connect_success)
            SendOnClick(eventType, Event.VUIEvent_EnterLevel, EnterSound);
    }

    /// <summary>Closes the warning ("Warnning"), and tries what it proposes.</summary>
    public void VUIEvent_CloseWarnning(VUIControl? control, int eventType)
    {
        // The failure is looked up only once CloseOnClick returns true. A failure outside the
        // table sends nothing, and neither does a warning closed by the answer
        // VUIEvent_HidePopupWarnning.
        if (CloseOnClick(eventType, popup_warning, VUIEvent_CloseWarnning, ButtonSound) && KnownFailure() is { } failure)
            Send(failure.Request);
    }

    /// <summary>
    /// Like its counterpart below, this only reports the choice; the popup is destroyed when
    /// VUIEvent_HidePopupServer is answered or another message replaces it.
    /// </summary>
    public void VUIEvent_PopupServerOK(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_PopupServerOK);

    public void VUIEvent_PopupServerCancle(VUIControl? control, int eventType) =>
        SendOnClick(eventType, Event.VUIEvent_PopupServerCancle, CancelSound);
}
