namespace Zelko;

public enum UnlockType { None, Weapon, Skill, Role, Title, Avatar }

public enum OnSaleType { None, Weapon, Skill, Role, Armor, Accessory }

/// <summary>The switches of the options, and which of their links lead somewhere.</summary>
public sealed class VUIOptionInfo
{
    public bool music_open = true;
    public bool sfx_open = true;
    public bool has_forum;
    public bool has_support;
    public bool has_review;
}

/// <summary>What the village shows on arrival: the progress, what was unlocked meanwhile, and a badge for each house.</summary>
public sealed class VUIVilliageEnterInfo
{
    public string finished_text = "";
    public bool all_hunts_won;
    public List<VUIUnlockInfo>? unlock_list;

    /// <summary>What has been unlocked, by its notice.</summary>
    public readonly Dictionary<VUIUnlockInfo, string> unlock_names = [];
    public NewMarkType forge_sign;
    public NewMarkType skill_sign;
    public NewMarkType tavern_sign;
    public NewMarkType stash_sign;
    public NewMarkType equip_sign;
    public NewMarkType blackmarket_sign;

    public void AddUnlockItem(VUIUnlockInfo item, string name = "")
    {
        (unlock_list ??= []).Add(item);
        unlock_names[item] = name;
    }
}

/// <summary>The notice of an unlock; only that of an avatar part names its picture.</summary>
public sealed record VUIUnlockInfo(UnlockType unlock_type, int item_id, string m_sPath = "");

public sealed class VUIAllSaleInfo
{
    public List<VUISingleSaleInfo>? all_sale_info;

    public void AddItem(VUISingleSaleInfo info) => (all_sale_info ??= []).Add(info);
}

/// <summary>An offer of the sale; the discount is the share of the old price that is paid.</summary>
public sealed record VUISingleSaleInfo(OnSaleType sale_type, int id, string name, VUIPriceInfo old_price_info, float discount)
{
    /// <summary>Only an avatar part names its picture.</summary>
    public string icon = "";
}

/// <summary>The bonuses of the seven days of a login streak, and the day that is due.</summary>
public sealed class VUIDailyLoginBonusInfo
{
    public List<VUIPriceInfo>? daily_bonus_list;
    public int day = 1;

    public void AddItem(VUIPriceInfo price) => (daily_bonus_list ??= []).Add(price);

    public void SetDay(int value) => day = value;
}
