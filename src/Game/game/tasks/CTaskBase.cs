namespace Zelko.kwTaskSystem;

/// <summary>Where a task, or the manager of all tasks, stands.</summary>
public enum State
{
    None,
    Proccessing,
    Completed,
    Failed,
}

/// <summary>A mission: it hears what happens in the battle and decides by its own rule when it is won or lost.</summary>
public class CTaskBase
{
    protected State m_State;
    protected CTaskInfo m_curTaskInfo = null!;
    protected bool m_bUpdateData;
    protected float m_fTaskTime;

    public bool isCompleted => m_State == State.Completed;
    public bool isFailed => m_State == State.Failed;
    public bool isOpen => !isCompleted && !isFailed;

    /// <summary>Seconds left of the time limit; 0 when there is none.</summary>
    public float TaskTime => m_fTaskTime;

    /// <summary>Whether the end of the time limit is the victory, as for whoever has to hold out.</summary>
    public virtual bool IsWonByTime => false;

    /// <summary>Set when the counts changed; the HUD clears it once it has redrawn them.</summary>
    public bool isUpdateData { get => m_bUpdateData; set => m_bUpdateData = value; }

    /// <summary>The place of the time limit among the conditions of failure; below 0 when there is none.</summary>
    int TimeCondition => Array.IndexOf(m_curTaskInfo.arrFail, kTaskFail.Time);

    public CTaskInfo GetTaskInfo() => m_curTaskInfo;

    public bool IsLostWithin(float seconds) => !isCompleted && !IsWonByTime && TimeCondition >= 0 && m_fTaskTime <= seconds;

    public virtual void Initialize(CTaskInfo taskinfo)
    {
        m_State = State.None;
        m_curTaskInfo = taskinfo;
        Reset();
    }

    public virtual void Destroy() { }

    /// <summary>Starts the task anew, with its full time.</summary>
    public virtual void Reset()
    {
        m_curTaskInfo.GetFailValue(TimeCondition, ref m_fTaskTime);
        m_bUpdateData = true;
        m_State = State.Proccessing;
    }

    /// <summary>Opens the task again with its counts, lives and time as they are.</summary>
    public virtual void ResetState() => m_State = State.Proccessing;

    public virtual void Update(float deltaTime)
    {
        if (!isOpen || m_fTaskTime <= 0)
            return;

        m_fTaskTime = Math.Max(m_fTaskTime - deltaTime, 0);
        if (m_fTaskTime == 0)
            OnTaskLimitTimeOver();
    }

    public virtual void OnTaskCompleted() { }

    public virtual void OnTaskFailed() { }

    public virtual void OnTaskLimitTimeOver()
    {
        if (IsWonByTime)
            TaskCompleted();
        else
            TaskFailed();
    }

    public virtual void OnKillMonster(int nMobID, int nCount) { }

    public virtual void OnGetItem(int nItemID, int nCount) { }

    public virtual void OnMonsterEnter(int nMobID) { }

    public virtual void OnKillAllMonsters() { }

    public virtual void OnWaveBegin() { }

    public virtual void OnPlayerDead() => TaskFailed();

    public void TaskCompleted()
    {
        m_State = State.Completed;
        OnTaskCompleted();
    }

    public void TaskFailed()
    {
        m_State = State.Failed;
        OnTaskFailed();
    }
}

/// <summary>Stay alive until the time runs out.</summary>
public class CTaskSurvival : CTaskBase
{
    public override bool IsWonByTime => true;
}

/// <summary>Kill every monster of the level.</summary>
public class CTaskButcher : CTaskBase
{
    public override void OnKillAllMonsters() => TaskCompleted();
}

/// <summary>Fight endless waves; it cannot be won.</summary>
public class CTaskInfinite : CTaskBase;
