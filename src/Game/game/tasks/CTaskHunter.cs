namespace Zelko.kwTaskSystem;

/// <summary>Kill given numbers of given monsters.</summary>
public class CTaskHunter : CTaskBase
{
    /// <summary>One kind of monster to hunt.</summary>
    public class CHunter
    {
        public int nMobID;
        public int nCurCount;
        public int nMaxCount;

        public bool IsMax() => nCurCount >= nMaxCount;
    }

    public readonly List<CHunter> m_ltHunter = [];

    public override void Initialize(CTaskInfo taskinfo)
    {
        base.Initialize(taskinfo);
        if (taskinfo is not CTaskInfoHunter row)
            return;

        foreach (var wanted in row.ltHunterInfo)
            m_ltHunter.Add(new() { nMobID = wanted.nMobID, nMaxCount = wanted.nMaxCount * MyUtils.MobNumExpand });
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var entry in m_ltHunter)
            entry.nCurCount = 0;
    }

    /// <summary>Whether kills of this monster are still to be made.</summary>
    public bool Wants(int nMobID)
    {
        foreach (var entry in m_ltHunter)
            if (entry.nMobID == nMobID && !entry.IsMax())
                return true;
        return false;
    }

    public override void OnKillMonster(int nMobID, int nCount)
    {
        foreach (var entry in m_ltHunter)
        {
            if (entry.nMobID != nMobID)
                continue;

            entry.nCurCount = Math.Min(entry.nCurCount + nCount, entry.nMaxCount);
            m_bUpdateData = true;
        }

        if (m_ltHunter.TrueForAll(static entry => entry.IsMax()))
            TaskCompleted();
    }
}
