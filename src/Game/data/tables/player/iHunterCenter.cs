namespace Zelko;

/// <summary>One rung of the hunter ladder: the experience it takes, and the most that a co-op game gives or takes there.</summary>
public class CHunterInfo
{
    public int m_nExp;
    public int m_nHunterExpWin;
    public int m_nHunterExpLose;
}

/// <summary>The ladder of hunter levels; the first row is level 1.</summary>
public class iHunterCenter : iBaseCenter
{
    readonly List<CHunterInfo> m_ltHunterInfo = [];

    public List<CHunterInfo> GetData() => m_ltHunterInfo;

    /// <summary>The row at a position; past the top, the last one.</summary>
    public CHunterInfo? Get(int nIndex) => nIndex < 0 ? null : m_ltHunterInfo.ElementAtOrDefault(nIndex) ?? GetLast();

    public CHunterInfo? GetLast() => m_ltHunterInfo.LastOrDefault();

    /// <summary>Whether no level is above this one.</summary>
    public bool IsTop(int nLevel) => nLevel >= m_ltHunterInfo.Count;

    /// <summary>How much of the way to a level some experience covers, from 0 to 1.</summary>
    public float GetExpRate(int nExp, int nLevel) => Get(nLevel - 1) is { } info ? MyUtils.Share(nExp, info.m_nExp) : 0;

    /// <summary>Turns a total of experience into a level and the experience left within it.</summary>
    public void CalcHunterLvl(ref int nLevel, ref int nExp)
    {
        for (int i = 0; i < m_ltHunterInfo.Count && nExp >= m_ltHunterInfo[i].m_nExp; i++)
        {
            nExp -= m_ltHunterInfo[i].m_nExp;
            nLevel = i + 1;
        }
    }

    public override void Read(XmlRow table)
    {
        m_ltHunterInfo.Clear();
        foreach (var (experience, row) in table.Keyed("node", "exp"))
        {
            var info = new CHunterInfo { m_nExp = experience };
            m_ltHunterInfo.Add(info);
            row.Read("hunterexp_win", ref info.m_nHunterExpWin);
            row.Read("hunterexp_lose", ref info.m_nHunterExpLose);
        }
    }
}
