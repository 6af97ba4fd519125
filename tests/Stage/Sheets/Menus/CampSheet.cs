using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

sealed class CampSheet : MenuSheet
{
    const string Gear = nameof(Scene_Equip.VUIEvent_PopupWeapon);

    protected override (string, Action)[] States =>
    [
        ("weapons", () => Clicks()),
        ("armour", () => Clicks(nameof(Scene_Equip.VUIEvent_ChangeArmorItems))),
        ("guns", Guns),
        ("helmets", () => Clicks(nameof(Scene_Equip.VUIEvent_ChangeArmorItems), Gear)),
        ("hunters", () => Clicks(nameof(Scene_Equip.VUIEvent_PopupRole))),
        ("skill", () => Clicks(nameof(Scene_Equip.VUIEvent_PopupSkill01))),
        ("passives", () => Clicks(nameof(Scene_Equip.VUIEvent_PopupSkill))),
        ("nothing", () => Clicks(nameof(Scene_Equip.VUIEvent_ChangeAccessoryItems), Gear)),
    ];

    static void Clicks(params string[] handlers)
    {
        Open<Scene_Equip>();
        ClickAll(handlers);
    }

    static void Guns()
    {
        foreach (int weapon in Data.m_WeaponCenter.GetData().Keys)
            Save.SetWeaponLevel(weapon, 1);
        Open<Scene_Equip>();
        Click(Gear, index: 1);
    }
}
