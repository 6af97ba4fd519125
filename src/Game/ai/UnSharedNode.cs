namespace Zelko.BehaviorTree;

/// <summary>A leaf whose one task serves every character, and so must keep nothing about any of them.</summary>
public class UnSharedNode : Node
{
    protected readonly Task m_Task;

    public UnSharedNode(Task task)
    {
        m_Task = task;
        task.m_Node = this;
    }

    public override Task CreateTask() => m_Task;
}
