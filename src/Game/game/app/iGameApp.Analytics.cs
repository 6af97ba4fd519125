/*
 * Turns game events into analytics records. A public method builds the info object for its event
 * and mostly hands it to Report, which adds the current character and logs it twice, while a
 * character purchase does its own logging. Levels and loadout are read from the save at the moment
 * of the call, so a caller must book a change there before reporting it. The text helpers give
 * null for an id without a name, and a null subject drops the event.
 */
namespace Zelko;

// Analytics events: ids become readable texts, and each event is logged under its subject and under a total.
public partial class iGameApp
{
    const string AllStages = "ALL Stage";
    const string AllLevels = "ALL Level";
    const string AllSkills = "ALL Skill";
    const string AllWeapons = "ALL Weapon";
    const string AllStones = "ALL Stone";
    const string EmptySlotText = "Empty";

    static CAnalyticsManager Analytics => CAnalyticsManager.GetInstance();

    int Progress => (int)Save.SceneProccess;

    public void Analytics_EnterStage(int nLevelID) => ReportStage(Analytics.EnterStage, nLevelID, Save.LatestLevel);

    public void Analytics_LoseStage(int nLevelID) => ReportStage(Analytics.LoseStage, nLevelID, Save.LatestLevel);

    public void Analytics_WinStage(int nLevelID) => ReportStage(Analytics.WinStage, nLevelID, Save.LatestLevel);

    /// <summary>
    /// Quitting reports 0 as the last stage, where the other stage events report the save's latest
    /// level.
    /// </summary>
    public void Analytics_QuitStage(int nLevelID) => ReportStage(Analytics.QuitStage, nLevelID, lastStage: 0);

    public void Analytics_CharRevive(int nLevelID) =>
        Report(Analytics.CharRevive, LevelText(nLevelID), AllLevels, WithLoadout(new CReviveInfo(), nLevelID));

    public void Analytics_PurchaseBullet(int nLevelID) =>
        Report(Analytics.PurchaseBullet, LevelText(nLevelID), AllLevels, new CPurchaseBulletInfo { sLevelID = LevelText(nLevelID) });

    public void Analytics_PurchaseSkill(int nSkillID) =>
        Report(Analytics.PurchaseSkill, SkillText(nSkillID), AllSkills, new CPurchaseSkillInfo { sSkillID = SkillText(nSkillID) });

    /// <summary>
    /// The level sent is the one that the save holds now, or 0 when LevelOf finds none.
    /// </summary>
    public void Analytics_UpgradeSkill(int nSkillID) => Report(Analytics.UpgradeSkill, SkillText(nSkillID), AllSkills,
        new CUpgradeSkillInfo { sSkillID = SkillText(nSkillID), sSkillLevel = $"{LevelOf(Save.GetPassiveSkill, nSkillID) ?? 0}" });

    public void Analytics_PurchaseWeapon(int nWeaponID) => Report(Analytics.PurchaseWeapon, WeaponText(nWeaponID), AllWeapons,
        new CPurchaseWeaponInfo { sWeaponID = WeaponText(nWeaponID), nLevelProccess = Progress });

    public void Analytics_UpgradeWeapon(int nWeaponID) => Report(Analytics.UpgradeWeapon, WeaponText(nWeaponID), AllWeapons,
        new CUpgradeWeaponInfo
        {
            sWeaponID = WeaponText(nWeaponID),
            sWeaponLevel = $"{LevelOf(Save.GetWeaponLevel, nWeaponID) ?? 0}",
            nLevelProccess = Progress,
        });

    public void Analytics_PurchaseStone(int nStoneID) => Report(Analytics.PurchaseStone, StoneText(nStoneID), AllStones,
        new CPurchaseStoneInfo { sStoneID = StoneText(nStoneID), nLevelProccess = Progress });

    public void Analytics_UpgradeStone(int nStoneID) => Report(Analytics.UpgradeStone, StoneText(nStoneID), AllStones,
        new CUpgradeStoneInfo
        {
            sStoneID = StoneText(nStoneID),
            sStoneLevel = $"{LevelOf(Save.GetEquipStone, nStoneID) ?? 0}",
            nLevelProccess = Progress,
        });

    /// <summary>
    /// Does not go through Report, which would overwrite sCharID with the character in play instead
    /// of the one bought. The name comes from the level 1 row; without it nothing is logged.
    /// </summary>
    public void Analytics_PurchaseChar(int nCharID)
    {
        if (IdText(nCharID, m_GameData.GetCharacterInfo(nCharID, 1)?.sName) is not { } character)
            return;

        var info = new CPurchaseCharInfo { sCharID = character, nLevelProccess = Progress };
        Analytics.PurchaseChar(character, info);
        Analytics.PurchaseChar("ALL Char", info);
    }

    /// <summary>
    /// An achievement that has no entry in the save gives a null subject, so Report logs nothing
    /// for it.
    /// </summary>
    public void Analytics_GainAchi(int nAchiID, int nStep)
    {
        string? achievement = Save.GetAchiData(nAchiID) != null ? IdText(nAchiID, m_GameData.GetAchievementInfo(nAchiID)?.sName) : null;
        Report(Analytics.GainAchi, achievement, "ALL Achi", new CAchiInfo { sAchiID = achievement, sAchiLevel = $"{nStep}" });
    }

    void ReportStage(Action<string, CEnterStageInfo> log, int levelID, int lastStage) =>
        Report(log, LevelText(levelID), AllStages, WithLoadout(new CEnterStageInfo { nLastStageArrive = lastStage }, levelID));

    /// <summary>
    /// Fills the fields that revive and stage events share, and returns the same object so that the
    /// call can stand inside an argument list.
    /// </summary>
    T WithLoadout<T>(T info, int levelID) where T : CReviveInfo
    {
        // A slot whose weapon yields no text still gets an entry, so positions in the array keep
        // matching the carry slots.
        info.arrWeaponID = [.. s_arrCarrySlot.Select(slot => WeaponText(Save.GetSelectWeapon(slot)) ?? EmptySlotText)];
        info.arrSkillID = [.. s_arrCarrySlot.Select(slot => SkillText(Save.GetSelectPassiveSkill(Save.CurCharID, slot)) ?? EmptySlotText)];
        info.sEquipStoneID = StoneText(Save.CurEquipStone) ?? EmptySlotText;
        info.sLevelID = LevelText(levelID);
        info.nLevelProccess = Progress;
        return info;
    }

    /// <summary>Adds the current character and logs the event twice; nothing when the subject or the character has no row.</summary>
    void Report<T>(Action<string, T> log, string? subject, string total, T info) where T : CCharEventInfo
    {
        // A character that is missing from the save or marked as not bought ends the report here,
        // before info is touched.
        if (subject == null || Save.GetCharacter(Save.CurCharID) is not { nLevel: not iDataCenter.NotBought } character)
            return;

        if (m_GameData.GetCharacterInfo(character.nID, character.nLevel) is not { } row)
            return;

        info.sCharID = IdText(character.nID, row.sName);
        info.sCharLevel = $"{character.nLevel}";
        // Both calls receive the same info object, so the record under the total matches the one
        // under the subject.
        log(subject, info);
        log(total, info);
    }

    /// <summary>
    /// Id 3 with the name Bow gives "3_Bow"; a null name gives null, which callers turn into
    /// "Empty" or into no event.
    /// </summary>
    static string? IdText(int id, string? name) => name == null ? null : $"{id}_{name}";

    string? LevelText(int id) => IdText(id, m_GameData.GetGameLevelInfo(id)?.sLevelName);

    string? WeaponText(int id) => IdText(id, HeldWeapon(id)?.sName);

    /// <summary>
    /// The name is taken from the row of the level in the save, or of level 0 when there is none;
    /// if that row is missing, the text is null.
    /// </summary>
    string? SkillText(int id) => IdText(id, m_GameData.GetSkillInfo(id, LevelOf(Save.GetPassiveSkill, id) ?? 0)?.sName);

    string? StoneText(int id) => IdText(id, m_GameData.GetItemInfo(id, LevelOf(Save.GetEquipStone, id) ?? 0)?.sName);
}
