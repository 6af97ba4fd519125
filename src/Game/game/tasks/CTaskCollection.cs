namespace Zelko.kwTaskSystem;

/// <summary>Carry eggs home without letting the one on the hunter's back break.</summary>
public class CTaskCollection : CTaskBase
{
    /// <summary>One kind of item to carry home, with the life of the one being carried.</summary>
    public class CCollect
    {
        public int nItemID;
        public int nCurCount;
        public int nMaxCount;
        public float m_fCurLife;
        public float m_fMaxLife;
        public bool isLifeChange;

        public bool IsMax() => nCurCount >= nMaxCount;
    }

    public readonly List<CCollect> m_ltCollections = [];

    public bool HasBrokenEgg => m_ltCollections.Exists(static entry => entry.m_fCurLife <= 0);

    public override void Initialize(CTaskInfo taskinfo)
    {
        base.Initialize(taskinfo);
        if (taskinfo is not CTaskInfoCollect row)
            return;

        foreach (var wanted in row.ltCollectInfo)
        {
            m_ltCollections.Add(new()
            {
                nItemID = wanted.nItemID,
                nMaxCount = wanted.nMaxCount,
                m_fCurLife = row.fLife,
                m_fMaxLife = row.fLife,
            });
            Log.Info($"egg {row.fLife}");
        }
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var entry in m_ltCollections)
            entry.nCurCount = 0;

        ResetHP();
    }

    public void ResetHP()
    {
        foreach (var entry in m_ltCollections)
        {
            entry.m_fCurLife = entry.m_fMaxLife;
            entry.isLifeChange = true;
        }
    }

    public override void OnGetItem(int nItemID, int nCount)
    {
        foreach (var entry in m_ltCollections)
        {
            if (entry.nItemID != nItemID)
                continue;

            entry.nCurCount = Math.Min(entry.nCurCount + nCount, entry.nMaxCount);
            m_bUpdateData = true;
        }

        if (m_ltCollections.TrueForAll(static entry => entry.IsMax()))
            TaskCompleted();
    }

    /// <summary>Changes the life of the carried item; damage is negative.</summary>
    public void AddDamage(int nItemID, float fDmg)
    {
        if (m_ltCollections.Find(entry => entry.nItemID == nItemID) is not { } carried)
            return;

        carried.m_fCurLife = Math.Max(carried.m_fCurLife + fDmg, 0);
        carried.isLifeChange = true;
        if (carried.m_fCurLife == 0)
            TaskFailed();
    }
}
