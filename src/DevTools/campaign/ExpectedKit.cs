namespace Zelko;

/// <summary>One thing of a kit, at the level that is wanted of it.</summary>
public readonly record struct KitPiece(int ID, int Level);

/// <summary>
/// What a hunter is meant to bring to a level, and what the monsters are tuned against: of each kind the newest thing that the forge
/// offers, at the level that is made for the level's rank.
/// </summary>
public sealed class ExpectedKit
{
    static readonly int[] Blades = [kWeaponType.Melee];
    static readonly int[] BossGuns = [kWeaponType.AutoRifle, kWeaponType.Crossbow];
    static readonly int[] CrowdGuns = [kWeaponType.ShotGun, kWeaponType.HoldGun, kWeaponType.Rocket];

    /// <summary>Halos and badges are luxuries.</summary>
    static readonly int[] WornParts =
        [kAvatarPart.Upper, kAvatarPart.Head, kAvatarPart.Lower, kAvatarPart.Stone, kAvatarPart.Wrist, kAvatarPart.Neck];

    readonly iGameData data;
    readonly GameLevelInfo level;

    public ExpectedKit(iGameData data, GameLevelInfo level, int hunterID)
    {
        (this.data, this.level) = (data, level);
        Weapons = [.. new[] { BossGuns, CrowdGuns, Blades }.SelectMany(NewestWeapon)];
        Wearables = [.. WornParts.SelectMany(NewestWearable)];
        var skills = data.GetCharacterInfo(hunterID)?.ltCharacterPassiveSkill ?? [];
        Passives = [.. skills.Take(iMacroDefine.CarryPassiveSkillMax).SelectMany(Passive)];
    }

    /// <summary>Each list runs from what matters most, and lacks what is not to be had yet.</summary>
    public IReadOnlyList<KitPiece> Weapons { get; }

    public IReadOnlyList<KitPiece> Wearables { get; }

    public IReadOnlyList<KitPiece> Passives { get; }

    /// <summary>The newest weapon of these kinds; none when the forge has none yet.</summary>
    public IEnumerable<KitPiece> NewestWeapon(params int[] types) => Newest(
        from weapon in data.m_WeaponCenter.GetData().Values
        where weapon.Get(1) is { } first && types.Contains(first.nType)
        select (weapon.nID, weapon.m_nUnlockStageID, (Func<int, UpgradeRow?>)weapon.Get));

    IEnumerable<KitPiece> NewestWearable(int type) => Newest(
        from part in data.m_AvatarCenter.GetData().Values
        where part.m_nType == type
        select (part.m_nID, part.m_nUnlockStageID, (Func<int, UpgradeRow?>)part.Get));

    // Level ids rise through the campaign, so a thing is unlocked when its stage has a lower one.
    IEnumerable<KitPiece> Newest(IEnumerable<(int ID, int Unlock, Func<int, UpgradeRow?> Row)> things) => (
        from thing in things
        where thing.Unlock < level.nID && !data.m_ShopDisplayCenter.IsInSellInBlack(thing.ID)
        orderby thing.Unlock descending
        select new KitPiece(thing.ID, HighestDue(step => thing.Row(step)?.nRank))).Where(piece => piece.Level > 0).Take(1);

    IEnumerable<KitPiece> Passive(int id) =>
        HighestDue(step => data.GetSkillInfo(id, step)?.nRank) is > 0 and var due ? [new(id, due)] : [];

    int HighestDue(Func<int, int?> rankOf)
    {
        int due = 0;
        while (rankOf(due + 1) is > 0 and var rank && rank <= level.nRank)
            due++;
        return due;
    }
}
