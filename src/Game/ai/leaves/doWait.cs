using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>Lets a number of seconds pass.</summary>
public sealed class doWaitNode(float time) : Node
{
    public override Task CreateTask() => new doWaitTask(time) { m_Node = this };
}

public class doWaitTask(float time) : Task
{
    float m_fTime = time;

    public override kTreeRunStatus OnUpdate(object? input, float deltaTime)
    {
        m_fTime -= deltaTime;
        return m_fTime > 0 ? kTreeRunStatus.Executing : kTreeRunStatus.Success;
    }
}
