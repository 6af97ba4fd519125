using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>After a combo a monster stands still for a moment: the hunter's turn.</summary>
public sealed class doFreezeNode : LeafNode<doFreezeTask>;

public sealed class doFreezeTask : TimedTask<CCharMob>
{
    protected override void Enter(CCharMob mob)
    {
        Last((1 - mob.Property.GetValue(kProEnum.FreezeTimeMinuseRate)) * mob.m_fFreezeTime);
        mob.FadeToLoop(kAnimEnum.Idle);
    }

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime) =>
        mob.m_bFreeze ? base.Update(mob, deltaTime) : kTreeRunStatus.Failture;

    protected override void Finish(CCharMob mob) => mob.SetFreeze(false, 0);
}
