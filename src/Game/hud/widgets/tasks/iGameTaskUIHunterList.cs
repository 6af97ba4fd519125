using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>The view of a hunt: a row for each kind of monster, then the time.</summary>
public class iGameTaskUIHunterList : TaskRowList<iGameTaskUIHunter>
{
    iGameTaskUIHunter?[] m_arrTaskUIHunter = [];
    CTaskHunter? m_TaskHunter;

    protected override ref iGameTaskUIHunter?[] Rows => ref m_arrTaskUIHunter;

    public override void InitTask(CTaskBase? task)
    {
        m_TaskHunter = task as CTaskHunter;
        if (m_TaskHunter == null)
            return;

        m_arrTaskUIHunter = new iGameTaskUIHunter?[m_TaskHunter.m_ltHunter.Count];
        foreach (var (index, entry) in m_TaskHunter.m_ltHunter.Index())
        {
            if (m_GameData?.GetMobInfo(entry.nMobID, 1) is not { } monster
                || AddRow<iGameTaskUIHunter>(PrefabPath.GameTaskUIHunter) is not { } row)
                continue;

            row.SetIcon(monster.sIcon);
            row.SetName(monster.sName);
            row.SetCurNum(entry.nCurCount);
            row.SetMaxNum(entry.nMaxCount);
            Add(index, row);
        }
        AddTimeLimitUI(m_TaskHunter.TaskTime);
    }

    public override void UpdateTask(float deltaTime)
    {
        base.UpdateTask(deltaTime);
        if (m_TaskHunter is not { isUpdateData: true })
            return;

        for (int index = 0; index < m_arrTaskUIHunter.Length; index++)
            m_arrTaskUIHunter[index]?.SetCurNum(m_TaskHunter.m_ltHunter[index].nCurCount);
        m_TaskHunter.isUpdateData = false;
    }

    /// <summary>Shows a level in every row of that monster.</summary>
    public void SetLevel(int monsterId, int level)
    {
        for (int index = 0; index < m_arrTaskUIHunter.Length; index++)
            if (m_TaskHunter?.m_ltHunter[index].nMobID == monsterId)
                m_arrTaskUIHunter[index]?.SetLV(level);
    }
}
