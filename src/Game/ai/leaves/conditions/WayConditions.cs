using Zelko.BehaviorTree;

namespace Zelko;

// Guards on where a monster is and where it is bound.

public sealed class lgHasPathNode() : UnSharedNode(new lgHasPathTask());
public sealed class lgHasPathTask() : ConditionTask<CCharMob>(mob => mob.m_ltPath.Count > 0);

public sealed class lgHasPurposePointNode() : UnSharedNode(new lgHasPurposePointTask());
public sealed class lgHasPurposePointTask() : ConditionTask<CCharMob>(mob => mob.m_bHasPurposePoint);

public sealed class lgHasFarestStartPointNode() : UnSharedNode(new lgHasFarestStartPointTask());
public sealed class lgHasFarestStartPointTask() : ConditionTask<CCharMob>(mob => mob.m_bHasPurposePoint);

/// <summary>The flyer has circled for so many seconds since its last attack.</summary>
public sealed class lgHasHoverTimeNode(float time) : UnSharedNode(new lgHasHoverTimeTask(time));
public sealed class lgHasHoverTimeTask(float time) : ConditionTask<CCharMob>(mob => mob.m_fHoverTime >= time);

/// <summary>A replica has a hover point to fly to, or takes the next of those that the room master has sent.</summary>
public sealed class lgHasHoverPathNode() : UnSharedNode(new lgHasHoverPathTask());
public sealed class lgHasHoverPathTask() : ConditionTask<CCharMob>(TakeHoverPoint)
{
    static bool TakeHoverPoint(CCharMob mob)
    {
        if (!Maths.Near(mob.m_v3DstHoverPoint, Vector3.Zero))
            return true;
        if (mob.m_ltPathHover.Count == 0)
            return false;

        mob.m_v3DstHoverPoint = mob.m_ltPathHover[0];
        mob.m_ltPathHover.RemoveAt(0);
        return true;
    }
}

/// <summary>In a sky level, the monster is off the plane on which it finds its paths.</summary>
public sealed class lgCheckHeightNode() : UnSharedNode(new lgCheckHeightTask());
public sealed class lgCheckHeightTask() : ConditionTask<CCharMob>(IsOffPlane)
{
    const float Tolerance = 0.2f;

    static bool IsOffPlane(CCharMob mob) =>
        m_GameScene is { IsSkyScene: true } scene && Math.Abs(mob.Pos.Y - scene.m_fNavPlane) > Tolerance;
}
