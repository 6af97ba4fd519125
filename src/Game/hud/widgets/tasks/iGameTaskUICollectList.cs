using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>The view of a collection: a row for each kind of thing, then the time.</summary>
public class iGameTaskUICollectList : TaskRowList<iGameTaskUICollect>
{
    const int RowPrefab = 2003;

    CTaskCollection? m_TaskCollect;

    public CTaskCollection? Task => m_TaskCollect;

    public override void InitTask(CTaskBase? task)
    {
        m_TaskCollect = task as CTaskCollection;
        if (m_TaskCollect is null)
            return;

        m_arrRow = new iGameTaskUICollect?[m_TaskCollect.m_ltCollections.Count];
        for (int index = 0; index < m_arrRow.Length; index++)
        {
            m_arrRow[index] = AddRow<iGameTaskUICollect>(RowPrefab);
            m_arrRow[index]?.Initialize(task, index);
        }
        AddTimeLimitUI(m_TaskCollect.TaskTime);
    }

    public override void UpdateTask(float deltaTime)
    {
        if (m_TaskCollect is null)
            return;

        base.UpdateTask(deltaTime);
        for (int index = 0; index < m_arrRow.Length; index++)
        {
            var entry = m_TaskCollect.m_ltCollections[index];
            if (m_TaskCollect.isUpdateData)
                m_arrRow[index]?.SetCurNum(entry.nCurCount);
            if (entry.isLifeChange)
                m_arrRow[index]?.SetPrecents(entry.m_fCurLife / entry.m_fMaxLife);
            entry.isLifeChange = false;
        }
        m_TaskCollect.isUpdateData = false;
    }

    public override void Show(bool show)
    {
        m_TaskTime?.Show(show);
        foreach (var row in m_arrRow)
            row?.Show(show);
    }

    /// <summary>Shows a row's life bar full, or hides it.</summary>
    public void ShowLifeBar(bool show, int index)
    {
        var row = m_arrRow.ElementAtOrDefault(index);
        row?.ShowLifeBar(show);
        if (show)
            row?.SetPrecents(1);
    }
}
