namespace Zelko;

/// <summary>An item with its weight in a drop group.</summary>
public class CDropItem(int nItemID, float fRate)
{
    public int nItemID = nItemID;
    public float fRate = fRate;
}

/// <summary>The items that a monster may drop.</summary>
public class CDropGroupInfo
{
    public int nID;
    public readonly List<CDropItem> ltItem = [];

    public void Clear() => ltItem.Clear();

    public void Add(CDropItem item) => ltItem.Add(item);

    public int GetCount() => ltItem.Count;

    /// <summary>An item id drawn by weight; -1 from an empty group.</summary>
    public int GetDropItem() => ltItem.DrawIndex(static item => item.fRate) is >= 0 and var drawn ? ltItem[drawn].nItemID : -1;
}

/// <summary>The table of drop groups.</summary>
public class iDropGroupCenter : iBaseCenter
{
    readonly OrderedDictionary<int, CDropGroupInfo> m_dictDropGroupInfo = [];

    public OrderedDictionary<int, CDropGroupInfo> GetData() => m_dictDropGroupInfo;

    public CDropGroupInfo? Get(int nID) => m_dictDropGroupInfo.GetValueOrDefault(nID);

    public override void Read(XmlRow table)
    {
        m_dictDropGroupInfo.Clear();
        foreach (var (id, row) in table.Keyed("group"))
        {
            var group = new CDropGroupInfo { nID = id };
            float[] rates = row.Floats("rate");
            group.ltItem.AddRange(row.Ints("item").Select((item, i) => new CDropItem(item, rates.ElementAtOrDefault(i))));
            m_dictDropGroupInfo.AddOnce(id, group);
        }
    }
}
