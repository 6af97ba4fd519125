using static Zelko.kAvatarPart;

namespace Zelko;

/// <summary>How the menus read the tables of weapons, avatar parts and materials.</summary>
static class GearFacts
{
    /// <summary>The figure that is shown for every rocket, whatever its real blast.</summary>
    const int RocketBlastRadius = 20;

    public static WeaponType Kind(this CWeaponInfoLevel weapon) => weapon.nType switch
    {
        kWeaponType.Crossbow => WeaponType.Crossbow,
        kWeaponType.Melee => WeaponType.CloseWeapon,
        kWeaponType.AutoRifle => WeaponType.MachineGun,
        kWeaponType.ShotGun => WeaponType.ViolenceGun,
        kWeaponType.HoldGun => WeaponType.LiquidFireGun,
        kWeaponType.Rocket => WeaponType.RPG,
        _ => WeaponType.None,
    };

    public static WeaponType Kind(this CAvatarInfo part) => part.m_nType switch
    {
        Head => WeaponType.Armor_Head,
        Upper => WeaponType.Armor_Body,
        Wrist => WeaponType.Armor_Bracelet,
        Lower => WeaponType.Armor_Leg,
        Headup => WeaponType.Accessory_Halo,
        Neck => WeaponType.Accessory_Necklace,
        Badge => WeaponType.Accessory_Badge,
        Stone => WeaponType.Accessory_Stoneskin,
        _ => WeaponType.None,
    };

    public static PopupType Slot(this CWeaponInfoLevel weapon) =>
        weapon.nType == kWeaponType.Melee ? PopupType.Weapons01 : PopupType.Weapons02;

    public static int BlastRadius(this CWeaponInfoLevel weapon) => weapon.nType == kWeaponType.Rocket ? RocketBlastRadius : 0;

    public static VUIPriceInfo Price(this UpgradeRow row) => new(row.nPurchasePrice, row.isCrystalPurchase);

    public static VUIPriceInfo Price(this CSkillInfoLevel row) => new(row.nPurchasePrice, row.isCrystalPurchase);

    public static VUIPriceInfo Price(this CCharacterInfo hunter) => new(hunter.nPurchasePrice, hunter.isCrystalPurchase);

    public static VUIPriceInfo SellPrice(this CItemInfoLevel item) => new(item.nSellPrice, item.isCrystalSell);

    public static GoodsQualityType Quality(this CItemInfoLevel item) =>
        item.nRare is >= kItemRare.Rare1 and <= kItemRare.Rare6 ? (GoodsQualityType)(item.nRare - 1) : GoodsQualityType.Quality01;

    /// <summary>The values of a row's effects of one <see cref="kSkillFunc"/>, in the row's order.</summary>
    public static IEnumerable<(int X, int Y)> Effects(this UpgradeRow row, int function) =>
        row.arrFunc.Zip(row.arrValueX, row.arrValueY).Where(effect => effect.First == function).Select(e => (e.Second, e.Third));

    /// <summary>What the shops show of an attribute: it counts only as the first that a row changes.</summary>
    public static int LeadingProperty(this UpgradeRow row, kProEnum attribute) =>
        row.Effects(kSkillFunc.Property).FirstOrDefault() is var (x, y) && MyUtils.Low32(x) == (int)attribute ? MyUtils.Low32(y) : 0;

    /// <summary>What the camp shows of an attribute, wherever it stands among a row's effects.</summary>
    public static int Property(this UpgradeRow row, kProEnum attribute) =>
        row.Effects(kSkillFunc.Property).FirstOrDefault(effect => MyUtils.Low32(effect.X) == (int)attribute).Y;
}
