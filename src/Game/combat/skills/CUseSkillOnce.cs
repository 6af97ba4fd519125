namespace Zelko;

/// <summary>Plays one clip and strikes once during it. Mode value: the moment of the strike (0 to 1; 0 means never).</summary>
public class CUseSkillOnce : CUseSkill
{
    float m_fTimeAnim;
    float m_fTimeAnimCount;
    float m_fTimePoint;
    float m_fTimePointCount;

    public bool HasStruck => m_fTimePoint > 0 && m_fTimePointCount >= m_fTimePoint;

    public override float UntilBlow => m_fTimePoint > 0 ? m_fTimePoint - m_fTimeAnimCount : float.PositiveInfinity;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        m_fTimeAnim = PlayCastClip(actor, WrapMode.Once);
        m_fTimePoint = m_fTimeAnim * ModeValue(0);
        m_fTimeAnimCount = m_fTimePointCount = 0;
        TargetSelfIfMeant(actor);
        AddCastBuff(actor);
        return kUseSkillStatus.Success;
    }

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        if (!IsSkillValid())
        {
            Log.Info("invalid skill");
            return kUseSkillStatus.Failure;
        }

        StrikeIfDue(actor, deltaTime);
        m_fTimeAnimCount += deltaTime;
        if (m_fTimeAnimCount < m_fTimeAnim)
            return kUseSkillStatus.Executing;

        RemoveCastBuff(actor);
        m_pSkillInfoLevel = null;
        return kUseSkillStatus.Success;
    }

    protected virtual void Strike(CCharBase actor) => SkillEffect(actor, m_Target);

    void StrikeIfDue(CCharBase actor, float deltaTime)
    {
        if (m_fTimePointCount >= m_fTimePoint)
            return;

        m_fTimePointCount += deltaTime;
        if (m_fTimePointCount < m_fTimePoint)
            return;

        actor.PlayAudio(Row.sUseAudio);
        Strike(actor);
    }
}
