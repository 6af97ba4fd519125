using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>The view of a collection: a row for each kind of thing, then the time.</summary>
public class iGameTaskUICollectList : TaskRowList<iGameTaskUICollect>
{
    iGameTaskUICollect?[] m_arrTaskUICollect = [];
    CTaskCollection? m_TaskCollect;

    public CTaskCollection? Task => m_TaskCollect;

    protected override ref iGameTaskUICollect?[] Rows => ref m_arrTaskUICollect;

    public override void InitTask(CTaskBase? task)
    {
        m_TaskCollect = task as CTaskCollection;
        if (m_TaskCollect == null)
            return;

        m_arrTaskUICollect = new iGameTaskUICollect?[m_TaskCollect.m_ltCollections.Count];
        for (int index = 0; index < m_arrTaskUICollect.Length; index++)
        {
            m_arrTaskUICollect[index] = AddRow<iGameTaskUICollect>(PrefabPath.GameTaskUICollect);
            m_arrTaskUICollect[index]?.Initialize(task, index);
        }
        AddTimeLimitUI(m_TaskCollect.TaskTime);
    }

    public override void UpdateTask(float deltaTime)
    {
        if (m_TaskCollect == null)
            return;

        base.UpdateTask(deltaTime);
        for (int index = 0; index < m_arrTaskUICollect.Length; index++)
        {
            var entry = m_TaskCollect.m_ltCollections[index];
            if (m_TaskCollect.isUpdateData)
                m_arrTaskUICollect[index]?.SetCurNum(entry.nCurCount);
            if (entry.isLifeChange)
                m_arrTaskUICollect[index]?.SetPrecents(entry.m_fCurLife / entry.m_fMaxLife);
            entry.isLifeChange = false;
        }
        m_TaskCollect.isUpdateData = false;
    }

    public override void Show(bool show)
    {
        m_TaskTime?.Show(show);
        foreach (var row in m_arrTaskUICollect)
            row?.Show(show);
    }

    /// <summary>Shows a row's life bar full, or hides it.</summary>
    public void ShowLifeBar(bool show, int index)
    {
        var row = m_arrTaskUICollect.ElementAtOrDefault(index);
        row?.ShowLifeBar(show);
        if (show)
            row?.SetPrecents(1);
    }
}
