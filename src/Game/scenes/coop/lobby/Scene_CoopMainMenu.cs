using Event = Zelko.VUIEvent.SceneCoopMainMenuEventType;

namespace Zelko;

/// <summary>The lobby of co-op play: the player's standing, the way to friends and rankings, and the search for a room.</summary>
public partial class Scene_CoopMainMenu : MenuScene<BackEvent_SceneCoopMainMenu>
{
    public Top_Bar top_bar;
    public PopupPlayerInfo popup_player_info;
    public UnlockBlink unlock_blink;
    public PopupOnlyText popup_loading;

    Queue<VUIUnlockInfo> unlock_list = [];

    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_EnterInfo);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        CheckBackupInfo();
        IphoneInputPlugin.GetInstance().Update(Clock.Delta);
    }

    void Send(Event type, int wparam = 0) => Publish(new SendEvent_SceneCoopMainMenu(type, wparam));

    void Send(Event type, string text) => Publish(new SendEvent_SceneCoopMainMenu(type, text));

    void SendOnClick(int eventType, Event type) => OnClick(eventType, () => Send(type));

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneCoopMainMenu answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_EnterInfo when answer.info is { } info: OnEnterInfo(info); break;
            case Event.VUIEvent_ShowUnlockItem: ChangeUnlockItem(); break;
            case Event.VUIEvent_ShowLoading: ShowLoading(answer.control_success, answer.str); break;
            case Event.VUIEvent_Equip: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Equip"); break;
            case Event.VUIEvent_EnterGold: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Gold"); break;
            case Event.VUIEvent_Back: OnSceneAnswer(answer.control_success, answer.wparam, Hub); break;
            case var _ when answer.info is { } info: OnSocialAnswer(answer, info); break;
        }
    }

    void OnEnterInfo(VUIGameInfo info)
    {
        popup_player_info.SetTitleList(info.coop_title_list_info);
        popup_player_info.SetInfo(info.coop_player_info);
        unlock_list = new(info.villiage_enter_info?.unlock_list ?? []);
    }

    void ShowLoading(bool show, string text)
    {
        popup_loading.SetInfo(text);
        if (show)
            popup_loading.Show();
        else
            popup_loading.Hide();
    }

    /// <summary>Shows the next notice, if one is left.</summary>
    void ChangeUnlockItem()
    {
        if (!unlock_list.TryDequeue(out var notice))
            return;

        PlaySound("UI_Unlocked_weapon");
        unlock_blink.Announce(notice, popup_player_info.title_list);
        if (unlock_blink.IsShown)
            PushClose(VUIEvent_HideUnlockBlink);
    }

    public void VUIEvent_HideUnlockBlink(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType, CancelSound))
            return;

        unlock_blink.CloseBlink();
        DropClose(VUIEvent_HideUnlockBlink);
        ChangeUnlockItem();
    }

    public void VUIEvent_ClickBtnStart(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Start);

    public void VUIEvent_ClickBtnEquip(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Equip);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_MoveScreen(VUIControl? control, int eventType, float wparam, float lparam)
    {
        if (eventType == VUIMove.CommandMove)
            popup_player_info.SetRoleRotation(wparam, lparam);
    }
}
