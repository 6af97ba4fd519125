namespace Zelko;

// The forge's catalogue: its items with all their levels, what unlocks them, and their badges.
public sealed partial class VUIDataServer
{
    static void FillMaterialCache()
    {
        Mapping.ClearMaterial();
        Mapping.ClearMaterialCount();
        foreach (var row in m_GameData.m_ItemCenter.GetData().Values.Select(item => item.Get(1)).OfType<CItemInfoLevel>())
        {
            Mapping.SetMaterial(row.nID, row.Quality(), row.sName, row.Price());
            Mapping.SetMaterialCount(row.nID, HeldCount(row.nID));
        }
    }

    VUIWeaponInfo ListForgeItems()
    {
        var catalogue = new VUIWeaponInfo();
        AddWeaponAttribute(catalogue, Shelves.m_ltWeapon_Melee, WeaponType.CloseWeapon, kShopWeaponCategory.Melee);
        AddWeaponAttribute(catalogue, Shelves.m_ltWeapon_Bow, WeaponType.Crossbow, kShopWeaponCategory.Crossbow);
        AddWeaponAttribute(catalogue, Shelves.m_ltWeapon_Autorifle, WeaponType.MachineGun, kShopWeaponCategory.AutoRifle);
        AddWeaponAttribute(catalogue, Shelves.m_ltWeapon_Holdgun, WeaponType.LiquidFireGun, kShopWeaponCategory.HoldGun);
        AddWeaponAttribute(catalogue, Shelves.m_ltWeapon_Shotgun, WeaponType.ViolenceGun, kShopWeaponCategory.ShotGun);
        AddWeaponAttribute(catalogue, Shelves.m_ltWeapon_Rocket, WeaponType.RPG, kShopWeaponCategory.Rocket);
        AddAvatarAttribute(catalogue, Shelves.m_ltAvatar_Armor, kShopWeaponCategory.Armor);
        AddAvatarAttribute(catalogue, Shelves.m_ltAvatar_Accessory, kShopWeaponCategory.Accessory);

        if (Mapping.GetNewHelpState() == NewHelpState.Help02_ClickOpenWeaponMake)
            catalogue.SetLinkInfo(kShopWeaponCategory.AutoRifle, Tutorial.Rifle);
        if (Mapping.GetNewHelpState() == NewHelpState.Help22_ClickOpenWeaponUpgrade)
            catalogue.SetLinkInfo(kShopWeaponCategory.Crossbow, Tutorial.Crossbow);
        return catalogue;
    }

    public void AddWeaponAttribute(
        VUIWeaponInfo vuiweaponinfo, List<int> ltWeaponList, WeaponType nWeaponType, kShopWeaponCategory nCategory)
    {
        foreach (var weapon in ltWeaponList.Select(id => m_GameData.GetWeaponInfo(id)).OfType<CWeaponInfo>())
        {
            if (weapon.Get(1) is not { } first)
                continue;

            var item = new VUIWeaponAttributeInfo();
            var levels = m_DataCenter.GetWeaponData();
            int level = levels.GetValueOrDefault(weapon.nID, iDataCenter.NotBought);
            string? condition = UnlockCondition(weapon.nID, levels, weapon.m_nUnlockStageID, weapon.m_nUnlockHunterLvl);
            float discount = DiscountOf(kDiscountType.Weapon, weapon.nID);
            item.Init(nWeaponType, weapon.nID, level, first.sName, first.isCrystalPurchase, condition == null, condition ?? "", discount);
            foreach (var (number, row) in weapon.m_dictWeaponLvlInfo)
                item.AddWeaponInfo(number, DescribeWeaponLevel(row));
            Shelve(vuiweaponinfo, nCategory, item);
        }
    }

    public void AddAvatarAttribute(VUIWeaponInfo vuiweaponinfo, List<int> ltArmorList, kShopWeaponCategory nCategory)
    {
        foreach (var part in ltArmorList.Select(id => m_GameData.m_AvatarCenter.Get(id)).OfType<CAvatarInfo>())
        {
            if (part.Get(1) is not { } first)
                continue;

            var item = new VUIWeaponAttributeInfo { m_sIcon = part.m_sIcon };
            var levels = m_DataCenter.GetAvatarData();
            int level = levels.GetValueOrDefault(part.m_nID, iDataCenter.NotBought);
            string? condition = UnlockCondition(part.m_nID, levels, part.m_nUnlockStageID, part.m_nUnlockHunterLvl);
            float discount = DiscountOf(kDiscountType.Avatar, part.m_nID);
            item.Init(part.Kind(), part.m_nID, level, part.m_sName, first.isCrystalPurchase, condition == null, condition ?? "", discount);
            foreach (var (number, row) in part.m_dictAvatarInfoLevel)
                item.AddWeaponInfo(number, DescribeLevel(row, defence: row.LeadingProperty(kProEnum.Protect)));
            Shelve(vuiweaponinfo, nCategory, item);
        }
    }

    /// <summary>What only the black market sells is raised here, but not made.</summary>
    static bool IsShelved(int id, Dictionary<int, int> levels) => Owns(levels, id) || !Shelves.IsInSellInBlack(id);

    static void Shelve(VUIWeaponInfo catalogue, kShopWeaponCategory category, VUIWeaponAttributeInfo item)
    {
        if (!IsShelved(item.m_nID, item.IsWeapon() ? m_DataCenter.GetWeaponData() : m_DataCenter.GetAvatarData()))
            return;

        catalogue.AddItem(category, item);
        if (item.m_nID == m_GameState.m_nLinkWeapon)
            catalogue.SetLinkInfo(category, item.m_nID);
    }

    static VUIWeaponLevelInfo DescribeWeaponLevel(CWeaponInfoLevel row)
    {
        var level = DescribeLevel(row);
        level.m_nDamage = (int)MathF.Floor(row.fDamage);
        level.m_fShootRate = row.fShootSpeed;
        level.m_fDPS = row.CalcDPS();
        level.m_nCapcity = row.nCapacity;
        level.m_fBlastRadius = row.BlastRadius();
        level.m_nKnockBack = row.Effects(kSkillFunc.BeatBack).LastOrDefault().Y;
        return level;
    }

    static VUIWeaponLevelInfo DescribeLevel(UpgradeRow row, int defence = 0) => new()
    {
        m_Price = row.Price(),
        m_ltGoodsNeed = [.. row.ltMaterials.Zip(row.ltMaterialsCount, (id, count) => new VUIGoodsNeedInfo(id, count))],
        m_sLevelupDesc = row.sLevelUpDesc,
        m_sDesc = row.sDesc,
        m_nDefence = defence,
    };

    /// <summary>What the player must still do to unlock an item, either of which is enough; null when it is unlocked.</summary>
    static string? UnlockCondition(int id, Dictionary<int, int> levels, int stage, int hunterLevel)
    {
        // The save lists what has been unlocked. A defeat with friends can take a hunter level, but nothing that it has brought.
        if (levels.ContainsKey(id) || (stage, hunterLevel) == (0, 0) || App.IsReached(stage, hunterLevel))
            return null;

        List<string> ways = [];
        if (HuntName(stage) is { } hunt)
            ways.Add($"COMPLETE STAGE {hunt}");

        // Whoever hunts alone knows no ladder, and would take its level for that of their hunter, which is twice as high.
        if (hunterLevel > 0 && (m_DataCenter.HunterLvl > 1 || ways.Count == 0))
            ways.Add($"REACH HUNTER LV {hunterLevel}");
        return ways.Count == 0 ? "" : string.Join(" OR ", ways) + " TO UNLOCK";
    }

    /// <summary>The badge of every item. An item that costs crystals is never pointed out as affordable, and no discount counts.</summary>
    public Dictionary<int, NewMarkType> GetMarkDataForge()
    {
        Dictionary<int, NewMarkType> marks = [];
        foreach (int id in Shelves.GetRangeList().Concat(Shelves.m_ltWeapon_Melee))
            if (m_GameData.GetWeaponInfo(id) is { } weapon)
                marks[id] = MarkOf(
                    App.CheckWeaponSignState(kSignState.NeverLookWhenUnlock, id),
                    weapon.Get(1) is not { isCrystalPurchase: true } && CanForge(weapon));

        foreach (int id in Shelves.m_ltAvatar_Armor.Concat(Shelves.m_ltAvatar_Accessory))
            if (m_GameData.m_AvatarCenter.Get(id) is { } part)
                marks[id] = MarkOf(
                    App.CheckAvatarSignState(kSignState.NeverLookWhenUnlock, id),
                    part.Get(1) is not { isCrystalPurchase: true } && CanForge(part));
        return marks;
    }

    static bool CanForge(CWeaponInfo weapon) => App.CheckWeaponMaterialEnough(weapon.nID) && IsOnOffer(weapon);

    static bool CanForge(CAvatarInfo part) => App.CheckAvatarMaterialEnough(part.m_nID) && IsOnOffer(part);

    static bool IsOnOffer(CWeaponInfo weapon) =>
        IsOnOffer(weapon.nID, m_DataCenter.GetWeaponData(), weapon.m_nUnlockStageID, weapon.m_nUnlockHunterLvl);

    static bool IsOnOffer(CAvatarInfo part) =>
        IsOnOffer(part.m_nID, m_DataCenter.GetAvatarData(), part.m_nUnlockStageID, part.m_nUnlockHunterLvl);

    /// <summary>Whether the smith would take an item on: it is owned, or it is unlocked and his to make.</summary>
    static bool IsOnOffer(int id, Dictionary<int, int> levels, int stage, int hunterLevel) =>
        IsShelved(id, levels) && UnlockCondition(id, levels, stage, hunterLevel) == null;
}
