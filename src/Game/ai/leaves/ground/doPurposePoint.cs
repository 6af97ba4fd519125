using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>With no fence left to attack, a monster heads for a spot in the zone behind it.</summary>
public sealed class doPurposePointNode() : UnSharedNode(new doPurposePointTask());

public sealed class doPurposePointTask : PathMakerTask
{
    protected override void Enter(CCharMob mob) => mob.SetCurTask(this);

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (m_GameScene?.GetTPManagerEnd()?.GetRandom() is not { } zone)
            return kTreeRunStatus.Failture;

        mob.m_v3PurposePoint = zone.GetRandom();
        mob.m_bHasPurposePoint = LayPath(mob, mob.m_v3PurposePoint) && LeadsSomewhere(mob);
        return SuccessIf(mob.m_bHasPurposePoint);
    }
}
