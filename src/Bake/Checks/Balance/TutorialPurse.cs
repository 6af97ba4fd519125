namespace Zelko.Bake;

/// <summary>
/// Makes the purchases to which the village's tutorial leads after each of the first three levels, with no more than a win
/// is sure to bring. One that cannot be paid would leave the player with no way on.
/// </summary>
sealed class TutorialPurse(iGameData data)
{
    const int FirstLevel = 1001;
    const int Rifle = 4, Crossbow = 1;
    const int FirstPassiveSkill = 1001;

    readonly CLevelUpWeapon forge = new(data);

    iDataCenter Save => data.m_DataCenter;

    public IEnumerable<string> FindFaults()
    {
        (string What, Func<bool> Buy)[] purchases =
        [
            ($"weapon {Rifle}", CraftRifle),
            ($"skill {FirstPassiveSkill}", LearnSkill),
            ($"the second level of weapon {Crossbow}", UpgradeCrossbow),
        ];
        Save.CreateNewPlayer();
        foreach (var (index, (what, buy)) in purchases.Index())
        {
            TakeRewards(FirstLevel + index);
            if (!buy())
                return [$"gamelevel.xml: the tutorial cannot buy {what} after level {FirstLevel + index}"];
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

    bool CraftRifle() => data.GetWeaponInfo(Rifle)?.m_nUnlockStageID <= FirstLevel && Forge(Rifle);

    bool LearnSkill() =>
        data.GetCharacterInfo(Save.CurCharID)?.ltCharacterPassiveSkill is [FirstPassiveSkill, ..]
        && data.GetSkillInfo(FirstPassiveSkill) is { nUnlockLevel: <= 1 } skill
        && skill.Get(1) is { } row && Pay(row.nPurchasePrice, row.isCrystalPurchase);

    /// <summary>The tutorial shows how to buy a missing material, but only for the first one of the list.</summary>
    bool UpgradeCrossbow()
    {
        if (data.GetWeaponInfo(Crossbow, 2)?.ltMaterials is not [int first, ..] || data.GetItemInfo(first, 1) is not { } material)
            return false;
        forge.CheckCanUpgrade(Crossbow);
        int missing = forge.m_ltLackofMaterial.Find(lack => lack.m_nMaterialID == first)?.m_nMaterialCount ?? 0;
        Save.AddMaterialNum(first, missing);
        return Pay(missing * material.nPurchasePrice, material.isCrystalPurchase) && Forge(Crossbow);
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
