using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A staggered monster flinches.</summary>
public sealed class doHurtNode : LeafNode<doHurtTask>;

public sealed class doHurtTask : TimedTask<CCharMob>
{
    protected override void Enter(CCharMob mob)
    {
        mob.SetCurTask(this);
        Last(mob.FadeTo(mob.m_HurtAnim == kAnimEnum.None ? kAnimEnum.Mob_Hurt : mob.m_HurtAnim));
    }

    protected override void Finish(CCharMob mob) => mob.m_bHurting = false;

    protected override void Exit(CCharMob mob) => mob.FadeToLoop(kAnimEnum.Idle);
}
