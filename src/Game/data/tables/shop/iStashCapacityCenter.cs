namespace Zelko;

/// <summary>One stash level with its capacity and the price of reaching it.</summary>
public class CStashCapacity
{
    public int nLevel;
    public bool isCrystalPurchase;
    public int nPrice;
    public int nCapacity;

    public string sLevelUpDesc => $"Add capacity to {nCapacity}";
}

/// <summary>The table of stash levels; the first row is level 1, whatever level it names.</summary>
public class iStashCapacityCenter : iBaseCenter
{
    readonly List<CStashCapacity> m_ltStashCapacity = [];

    public List<CStashCapacity> GetData() => m_ltStashCapacity;

    public CStashCapacity? Get(int nIndex) => m_ltStashCapacity.ElementAtOrDefault(nIndex);

    public override void Read(XmlRow table)
    {
        m_ltStashCapacity.Clear();
        foreach (var (level, row) in table.Keyed("stash", "level"))
        {
            var stash = new CStashCapacity { nLevel = level };
            row.Read("capacity", ref stash.nCapacity);
            row.Read("iscrystal", ref stash.isCrystalPurchase);
            row.Read("price", ref stash.nPrice);
            m_ltStashCapacity.Add(stash);
        }
    }
}
