namespace Zelko;

/// <summary>Tells whether the player can afford the next level of a weapon or an avatar part, and buys it; buying is level 1.</summary>
public abstract class LevelUp(iDataCenter dataCenter)
{
    /// <summary>How many of a material are missing.</summary>
    public class CLackofMaterial
    {
        public int m_nMaterialID;
        public int m_nMaterialCount;
    }

    const int Unknown = -1;

    /// <summary>The price factor of the latest check; 1 is the full price.</summary>
    public float m_fDiscount;
    public bool m_bCostCrystal;

    /// <summary>What the latest level-up cost; -1 when it did nothing.</summary>
    public int m_nCost;
    public readonly List<CLackofMaterial> m_ltLackofMaterial = [];
    public bool m_bLackCrystal;

    /// <summary>How much gold, or how many crystals, the latest check found missing.</summary>
    public int m_nLackCount;

    protected readonly iDataCenter m_DataCenter = dataCenter;
    protected int m_nID;
    protected int m_nLevel;
    protected int m_nLevelNext = Unknown;

    /// <summary>The level that the latest check named.</summary>
    public int NextLevel => m_nLevelNext;

    /// <summary>Null for an unknown thing, and for one at its highest level.</summary>
    public UpgradeRow? NextRow => RowOf(m_nID, m_nLevelNext);

    /// <summary>The save's levels of this kind of thing.</summary>
    protected abstract Dictionary<int, int> OwnedLevels { get; }

    protected abstract bool IsDefined(int id);

    protected abstract UpgradeRow? RowOf(int id, int level);

    /// <summary>Whether the player holds the materials and the price of the next level; the fields tell what is missing.</summary>
    public bool CheckCanUpgrade(int nID, float fDiscount = 1)
    {
        m_bLackCrystal = false;
        m_nLackCount = 0;
        m_ltLackofMaterial.Clear();
        if (!IsDefined(nID))
            return false;

        m_nID = nID;
        m_fDiscount = fDiscount;
        m_nLevel = OwnedLevels.GetValueOrDefault(nID, iDataCenter.NotBought);
        m_nLevelNext = m_nLevel == iDataCenter.NotBought ? 1 : m_nLevel + 1;
        if (RowOf(nID, m_nLevelNext) is not { } row)
            return false;

        foreach (var (material, needed) in row.ltMaterials.Zip(row.ltMaterialsCount))
            if (Held(material) < needed)
                m_ltLackofMaterial.Add(new CLackofMaterial { m_nMaterialID = material, m_nMaterialCount = needed - Held(material) });

        m_nLackCount = Math.Max(0, PriceOf(row) - (row.isCrystalPurchase ? m_DataCenter.Crystal : m_DataCenter.Gold));
        m_bLackCrystal = row.isCrystalPurchase && m_nLackCount > 0;
        return m_nLackCount == 0 && m_ltLackofMaterial.Count == 0;
    }

    /// <summary>Pays for the level that the latest check named and stores it; it trusts that the check passed.</summary>
    public void Levelup()
    {
        m_bCostCrystal = false;
        m_nCost = Unknown;
        if (NextRow is not { } row)
            return;

        m_bCostCrystal = row.isCrystalPurchase;
        m_nCost = PriceOf(row);
        if (m_bCostCrystal)
            m_DataCenter.AddCrystal(-Math.Abs(m_nCost));
        else
            m_DataCenter.AddGold(-Math.Abs(m_nCost));
        Deliver();
    }

    /// <summary>Uses up the materials and stores the level, for a caller who has taken the price itself.</summary>
    public void Deliver()
    {
        if (NextRow is not { } row)
            return;

        foreach (var (material, needed) in row.ltMaterials.Zip(row.ltMaterialsCount))
            m_DataCenter.SetMaterialNum(material, Math.Max(0, Held(material) - needed));
        OwnedLevels[m_nID] = m_nLevelNext;
    }

    int Held(int material) => Math.Max(0, m_DataCenter.GetMaterialNum(material));

    int PriceOf(UpgradeRow row) => MyUtils.Discounted(row.nPurchasePrice, m_fDiscount);
}
