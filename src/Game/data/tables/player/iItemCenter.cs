namespace Zelko;

/// <summary>An amount of one item; the id -1 marks an empty slot.</summary>
public class CMaterialInfo(int nItemID, int nItemCount)
{
    public int nItemID = nItemID;
    public int nItemCount = nItemCount;
}

/// <summary>One item with its levels.</summary>
public class CItemInfo
{
    public int nID;
    public readonly Dictionary<int, CItemInfoLevel> m_dictItemInfoLevel = [];
    public int nUnLockLevel;

    public void Add(int nLevel, CItemInfoLevel info) => m_dictItemInfoLevel.TryAdd(nLevel, info);

    public CItemInfoLevel? Get(int nLevel) => m_dictItemInfoLevel.GetValueOrDefault(nLevel);

    public int GetLvlCount() => m_dictItemInfoLevel.Count;
}

/// <summary>An item at one level.</summary>
public class CItemInfoLevel : UpgradeRow
{
    public int nID;
    public int nLevel;

    /// <summary>A <see cref="kItemType"/>.</summary>
    public int nType;
    public int nRare;
    public int nModel;
    public string sIcon = "";
    public string sName = "";

    /// <summary>The buff on whoever carries the item.</summary>
    public int nTakenBuff;
    public bool isCrystalSell;
    public int nSellPrice;
}

/// <summary>The table of materials, pick-ups and mission items.</summary>
public class iItemCenter : iBaseCenter
{
    readonly OrderedDictionary<int, CItemInfo> m_dictItemInfo = [];

    public OrderedDictionary<int, CItemInfo> GetData() => m_dictItemInfo;

    public CItemInfo? Get(int nID) => m_dictItemInfo.GetValueOrDefault(nID);

    public CItemInfoLevel? Get(int nID, int nLevel) => Get(nID)?.Get(nLevel);

    public override void Read(XmlRow table)
    {
        m_dictItemInfo.Clear();
        foreach (var (id, row) in table.Keyed("item"))
        {
            int level = row.Int("lvl") ?? 1;
            var item = m_dictItemInfo.GetOrAdd(id, _ => new CItemInfo { nID = id });
            var info = item.m_dictItemInfoLevel.GetOrAdd(level, _ => new CItemInfoLevel { nID = id, nLevel = level });
            row.Read("unlockstage", ref item.nUnLockLevel);
            ReadLevel(row, info);
        }
    }

    static void ReadLevel(XmlRow row, CItemInfoLevel info)
    {
        row.Read("type", ref info.nType);
        row.Read("rare", ref info.nRare);
        row.Read("model", ref info.nModel);
        info.sName = row.Text("name") ?? $"Item {info.nID}";
        info.sDesc = row.Text("desc") ?? $"This is desc of Item {info.nID}";
        row.Read("icon", ref info.sIcon);
        row.Read("takenbuff", ref info.nTakenBuff);
        info.ReadEffectsAndPrice(row);
        row.Read("iscrystalsell", ref info.isCrystalSell);
        row.Read("sellprice", ref info.nSellPrice);
        info.ltMaterials.AddRange(row.Ints("materials"));
        info.ltMaterialsCount.AddRange(row.Ints("materialscount"));
        row.Read("levelupdesc", ref info.sLevelUpDesc);
    }
}
