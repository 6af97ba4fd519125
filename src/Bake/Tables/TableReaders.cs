namespace Zelko.Bake;

/// <summary>The game's own code that reads each table.</summary>
static class TableReaders
{
    /// <summary>By the names of the tables; what they read goes into the given data.</summary>
    public static Dictionary<string, Action<XmlRow>> Of(iGameData data) => new()
    {
        ["weapon"] = data.m_WeaponCenter.Read,
        ["buff"] = data.m_BuffCenter.Read,
        ["skillmonster"] = table => data.m_SkillCenter.Read(table, withCombos: true),
        ["skillplayer"] = table => data.m_SkillCenter.Read(table, withCombos: false),
        ["mob"] = data.m_MobCenter.Read,
        ["gamewave"] = data.m_MGCenter.Read,
        ["gamelevel"] = data.m_GameLevelCenter.Read,
        ["ai"] = data.m_AICenter.Read,
        ["task"] = data.m_TaskCenter.Read,
        ["item"] = data.m_ItemCenter.Read,
        ["character"] = data.m_CharacterCenter.Read,
        ["dropgroup"] = data.m_DropGroupCenter.Read,
        ["loadtip"] = data.m_LoadTipCenter.Read,
        ["achievement"] = data.m_AchievementCenter.Read,
        ["dailytask"] = data.m_DailyTaskCenter.Read,
        ["dailyreward"] = data.m_DailyRewardCenter.Read,
        ["stashcapacity"] = data.m_StashCapacityCenter.Read,
        ["title"] = data.m_TitleCenter.Read,
        ["hunter"] = data.m_HunterCenter.Read,
        ["hunterlevel"] = data.m_HunterLevelCenter.Read,
        ["avatar"] = data.m_AvatarCenter.Read,
        ["shopdisplay"] = data.m_ShopDisplayCenter.Read,
        ["blackmarket"] = data.m_BlackMarketCenter.Read,
    };
}
