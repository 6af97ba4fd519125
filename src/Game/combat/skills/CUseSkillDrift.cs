namespace Zelko;

/// <summary>A dodge that strikes once on arrival. Mode values: time, unused, distance ahead, distance to the right.</summary>
public sealed class CUseSkillDrift : CUseSkill
{
    const float GapToWall = 2;

    /// <summary>Slides shorter than this take that much less time.</summary>
    const float FullTimeDistance = 5;

    float m_fTimeHold;
    float m_fTimeHoldCount;
    Vector3 m_v3SrcPoint;
    Vector3 m_v3DstPoint;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        var way = actor.Dir2D * ModeValue(2) + actor.Transform.Right * ModeValue(3);
        m_v3SrcPoint = actor.Pos;
        m_v3DstPoint = Footing.Reach(actor, Footing.ShortOfWall(actor.Pos, way, GapToWall, RayMask.Walls));

        // Too near a wall it dodges on the spot, not away from the wall.
        if (Vector3.Dot(m_v3DstPoint - actor.Pos, way) < 0)
            m_v3DstPoint = actor.Pos;
        m_fTimeHold = ModeValue(0) * Maths.Clamp01(way.Length() / FullTimeDistance);
        m_fTimeHoldCount = 0;
        FadeToClipLasting(actor, m_fTimeHold);
        AddCastBuff(actor, sourceSkill: 0);
        return kUseSkillStatus.Success;
    }

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        m_fTimeHoldCount += deltaTime;
        if (m_fTimeHoldCount < m_fTimeHold)
        {
            Footing.Place(actor, Maths.Lerp(m_v3SrcPoint, m_v3DstPoint, m_fTimeHoldCount / m_fTimeHold));
            return kUseSkillStatus.Executing;
        }

        Footing.Place(actor, m_v3DstPoint);
        SkillEffect(actor, m_Target);
        RemoveCastBuff(actor);
        return kUseSkillStatus.Success;
    }
}
