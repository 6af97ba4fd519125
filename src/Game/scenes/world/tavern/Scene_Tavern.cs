/*
 * Turns clicks in the tavern into requests and applies their answers to popup_role. OnStart asks
 * for the top bar and the roles; after that each click handler either opens or closes a dialog or
 * publishes a SendEvent_SceneTavern. Answers arrive in VUIEvent_SetUIInfo, and a role is marked
 * unlocked or bought there, on a granted answer, not at the click. Scene changes follow the same
 * path of request first and answer second.
 */
using static Zelko.PopupRoleBtnBuy;
using Kind = Zelko.VUIEvent.SceneTavernEventType;

namespace Zelko;

/// <summary>The tavern, where the other hunters are looked at, unlocked and bought.</summary>
public class Scene_Tavern : GoodsShopScene<BackEvent_SceneTavern>
{
    public PopupRole popup_role;

    protected override void OnStart()
    {
        Send(Kind.VUIEvent_TopBar);
        Send(Kind.VUIEvent_AllRoleInfo);
    }

    /// <summary>
    /// The wparam carries a gold amount or a role id; kinds that need neither leave it at 0.
    /// </summary>
    void Send(Kind kind, int wparam = 0) => Publish(new SendEvent_SceneTavern(kind, wparam));

    protected override void RequestGold(int gold) => Send(Kind.VUIEvent_GoldToCrystal, gold);

    protected override void RequestCamp() => Send(Kind.VUIEvent_EnterGoEquip);

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneTavern answer)
    {
        switch (answer.name)
        {
            // The guards on this and the next two cases drop an answer without its data, so the
            // popup keeps what it already shows.
            case Kind.VUIEvent_TopBar when answer.info?.player_info is { } player: popup_role.SetTopBarInfo(player); break;
            case Kind.VUIEvent_AllRoleInfo when answer.info?.all_role_info is { } roles: popup_role.AddScrollListItem(roles); break;
            case Kind.VUIEvent_NewMarkInfo when answer.info?.all_role_info?.new_mark_list is { } marks:
                popup_role.UpdateNewMark(marks);
                break;
            case Kind.VUIEvent_RoleUnlock: OnPurchase(answer, popup_role.SetRoleUnlock); break;
            case Kind.VUIEvent_RoleBuy or Kind.VUIEvent_GetActiveRole: OnPurchase(answer, popup_role.SetRoleBuy); break;
            // Once the gold is exchanged the offer is opened again, so the player can go on with
            // the purchase; an ungranted answer opens nothing.
            case Kind.VUIEvent_GoldToCrystal when IsGranted(answer):
                DoGoldExchange();
                OpenDialog();
                break;
            case Kind.VUIEvent_Back: OnSceneAnswer(answer.control_success, answer.wparam, Hub); break;
            case Kind.VUIEvent_EnterGold: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Gold"); break;
            case Kind.VUIEvent_EnterGoEquip: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Equip"); break;
        }
    }

    /// <summary>
    /// Shared by unlocking, buying and claiming, which differ only in how the popup shows the
    /// result. The handler pushed here is dropped again by VUIEvent_HideUnlockBlink, so the two
    /// must name the same method.
    /// </summary>
    void OnPurchase(BackEvent_SceneTavern answer, Action show)
    {
        if (!IsGranted(answer))
            return;

        show();
        PushClose(VUIEvent_HideUnlockBlink);
    }

    void OpenDialog()
    {
        if (popup_role.HoldChoice() is not { } tile)
            return;

        // The state picks the dialog. State_Disable matches neither case, so nothing opens for it.
        switch (popup_role.GetRoleBuyState())
        {
            case PopupRoleBuyState.State_Unlock:
                Open(popup_role.popup_unlock, VUIEvent_CloseRoleUnlock);
                popup_role.popup_unlock.SetInfo(tile);
                break;
            case PopupRoleBuyState.State_Buy:
                Open(popup_role.popup_buy, VUIEvent_CloseRoleBuy);
                popup_role.popup_buy.SetInfo(tile);
                break;
        }
    }

    /// <summary>
    /// Closes both dialogs, so callers need not know which one the button's state had opened.
    /// </summary>
    void CloseDialogs()
    {
        Close(popup_role.popup_unlock, VUIEvent_CloseRoleUnlock);
        Close(popup_role.popup_buy, VUIEvent_CloseRoleBuy);
    }

    void Buy(Kind kind)
    {
        // The id is read from popup_role after the dialogs have closed, so closing them must not
        // change the chosen role.
        CloseDialogs();
        Send(kind, popup_role.GetRoleChooseID());
    }

    public void VUIEvent_MoveScreen(VUIControl? control, int eventType, float wparam, float lparam)
    {
        if (eventType == VUIMove.CommandMove)
            popup_role.SetRoleRotation(wparam, lparam);
    }

    public void VUIEvent_BtnBuy(VUIControl? control, int eventType) => OnClick(eventType, OpenDialog);

    public void VUIEvent_RoleUnlock(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Kind.VUIEvent_RoleUnlock));

    public void VUIEvent_RoleBuy(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Kind.VUIEvent_RoleBuy));

    public void VUIEvent_GetActiveRole(VUIControl? control, int eventType)
    {
        // A click while popup_role says no sends nothing and leaves the dialog open, since closing
        // happens inside Buy.
        if (Clicked(eventType) && popup_role.IsGetActiveRole())
            Buy(Kind.VUIEvent_GetActiveRole);
    }

    public void VUIEvent_CloseRoleUnlock(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_CloseRoleBuy(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_Back(VUIControl? control, int eventType) => OnClick(eventType, () => Send(Kind.VUIEvent_Back));

    public void VUIEvent_Gold(VUIControl? control, int eventType) => OnClick(eventType, () => Send(Kind.VUIEvent_EnterGold));

    public void VUIEvent_ClickActiveSkill(VUIControl control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        popup_role.ShowPopupActiveSkill(control);
        PushClose(VUIEvent_CloseActiveSkill);
    }

    public void VUIEvent_CloseActiveSkill(VUIControl? control, int eventType) =>
        OnClick(eventType, () => Close(popup_role.popup_active_skill, VUIEvent_CloseActiveSkill), CancelSound);

    public void VUIEvent_HideUnlockBlink(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType, CancelSound))
            return;

        // Ends what OnPurchase began: its close handler goes first, then the blink, and only then
        // is the way to the equipment offered.
        DropClose(VUIEvent_HideUnlockBlink);
        popup_role.CloseBlink();
        popup_role.ShowGoEquipAfterBuy();
    }
}
