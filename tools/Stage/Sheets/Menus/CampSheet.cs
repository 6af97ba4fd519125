using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

sealed class CampSheet : MenuSheet
{
    const string Gear = nameof(Scene_Equip.VUIEvent_PopupWeapon);
    const int LastGun = 30;

    protected override (string, Action)[] States =>
    [
        ("weapons", () => Clicks()),
        ("armour", () => Clicks(nameof(Scene_Equip.VUIEvent_ChangeArmorItems))),
        ("guns", Guns),
        ("bought", Bought),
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

    /// <summary>The newest gun has a slot to go into, and stands at the end of a long list.</summary>
    static void Bought()
    {
        foreach (int weapon in Data.m_WeaponCenter.GetData().Keys)
            Save.SetWeaponLevel(weapon, 1);
        Save.SetSelectWeapon(1, iDataCenter.EmptySlot);
        var state = iGameApp.GetInstance().m_GameState;
        (state.m_nGotoEquip_PopupType, state.m_nLastBought) = ((int)PopupType.Weapons02, LastGun);
        Open<Scene_Equip>();
    }
}
