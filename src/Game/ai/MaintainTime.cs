namespace Zelko.BehaviorTree;

/// <summary>Lets its child run for a fixed time at most.</summary>
public sealed class ConditionNode_MaintainTimeNode(float time) : ConditionNode
{
    readonly float m_fTime = time;

    public override Task CreateTask() => new ConditionNode_MaintainTimeTask(m_fTime) { m_Node = this };
}

/// <summary>Ends as its child does, or succeeds when the time is up and drops the child without its exit.</summary>
public class ConditionNode_MaintainTimeTask(float time) : Task
{
    protected float m_fTime = time;
    readonly Behavior m_Behavior = new();
    float m_fTimeCount;

    public override kTreeRunStatus OnUpdate(object? input, float deltaTime)
    {
        if ((m_Node as ConditionNode)?.GetChild() is not { } child)
            return kTreeRunStatus.Failture;

        if (!m_Behavior.HasInstalled())
            m_Behavior.Install(child);
        var result = m_Behavior.Update(input, deltaTime);
        if (result != kTreeRunStatus.Executing)
            return result;

        m_fTimeCount += deltaTime;
        return m_fTimeCount >= m_fTime ? kTreeRunStatus.Success : kTreeRunStatus.Executing;
    }

    public override void OnExit(object? input) => m_Behavior.Uninstall();
}

/// <summary>Lets its child run for a time drawn anew for every activation, so that a pack does not think in step.</summary>
public sealed class conRandomMainTimeNode(float min, float max) : ConditionNode
{
    readonly float m_fMin = min;
    readonly float m_fMax = max;

    public override Task CreateTask() => new conRandomMainTimeTask(m_fMin, m_fMax) { m_Node = this };
}

public sealed class conRandomMainTimeTask(float min, float max) : ConditionNode_MaintainTimeTask(0)
{
    public override void OnEnter(object? input) => m_fTime = Chance.Float(min, max);
}
