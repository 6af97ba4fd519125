using static Zelko.NewHelpState;
using Event = Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko;

// The camp's two legs of the tutorial: packing the new rifle, and later the first skill.
public partial class Scene_Equip
{
    protected override void RequestSkip() => Send(Event.VUIEvent_SkipTutorial);

    protected override void DoHelpStep(NewHelpState step)
    {
        switch (step)
        {
            case Help05_ClickOpenWeaponEquip:
                OpenList(Gear, popup_equip_frame.items_weapon.m_arrItem[Tutorial.RifleSlot], Tutorial.Rifle);
                break;
            case Help06_ClickWeaponEquip: PutOn(Gear); break;
            case Help15_ClickOpenSkillEquip: OpenList(Skills, m_arrButtonSkill[0], Tutorial.Skill); break;
            case Help16_ClickSkillEquip: PutOn(Skills); break;
            case Help07_ClickBackToVillage or Help17_ClickBackToVillage: Send(Event.VUIEvent_Back); break;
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
