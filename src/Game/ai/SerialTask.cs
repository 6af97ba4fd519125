namespace Zelko.BehaviorTree;

/// <summary>Runs its children in order until one does not fail.</summary>
public sealed class CompositeNode_Selector : CompositeNode<SelectorTask>;

public sealed class SelectorTask() : SerialTask(moveOn: kTreeRunStatus.Failture);

/// <summary>Runs its children in order until one does not succeed.</summary>
public sealed class CompositeNode_Sequence : CompositeNode<SequenceTask>;

public sealed class SequenceTask() : SerialTask(moveOn: kTreeRunStatus.Success);

/// <summary>Runs one child at a time and never looks back at the earlier ones while a later one executes.</summary>
public abstract class SerialTask(kTreeRunStatus moveOn) : CompositeTask
{
    readonly Behavior m_curBehavior = new();
    int m_nCurChild;

    public override kTreeRunStatus OnUpdate(object? input, float deltaTime)
    {
        if (!m_curBehavior.HasInstalled() && !StartChild(0))
            return kTreeRunStatus.Failture;

        var result = m_curBehavior.Update(input, deltaTime);
        while (result == moveOn && StartChild(m_nCurChild + 1))
            result = m_curBehavior.Update(input, deltaTime);
        return result;
    }

    public override void OnExit(object? input) => m_curBehavior.Uninstall();

    bool StartChild(int index)
    {
        if (Composite.GetChild(index) is not { } child)
            return false;

        m_nCurChild = index;
        m_curBehavior.Install(child);
        return true;
    }
}
