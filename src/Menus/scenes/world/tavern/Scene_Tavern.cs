using static Zelko.PopupRoleBtnBuy;
using Event = Zelko.VUIEvent.SceneTavernEventType;

namespace Zelko;

/// <summary>The tavern, where the other hunters are looked at, unlocked and bought.</summary>
public class Scene_Tavern : MenuScene<Event, BackEvent_SceneTavern>
{
    public PopupRole popup_role;

    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_AllRoleInfo);
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneTavern(type, wparam, lparam));

    protected override void RequestGold(int gold) => Send(Event.VUIEvent_GoldToCrystal, gold);

    protected override void RequestCamp() => Send(Event.VUIEvent_EnterGoEquip);

    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        Event.VUIEvent_EnterGoEquip => VUISceneType.Scene_Equip,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneTavern answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: popup_role.SetTopBarInfo(player); break;
            case Event.VUIEvent_AllRoleInfo when answer.info?.all_role_info is { } roles: popup_role.AddScrollListItem(roles); break;
            case Event.VUIEvent_NewMarkInfo when answer.info?.all_role_info?.new_mark_list is { } marks:
                popup_role.UpdateNewMark(marks);
                break;
            case Event.VUIEvent_RoleUnlock when answer.control_success: OnPurchase(popup_role.SetRoleUnlock); break;
            case Event.VUIEvent_RoleBuy or Event.VUIEvent_GetActiveRole when answer.control_success:
                OnPurchase(popup_role.SetRoleBuy);
                break;
            case Event.VUIEvent_GoldToCrystal when answer.control_success:
                DoGoldExchange();
                OpenDialog();
                break;
        }
    }

    protected override void CloseAnnouncement()
    {
        popup_role.CloseBlink();
        popup_role.ShowGoEquipAfterBuy();
    }

    void OpenDialog()
    {
        if (popup_role.HoldChoice() is not { } tile)
            return;

        switch (popup_role.GetRoleBuyState())
        {
            case PopupRoleBuyState.State_Unlock: ShowPopupUnlock(tile); break;
            case PopupRoleBuyState.State_Buy: ShowPopupBuy(tile); break;
        }
    }

    void ShowPopupUnlock(ScrollList_RoleItem tile)
    {
        Open(popup_role.popup_unlock, VUIEvent_CloseRoleUnlock);
        popup_role.popup_unlock.SetInfo(tile);
    }

    void ShowPopupBuy(ScrollList_RoleItem tile)
    {
        Open(popup_role.popup_buy, VUIEvent_CloseRoleBuy);
        popup_role.popup_buy.SetInfo(tile);
    }

    void CloseDialogs()
    {
        Close(popup_role.popup_unlock, VUIEvent_CloseRoleUnlock);
        Close(popup_role.popup_buy, VUIEvent_CloseRoleBuy);
    }

    void Buy(Event type)
    {
        CloseDialogs();
        Send(type, popup_role.GetRoleChooseID());
    }

    public void VUIEvent_MoveScreen(VUIControl? control, int eventType, float wparam, float lparam)
    {
        if (eventType == VUIMove.CommandMove)
            popup_role.SetRoleRotation(wparam, lparam);
    }

    public void VUIEvent_BtnBuy(VUIControl? control, int eventType) => OnClick(eventType, OpenDialog);

    public void VUIEvent_RoleUnlock(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Event.VUIEvent_RoleUnlock));

    public void VUIEvent_RoleBuy(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Event.VUIEvent_RoleBuy));

    public void VUIEvent_GetActiveRole(VUIControl? control, int eventType)
    {
        if (Clicked(eventType) && popup_role.IsGetActiveRole())
            Buy(Event.VUIEvent_GetActiveRole);
    }

    public void VUIEvent_CloseRoleUnlock(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_CloseRoleBuy(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);

    public void VUIEvent_ClickActiveSkill(VUIControl control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        popup_role.ShowPopupActiveSkill(control);
        PushClose(VUIEvent_CloseActiveSkill);
    }

    public void VUIEvent_CloseActiveSkill(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, popup_role.popup_active_skill, VUIEvent_CloseActiveSkill);
}
