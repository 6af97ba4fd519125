namespace Zelko.BehaviorTree;

/// <summary>Runs all its children side by side until they end in the same tick.</summary>
public sealed class CompositeNode_Parallel : CompositeNode<ParallelTask>;

/// <summary>A parallel that also ends as soon as one child succeeds.</summary>
public sealed class CompositeNode_ParallelOR : CompositeNode<ParallelORTask>;

/// <summary>Ticks every child; one that ends before its siblings starts over with the next tick.</summary>
public class ParallelTask : CompositeTask
{
    readonly List<Behavior> m_BehaviorList = [];

    protected virtual bool EndsOnFirstSuccess => false;

    public override void OnEnter(object? input)
    {
        for (int index = 0; index < Composite.GetChildCount(); index++)
        {
            if (index == m_BehaviorList.Count)
                m_BehaviorList.Add(new Behavior());
            m_BehaviorList[index].Install(Composite.GetChild(index));
        }
    }

    public override kTreeRunStatus OnUpdate(object? input, float deltaTime)
    {
        var result = kTreeRunStatus.Executing;
        bool anyExecuting = false;
        foreach (var runner in m_BehaviorList)
        {
            result = runner.Update(input, deltaTime);
            if (result == kTreeRunStatus.Success && EndsOnFirstSuccess)
                return result;
            anyExecuting |= result == kTreeRunStatus.Executing;
        }
        return anyExecuting ? kTreeRunStatus.Executing : result;
    }

    public override void OnExit(object? input)
    {
        foreach (var runner in m_BehaviorList)
            runner.Uninstall();
    }
}

public sealed class ParallelORTask : ParallelTask
{
    protected override bool EndsOnFirstSuccess => true;
}
