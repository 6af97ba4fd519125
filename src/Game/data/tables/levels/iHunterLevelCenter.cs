namespace Zelko;

/// <summary>What a co-op game is at one hunter level: who may join, where it plays, and what it pays.</summary>
public class CHunterLevelInfo
{
    public int m_nID;
    public int m_nGroupID;
    public int m_nHunterExpWin;
    public int m_nHunterExpLose;
    public List<int> m_ltGameLevel = [];
    public int m_nMonsterLvlMin;
    public int m_nMonsterLvlMax;
    public int m_nGold;
    public int m_nExp;

    /// <summary>One of the game levels at random; -1 when there is none.</summary>
    public int GetGameLevel() => m_ltGameLevel.Count == 0 ? -1 : Chance.Pick(m_ltGameLevel);
}

/// <summary>The table of co-op games by hunter level.</summary>
public class iHunterLevelCenter : iBaseCenter
{
    readonly OrderedDictionary<int, CHunterLevelInfo> m_dictHunterLevelInfo = [];

    public int Count() => m_dictHunterLevelInfo.Count;

    public OrderedDictionary<int, CHunterLevelInfo> GetData() => m_dictHunterLevelInfo;

    /// <summary>The row of a hunter level; where a host's table has none, that of the next below, or nobody there could hunt.</summary>
    public CHunterLevelInfo? Get(int nID) => m_dictHunterLevelInfo.Values.Where(rank => rank.m_nID <= nID).MaxBy(rank => rank.m_nID);

    /// <summary>Whether players of two hunter levels may share a room.</summary>
    public bool IsSameGroup(int nID1, int nID2) => Get(nID1) is { } first && first.m_nGroupID == Get(nID2)?.m_nGroupID;

    /// <summary>The levels whose players may share a room with those of this one.</summary>
    public List<int> GetGroup(int nID) => [.. m_dictHunterLevelInfo.Keys.Where(id => IsSameGroup(id, nID))];

    public override void Read(XmlRow table)
    {
        m_dictHunterLevelInfo.Clear();
        foreach (var (id, row) in table.Keyed("node"))
        {
            var info = m_dictHunterLevelInfo.GetOrAdd(id, _ => new CHunterLevelInfo { m_nID = id });
            row.Read("groupid", ref info.m_nGroupID);
            row.Read("hunterexp_win", ref info.m_nHunterExpWin);
            row.Read("hunterexp_lose", ref info.m_nHunterExpLose);
            row.Read("gamelevellist", ref info.m_ltGameLevel);
            row.Read("monsterlvl_min", ref info.m_nMonsterLvlMin);
            row.Read("monsterlvl_max", ref info.m_nMonsterLvlMax);
            row.Read("gold", ref info.m_nGold);
            row.Read("exp", ref info.m_nExp);
        }
    }
}
