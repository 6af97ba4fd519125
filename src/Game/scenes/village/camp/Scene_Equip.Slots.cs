using static Zelko.VUIEvent.SceneEquipEventType;
using Request = Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko;

// Opening a slot's list, choosing from it, and the way to a shop when it is empty.
public partial class Scene_Equip
{
    /// <summary>The popup of some kinds of slot, with what closes it and what it asks of the data server.</summary>
    sealed record Picker(Popup_Show Popup, CloseHandler Close, Request Choose, Request Equip, Request UnEquip, Request Exchange);

    Picker Roles => new(m_PopupShow_Role, VUIEvent_ClosePopupRole, VUIEvent_RolesChoose, VUIEvent_RoleEquip, None, None);

    Picker Skills => new(
        m_PopupShow_PassiveSkill, VUIEvent_ClosePopupSkill,
        VUIEvent_SkillChoose, VUIEvent_SkillEquip, VUIEvent_SkillUnEquip, VUIEvent_SkillExchange);

    Picker Gear => new(
        m_PopupShow_Equip, VUIEvent_ClosePopupWeapon,
        VUIEvent_WeaponChoose, VUIEvent_WeaponEquip, VUIEvent_WeaponUnEquip, VUIEvent_WeaponExchange);

    public void VUIEvent_PopupRole(VUIControl control, int eventType) => OnSlot(Roles, control, eventType);

    public void VUIEvent_PopupSkill(VUIControl control, int eventType) => OnSlot(Skills, control, eventType);

    public void VUIEvent_PopupWeapon(VUIControl control, int eventType) => OnSlot(Gear, control, eventType);

    public void VUIEvent_PopupSkill01(VUIControl control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        m_PopupShow_ActiveSkill.ShowDirectly(PopupType.Skills01);
        m_PopupShow_ActiveSkill.SetSimpleInfo(m_ButtonSkill.GetInfo());
        PushClose(VUIEvent_ClosePopupSkill01);
    }

    void OnSlot(Picker picker, VUIControl control, int eventType)
    {
        if (!Clicked(eventType) || control.GetControlInParent<BtnItem_Item>() is not { } slot)
            return;

        if (picker.Popup.IsEmpty(slot.nPopupType))
            OfferShop(slot.nPopupType);
        else
            OpenList(picker, slot, slot.GetNowEquipID());
    }

    void OpenList(Picker picker, BtnItem_Item slot, int firstID)
    {
        picker.Popup.Show(slot.nPopupType, slot);
        PushClose(picker.Close);
        if (picker.Popup.InitScrollList(firstID) is > 0 and var id)
            Send(picker.Choose, id);
    }

    public void VUIEvent_PopupRoleSelect(VUIControl control, int eventType) => OnCell(Roles, control, eventType);

    public void VUIEvent_PopupSkillSelect(VUIControl control, int eventType) => OnCell(Skills, control, eventType);

    public void VUIEvent_PopupWeaponSelect(VUIControl control, int eventType) => OnCell(Gear, control, eventType);

    void OnCell(Picker picker, VUIControl control, int eventType)
    {
        if (eventType != VUIButtonSelect.CommandSelect || control.Node.Get<BtnSelect_Item>() is not { } cell)
            return;

        PlaySound("UI_Drag");
        picker.Popup.SetItemSelectInfo(cell);
        Send(picker.Choose, cell.GetInfo().texture_id);
    }

    public void VUIEvent_PopupRoleEquip(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        PlaySound("UI_Use");
        if (m_PopupShow_Role.Selected is { } role)
            Send(VUIEvent_RoleEquip, role.texture_id);
        Close(m_PopupShow_Role, VUIEvent_ClosePopupRole);
    }

    public void VUIEvent_PopupSkillEquip(VUIControl? control, int eventType)
    {
        if (Clicked(eventType, "UI_Equip"))
            Confirm(Skills);
    }

    public void VUIEvent_PopupWeaponEquip(VUIControl? control, int eventType)
    {
        if (Clicked(eventType, "UI_Equip"))
            Confirm(Gear);
    }

    /// <summary>Swaps with the slot that holds the choice already, takes it off if that is this slot, and else puts it in.</summary>
    void Confirm(Picker picker)
    {
        var popup = picker.Popup;
        if (popup is { Selected.texture_id: var id, m_ButtonItem: { } slot })
        {
            if (popup.IsExchange())
                Send(picker.Exchange, popup.m_nExchangeIndex1, popup.m_nExchangeIndex2, slot.nPopupType);
            else
                Send(slot.GetNowEquipID() == id ? picker.UnEquip : picker.Equip, slot.GetIndex(), id, slot.nPopupType);
        }
        Close(popup, picker.Close);
    }

    public void VUIEvent_ClosePopupRole(VUIControl? control, int eventType) =>
        OnClose(m_PopupShow_Role, VUIEvent_ClosePopupRole, eventType);

    public void VUIEvent_ClosePopupSkill01(VUIControl? control, int eventType) =>
        OnClose(m_PopupShow_ActiveSkill, VUIEvent_ClosePopupSkill01, eventType);

    public void VUIEvent_ClosePopupSkill(VUIControl? control, int eventType) =>
        OnClose(m_PopupShow_PassiveSkill, VUIEvent_ClosePopupSkill, eventType);

    public void VUIEvent_ClosePopupWeapon(VUIControl? control, int eventType) =>
        OnClose(m_PopupShow_Equip, VUIEvent_ClosePopupWeapon, eventType);

    public void VUIEvent_CloseGoBuy(VUIControl? control, int eventType) => OnClose(popup_go_buy, VUIEvent_CloseGoBuy, eventType);

    void OnClose(MenuPopup popup, CloseHandler handler, int eventType)
    {
        if (Clicked(eventType, CancelSound))
            Close(popup, handler);
    }

    void OfferShop(PopupType slot)
    {
        if (slot == PopupType.Skills)
            popup_go_buy.Show(PopupGoBuy.GoBuyType.Skill, top_bar.GetRoleID());
        else if (slot is PopupType.Accessory_Halo or PopupType.Accessory_Necklace or PopupType.Accessory_Badge)
            popup_go_buy.Show(PopupGoBuy.GoBuyType.WeaponInBlack, (int)slot);
        else
            popup_go_buy.Show(PopupGoBuy.GoBuyType.Weapon, (int)slot);
        PushClose(VUIEvent_CloseGoBuy);
    }

    public void VUIEvent_ClickGoBuy(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        var shop = popup_go_buy.GetGoBuyType() switch
        {
            PopupGoBuy.GoBuyType.Skill => VUIEvent_EnterGoBuySkill,
            PopupGoBuy.GoBuyType.WeaponInBlack => VUIEvent_EnterGoBuyWeaponInBlack,
            _ => VUIEvent_EnterGoBuyWeapon,
        };
        Send(shop, popup_go_buy.m_nLinkID);
    }
}
