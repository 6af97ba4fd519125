namespace Zelko;

/// <summary>The wind-up of an attack: takes aim and strikes nothing. Mode values: duration, unused, whether to turn (default 1).</summary>
public sealed class CUseSkillLock : CUseSkill
{
    float m_fNeedLockTarget;
    float m_fTimeHold;
    float m_fTimeHoldCount;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        m_fTimeHold = ModeValue(0);
        m_fTimeHoldCount = 0;
        m_fNeedLockTarget = ModeValue(2, 1);
        FadeToClipLasting(actor, m_fTimeHold);
        AddCastBuff(actor);
        return kUseSkillStatus.Success;
    }

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        m_fTimeHoldCount += deltaTime;
        if (m_fTimeHoldCount >= m_fTimeHold)
        {
            RemoveCastBuff(actor);
            return kUseSkillStatus.Success;
        }

        if (m_fNeedLockTarget > 0 && actor.m_Target is { Alive: true } target)
            Footing.Face(actor, Bearing.Veer(actor.Dir3D, target.Pos - actor.Pos, m_fTimeHoldCount / m_fTimeHold));
        return kUseSkillStatus.Executing;
    }
}
