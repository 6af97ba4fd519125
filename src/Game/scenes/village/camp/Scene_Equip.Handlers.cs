using static Zelko.NewHelpState;

namespace Zelko;

// The camp's tabs, its ways out, and its steps of the tutorial.
public partial class Scene_Equip
{
    const int TutorialWeapon = 4;
    const int TutorialWeaponSlot = 2;
    const int TutorialSkill = 1001;

    public void VUIEvent_ChangeWeaponItems(VUIControl control, int eventType) => OnTab(PopupEquipFrame.Weapons, eventType);

    public void VUIEvent_ChangeArmorItems(VUIControl control, int eventType) => OnTab(PopupEquipFrame.Armor, eventType);

    public void VUIEvent_ChangeAccessoryItems(VUIControl control, int eventType) => OnTab(PopupEquipFrame.Accessories, eventType);

    void OnTab(int tab, int eventType)
    {
        if (eventType != VUIButtonSelect.CommandSelect)
            return;

        PlaySound(ButtonSound);
        popup_equip_frame.SetItemsChoose(tab);
    }

    public void VUIEvent_MoveScreen(VUIControl control, int eventType, float wparam, float lparam)
    {
        if (eventType == VUIMove.CommandMove)
            go_role.SetRotation(wparam, lparam);
    }

    public void VUIEvent_Back(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            Send(SceneEquipEventType.VUIEvent_Back);
    }

    public void VUIEvent_Gold(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            Send(SceneEquipEventType.VUIEvent_EnterGold);
    }

    protected override void RequestSkip() => Send(SceneEquipEventType.VUIEvent_SkipTutorial);

    protected override void DoHelpStep(NewHelpState step)
    {
        switch (step)
        {
            case Help05_ClickOpenWeaponEquip:
                OpenList(Gear, popup_equip_frame.items_weapon.m_arrItem[TutorialWeaponSlot], TutorialWeapon);
                break;
            case Help15_ClickOpenSkillEquip:
                OpenList(Skills, m_arrButtonSkill[0], TutorialSkill);
                break;
            case Help06_ClickWeaponEquip or Help16_ClickSkillEquip:
                PutOn(step == Help06_ClickWeaponEquip ? Gear : Skills);
                break;
            case Help07_ClickBackToVillage or Help17_ClickBackToVillage:
                Send(SceneEquipEventType.VUIEvent_Back);
                Mapping.NextNewHelpState();
                return;
        }
        NextHelpStep();
    }

    // A step that is repeated after a restart must not take off what it has put on before.
    void PutOn(Picker picker)
    {
        if (picker.Popup.Selected?.texture_id == picker.Popup.m_ButtonItem?.GetNowEquipID())
            Close(picker.Popup, picker.Close);
        else
            Confirm(picker);
    }
}
