using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A runner makes for the ground spawn point that is farthest from it.</summary>
public sealed class doSelectFarestPointNode() : UnSharedNode(new doSelectFarestPointTask());

public sealed class doSelectFarestPointTask : PathMakerTask
{
    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (m_GameScene?.GetSPManagerGround()?.GetRandomFarestPoint(mob.Pos, 1) is not { } point || !LayPath(mob, point.v3Pos))
            return kTreeRunStatus.Failture;

        mob.m_bHasPurposePoint = true;
        mob.m_v3PurposePoint = point.v3Pos;
        return kTreeRunStatus.Success;
    }
}
