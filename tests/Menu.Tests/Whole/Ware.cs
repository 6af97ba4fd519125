namespace Zelko.Tests;

/// <summary>Something that the menus sell, or take for it.</summary>
/// <param name="Name">As the menus write it.</param>
/// <param name="Held">How many the player has, or its level, which is below 0 while it is not bought.</param>
/// <param name="BuyOut">Leaves no more of it to buy.</param>
sealed record Ware(string Name, Func<int> Held, Action? BuyOut = null)
{
    public const string Gold = "Gold", Crystals = "Crystals", StashRoom = "Stash Size";

    const int Unknown = iDataCenter.NotBought - 1;
    const int BestSkill = 5;

    delegate bool SavedLevel(int id, ref int level);

    static iGameData Data => iGameApp.GetInstance().m_GameData;

    static iDataCenter Save => Data.m_DataCenter;

    static IEnumerable<CCharacterInfo> Hunters => Data.m_CharacterCenter.GetData().Values;

    public static IEnumerable<CItemInfoLevel> Materials =>
        Data.m_ItemCenter.GetData().Values.Select(item => item.Get(1)!).Where(item => item.nType == kItemType.Material);

    /// <summary>Whatever a server can sell for less, still at its full price.</summary>
    public static IEnumerable<CServerDiscount> Discounts =>
    [
        .. Data.m_WeaponCenter.GetData().Keys.Select(id => new CServerDiscount(kDiscountType.Weapon, id, 100)),
        .. Data.m_AvatarCenter.GetData().Keys.Select(id => new CServerDiscount(kDiscountType.Avatar, id, 100)),
        .. Hunters.Select(row => new CServerDiscount(kDiscountType.Character, row.nID, 100)),
        .. Hunters.SelectMany(row => row.ltCharacterPassiveSkill).Select(id => new CServerDiscount(kDiscountType.Skill, id, 100)),
    ];

    static Func<int> Level(SavedLevel saved, int id) => () =>
    {
        int level = Unknown;
        saved(id, ref level);
        return level;
    };

    public static List<Ware> All =>
    [
        new(Gold, () => Save.Gold),
        new(Crystals, () => Save.Crystal),
        new(StashRoom, () => Save.StashLevel, () => Save.StashLevel = Data.m_StashCapacityCenter.GetData().Count),
        .. from row in Materials
           select new Ware(row.sName, () => Save.GetMaterialNum(row.nID)),
        .. from row in Data.m_WeaponCenter.GetData().Values
           select new Ware(row.Get(1)!.sName, Level(Save.GetWeaponLevel, row.nID), () => Save.SetWeaponLevel(row.nID, row.GetLvlCount())),
        .. from row in Data.m_AvatarCenter.GetData().Values
           select new Ware(row.m_sName, Level(Save.GetAvatar, row.m_nID), () => Save.SetAvatar(row.m_nID, row.GetCount())),
        .. from row in Hunters
           select new Ware(row.Get(1)!.sName, () => Save.GetCharacter(row.nID)?.nLevel ?? Unknown, () => Save.SetCharacter(row.nID, 30, 0)),
        .. from id in Hunters.Select(row => row.Get(1)!.nSkill)
           select new Ware(Data.GetSkillInfo(id, 1)!.sName, Level(Save.GetSkill, id), () => Save.SetSkill(id, BestSkill)),
        .. from id in Hunters.SelectMany(row => row.ltCharacterPassiveSkill)
           select new Ware(Data.GetSkillInfo(id, 1)!.sName, Level(Save.GetPassiveSkill, id), () => Save.SetPassiveSkill(id, BestSkill)),
    ];
}
