/*
 * Holds one object for each definition table plus the player's save, and answers lookups by
 * passing the id, and where needed the level, to the table concerned. The tables are created with
 * the registry but filled only by Load or LoadTables, so lookups are meaningful only after that.
 * Load reads the tables before the save. WithCopyOfSave gives a second registry that shares the
 * tables and differs only in its save.
 */
using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>The registry of all definition tables and of the player's save; a lookup gives null for what a table lacks.</summary>
public partial class iGameData
{
    /// <summary>
    /// Property initialisers run before this body, so the save receives a registry whose table
    /// objects exist but are not loaded yet; it can keep the reference but must not expect rows.
    /// </summary>
    public iGameData() => m_DataCenter = new iDataCenter(this);

    public iWeaponCenter m_WeaponCenter { get; } = new();
    public iBuffCenter m_BuffCenter { get; } = new();
    /// <summary>
    /// Filled in two steps, from "skillmonster" and "skillplayer"; when one fails, the other still
    /// runs.
    /// </summary>
    public iSkillCenter m_SkillCenter { get; } = new();
    /// <summary>
    /// LoadTables parses this table on another thread and waits for it only at its end, so no
    /// loading step in between may look up a monster.
    /// </summary>
    public iMobCenter m_MobCenter { get; } = new();
    public iMGCenter m_MGCenter { get; } = new();
    public iGameLevelCenter m_GameLevelCenter { get; } = new();
    /// <summary>
    /// Loads without a table name and outside LoadTable, so AddConfigInfo is not told of it; the
    /// same holds for m_BattleGroupCenter and m_IAPCenter.
    /// </summary>
    public iBehaviorCenter m_BehaviorCenter { get; } = new();
    public iAICenter m_AICenter { get; } = new();
    public iTaskCenter m_TaskCenter { get; } = new();
    public iItemCenter m_ItemCenter { get; } = new();

    /// <summary>Null unless somebody loads recipes: the game ships none.</summary>
    public iRecipeCenter? m_RecipeCenter { get; set; }
    public iCharacterCenter m_CharacterCenter { get; } = new();
    public iBattleGroupCenter m_BattleGroupCenter { get; } = new();
    public iDropGroupCenter m_DropGroupCenter { get; } = new();
    public iLoadTipCenter m_LoadTipCenter { get; } = new();
    public iIAPCenter m_IAPCenter { get; } = new();
    public iAchievementCenter m_AchievementCenter { get; } = new();
    public iDailyTaskCenter m_DailyTaskCenter { get; } = new();
    public iDailyRewardCenter m_DailyRewardCenter { get; } = new();
    public iStashCapacityCenter m_StashCapacityCenter { get; } = new();
    public iTitleCenter m_TitleCenter { get; } = new();
    public iHunterCenter m_HunterCenter { get; } = new();
    public iHunterLevelCenter m_HunterLevelCenter { get; } = new();
    /// <summary>
    /// The setter exists for WithCopyOfSave, which must replace the save in the clone after
    /// cloning.
    /// </summary>
    public iDataCenter m_DataCenter { get; private set; }
    /// <summary>
    /// A copy from WithCopyOfSave shares this object, so a change made through either registry
    /// shows in both.
    /// </summary>
    public iDataCenterNet m_DataCenterNet { get; } = new();
    public iAvatarCenter m_AvatarCenter { get; } = new();
    public iShopDisplayCenter m_ShopDisplayCenter { get; } = new();
    public iBlackMarketCenter m_BlackMarketCenter { get; } = new();

    /// <summary>The same tables with a save of their own, on which purchases can be tried out.</summary>
    public iGameData WithCopyOfSave()
    {
        // The clone is shallow and runs no constructor: each table property refers to the same
        // object as before. A row changed through the copy would therefore change here too.
        var copy = (iGameData)MemberwiseClone();
        // Until this line the clone still points to the real save. CopyFor receives the clone, not
        // this registry, just as the constructor passes its own instance.
        copy.m_DataCenter = m_DataCenter.CopyFor(copy);
        return copy;
    }

    public iTaskCenter GetTaskCenter() => m_TaskCenter;
    public iDataCenter GetDataCenter() => m_DataCenter;
    public iDataCenterNet GetDataCenterNet() => m_DataCenterNet;
    public iCharacterCenter GetCharacterCenter() => m_CharacterCenter;
    public iWeaponCenter GetWeaponCenter() => m_WeaponCenter;
    public iSkillCenter GetSkillCenter() => m_SkillCenter;
    public iItemCenter GetItemCenter() => m_ItemCenter;
    public iBattleGroupCenter GetBattleGroupCenter() => m_BattleGroupCenter;
    public iGameLevelCenter GetGameLevelCenter() => m_GameLevelCenter;
    public iStashCapacityCenter GetStashCapacityCenter() => m_StashCapacityCenter;
    public iAchievementCenter GetAchievementCenter() => m_AchievementCenter;
    public iDailyRewardCenter GetDailyRewardCenter() => m_DailyRewardCenter;
    public iDailyTaskCenter GetDailyTaskCenter() => m_DailyTaskCenter;

    public CCharacterInfo? GetCharacterInfo(int nID) => m_CharacterCenter.Get(nID);
    public CCharacterInfoLevel? GetCharacterInfo(int nID, int nLevel) => m_CharacterCenter.Get(nID, nLevel);
    public CWeaponInfo? GetWeaponInfo(int nID) => m_WeaponCenter.Get(nID);
    public CWeaponInfoLevel? GetWeaponInfo(int nID, int nLevel) => m_WeaponCenter.Get(nID, nLevel);
    public CBuffInfo? GetBuffInfo(int nID) => m_BuffCenter.GetBuffInfo(nID);
    public CSkillInfo? GetSkillInfo(int nID) => m_SkillCenter.GetSkillInfo(nID);
    public CSkillInfoLevel? GetSkillInfo(int nID, int nLevel) => m_SkillCenter.GetSkillInfo(nID, nLevel);
    public CSkillComboInfo? GetSkillComboInfo(int nComboID) => m_SkillCenter.GetSkillComboInfo(nComboID);
    public CMobInfoLevel? GetMobInfo(int nID, int nLevel) => m_MobCenter.Get(nID, nLevel);
    public Node? GetBehavior(int nID) => m_BehaviorCenter.GetBehavior(nID);
    public CAIInfo? GetAIInfo(int nID) => m_AICenter.GetAIInfo(nID);
    public CAIManagerInfo? GetAIManagerInfo(int nID) => m_AICenter.GetAIManagerInfo(nID);
    public WaveInfo? GetWaveInfo(int nID) => m_MGCenter.Get(nID);
    public GameLevelInfo? GetGameLevelInfo(int nID) => m_GameLevelCenter.Get(nID);
    public GameLevelGroupInfo? GetGameLevelGroupInfo(int nID) => m_GameLevelCenter.GetGroupInfo(nID);
    public CTaskInfo? GetTaskInfo(int nID) => m_TaskCenter.Get(nID);
    public CItemInfo? GetItemInfo(int nID) => m_ItemCenter.Get(nID);
    public CItemInfoLevel? GetItemInfo(int nID, int nLevel) => m_ItemCenter.Get(nID, nLevel);
    /// <summary>
    /// Without a recipe table the result is null for every id, so a caller cannot tell that case
    /// from an unknown id.
    /// </summary>
    public CRecipeInfo? GetRecipeInfo(int nID) => m_RecipeCenter?.Get(nID);
    public CDropGroupInfo? GetDropGrouInfo(int nID) => m_DropGroupCenter.Get(nID);
    public CLoadTipInfo? GetLoadTipInfoRandom() => m_LoadTipCenter.GetRandom();
    /// <summary>
    /// Levels count from 1 and the table's keys from 0: level 1 asks for entry 0, level 5 for entry
    /// 4.
    /// </summary>
    public CStashCapacity? GetStashCapacity(int nLevel) => m_StashCapacityCenter.Get(nLevel - 1);
    public CCrystal2GoldInfo? GetCrystal2GoldInfo(int nID) => m_IAPCenter.GetCrystal2GoldInfo(nID);
    public CAchievementInfo? GetAchievementInfo(int nID) => m_AchievementCenter.Get(nID);
}
