namespace Zelko;

/// <summary>The menu scenes; as a return link, None means that there is no link.</summary>
public enum VUISceneType
{
    None = 0,
    Scene_Main = 1,
    Scene_MainMenu = 2,
    Scene_Equip = 3,
    Scene_Forge = 4,
    Scene_Tavern = 5,
    Scene_Skill = 6,
    Scene_Stash = 7,
    Scene_Map = 8,
    Scene_Gold = 10,
    Scene_CoopInputName = 11,
    Scene_CoopMainMenu = 12,
    Scene_CoopRoom = 13,
    Scene_BlackMarket = 14,
}
