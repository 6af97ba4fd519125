/*
 * Copies a fixed price list of gold packs into a dictionary on request, after which callers look a
 * pack up by its id.
 */
namespace Zelko;

/// <summary>A pack of gold and its price in crystals.</summary>
public class CCrystal2GoldInfo
{
    public int nID;
    public int nGold;
    public int nCrystal;
}

/// <summary>The gold shop's packs.</summary>
public class iIAPCenter
{
    static readonly (int Id, int Gold, int Crystals)[] Packs =
        [(1, 2000, 50), (2, 6000, 124), (3, 14000, 247), (4, 32000, 480), (5, 100000, 1199)];

    readonly Dictionary<int, CCrystal2GoldInfo> m_dictCrystal2GoldInfo = [];

    public bool LoadCrystal2Gold()
    {
        foreach (var (id, gold, crystals) in Packs)
            m_dictCrystal2GoldInfo[id] = new CCrystal2GoldInfo { nID = id, nGold = gold, nCrystal = crystals };
        return true;
    }

    /// <summary>
    /// Null for an id outside 1 to 5, and for any id before LoadCrystal2Gold has run.
    /// </summary>
    public CCrystal2GoldInfo? GetCrystal2GoldInfo(int nID) => m_dictCrystal2GoldInfo.GetValueOrDefault(nID);
}
