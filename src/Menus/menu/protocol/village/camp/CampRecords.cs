namespace Zelko;

/// <summary>The kinds of slot in the camp. Necklace and badge stand the other way round than in <see cref="WeaponType"/>.</summary>
public enum PopupType
{
    None,
    Roles,
    Props,

    /// <summary>The hunter's own, active skill.</summary>
    Skills01,
    Skills,

    /// <summary>The melee weapon.</summary>
    Weapons01,
    Weapons02,
    Armor_Head,
    Armor_Body,
    Armor_Bracelet,
    Armor_Leg,
    Accessory_Halo,
    Accessory_Necklace,
    Accessory_Badge,
    Accessory_Stoneskin,
}

/// <summary>What is in the camp's slots, and what could be; an entry in a slot is the very entry of its list.</summary>
public sealed class VUIEquipInfo
{
    public VUIPopupInfo? skill;
    public VUIPopupInfo? role;
    public List<VUIPopupInfo>? roles_list;
    public List<VUIPopupInfo>? skill_list;
    public readonly VUIPopupInfo?[] arrSkill = new VUIPopupInfo?[iMacroDefine.CarryPassiveSkillMax];
    public readonly VUIPopupInfo?[] arrWeapon = new VUIPopupInfo?[iMacroDefine.CarryWeaponMax];

    /// <summary>Head, body, bracelet, legs.</summary>
    public readonly VUIPopupInfo?[] arrArmor = new VUIPopupInfo?[4];

    /// <summary>Halo, necklace, badge, stone.</summary>
    public readonly VUIPopupInfo?[] arrAccessory = new VUIPopupInfo?[4];
    public readonly List<VUIPopupInfo> ltWeaponMelee = [];
    public readonly List<VUIPopupInfo> ltWeaponRange = [];
    public readonly List<VUIPopupInfo> ltArmorHead = [];
    public readonly List<VUIPopupInfo> ltArmorUpper = [];
    public readonly List<VUIPopupInfo> ltArmorBracelet = [];
    public readonly List<VUIPopupInfo> ltArmorLower = [];
    public readonly List<VUIPopupInfo> ltAccessoryHeadup = [];
    public readonly List<VUIPopupInfo> ltAccessoryNeck = [];
    public readonly List<VUIPopupInfo> ltAccessoryStone = [];
    public readonly List<VUIPopupInfo> ltAccessoryBadge = [];

    /// <summary>The kind of slot that is shown first, because a shop sent the player here; below 1 for none.</summary>
    public PopupType m_GotoEquip_PopupType;

    /// <summary>What the player has bought there.</summary>
    public int m_nLastBought;

    /// <summary>What can be put into a kind of slot.</summary>
    public List<VUIPopupInfo>? ListOf(PopupType slot) => slot switch
    {
        PopupType.Roles => roles_list,
        PopupType.Skills => skill_list,
        PopupType.Weapons01 => ltWeaponMelee,
        PopupType.Weapons02 => ltWeaponRange,
        PopupType.Armor_Head => ltArmorHead,
        PopupType.Armor_Body => ltArmorUpper,
        PopupType.Armor_Bracelet => ltArmorBracelet,
        PopupType.Armor_Leg => ltArmorLower,
        PopupType.Accessory_Halo => ltAccessoryHeadup,
        PopupType.Accessory_Necklace => ltAccessoryNeck,
        PopupType.Accessory_Badge => ltAccessoryBadge,
        PopupType.Accessory_Stoneskin => ltAccessoryStone,
        _ => null,
    };

    public void SetSkill(int index, VUIPopupInfo? entry) => Put(arrSkill, index, entry);

    public void SetWeapon(int index, VUIPopupInfo? entry) => Put(arrWeapon, index, entry);

    public void SetArmor(int index, VUIPopupInfo? entry) => Put(arrArmor, index, entry);

    public void SetAccessory(int index, VUIPopupInfo? entry) => Put(arrAccessory, index, entry);

    static void Put(VUIPopupInfo?[] slots, int index, VUIPopupInfo? entry)
    {
        if (index >= 0 && index < slots.Length)
            slots[index] = entry;
    }
}

/// <summary>A hunter, skill or item in a list.</summary>
public sealed class VUIPopupInfo(int id = 0, string name = "", string introduce = "")
{
    /// <summary>The id of the thing, which also names its picture.</summary>
    public int texture_id = id;
    public int level;
    public string name = name;
    public string introduce = introduce;

    /// <summary>A hunter's experience.</summary>
    public int value;
    public VUIWeaponAttribute? weapon_attribute;
    public VUIArmorAttribute? armor_accessory_attribute;

    /// <summary>Whether an active skill has its co-op form.</summary>
    public bool duoren_skill;
    public float discount = 1;
    public string m_sIcon = "";
    public PopupType m_PopupType;
    public VUICharacterAttribute? m_CharacterAttribute;
    public NewMarkType m_MarkType;

    public bool IsRole() => m_PopupType == PopupType.Roles;

    public bool IsProps() => m_PopupType == PopupType.Props;

    public bool IsSkill() => m_PopupType is PopupType.Skills01 or PopupType.Skills;

    public bool IsWeapon() => m_PopupType is PopupType.Weapons01 or PopupType.Weapons02;

    public bool IsArmor() => m_PopupType is >= PopupType.Armor_Head and <= PopupType.Armor_Leg;

    public bool IsAccessory() => m_PopupType is >= PopupType.Accessory_Halo and <= PopupType.Accessory_Stoneskin;
}

public sealed record VUIWeaponAttribute(
    float damage = 0, float fire_rate = 0, float blast_radius = 0, float knockback = 0, float ammo = 0, float dps = 0);

public sealed record VUIArmorAttribute(float def = 0);
