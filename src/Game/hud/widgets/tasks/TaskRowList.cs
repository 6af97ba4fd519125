namespace Zelko;

/// <summary>A view with one row for each entry of its task.</summary>
public abstract class TaskRowList<TRow> : iGameTaskUIBase where TRow : iGameTaskUIBase
{
    public iGameTaskUIPlane? m_GameTaskUIPlane;

    /// <summary>By the entry's index; empty where an entry cannot be shown.</summary>
    protected abstract ref TRow?[] Rows { get; }

    protected override void OnWake() => m_fHeight = 0;

    public override void Destroy()
    {
        base.Destroy();
        foreach (var row in Rows)
            row?.Discard();
        Rows = [];
    }

    public void Add(int index, TRow row)
    {
        if (index >= 0 && index < Rows.Length)
            Rows[index] = row;
    }
}
