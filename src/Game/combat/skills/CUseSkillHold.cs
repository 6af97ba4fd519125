namespace Zelko;

/// <summary>Loops a clip and strikes again and again. Mode values: duration, seconds between strikes.</summary>
public sealed class CUseSkillHold : CUseSkill
{
    float m_fTime;
    float m_fTimeCount;
    float m_fInterval;
    float m_fIntervalCount;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        actor.FadeToLoop(Clip);
        m_fTime = ModeValue(0);
        m_fTimeCount = 0;
        m_fInterval = ModeValue(1);
        m_fIntervalCount = 0;
        TargetSelfIfMeant(actor);
        AddCastBuff(actor);
        return kUseSkillStatus.Success;
    }

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        if (!IsSkillValid())
            return kUseSkillStatus.Failure;

        m_fTimeCount += deltaTime;
        if (m_fTimeCount >= m_fTime)
            return kUseSkillStatus.Success;

        if (Metronome.Tick(ref m_fIntervalCount, m_fInterval, deltaTime))
        {
            SkillEffect(actor, m_Target);
            RemoveCastBuff(actor);
        }
        return kUseSkillStatus.Executing;
    }
}
