namespace Zelko;

/// <summary>A range of values that belongs to one battle group.</summary>
public class CBattleRegion(int nGroupID, float fMin, float fMax)
{
    public int nGroupID = nGroupID;
    public float fMin = fMin;
    public float fMax = fMax;

    public bool IsMatch(float fValue) => fMin <= fValue && fValue <= fMax;
}

/// <summary>The table of battle groups, which is plain XML and may be absent.</summary>
public class iBattleGroupCenter
{
    readonly List<CBattleRegion> m_ltBattleRegion = [];

    public List<CBattleRegion> GetData() => m_ltBattleRegion;

    public bool Load()
    {
        if (StoredTable.ReadPlain("battlegroup.xml", PrefabPath.configBattleGroup) is not { } table)
            return false;

        foreach (var row in table.Rows("battlegroup"))
            m_ltBattleRegion.Add(new CBattleRegion(row.Int("groupid") ?? 0, row.Float("min") ?? 0, row.Float("max") ?? 0));
        return true;
    }
}
