using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster walks its path to a hunter, bends it as the hunter moves, and breaks off as soon as it can attack.</summary>
public sealed class doChaseNode : LeafNode<doChaseTask>;

public sealed class doChaseTask() : doMoveToTask(0)
{
    const float GlanceTime = 0.15f;

    // The path is laid anew when the target has strayed this far, and farther from afar, where it hardly changes the direction.
    const float LeastStray = 1.5f;
    const float StrayPerDistance = 0.3f;

    Metronome glances = new(GlanceTime);
    Vector3 targetWas;

    protected override void Enter(CCharMob mob)
    {
        base.Enter(mob);
        targetWas = mob.m_Target?.Pos ?? mob.Pos;
    }

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (glances.Tick(deltaTime) && mob.m_Target.CanBeTargeted() && !KeepsAfter(mob, mob.m_Target.Pos))
            return kTreeRunStatus.Success;
        return base.Update(mob, deltaTime);
    }

    bool KeepsAfter(CCharMob mob, Vector3 target)
    {
        if (doSelectSkillTask.CanAttack(mob))
            return false;
        if (Vector3.Distance(target, targetWas) < Math.Max(LeastStray, StrayPerDistance * mob.FlatDistanceTo(target)))
            return true;

        targetWas = target;
        return Single<doTrailTargetPosTask>.Instance.Trail(mob);
    }
}
