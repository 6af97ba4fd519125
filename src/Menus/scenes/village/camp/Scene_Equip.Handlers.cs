/*
 * Answers the controls around the camp's slots: a selected tab switches the group of gear in view,
 * a drag turns the hunter, and the back and gold buttons only send a request.
 */
using Event = Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko;

// The camp's tabs, its hunter and its ways out.
public partial class Scene_Equip
{
    public void VUIEvent_ChangeWeaponItems(VUIControl control, int eventType) => OnTab(PopupEquipFrame.Weapons, eventType);

    public void VUIEvent_ChangeArmorItems(VUIControl control, int eventType) => OnTab(PopupEquipFrame.Armor, eventType);

    public void VUIEvent_ChangeAccessoryItems(VUIControl control, int eventType) => OnTab(PopupEquipFrame.Accessories, eventType);

    void OnTab(int tab, int eventType)
    {
        // Switches the view alone; no request is sent.
        if (Selected(eventType))
            popup_equip_frame.SetItemsChoose(tab);
    }

    public void VUIEvent_MoveScreen(VUIControl control, int eventType, float wparam, float lparam)
    {
        // Other phases of the gesture are ignored, so only movement turns the hunter.
        if (eventType == VUIMove.CommandMove)
            go_role.SetRotation(wparam, lparam);
    }

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);
}
