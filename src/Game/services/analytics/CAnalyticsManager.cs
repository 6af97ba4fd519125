using Parameters = (string Key, string? Value)[];

namespace Zelko;

/// <summary>Turns what happens in the game into analytics events, spelt as the service's reports know them.</summary>
public sealed class CAnalyticsManager
{
    /// <summary>The timed event that spans a run of a level.</summary>
    const string StageRun = "Fight_Normal_";

    public static CAnalyticsManager GetInstance() => Single<CAnalyticsManager>.Instance;

    public void Initialize(string sAppKey) => AnalyticsPlugin.StartSession(sAppKey);

    /// <summary>The session ends with the process, so there is nothing to release.</summary>
    public void Destroy()
    {
    }

    public void EnterApp() => AnalyticsPlugin.logEvent("EnterApp");

    public void EnterStage(string sLevelID, CEnterStageInfo info) =>
        AnalyticsPlugin.logEvent(StageRun + sLevelID, [.. Stage(info, "stageid"), LastStage(info)], timed: true);

    public void LoseStage(string sLevelID, CEnterStageInfo info) =>
        EndStage("Fight_Lose_", sLevelID, [.. Stage(info, "stageid"), LastStage(info)]);

    public void WinStage(string sLevelID, CEnterStageInfo info) =>
        EndStage("Fight_Win_", sLevelID, [.. Stage(info, "stage"), LastStage(info)]);

    public void QuitStage(string sLevelID, CEnterStageInfo info) => EndStage("Fight_Quit_", sLevelID, Stage(info, "stage"));

    public void CharRevive(string sLevelID, CReviveInfo info) =>
        AnalyticsPlugin.logEvent("Death_Alert_Item_" + sLevelID, Stage(info, "stage"));

    public void PurchaseSkill(string sSkillID, CPurchaseSkillInfo info) =>
        Report("Shop_BuySkill_" + sSkillID, info, ("skillid", info.sSkillID));

    public void UpgradeSkill(string sSkillID, CUpgradeSkillInfo info) =>
        Report("Shop_UpgradeSkill_" + sSkillID, info, ("skillid", info.sSkillID), ("skilllevel", info.sSkillLevel));

    public void PurchaseWeapon(string sWeaponID, CPurchaseWeaponInfo info) =>
        Report("Shop_BuyWeapon", info, ("weaponid", info.sWeaponID), Progress(info.nLevelProccess));

    public void UpgradeWeapon(string sWeaponID, CUpgradeWeaponInfo info) => Report("Shop_UpgradeWeapon_" + sWeaponID, info,
        ("weaponid", info.sWeaponID), ("weaponlevel", info.sWeaponLevel), Progress(info.nLevelProccess));

    public void PurchaseStone(string sStoneID, CPurchaseStoneInfo info) =>
        Report("Shop_BuyStone_" + sStoneID, info, ("stone", info.sStoneID), Progress(info.nLevelProccess));

    public void UpgradeStone(string sStoneID, CUpgradeStoneInfo info) => Report("Shop_UpgradeStone_" + sStoneID, info,
        ("stone", info.sStoneID), ("stonelevel", info.sStoneLevel), Progress(info.nLevelProccess));

    public void PurchaseChar(string sCharID, CPurchaseCharInfo info) =>
        AnalyticsPlugin.logEvent("Shot_BuyAvatar_" + sCharID, [("charid", info.sCharID), Progress(info.nLevelProccess)]);

    public void PurchaseBullet(string sLevelID, CPurchaseBulletInfo info) =>
        Report("Shot_BuyAmmo_" + sLevelID, info, ("stage", info.sLevelID));

    public void ConsumeGold(kConsumeType type) => AnalyticsPlugin.logEvent("Shop_Gold", type.ToString(), "ConsumeType");

    public void ConsumeCrystal(kConsumeType type) => AnalyticsPlugin.logEvent("Shop_vCrystal", type.ToString(), "ConsumeType");

    public void GainAchi(string sAchiID, CAchiInfo info) =>
        Report("Achi_Gain_" + sAchiID, info, ("achiid", info.sAchiID), ("achilevel", info.sAchiLevel));

    static void Report(string name, CCharEventInfo info, params Parameters more) =>
        AnalyticsPlugin.logEvent(name, [.. Character(info), .. more]);

    static void EndStage(string name, string sLevelID, Parameters parameters)
    {
        AnalyticsPlugin.logEvent(name + sLevelID, parameters);
        AnalyticsPlugin.endTimedEvent(StageRun + sLevelID);
    }

    static Parameters Stage(CReviveInfo info, string levelKey) =>
    [
        .. Character(info), .. IdList("weapon", info.arrWeaponID), .. IdList("skill", info.arrSkillID),
        ("stone", info.sEquipStoneID), (levelKey, info.sLevelID), Progress(info.nLevelProccess),
    ];

    static Parameters Character(CCharEventInfo info) => [("charid", info.sCharID), ("charlevel", info.sCharLevel)];

    static Parameters IdList(string key, string[]? ids) => string.Join(',', ids ?? []) is { Length: > 0 } joined ? [(key, joined)] : [];

    static (string, string?) Progress(int progress) => ("stageproccess", progress.ToString());

    static (string, string?) LastStage(CEnterStageInfo info) => ("laststagearrive", info.nLastStageArrive.ToString());
}
