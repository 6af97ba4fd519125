/*
 * Carries a slot from click to request. OnSlot opens the slot's list, or offers a shop when that
 * list is empty; OnCell notes each choice in the popup and reports it; Confirm or the hunter's own
 * handler sends the final request and closes the popup. A Picker bundles what differs between
 * hunters, skills and gear, so that they share these steps. The popup holds the opened slot and
 * the selected cell in between, so it has to be shown before anything is selected.
 */
using Event = Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko;

// Opening a slot's list, choosing from it, and the way to a shop when it is empty.
public partial class Scene_Equip
{
    /// <summary>The popup of some kinds of slot, with what closes it and what it asks of the data server.</summary>
    sealed record Picker(Popup_Show Popup, CloseHandler Close, Event Choose, Event Equip, Event UnEquip, Event Exchange);

    /// <summary>
    /// Taking out and swapping have no request here, because VUIEvent_PopupRoleEquip confirms a
    /// hunter without going through Confirm.
    /// </summary>
    Picker Roles => new(
        m_PopupShow_Role, VUIEvent_ClosePopupRole,
        Event.VUIEvent_RolesChoose, Event.VUIEvent_RoleEquip, Event.None, Event.None);

    Picker Skills => new(
        m_PopupShow_PassiveSkill, VUIEvent_ClosePopupSkill,
        Event.VUIEvent_SkillChoose, Event.VUIEvent_SkillEquip, Event.VUIEvent_SkillUnEquip, Event.VUIEvent_SkillExchange);

    Picker Gear => new(
        m_PopupShow_Equip, VUIEvent_ClosePopupWeapon,
        Event.VUIEvent_WeaponChoose, Event.VUIEvent_WeaponEquip, Event.VUIEvent_WeaponUnEquip, Event.VUIEvent_WeaponExchange);

    public void VUIEvent_PopupRole(VUIControl control, int eventType) => OnSlot(Roles, control, eventType);

    public void VUIEvent_PopupSkill(VUIControl control, int eventType) => OnSlot(Skills, control, eventType);

    public void VUIEvent_PopupWeapon(VUIControl control, int eventType) => OnSlot(Gear, control, eventType);

    public void VUIEvent_PopupSkill01(VUIControl control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        // An active skill has no list to choose from, so the popup is shown without a slot and
        // only describes what the button holds.
        m_PopupShow_ActiveSkill.ShowDirectly(PopupType.Skills01);
        m_PopupShow_ActiveSkill.SetSimpleInfo(m_ButtonSkill.GetInfo());
        PushClose(VUIEvent_ClosePopupSkill01);
    }

    void OnSlot(Picker picker, VUIControl control, int eventType)
    {
        // The click arrives from a control inside the slot, so the slot is looked up among its
        // parents.
        if (!Clicked(eventType) || control.GetControlInParent<BtnItem_Item>() is not { } slot)
            return;

        if (picker.Popup.IsEmpty(slot.nPopupType))
            OfferShop(slot.nPopupType);
        else
            OpenList(picker, slot);
    }

    /// <summary>Opens a slot's list on what is to go in, or else on what is in it.</summary>
    void OpenList(Picker picker, BtnItem_Item slot, int? wanted = null)
    {
        var popup = picker.Popup;
        // Forgets the last selection and sets the slot, which the selection below needs to word
        // the equip button.
        popup.Show(slot.nPopupType, slot);
        PushClose(picker.Close);
        // A wanted entry is selected where it stands. If none is wanted or the list lacks it, the
        // worn entry moves to the top and is selected, or the first one if nothing worn is listed.
        if (wanted is not { } id || popup.SetItemSelectInfo(slot.nPopupType, id) == null)
            id = popup.InitScrollList(slot.GetNowEquipID());
        // An empty list gives -1, for which there is nothing to report.
        if (id > 0)
            Send(picker.Choose, id);
    }

    /// <summary>Opens the slot for what was bought just now, unless the player has to decide which gun it replaces.</summary>
    void OfferNew(PopupType kind, int id)
    {
        // An empty slot of the kind wins. If none is empty, a lone slot is opened although it is
        // filled, but with two filled slots nothing opens.
        var slots = popup_equip_frame.Slots.Where(slot => slot.nPopupType == kind).ToList();
        if ((slots.Find(slot => slot.GetInfo() == null) ?? (slots is [var only] ? only : null)) is { } place)
            OpenList(Gear, place, id);
    }

    public void VUIEvent_PopupRoleSelect(VUIControl control, int eventType) => OnCell(Roles, control, eventType);

    public void VUIEvent_PopupSkillSelect(VUIControl control, int eventType) => OnCell(Skills, control, eventType);

    public void VUIEvent_PopupWeaponSelect(VUIControl control, int eventType) => OnCell(Gear, control, eventType);

    void OnCell(Picker picker, VUIControl control, int eventType)
    {
        // Reacts to the selection of a cell, not to a click; a control without an entry is
        // ignored.
        if (!Selected(eventType, ChoiceSound) || control.Node.Get<BtnSelect_Item>() is not { } cell)
            return;

        picker.Popup.SetItemSelectInfo(cell);
        Send(picker.Choose, cell.GetInfo().texture_id);
    }

    public void VUIEvent_PopupRoleEquip(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        PlaySound("UI_Use");
        // Without a selection nothing is sent, but the popup still closes.
        if (m_PopupShow_Role.Selected is { } role)
            Send(Event.VUIEvent_RoleEquip, role.texture_id);
        Close(m_PopupShow_Role, VUIEvent_ClosePopupRole);
    }

    public void VUIEvent_PopupSkillEquip(VUIControl? control, int eventType) => OnClick(eventType, () => Confirm(Skills), "UI_Equip");

    public void VUIEvent_PopupWeaponEquip(VUIControl? control, int eventType) => OnClick(eventType, () => Confirm(Gear), "UI_Equip");

    /// <summary>Swaps with the slot that holds the choice already, takes it off if that is this slot, and else puts it in.</summary>
    void Confirm(Picker picker)
    {
        var popup = picker.Popup;
        // IsExchange has to run before the two indexes are read, since it writes them. Say skill
        // 12 sits in slot 0: chosen from slot 1 it gives an exchange of 0 and 1, chosen from slot
        // 0 it is taken out, and a skill that sits in no slot is put in. The slots themselves are
        // not redrawn here.
        if (popup is { Selected.texture_id: var id, m_ButtonItem: { } slot })
            Publish(popup.IsExchange()
                ? new SendEvent_SceneEquip(picker.Exchange, popup.m_nExchangeIndex1, popup.m_nExchangeIndex2, slot.nPopupType)
                : new(slot.GetNowEquipID() == id ? picker.UnEquip : picker.Equip, slot.GetIndex(), id, slot.nPopupType));
        // Passes the same handler that OpenList pushed when the popup opened.
        Close(popup, picker.Close);
    }

    public void VUIEvent_ClosePopupRole(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, m_PopupShow_Role, VUIEvent_ClosePopupRole);

    public void VUIEvent_ClosePopupSkill01(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, m_PopupShow_ActiveSkill, VUIEvent_ClosePopupSkill01);

    public void VUIEvent_ClosePopupSkill(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, m_PopupShow_PassiveSkill, VUIEvent_ClosePopupSkill);

    public void VUIEvent_ClosePopupWeapon(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, m_PopupShow_Equip, VUIEvent_ClosePopupWeapon);

    public void VUIEvent_CloseGoBuy(VUIControl? control, int eventType) => CloseOnClick(eventType, popup_go_buy, VUIEvent_CloseGoBuy);

    void OfferShop(PopupType slot)
    {
        // The link is a hunter's id for a skill and the number of the slot's kind for the rest, so
        // it can only be read together with the type.
        if (slot == PopupType.Skills)
            popup_go_buy.Show(PopupGoBuy.GoBuyType.Skill, top_bar.GetRoleID());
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
            PopupGoBuy.GoBuyType.Skill => Event.VUIEvent_EnterGoBuySkill,
            PopupGoBuy.GoBuyType.WeaponInBlack => Event.VUIEvent_EnterGoBuyWeaponInBlack,
            _ => Event.VUIEvent_EnterGoBuyWeapon,
        };
        // Sends the link stored when the shop was offered, not one read anew from the slot.
        Send(shop, popup_go_buy.m_nLinkID);
    }
}
