using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>Lays the path of a chase, to a free place at melee range from the target, or where the jaws reach it.</summary>
public sealed class doTrailTargetPosNode() : UnSharedNode(new doTrailTargetPosTask());

public sealed class doTrailTargetPosTask : PathMakerTask
{
    protected override void Enter(CCharMob mob) => mob.SetCurTask(this);

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime) => SuccessIf(Trail(mob));

    public bool Trail(CCharMob mob)
    {
        if (mob.m_Target is not { Alive: true } target || mob.GetMobInfo() is not { } row || !LayPath(mob, target.Pos))
            return false;

        // What cover has stopped at throwing distance would be stopped there again.
        StopShort(mob, target.Pos, Math.Max(mob.IsComingRound ? 0 : row.fMeleeRange, Footprint.BitingDistance(mob)));
        if (m_GameScene is { } scene)
            MobSiege.Spread(scene, mob, target.Pos);
        return LeadsSomewhere(mob);
    }
}
