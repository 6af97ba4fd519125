namespace Zelko;

/// <summary>Stands in for the forge and the camp: spends gold on the weapons that the levels recommend, and packs them.</summary>
public sealed class Quartermaster(iGameData data)
{
    const int MeleeSlot = 0;

    /// <summary>What is not asked for is bought only with this share of the purse, so that the next recommendation can be paid.</summary>
    const float SpareShare = 0.4f;

    readonly CLevelUpWeapon m_Forge = new(data);

    iDataCenter Save => data.m_DataCenter;

    public void Outfit(int levelID)
    {
        BuyRecommended(levelID);
        for (int slot = iMacroDefine.CarryWeaponMax - 1; slot >= 0; slot--)
            Improve(Save.GetSelectWeapon(slot), (int)(Save.Gold * SpareShare));
    }

    /// <summary>Comes as near to the weapon that a level recommends as the purse allows, and packs it; false when it falls short.</summary>
    public bool BuyRecommended(int levelID)
    {
        if (data.GetGameLevelInfo(levelID) is not { m_nRecommandType: kRecommandType.Weapon } level)
            return true;
        while (LevelOf(level.m_nRecommandID) < level.m_nRecommandLevel && Improve(level.m_nRecommandID, Save.Gold)) { }
        Carry(level.m_nRecommandID);
        return LevelOf(level.m_nRecommandID) >= level.m_nRecommandLevel;
    }

    /// <summary>The level of an owned weapon; 0 for any other.</summary>
    public int LevelOf(int weaponID) => Math.Max(Save.GetWeaponData().GetValueOrDefault(weaponID), 0);

    /// <summary>Buys a weapon's next level, and the materials that are missing for it, if all that is within the budget.</summary>
    bool Improve(int weaponID, int budget)
    {
        if (data.GetWeaponInfo(weaponID, LevelOf(weaponID) + 1) is not { isCrystalPurchase: false } next)
            return false;
        int owned = LevelOf(weaponID);
        m_Forge.CheckCanUpgrade(weaponID);
        var missing = m_Forge.m_ltLackofMaterial
            .ConvertAll(lack => (Item: data.GetItemInfo(lack.m_nMaterialID, 1), Count: lack.m_nMaterialCount));
        if (missing.Exists(lack => lack.Item is not { isCrystalPurchase: false }))
            return false;
        int materialsPrice = missing.Sum(lack => lack.Item!.nPurchasePrice * lack.Count);
        if (materialsPrice + next.nPurchasePrice > budget)
            return false;

        Save.AddGold(-materialsPrice);
        m_Forge.m_ltLackofMaterial.ForEach(lack => Save.AddMaterialNum(lack.m_nMaterialID, lack.m_nMaterialCount));
        m_Forge.Levelup();
        return LevelOf(weaponID) > owned;
    }

    /// <summary>A gun goes into the first gun slot, from which the hunter draws, and the gun that was there into the second.</summary>
    void Carry(int weaponID)
    {
        if (data.GetWeaponInfo(weaponID, LevelOf(weaponID)) is not { } weapon)
            return;
        int slot = weapon.nType == kWeaponType.Melee ? MeleeSlot : MeleeSlot + 1;
        if (slot != MeleeSlot && Save.GetSelectWeapon(slot) != weaponID)
            Save.SetSelectWeapon(slot + 1, Save.GetSelectWeapon(slot));
        Save.SetSelectWeapon(slot, weaponID);
    }
}
