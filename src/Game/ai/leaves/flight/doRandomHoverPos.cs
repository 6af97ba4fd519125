using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A flyer picks another hover point that it can see.</summary>
public sealed class doRandomHoverPosNode() : UnSharedNode(new doRandomHoverPosTask());

public sealed class doRandomHoverPosTask : CharTask<CCharMob>
{
    readonly List<int> m_ltRandom = [];

    /// <summary>No scenery stands between the monster and the point.</summary>
    public static bool Sees(CCharMob mob, Vector3 point) =>
        !Physics.Ray(mob.Pos, point - mob.Pos, Vector3.Distance(mob.Pos, point), RayMask.Scenery, out _);

    protected override void Enter(CCharMob mob) => mob.SetCurTask(this);

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (m_GameScene?.GetHPManager()?.GetData() is not { } points)
            return kTreeRunStatus.Failture;

        m_ltRandom.Clear();
        foreach (var (id, point) in points)
            if (id != mob.m_nDstHoverIndex && Sees(mob, point.v3Pos))
                m_ltRandom.Add(id);

        // A dive can end behind rocks or inside one, which hide every point, and the flyer would stay there for good.
        if (m_ltRandom.Count == 0)
            m_ltRandom.AddRange(points.Keys);
        if (m_ltRandom.Count == 0)
            return kTreeRunStatus.Failture;

        mob.m_nDstHoverIndex = Chance.Pick(m_ltRandom);
        mob.m_v3DstHoverPoint = points[mob.m_nDstHoverIndex].v3Pos;
        if (AnnouncesToRoom)
            CGameNetSender.GetInstance().SendMsg_MOB_HOVER(mob.UID, mob.m_v3DstHoverPoint);
        return kTreeRunStatus.Success;
    }
}
