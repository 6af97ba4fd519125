using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster without a target picks a spot nearby to wander to.</summary>
public sealed class doRandomPosNode() : UnSharedNode(new doRandomPosTask());

public sealed class doRandomPosTask : PathMakerTask
{
    const float Range = 30;

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        mob.m_ltPath.Clear();
        var spot = mob.Pos + new Vector3(Chance.Float(-Range, Range), 0, Chance.Float(-Range, Range));
        return SuccessIf(LayPath(mob, spot) && LeadsSomewhere(mob));
    }
}
