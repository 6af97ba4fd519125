namespace Zelko.Bake;

/// <summary>
/// Makes the purchases to which the village's tutorial leads after each of the first three levels, with no more than a win
/// is sure to bring. One that cannot be paid would leave the player with no way on.
/// </summary>
sealed class TutorialPurse(iGameData data)
{
    readonly CLevelUpWeapon forge = new(data);

    iDataCenter Save => data.m_DataCenter;

    public IEnumerable<string> FindFaults()
    {
        (int Hunt, string What, Func<bool> Buy)[] purchases =
        [
            (Tutorial.FirstHunt, $"weapon {Tutorial.Rifle}", CraftRifle),
            (Tutorial.SecondHunt, $"skill {Tutorial.Skill}", LearnSkill),
            (Tutorial.ThirdHunt, $"the second level of weapon {Tutorial.Crossbow}", UpgradeCrossbow),
        ];
        Save.CreateNewPlayer();
        foreach (var (hunt, what, buy) in purchases)
        {
            TakeRewards(hunt);
            if (!buy())
                return [$"gamelevel.xml: the tutorial cannot buy {what} after level {hunt}"];
        }
        return [];
    }

    void TakeRewards(int levelID)
    {
        if (data.GetGameLevelInfo(levelID) is not { } level)
            return;
        Save.AddGold(level.nRewardGold);
        level.ltRewardMaterial.ForEach(material => Save.AddMaterialNum(material.nID, Math.Max(material.nMinCount, 0)));
    }

    bool CraftRifle() => data.GetWeaponInfo(Tutorial.Rifle)?.m_nUnlockStageID <= Tutorial.FirstHunt && Forge(Tutorial.Rifle);

    bool LearnSkill() =>
        data.GetCharacterInfo(Save.CurCharID)?.ltCharacterPassiveSkill is [Tutorial.Skill, ..]
        && data.GetSkillInfo(Tutorial.Skill) is { nUnlockLevel: <= 1 } skill
        && skill.Get(1) is { } row && Pay(row.nPurchasePrice, row.isCrystalPurchase);

    /// <summary>The tutorial shows how to buy a missing material, but only for the first one of the list.</summary>
    bool UpgradeCrossbow()
    {
        if (data.GetWeaponInfo(Tutorial.Crossbow, 2)?.ltMaterials is not [int first, ..] || data.GetItemInfo(first, 1) is not { } material)
            return false;
        forge.CheckCanUpgrade(Tutorial.Crossbow);
        int missing = forge.m_ltLackofMaterial.Find(lack => lack.m_nMaterialID == first)?.m_nMaterialCount ?? 0;
        Save.AddMaterialNum(first, missing);
        return Pay(missing * material.nPurchasePrice, material.isCrystalPurchase) && Forge(Tutorial.Crossbow);
    }

    bool Forge(int weaponID)
    {
        if (!forge.CheckCanUpgrade(weaponID))
            return false;
        forge.Levelup();
        return true;
    }

    bool Pay(int price, bool inCrystals)
    {
        if (price > (inCrystals ? Save.Crystal : Save.Gold))
            return false;
        if (inCrystals)
            Save.AddCrystal(-price);
        else
            Save.AddGold(-price);
        return true;
    }
}
