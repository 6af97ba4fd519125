using Event = Zelko.VUIEvent.SceneCoopRoomEventType;

namespace Zelko;

/// <summary>Where the members of a room wait for each other and for the battle.</summary>
public class Scene_CoopRoom : MenuScene<Event, BackEvent_SceneCoopRoom>
{
    public PopupRoomPlayerInfo role_player_info01, role_player_info02, role_player_info03;
    public PopupReciprocal popup_reciprocal;
    public PopupOnlyText popup_start_warning;
    public VUIButtonClick btn_start;

    /// <summary>Says who starts the hunt; the start button covers it for that player.</summary>
    public VUILabel label_leader;

    /// <summary>Where the end of the countdown leads.</summary>
    public int scene_id;

    PopupRoomPlayerInfo? my_role_info;
    OrderedDictionary<int, string> title_list = [];

    PopupRoomPlayerInfo[] Slots => field ??= [role_player_info01, role_player_info02, role_player_info03];

    protected override void OnStart()
    {
        btn_start.SetShown(false);
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_EnterInfo);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (popup_reciprocal.GetReciprocalOver())
        {
            PlaySound(EnterSound);
            DoSceneChange(scene_id, Hub);
        }

        // A full room starts on this request, and whoever came last should have seen the party by then.
        foreach (var slot in Slots)
            if (slot.Event_TextShowOver() && !Array.Exists(Slots, each => each.IsArriving))
                Send(Event.VUIEvent_LastRoleSpeedOver);
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneCoopRoom(type, wparam, lparam));

    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_CoopMainMenu,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneCoopRoom answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_EnterInfo: title_list = answer.info?.coop_title_list_info?.title_list ?? []; break;
            case Event.VUIEvent_IamEnter when answer.info?.coop_player_info is { } me: my_role_info = DoPlayerEnter(me); break;
            case Event.VUIEvent_PlayerEnter when answer.info?.coop_player_info is { } member: DoPlayerEnter(member); break;
            case Event.VUIEvent_PlayerExit: DoPlayerExit(answer.str); break;
            case Event.VUIEvent_Admission: Array.ForEach(Slots, slot => slot.label_admission.Text = answer.str); break;
            case Event.VUIEvent_Leader: label_leader.Text = answer.str; break;
            case Event.VUIEvent_ShowBtnStart: btn_start.SetShown(answer.control_success); break;
            case Event.VUIEvent_ShowStartWarning: ShowStartWarning(answer.control_success); break;

            // The hunt is loaded when the server has told everyone of it. Until then this player can still leave.
            case Event.VUIEvent_GameStart when answer.control_success: btn_start.SetShown(false); break;
        }
    }

    /// <summary>The first free slot takes the player.</summary>
    PopupRoomPlayerInfo? DoPlayerEnter(VUICoopPlayerInfo player)
    {
        var slot = Array.Find(Slots, each => !each.GetPlayerInfoExist());
        slot?.SetInfo(player, title_list);
        return slot;
    }

    // From the last, since the player's own slot is the first, and a copied save has the same id.
    void DoPlayerExit(string id) => Array.FindLast(Slots, slot => slot.GetPlayerInfoExist() && slot.GetPlayerID() == id)?.SetPlayerNull();

    void ShowStartWarning(bool show)
    {
        if (show)
            Open(popup_start_warning, VUIEvent_GameStartCancel);
        else
            Close(popup_start_warning, VUIEvent_GameStartCancel);
    }

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_GameStartBtn(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_GameStartBtn);

    public void VUIEvent_GameStartYes(VUIControl? control, int eventType) => AnswerWarning(eventType, Event.VUIEvent_GameStartYes);

    public void VUIEvent_GameStartCancel(VUIControl? control, int eventType) => AnswerWarning(eventType, Event.VUIEvent_GameStartCancel);

    void AnswerWarning(int eventType, Event request)
    {
        if (!Clicked(eventType))
            return;

        ShowStartWarning(false);
        Send(request);
    }

    public void VUIEvent_MoveScreen(VUIControl? control, int eventType, float wparam, float lparam)
    {
        if (eventType == VUIMove.CommandMove)
            my_role_info?.role_control.SetRotation(wparam, lparam);
    }
}
