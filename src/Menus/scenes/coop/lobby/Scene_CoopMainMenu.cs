/*
 * Runs the co-op lobby: it asks for the top bar and the player's record on start, turns clicks
 * into events, and spreads the answers. OnAnswer handles what concerns the lobby itself and leaves
 * the other answers that carry info to OnSocialAnswer. Each frame also delivers the lists held
 * back while a popup was opening and moves the keyboard on.
 */
using Event = Zelko.VUIEvent.SceneCoopMainMenuEventType;

namespace Zelko;

/// <summary>The lobby of co-op play: the player's standing, the way to friends and rankings, and the search for a room.</summary>
public partial class Scene_CoopMainMenu : MenuScene<Event, BackEvent_SceneCoopMainMenu>
{
    public PopupPlayerInfo popup_player_info;
    public PopupOnlyText popup_loading;
    public UnlockBlink unlock_blink;

    protected override UnlockBlink? NoticeBoard => unlock_blink;

    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_EnterInfo);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        CheckBackupInfo();
        UpdateKeyboard();
    }

    static void UpdateKeyboard() => IphoneInputPlugin.GetInstance().Update(Clock.Delta);

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneCoopMainMenu(type, wparam, lparam));

    /// <summary>
    /// For events that carry text, such as a player's id or a new status; a title's id goes through
    /// the overload with numbers.
    /// </summary>
    void Send(Event type, string text) => Publish(new SendEvent_SceneCoopMainMenu(type, text));

    /// <summary>
    /// An event that is not listed, such as VUIEvent_Start, gives VUISceneType.None.
    /// </summary>
    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        Event.VUIEvent_Equip => VUISceneType.Scene_Equip,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneCoopMainMenu answer)
    {
        // The last case takes any event that has info, so the specific ones must stand before it.
        // An answer without info is passed over, except for the unlock notice and the loading
        // text, which need none.
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_EnterInfo when answer.info is { } info: OnEnterInfo(info); break;
            case Event.VUIEvent_ShowUnlockItem: ChangeUnlockItem(); break;
            case Event.VUIEvent_ShowLoading: ShowLoading(answer.control_success, answer.str); break;
            case var _ when answer.info is { } info: OnSocialAnswer(answer, info); break;
        }
    }

    void OnEnterInfo(VUIGameInfo info)
    {
        // The names must be in place before the record is drawn; the other way round, the first
        // entry would show CoopFaces.Unknown as the title.
        popup_player_info.SetTitleList(info.coop_title_list_info);
        popup_player_info.SetInfo(info.coop_player_info);
        m_Notices.Take(info);
    }

    void ShowLoading(bool show, string text)
    {
        popup_loading.SetInfo(text);
        if (show)
            popup_loading.Show();
        else
            popup_loading.Hide();
    }

    public void VUIEvent_ClickBtnStart(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Start);

    public void VUIEvent_ClickBtnEquip(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Equip);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_MoveScreen(VUIControl? control, int eventType, float wparam, float lparam)
    {
        // PopupPlayerInfo decides whether the lobby's hunter or the card's is turned.
        if (eventType == VUIMove.CommandMove)
            popup_player_info.SetRoleRotation(wparam, lparam);
    }
}
