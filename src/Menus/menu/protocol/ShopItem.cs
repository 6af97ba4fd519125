namespace Zelko;

/// <summary>The kinds of thing that are forged. Badge and necklace stand the other way round than in <see cref="PopupType"/>.</summary>
public enum WeaponType
{
    None,
    CloseWeapon,
    Crossbow,
    LiquidFireGun,
    MachineGun,
    RPG,
    ViolenceGun,
    Armor_Head,
    Armor_Body,
    Armor_Bracelet,
    Armor_Leg,
    Accessory_Halo,
    Accessory_Badge,
    Accessory_Necklace,
    Accessory_Stoneskin,
}

/// <summary>What follows from the kind of an item.</summary>
public static class ItemKinds
{
    public static bool IsWeapon(this WeaponType kind) => kind is >= WeaponType.CloseWeapon and <= WeaponType.ViolenceGun;

    public static bool IsArmor(this WeaponType kind) => kind is >= WeaponType.Armor_Head and <= WeaponType.Armor_Leg;

    public static bool IsAccessory(this WeaponType kind) => kind is >= WeaponType.Accessory_Halo and <= WeaponType.Accessory_Stoneskin;

    /// <summary>The folder of the pictures of a kind; empty for none.</summary>
    public static string IconFolder(this WeaponType kind) => kind switch
    {
        _ when kind.IsWeapon() => VUIMappingInfo.Instance().m_sPathRootCustomTex + "/Weapon",
        _ when kind.IsArmor() => VUIMappingInfo.Instance().m_sPathRootCustomTex + "/Armor",
        _ when kind.IsAccessory() => VUIMappingInfo.Instance().m_sPathRootCustomTex + "/Accessory",
        _ => "",
    };

    /// <summary>The slot of the camp that takes an item.</summary>
    public static PopupType Slot(this WeaponType kind) => kind switch
    {
        WeaponType.CloseWeapon => PopupType.Weapons01,
        _ when kind.IsWeapon() => PopupType.Weapons02,
        WeaponType.Armor_Head => PopupType.Armor_Head,
        WeaponType.Armor_Body => PopupType.Armor_Body,
        WeaponType.Armor_Bracelet => PopupType.Armor_Bracelet,
        WeaponType.Armor_Leg => PopupType.Armor_Leg,
        WeaponType.Accessory_Halo => PopupType.Accessory_Halo,
        WeaponType.Accessory_Badge => PopupType.Accessory_Badge,
        WeaponType.Accessory_Necklace => PopupType.Accessory_Necklace,
        WeaponType.Accessory_Stoneskin => PopupType.Accessory_Stoneskin,
        _ => PopupType.None,
    };
}

/// <summary>A weapon or an avatar part as the forge and the black market show it.</summary>
public abstract class ShopItem
{
    public WeaponType m_WeaponType;
    public string m_sName = "";
    public string m_sIcon = "";

    public bool IsWeapon() => m_WeaponType.IsWeapon();

    public bool IsArmor() => m_WeaponType.IsArmor();

    public bool IsAccessory() => m_WeaponType.IsAccessory();

    public string GetIconPath() => m_WeaponType.IconFolder();
}
