/*
 * Turns events of the forge's controls into calls on the scene and its bench. Controls report
 * several kinds of events, so each handler first picks the one it acts on, mostly a click, and
 * drops the rest. Leaving the forge is sent as an event, while dialogs are opened and closed by
 * the scene's own methods. The two close handlers are also what the scene registers with PushClose
 * while their dialogs are open, so they must remain the same methods there and here.
 */
using Event = Zelko.VUIEvent.SceneForgeEventType;

namespace Zelko;

// What the forge's controls call.
public partial class Scene_Forge
{
    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);

    public void VUIEvent_WeaponKindItem(VUIControl control, int eventType)
    {
        // Only the selecting event counts, and only from a control that carries a tab; the bench
        // itself ignores a tab that is already open.
        if (eventType == VUIButtonSelect.CommandSelect && control.Node.Get<WeaponKindItemBtn>() is { } tab)
            popup_weapon.SetWeaponKindItem(tab.m_nCategory);
    }

    public void VUIEvent_MoveScreen(VUIControl control, int eventType, float wparam, float lparam)
    {
        if (eventType == VUIMove.CommandMove)
            popup_weapon.SetRoleRotation(wparam, lparam);
    }

    public void VUIEvent_OpenWeaponUpdate(VUIControl? control, int eventType) => OnClick(eventType, OpenUpgrade);

    public void VUIEvent_CloseWeaponUpdate(VUIControl? control, int eventType) => OnClick(eventType, CloseUpgrade, CancelSound);

    public void VUIEvent_WeaponUpdate(VUIControl? control, int eventType) => OnClick(eventType, Upgrade);

    public void VUIEvent_WeaponGoodsBuy(VUIControl control, int eventType)
    {
        // The button's index was copied from its slot on waking and is the material's place in the
        // recipe, which AskAbout turns into the material.
        if (Clicked(eventType) && control.Node.Get<GoodsNeedItemBuy>() is { } button)
            AskAbout(Event.VUIEvent_WeaponGoodsBuy, button.m_nIndex);
    }

    public void VUIEvent_SearchGoodsDrop(VUIControl control, int eventType)
    {
        // Here the control is not the buy button, so the index comes from the slot that encloses
        // it.
        if (Clicked(eventType) && control.GetControlInParent<GoodsNeedItem>() is { } slot)
            AskAbout(Event.VUIEvent_SearchGoodsDrop, slot.m_nIndex);
    }

    public void VUIEvent_ShowGoodsTips(VUIControl control, int eventType)
    {
        // The tip lasts only while the control is held: any event other than the press hides it.
        if (eventType == VUIButtonClick.CommandDown)
            popup_weapon.ShowTips(control);
        else
            popup_weapon.HideTips();
    }

    public void VUIEvent_ClickSupplement(VUIControl? control, int eventType)
    {
        // Once the offer has been dropped, a further click finds no record and buys nothing.
        if (!Clicked(eventType) || popup_weapon.GetSupplementInfo() is not { } supplement)
            return;

        // The answer books the record, so the popup forgets it only afterwards.
        Publish(new SendEvent_SceneForge(Event.VUIEvent_ClickSupplement, supplement));
        CloseSupplement();
    }

    public void VUIEvent_CloseWeaponSupplement(VUIControl? control, int eventType) => OnClick(eventType, CloseSupplement);
}
