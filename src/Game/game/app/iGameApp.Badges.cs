using Zelko.kwAchievementSystem;

namespace Zelko;

// The questions behind the menus' badges: is something new, affordable, or waiting to be claimed? The id -1 asks for any.
public partial class iGameApp
{
    const int AnyID = -1;

    static bool Holds(int id, IEnumerable<int> allIDs, Func<int, bool> test) => id == AnyID ? allIDs.Any(test) : test(id);

    public bool CheckWeaponSignState(int nSignState, int nWeaponID = AnyID) =>
        Holds(nWeaponID, m_GameData.m_WeaponCenter.GetData().Keys, id => LevelOf(Save.GetWeaponSign, id) == nSignState);

    public bool CheckAvatarSignState(int nSignState, int nAvatarID = AnyID) =>
        Holds(nAvatarID, m_GameData.m_AvatarCenter.GetData().Keys, id => LevelOf(Save.GetAvatarSign, id) == nSignState);

    public bool CheckCharacterSignState(int nSignState, int nCharacterID = AnyID) =>
        Holds(nCharacterID, m_GameData.m_CharacterCenter.GetData().Keys, id => LevelOf(Save.GetCharacterSign, id) == nSignState);

    public bool CheckSkillSignState(int nSignState, int nSkillID = AnyID)
    {
        var passives = SavedFixedCharacters().SelectMany(PassiveSkillsOf).Where(skill => skill.Get(1)?.nType == kSkillType.Passive);
        return Holds(nSkillID, passives.Select(skill => skill.nID), id => LevelOf(Save.GetSkillSign, id) == nSignState);
    }

    public bool CheckWeaponMaterialEnough(int nWeaponID = AnyID) =>
        Holds(nWeaponID, m_GameData.m_WeaponCenter.GetData().Keys, id => new CLevelUpWeapon().CheckCanUpgrade(id));

    public bool CheckAvatarMaterialEnough(int nAvatarID = AnyID) =>
        Holds(nAvatarID, m_GameData.m_AvatarCenter.GetData().Keys, id => new CLevelUpAvatar().CheckCanUpgrade(id));

    /// <summary>Stones have become avatar items, so there are none of the old kind to forge.</summary>
    public bool CheckEquipStoneMaterialEnough(int nEquip = AnyID) => false;

    public bool CheckCharacterMaterialEnough(int nCharacterID = AnyID) =>
        Holds(nCharacterID, m_GameData.m_CharacterCenter.GetData().Keys, CanBuyCharacter);

    bool CanBuyCharacter(int id) =>
        Save.GetCharacter(id) is { nLevel: iDataCenter.NotBought }
        && m_GameData.GetCharacterInfo(id) is { } row
        && CanPay(row.isCrystalPurchase, row.nPurchasePrice);

    public bool CheckSkillMaterialEnough(int nSkillID = AnyID) =>
        Holds(nSkillID, m_GameData.m_SkillCenter.GetDataSkillInfo().Keys, CanRaiseSkill);

    bool CanRaiseSkill(int id) =>
        LevelOf(Save.GetPassiveSkill, id) is { } level
        && m_GameData.GetSkillInfo(id, level == iDataCenter.NotBought ? 1 : level + 1) is { } next
        && CanPay(next.isCrystalPurchase, next.nPurchasePrice);

    bool CanPay(bool inCrystals, int price) => (inCrystals ? Save.Crystal : Save.Gold) >= price;

    /// <summary>Tells whether the reward of the highest step reached in any lasting achievement is still unclaimed.</summary>
    public bool CheckAchieveReward()
    {
        foreach (var progress in Save.GetAchiDataData().Values)
        {
            int stars = CAchievementManager.GetInstance().GetAchiStar(progress.nID);
            if (stars == 0 || m_GameData.GetAchievementInfo(progress.nID) is not { isDaily: false })
                continue;

            Log.Info($"{progress.nID} has {stars} stars");
            if (progress.IsGotReward(stars - 1))
                continue;

            Log.Info($"You has not take reward {stars - 1}");
            return true;
        }

        return false;
    }

    public bool CheckDailyAchieveReward() => Save.GetDailyTask().Exists(id =>
        m_GameData.GetAchievementInfo(id) is { isDaily: true, ltStep: [var goal, ..] }
        && Save.GetAchiData(id) is { } progress
        && !progress.IsGotReward(0)
        && progress.nCurValue >= goal.nStepPurpose);
}
