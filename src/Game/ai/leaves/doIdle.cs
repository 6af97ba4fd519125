using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster with nothing to do stands for a number of seconds.</summary>
public sealed class doIdleNode(float time) : Node
{
    public override Task CreateTask() => new doIdleTask(time) { m_Node = this };
}

public sealed class doIdleTask(float time) : doWaitTask(time)
{
    public override void OnEnter(object? input) => (input as CCharMob)?.SetCurTask(this);

    public override kTreeRunStatus OnUpdate(object? input, float deltaTime)
    {
        if (input is CCharMob mob)
        {
            mob.KeepLooping(kAnimEnum.Idle);

            // A flyer that sees no hover point attacks from where it hangs, rather than hang there for good.
            mob.m_fHoverTime += deltaTime;
        }
        return base.OnUpdate(input, deltaTime);
    }
}
