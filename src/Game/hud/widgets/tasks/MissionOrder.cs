using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>The view of a mission that has nothing to count, and goes by many names: a duel, a gauntlet, a hunt with blades.</summary>
public class MissionOrder : iGameTaskUIBase
{
    public Label Caption;

    protected override void OnWake() => m_fHeight = RowHeight;

    public override void InitTask(CTaskBase? task)
    {
        base.InitTask(task);
        if (task?.GetTaskInfo().sName is { Length: > 0 } name)
            Caption.Text = name.ToUpperInvariant();
    }
}
