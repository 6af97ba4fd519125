using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A replica plays the clip that the room master has announced for it.</summary>
public sealed class doActionNode : LeafNode<doActionTask>;

public sealed class doActionTask : TimedTask<CCharMob>
{
    protected override void Enter(CCharMob mob)
    {
        mob.SetCurTask(this);
        if (mob.m_NetAnim != kAnimEnum.None)
            Last(mob.FadeTo(mob.m_NetAnim));
    }

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime) =>
        mob.m_NetAnim == kAnimEnum.None ? kTreeRunStatus.Failture : base.Update(mob, deltaTime);

    protected override void Finish(CCharMob mob) => mob.m_NetAnim = kAnimEnum.None;
}
