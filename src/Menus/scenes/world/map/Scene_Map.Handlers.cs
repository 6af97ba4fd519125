/*
 * Turns the events of the map's controls into popups and SendEvent_SceneMap messages. A handler
 * that answers a click tests the event type itself or leaves that to OnClick, SendOnClick,
 * OpenOnClick or CloseOnClick. The handlers share level_map and the popups with the rest of the
 * scene, and a request sent from here comes back through OnAnswer.
 */
using Event = Zelko.VUIEvent.SceneMapEventType;

namespace Zelko;

// What the map's controls call.
public partial class Scene_Map
{
    public void VUIEvent_MoveScreen(VUIControl? control, int eventType, float wparam) => level_map.MoveScreen(wparam, 0);

    public void VUIEvent_ShowPopup(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType) || control?.GetControlInParent<LevelPoint>() is not { } point)
            return;

        // A point that holds its levels opens the popup at once. One that holds none asks for them
        // by its level id, and the popup opens when OnAnswer receives them.
        if (point.GetLevelInfo() is { } known)
            ShowLevels(known);
        else
            Send(Event.VUIEvent_LevelInfo, point.GetLevelID());
    }

    public void VUIEvent_ClickSecondaryLevel(VUIControl? control, int eventType)
    {
        // A control without a PopupLevel_Item passes null, which clears the choice and disables
        // the start button.
        if (Selected(eventType))
            popup_level_map.SetChoose(control?.Node.Get<PopupLevel_Item>());
    }

    public void VUIEvent_ShowGoodsTips(VUIControl? control, int eventType)
    {
        // CommandDown shows the tips; another event type, or a missing control, hides them.
        if (eventType == VUIButtonClick.CommandDown && control != null)
            popup_level_map.ShowTips(control);
        else
            popup_level_map.HideTips();
    }

    public void VUIEvent_EnterLevel(VUIControl? control, int eventType) => OnClick(eventType, EnterChosenLevel);

    public void VUIEvent_ClosePopup(VUIControl? control, int eventType) => CloseOnClick(eventType, popup_level_map, VUIEvent_ClosePopup);

    public void VUIEvent_ClickRecommend(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType) || control?.GetControlInParent<PopupLevel_Recommend>() is not { } box)
            return;

        // Each buy case takes the id from the info that belongs to its state, and ExitOf leads it
        // to the tavern or the forge. The equip states send no id, and Disable matches no case, so
        // nothing is sent.
        switch (box.GetRecommendBtnState())
        {
            case RecommendBtnState.RoleBuy when box.RoleInfo is { } role:
                Send(Event.VUIEvent_EnterRoleBuy, role.id);
                break;
            case RecommendBtnState.WeaponBuy when box.WeaponInfo is { } weapon:
                Send(Event.VUIEvent_EnterWeaponBuy, weapon.id);
                break;
            case RecommendBtnState.RoleEquip or RecommendBtnState.WeaponEquip:
                Send(Event.VUIEvent_EnterEquip);
                break;
        }
    }

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_Gold(VUIControl? control, int eventType) =>
        OnClick(eventType, () => Send(Event.VUIEvent_EnterGold, level_map.LevelInSight));

    /// <summary>
    /// LevelInSight goes along as wparam here, while the equip event sent by a recommendation
    /// leaves it at 0.
    /// </summary>
    public void VUIEvent_EnterEquip(VUIControl? control, int eventType) =>
        OnClick(eventType, () => Send(Event.VUIEvent_EnterEquip, level_map.LevelInSight));

    public void VUIEvent_CoopMainMenu(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterCoop);

    public void VUIEvent_EnterVilliage(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterVilliage);

    public void VUIEvent_HidePopup(VUIControl? control, int eventType) => CloseOnClick(eventType, popup_message, VUIEvent_HidePopup);

    public void VUIEvent_OpenPopularize(VUIControl? control, int eventType) =>
        OpenOnClick(eventType, popup_popularize, VUIEvent_ClosePopularize);

    public void VUIEvent_ClosePopularize(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, popup_popularize, VUIEvent_ClosePopularize, ButtonSound);

    public void VUIEvent_ClickPopularize(VUIControl? control, int eventType)
    {
        // The type is sent as its number because Send carries only integers. The popup is not
        // closed here.
        if (Clicked(eventType) && control?.GetControlInParent<PopupPopularizeItem>() is { } entry)
            Send(Event.VUIEvent_ClickPopularize, (int)entry.GetPopularizeType());
    }
}
