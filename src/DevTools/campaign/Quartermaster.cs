namespace Zelko;

/// <summary>What keeps a kit from being whole: gold, or else a material that gold does not buy.</summary>
public readonly record struct Shortfall(string Thing, int? MaterialID = null);

/// <summary>Does a player's errands: buys the expected kit with gold alone, packs it and keeps room in the stash.</summary>
public sealed class Quartermaster(iGameData data)
{
    const int BladeSlot = 0, BossGunSlot = 1, CrowdGunSlot = 2;

    /// <summary>The room that is kept for the next hunt's loot.</summary>
    const int FreeRoom = 60;

    readonly CLevelUpWeapon m_Forge = new(data);
    readonly CLevelUpAvatar m_Armoury = new(data);

    /// <summary>All the gold that has gone into the kit.</summary>
    public long Spent { get; private set; }

    iDataCenter Save => data.m_DataCenter;

    /// <summary>Comes as near to a level's kit as purse and stash allow, and tells what stood in the way first.</summary>
    public Shortfall? Outfit(int levelID)
    {
        if (data.GetGameLevelInfo(levelID) is not { } level)
            return null;

        var kit = new ExpectedKit(data, level, Save.CurCharID);
        Shortfall?[] shortfalls =
        [
            .. kit.Weapons.Select(piece => Forge(m_Forge, Save.GetWeaponData(), piece, data.GetWeaponInfo)),
            .. kit.Passives.Select(Learn),
            .. kit.Wearables.Select(piece => Forge(m_Armoury, Save.GetAvatarData(), piece, data.m_AvatarCenter.Get)),
        ];
        Pack(kit);
        MakeRoom(levelID);
        return Array.Find(shortfalls, shortfall => shortfall != null);
    }

    /// <summary>Buys level after level, each with the materials that it lacks, until one cannot be paid.</summary>
    Shortfall? Forge(LevelUp forge, Dictionary<int, int> owned, KitPiece piece, Func<int, int, UpgradeRow?> rowOf)
    {
        // A level that no table knows counts as not bought.
        if (owned.GetValueOrDefault(piece.ID) < 1)
            owned[piece.ID] = iDataCenter.NotBought;

        for (int step = Math.Max(owned[piece.ID], 0) + 1; step <= piece.Level; step++)
        {
            forge.CheckCanUpgrade(piece.ID);
            var row = rowOf(piece.ID, step)!;
            var lacks = forge.m_ltLackofMaterial.ConvertAll(lack => (Lack: lack, Item: data.GetItemInfo(lack.m_nMaterialID, 1)));
            if (lacks.Find(each => each.Item is not { isCrystalPurchase: false }).Lack is { } unbought)
                return new($"level {step} of {piece.ID}", unbought.m_nMaterialID);

            int extras = lacks.Sum(each => each.Item!.nPurchasePrice * each.Lack.m_nMaterialCount);
            if (row.isCrystalPurchase || extras + row.nPurchasePrice > Save.Gold)
                return new($"level {step} of {piece.ID}");

            Save.AddGold(-extras);
            forge.m_ltLackofMaterial.ForEach(lack => Save.AddMaterialNum(lack.m_nMaterialID, lack.m_nMaterialCount));
            forge.Levelup();
            Spent += extras + row.nPurchasePrice;
        }
        return null;
    }

    /// <summary>A skill for which the hunter is still too young is no shortfall: it comes with the next hunts.</summary>
    Shortfall? Learn(KitPiece piece)
    {
        var skill = data.GetSkillInfo(piece.ID)!;
        if (Save.GetCharacter(Save.CurCharID)?.nLevel < skill.nUnlockLevel)
            return null;

        for (int step = Math.Max(Save.GetPassiveSkillData().GetValueOrDefault(piece.ID), 0) + 1; step <= piece.Level; step++)
        {
            var row = skill.Get(step)!;
            if (row.isCrystalPurchase || row.nPurchasePrice > Save.Gold)
                return new($"level {step} of skill {piece.ID}");

            Save.AddGold(-row.nPurchasePrice);
            Save.SetPassiveSkill(piece.ID, step);
            Spent += row.nPurchasePrice;
        }
        return null;
    }

    void Pack(ExpectedKit kit)
    {
        foreach (int id in Owned(kit.Weapons, Save.GetWeaponData()))
            Carry(id);
        foreach (int id in Owned(kit.Wearables, Save.GetAvatarData()))
            PlaceOf(data.m_AvatarCenter.Get(id)!.m_nType) = id;
        foreach (var (slot, id) in Owned(kit.Passives, Save.GetPassiveSkillData()).Index())
            if (!Save.HasSelectPassiveSkill(Save.CurCharID, id))
                Save.SetSelectPassiveSkill(Save.CurCharID, slot, id);
    }

    static IEnumerable<int> Owned(IEnumerable<KitPiece> pieces, Dictionary<int, int> levels) =>
        pieces.Select(piece => piece.ID).Where(id => levels.GetValueOrDefault(id) > 0);

    void Carry(int weaponID)
    {
        int slot = data.GetWeaponInfo(weaponID, 1)!.nType switch
        {
            kWeaponType.Melee => BladeSlot,
            kWeaponType.AutoRifle or kWeaponType.Crossbow => BossGunSlot,
            _ => CrowdGunSlot,
        };

        // Until there is a gun for crowds, the gun before stays as the spare; and no gun is carried twice.
        int before = Save.GetSelectWeapon(slot), other = BossGunSlot + CrowdGunSlot - slot;
        if (slot != BladeSlot && before != weaponID
            && Save.GetSelectWeapon(other) is var spare && (spare == iDataCenter.EmptySlot || spare == weaponID))
            Save.SetSelectWeapon(other, before);
        Save.SetSelectWeapon(slot, weaponID);
    }

    ref int PlaceOf(int part)
    {
        switch (part)
        {
            case kAvatarPart.Head: return ref Save.AvatarHead;
            case kAvatarPart.Upper: return ref Save.AvatarUpper;
            case kAvatarPart.Lower: return ref Save.AvatarLower;
            case kAvatarPart.Wrist: return ref Save.AvatarWrist;
            case kAvatarPart.Neck: return ref Save.AvatarNeck;
            default: return ref Save.AvatarStone;
        }
    }

    /// <summary>Sells what the recipes from this level on need least.</summary>
    public void MakeRoom(int levelID)
    {
        int rank = data.GetGameLevelInfo(levelID)?.nRank ?? 0;
        int excess = Math.Min(Save.StashCount + FreeRoom - Save.StashCountMax, Save.StashCount);
        if (excess <= 0)
            return;

        var needs = Recipes().Where(row => row.nRank >= rank)
            .SelectMany(row => row.ltMaterials.Zip(row.ltMaterialsCount))
            .AggregateBy(need => need.First, 0, (sum, need) => sum + need.Second).ToDictionary();
        for (; excess > 0; excess--)
        {
            int material = Save.GetMaterialData()
                .Where(heap => heap.Value > 0).MaxBy(heap => heap.Value - needs.GetValueOrDefault(heap.Key)).Key;
            Save.AddMaterialNum(material, -1);
            Save.AddGold(data.GetItemInfo(material, 1)?.nSellPrice ?? 0);
        }
    }

    IEnumerable<UpgradeRow> Recipes() =>
    [
        .. data.m_WeaponCenter.GetData().Values.SelectMany(weapon => weapon.m_dictWeaponLvlInfo.Values),
        .. data.m_AvatarCenter.GetData().Values.SelectMany(part => part.m_dictAvatarInfoLevel.Values),
    ];
}
