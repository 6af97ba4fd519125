namespace Zelko.kwTaskSystem;

/// <summary>Hold the fence against a number of waves, or until the time runs out.</summary>
public class CTaskDefence : CTaskBase
{
    public int m_nCurWave;
    public int m_nMaxWave;
    public float m_fCurLife;
    public float m_fMaxLife;
    public bool isLifeChange;

    public override bool IsWonByTime => true;

    public override void Initialize(CTaskInfo taskinfo)
    {
        base.Initialize(taskinfo);
        if (taskinfo is not CTaskInfoDefence row)
            return;

        m_nMaxWave = row.nWaveCount;
        m_fCurLife = m_fMaxLife = row.fLife;
        isLifeChange = false;
    }

    public override void Reset()
    {
        base.Reset();
        m_nCurWave = 0;
        m_fCurLife = m_fMaxLife;
        isLifeChange = true;
    }

    public override void OnMonsterEnter(int nMobID) => TaskFailed();

    public override void OnKillAllMonsters()
    {
        // A host's table may ask for more waves than there are.
        bool isLast = iGameApp.GetInstance().m_GameScene?.m_MGManager.GetEventManager().HasEventToCome == false;
        if (m_nCurWave == m_nMaxWave || isLast)
            TaskCompleted();
    }

    public override void OnWaveBegin()
    {
        m_nCurWave = Math.Min(m_nCurWave + 1, m_nMaxWave);
        m_bUpdateData = true;
    }

    /// <summary>Changes the life of the fence; damage is negative.</summary>
    public void AddDamage(float fDmg)
    {
        m_fCurLife = Math.Max(m_fCurLife + fDmg, 0);
        isLifeChange = true;
        if (m_fCurLife == 0)
            TaskFailed();
    }
}
