namespace Zelko;

/// <summary>A dive or leap through the target. Mode values: seconds to the target and between strikes, distance beyond, trail.</summary>
public sealed class CUseSkillRush : CUseSkillCharge
{
    /// <summary>The least upward share of a surface's normal.</summary>
    const float LevelGround = 0.95f;

    const float InstantSpeed = 1000;

    Vector3 m_v3Cur;
    Vector3 m_v3Dst;
    float m_fExpandDis;
    float m_fSpeed;
    float m_fTimePoint;
    bool m_bHasStruck;

    public override float UntilBlow => UntilStrike <= UntilArrival ? UntilStrike : m_bHasStruck ? -1 : UntilArrival;

    float UntilArrival => Vector3.Distance(m_v3Cur, m_v3Dst) / m_fSpeed;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        m_fTimePoint = ModeValue(0);
        m_fExpandDis = ModeValue(1);
        m_nEffectID = (int)ModeValue(2, NoTrail);
        if (actor.m_Target is not { Alive: true } target || !LayCourse(actor, target.Pos - actor.Pos))
            return kUseSkillStatus.Failure;

        m_bHasStruck = false;
        Footing.Face(actor, Maths.Normal(target.Pos - actor.Pos));
        ShowTakeOff(actor);
        return SetOff(actor, m_fTimePoint);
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

    /// <summary>Whether no wall stands on a way from the actor. What flies skims a log that a hunter can shoot over.</summary>
    public static bool IsFree(CCharBase actor, Vector3 way) =>
        IsClear(actor, way) || Footing.Flies(actor) && IsClear(actor, way + Vector3.UnitY);

    // The grass of an island in the sky is scenery, but a dive skims it as it does any ground.
    static bool IsClear(CCharBase actor, Vector3 way) =>
        !Physics.Ray(actor.Pos, way, way.Length(), Walls(actor), out var wall) || wall.Normal.Y >= LevelGround;

    static int Walls(CCharBase actor) =>
        actor is CCharMob { MobType: kMobType.Pterodactyl or kMobType.Pterodactyl_B } ? RayMask.WallsForFlyers : RayMask.Walls;

    /// <summary>False when the way to the target has no length, or a wall stands on it.</summary>
    bool LayCourse(CCharBase actor, Vector3 toTarget)
    {
        var direction = Maths.Normal(toTarget);
        float distance = toTarget.Length(), length = distance + WayBeyond(actor, toTarget);
        if (length <= 0 || IsStoppedByWalls(actor) && !IsFree(actor, direction * Math.Min(length, distance)))
            return false;

        m_fSpeed = m_fTimePoint > 0 ? distance / m_fTimePoint : InstantSpeed;
        m_v3Cur = actor.Pos;
        m_v3Dst = Footing.Reach(actor, actor.Pos + direction * length);
        return true;
    }

    /// <summary>A wall behind the target only ends a dive sooner, or nothing that flies could hurt a hunter at the border.</summary>
    float WayBeyond(CCharBase actor, Vector3 toTarget)
    {
        // From near it is slow, and would go on for seconds.
        float way = Math.Min(m_fExpandDis, toTarget.Length());
        var waist = actor.Pos + toTarget + Vector3.UnitY;
        return way > 0 && Physics.Ray(waist, Maths.Flat(toTarget), way + GapToWall, Walls(actor), out var wall)
            ? wall.Distance - GapToWall
            : way;
    }

    void ShowTakeOff(CCharBase actor)
    {
        if (actor is CCharMob { MobType: kMobType.Pterodactyl })
            actor.PlayAudio(actor.IsBoss() ? "Ani_Dive_Ptero_Boss" : "Ani_Dive_Ptero");

        if (actor.IsMonster() && PaceOfClip(actor, m_fSpeed) is { } pace)
            actor.FadeToLoop(Clip, pace);
        else
            PlayChargeClip(actor, 1, Vector3.Distance(m_v3Cur, m_v3Dst) / m_fSpeed);
    }
}
