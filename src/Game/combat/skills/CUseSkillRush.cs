namespace Zelko;

/// <summary>A dive or leap through the target. Mode values: seconds to the target and between strikes, distance beyond, trail.</summary>
public sealed class CUseSkillRush : CUseSkillCharge
{
    const float InstantSpeed = 1000;

    Vector3 m_v3Cur;
    Vector3 m_v3Dst;
    float m_fSpeed;
    bool m_bHasStruck;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        if (actor.m_Target is not { Alive: true } target || Maths.Near(target.Pos, actor.Pos))
            return kUseSkillStatus.Failure;

        var direction = Maths.Normal(target.Pos - actor.Pos);
        var distance = Vector3.Distance(target.Pos, actor.Pos);
        var length = distance + ModeValue(1);
        var walls = actor is CCharMob { MobType: kMobType.Pterodactyl or kMobType.Pterodactyl_B } ? RayMask.WallsForFlyers : RayMask.Walls;
        if (length <= 0 || Physics.Ray(actor.Pos, direction, length, walls, out _))
            return kUseSkillStatus.Failure;

        var timeToTarget = ModeValue(0);
        m_nEffectID = (int)ModeValue(2, NoTrail);
        m_fSpeed = timeToTarget > 0 ? distance / timeToTarget : InstantSpeed;
        m_v3Cur = actor.Pos;
        m_v3Dst = Footing.Reach(actor, actor.Pos + direction * length);
        m_bHasStruck = false;

        if (actor is CCharMob { MobType: kMobType.Pterodactyl })
            actor.PlayAudio(actor.IsBoss() ? "Ani_Dive_Ptero_Boss" : "Ani_Dive_Ptero");
        if (actor.IsMonster() && PaceOfClip(actor, m_fSpeed) is { } pace)
            actor.FadeToLoop(Clip, pace);
        else
            PlayChargeClip(actor, 1, length / m_fSpeed);
        Footing.Face(actor, direction);
        return SetOff(actor, timeToTarget);
    }

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        m_bHasStruck |= StrikeIfDue(actor, deltaTime);
        m_v3Cur = Maths.MoveToward(m_v3Cur, m_v3Dst, m_fSpeed * deltaTime);
        Footing.Place(actor, m_v3Cur);
        if (m_v3Cur != m_v3Dst)
            return kUseSkillStatus.Executing;

        // A dive that ends at or before its target can arrive a hair before its first strike is due.
        if (!m_bHasStruck)
            SkillEffect(actor, m_Target);
        return Arrive(actor);
    }

    public override void OnExit(CCharBase actor)
    {
        base.OnExit(actor);
        actor.Dir2D = actor.Dir3D;
    }
}
