using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

/// <summary>Every house at the campaign's end, with the largest numbers that a save can hold.</summary>
sealed class LateSheet : MenuSheet
{
    const int LastLevel = 20010;
    const int LargestHeap = 9999;

    protected override (string Name, Action Reach)[] States =>
    [
        ("hub", () => Visit<Scene_MainMenu>()),
        ("trophies", () => Visit<Scene_MainMenu>(nameof(Scene_MainMenu.VUIEvent_Acheviement))),
        ("map", () => Visit<Scene_Map>()),
        ("levels", () => Visit<Scene_Map>(nameof(Scene_Map.VUIEvent_ShowPopup))),
        ("forge", () => Visit<Scene_Forge>(nameof(Scene_Forge.VUIEvent_OpenWeaponUpdate))),
        ("camp", () => Visit<Scene_Equip>()),
        ("gear", () => Visit<Scene_Equip>(nameof(Scene_Equip.VUIEvent_PopupWeapon))),
        ("skills", () => Visit<Scene_Skill>()),
        ("stash", () => Visit<Scene_Stash>(nameof(Scene_Stash.VUIEvent_ChooseGoods))),
        ("tavern", () => Visit<Scene_Tavern>()),
        ("market", () => Visit<Scene_BlackMarket>()),
        ("gold", () => Visit<Scene_Gold>()),
    ];

    static void Visit<T>(params string[] handlers) where T : MenuScene
    {
        new CampaignForecast(Data).PlayUpTo(LastLevel);
        Save.AddGold(int.MaxValue - Save.Gold);
        Save.AddCrystal(int.MaxValue - Save.Crystal);
        foreach (int material in Save.GetMaterialData().Keys.ToList())
            Save.AddMaterialNum(material, LargestHeap);

        Open<T>();
        ClickNewsAway();
        ClickAll(handlers);
    }
}
