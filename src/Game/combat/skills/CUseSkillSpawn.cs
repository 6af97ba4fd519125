namespace Zelko;

/// <summary>Spits or throws projectiles, which then hit by themselves.</summary>
/// <remarks>Mode values: moment of the launch (0 to 1), projectile template, bone, speed, yaw, elevation, count.</remarks>
public sealed class CUseSkillSpawn : CUseSkill
{
    const int HalfFan = 45;
    const int HalfCircle = 180;
    const float SprayElevation = 70;

    /// <summary>The share of a throw's distance by which it may be shortened; a venom queen's head all but reaches a near target.</summary>
    const float LongestLead = 0.8f;

    bool m_bSkillEffective;
    float m_fTimeAnim;
    float m_fTimeAnimCount;
    float m_fTimePoint;
    float m_fTimePointCount;
    int m_nSpawnID;
    int m_nBonePart;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        m_fTimeAnim = PlayCastClip(actor, WrapMode.HoldLast);
        m_fTimeAnimCount = m_fTimePointCount = 0;
        m_fTimePoint = m_fTimeAnim * ModeValue(0);
        m_nSpawnID = (int)ModeValue(1);
        m_nBonePart = (int)ModeValue(2);
        m_bSkillEffective = false;
        AddCastBuff(actor);
        return kUseSkillStatus.Success;
    }

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        if (!IsSkillValid())
        {
            RemoveCastBuff(actor);
            return kUseSkillStatus.Failure;
        }

        if (!m_bSkillEffective && Metronome.Tick(ref m_fTimePointCount, m_fTimePoint, deltaTime))
        {
            m_bSkillEffective = true;
            Launch(actor);
        }

        m_fTimeAnimCount += deltaTime;
        if (m_fTimeAnimCount < m_fTimeAnim)
            return kUseSkillStatus.Executing;

        RemoveCastBuff(actor);
        m_pSkillInfoLevel = null;
        return kUseSkillStatus.Success;
    }

    void Launch(CCharBase actor)
    {
        var from = actor.GetBone(m_nBonePart).Position;
        var aim = m_Target?.GetBone(kBonePart.Head).Position ?? from + actor.Dir2D;
        int count = (int)ModeValue(6);
        if (Row.nRangeType == kSkillRangeType.Single)
            Spit(actor, from, aim, count);
        else if (Row.nRangeType == kSkillRangeType.Mutiply)
            Spray(actor, from, aim, count);
    }

    /// <summary>One projectile that comes down on the aim point, or several fanned out round it.</summary>
    void Spit(CCharBase actor, Vector3 from, Vector3 aim, int count)
    {
        float reach = Vector3.Distance(actor.Pos, aim);
        float distance = reach < RangeValue(0) ? RangeValue(0) : Math.Min(reach, RangeValue(1));
        float yaw = Maths.Yaw(aim - from) + ModeValue(4);
        if (count < 2)
        {
            // The mouth of a big monster is metres ahead of its feet; an arc of the full distance would pass over the target.
            float lead = Math.Min(reach - Maths.Flat(aim - from).Length(), distance * LongestLead);
            Throw(actor, from, aim, Bearing.Direction(yaw, ModeValue(5)), distance - lead, rise: aim.Y - from.Y);
            return;
        }

        for (int shot = 0; shot < count; shot++)
            Throw(actor, from, aim, Bearing.Direction(yaw + Chance.Int(-HalfFan, HalfFan - 1), ModeValue(5)), distance, rise: 0);
    }

    /// <summary>Projectiles thrown steeply up that come down all round the caster.</summary>
    void Spray(CCharBase actor, Vector3 from, Vector3 aim, int count)
    {
        for (int shot = 0; shot < count; shot++)
        {
            float yaw = Maths.Yaw(aim - actor.Pos) + ModeValue(4) + Chance.Int(-HalfCircle, HalfCircle - 1);
            Throw(actor, from, aim, Bearing.Direction(yaw, SprayElevation), Chance.Float(RangeValue(0), RangeValue(1)), rise: 0);
        }
    }

    void Throw(CCharBase actor, Vector3 from, Vector3 aim, Vector3 heading, float distance, float rise)
    {
        var velocity = heading * ModeValue(3);
        var projectile = m_GameScene.AddSpawn(actor.UID, m_nSpawnID, Row, from, velocity);
        projectile?.SetForce(projectile is iSpawnBullet_Parabola arcing
            ? arcing.ArcOver(velocity, distance, rise)
            : Maths.Normal(aim - from) * ModeValue(3));
    }
}
