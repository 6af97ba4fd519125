namespace Zelko;

/// <summary>The tabs of the forge.</summary>
public enum kShopWeaponCategory { None, Melee, Crossbow, AutoRifle, ShotGun, HoldGun, Rocket, Armor, Accessory }

/// <summary>The forge's catalogue, and the tab and item to open first.</summary>
public sealed class VUIWeaponInfo
{
    public readonly OrderedDictionary<kShopWeaponCategory, List<VUIWeaponAttributeInfo>> m_dictWeaponData = [];
    public kShopWeaponCategory m_nLinkCategory;
    public int m_nLinkID = -1;

    public List<VUIWeaponAttributeInfo>? Get(kShopWeaponCategory category) => m_dictWeaponData.GetValueOrDefault(category);

    public void AddItem(kShopWeaponCategory category, VUIWeaponAttributeInfo? item)
    {
        if (item != null)
            m_dictWeaponData.GetOrAdd(category, _ => []).Add(item);
    }

    public void SetLinkInfo(kShopWeaponCategory category, int id)
    {
        Log.Info($"SetLinkInfo {m_nLinkCategory} {m_nLinkID}");
        (m_nLinkCategory, m_nLinkID) = (category, id);
    }

    public NewMarkType GetMark(kShopWeaponCategory category) => (Get(category) ?? []).Select(item => item.m_Mark).Strongest();

    /// <summary>Takes over the marks of the items that the map names; the others keep theirs.</summary>
    public void RefreshMark(Dictionary<int, NewMarkType> marks)
    {
        foreach (var item in m_dictWeaponData.Values.SelectMany(items => items))
            item.m_Mark = marks.GetValueOrDefault(item.m_nID, item.m_Mark);
    }
}

/// <summary>An item of the forge with all its levels.</summary>
public sealed class VUIWeaponAttributeInfo : ShopItem
{
    public int m_nID;

    /// <summary>Below 1 while the item has not been made.</summary>
    public int m_nLevel;
    public int m_nLevelMax;
    public bool m_bUnlock = true;

    /// <summary>What a locked item asks for.</summary>
    public string m_sUnlockStr = "";
    public bool m_bCrystalWeapon;

    /// <summary>The share of each price that is paid.</summary>
    public float m_fDiscount = 1;
    public NewMarkType m_Mark;
    public readonly Dictionary<int, VUIWeaponLevelInfo> m_dictWeaponLevelInfo = [];

    public void Init(WeaponType type, int id, int level, string name, bool inCrystals, bool unlocked, string unlockText, float discount)
    {
        (m_WeaponType, m_nID, m_nLevel, m_sName) = (type, id, level, name);
        (m_bCrystalWeapon, m_fDiscount) = (inCrystals, discount);
        (m_bUnlock, m_sUnlockStr) = (unlocked, unlockText);
    }

    public void AddWeaponInfo(int level, VUIWeaponLevelInfo info)
    {
        if (m_dictWeaponLevelInfo.TryAdd(level, info))
            m_nLevelMax = Math.Max(m_nLevelMax, level);
    }

    public VUIWeaponLevelInfo? Get(int level) => m_dictWeaponLevelInfo.GetValueOrDefault(level);

    /// <summary>The level that is owned, or the first.</summary>
    public VUIWeaponLevelInfo? Get() => Get(Math.Max(1, m_nLevel));

    /// <summary>The level that would be made next.</summary>
    public VUIWeaponLevelInfo? GetNext() => Get(Math.Max(0, m_nLevel) + 1);
}

/// <summary>What a level of an item costs and does.</summary>
public sealed class VUIWeaponLevelInfo
{
    public List<VUIGoodsNeedInfo> m_ltGoodsNeed = [];
    public VUIPriceInfo m_Price = new();
    public string m_sLevelupDesc = "";
    public string m_sDesc = "";
    public int m_nDamage;
    public float m_fShootRate;

    /// <summary>The damage in a second of fire, by which weapons can be compared.</summary>
    public float m_fDPS;
    public int m_fBlastRadius;
    public int m_nKnockBack;
    public int m_nCapcity;
    public int m_nDefence;
}

public sealed record VUIGoodsNeedInfo(int m_nID, int m_nNeedCount);

/// <summary>What an upgrade lacks, offered for crystals.</summary>
public sealed class VUISupplementInfo
{
    public readonly List<VUISupplementInfoGoods> goods_list = [];

    /// <summary>The gold that is missing; the offer includes it.</summary>
    public int m_nGold;

    /// <summary>The crystals that are missing for the item's own price; nobody sells those, so the total leaves them out.</summary>
    public int m_nCrystal;
    public int m_nTotalCrystalCost;

    public void Add(int id, int count) => goods_list.Add(new VUISupplementInfoGoods(id, count));
}

public sealed record VUISupplementInfoGoods(int m_nMaterialID, int m_nMaterialCount);
