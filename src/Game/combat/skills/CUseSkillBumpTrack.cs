namespace Zelko;

/// <summary>A charge that steers after its target. Mode values: time, speed, turns per second, seconds between strikes, trail.</summary>
public sealed class CUseSkillBumpTrack : CUseSkillCharge
{
    const float WallCheckDistance = 5;

    float m_fBumpTime;
    float m_fBumpTimeCount;
    float m_fBumpSpeed;
    float m_fRotRate;
    float m_fRotSpeed;
    Vector3 m_v3RotSrc;
    Vector3 m_v3RotDst;
    readonly float m_fCheckColliderTime = 0.2f;
    float m_fCheckColliderTimeCount;

    public override kUseSkillStatus OnEnter(CCharBase actor)
    {
        actor.m_bBumping = true;
        m_fBumpTime = ModeValue(0, 1);
        m_fBumpTimeCount = 0;
        m_fBumpSpeed = ModeValue(1);
        m_fRotSpeed = ModeValue(2);
        m_nEffectID = (int)ModeValue(4, NoTrail);
        if (m_Target is { Alive: true })
            StartTurn(actor, m_Target);

        PlayChargeClip(actor, PaceOfClip(actor, m_fBumpSpeed) ?? 1, m_fBumpTime);
        Log.Info($"{actor.UID} start bump state");
        return SetOff(actor, ModeValue(3));
    }

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        if (Metronome.Tick(ref m_fCheckColliderTimeCount, m_fCheckColliderTime, deltaTime) && FacesWall(actor))
        {
            Halt(actor);
            return kUseSkillStatus.Success;
        }

        StrikeIfDue(actor, deltaTime);
        if (m_Target is { Alive: true })
            Steer(actor, m_Target, deltaTime);

        // Between two looks ahead the charge can swerve into a wall, so every step is checked as well.
        bool moved = Advance(actor, deltaTime);
        m_fBumpTimeCount += deltaTime;
        if (moved && m_fBumpTimeCount < m_fBumpTime)
            return kUseSkillStatus.Executing;

        actor.m_bBumping = false;
        return Arrive(actor);
    }

    public override void ChangeCourse(CCharBase actor)
    {
        if (m_Target is { Alive: true })
            StartTurn(actor, m_Target);
        Advance(actor, m_fBumpTimeCount);
    }

    public override void OnExit(CCharBase actor)
    {
        Log.Info($"{actor.UID} out of the bump state");
        Halt(actor);
    }

    protected override void OnAreaStrike(CCharBase actor, CCharBase unit, iGameLogic.HitInfo hit) =>
        FlingIfKilled(actor, unit, hit.v3HitDir);

    static bool FacesWall(CCharBase actor) =>
        IsStoppedByWalls(actor) && Physics.Ray(actor.Pos, actor.Dir2D, WallCheckDistance, RayMask.Walls, out _);

    bool Advance(CCharBase actor, float seconds)
    {
        var step = actor.Dir2D * m_fBumpSpeed * seconds;
        if (IsStoppedByWalls(actor))
            return Footing.Step(actor, step);

        Footing.Place(actor, actor.Pos + step);
        return true;
    }

    void Halt(CCharBase actor)
    {
        actor.m_bBumping = false;
        base.OnExit(actor);
        if (m_RushEffect != null)
            Log.Info($"{actor.UID} stop effect");
    }

    /// <summary>Each turn aims at where the target stood when it began, which leaves a hunter time to step aside.</summary>
    void Steer(CCharBase actor, CCharBase target, float deltaTime)
    {
        m_fRotRate += m_fRotSpeed * deltaTime;
        if (m_fRotRate > 1)
            StartTurn(actor, target);
        actor.Dir2D = Bearing.Veer(m_v3RotSrc, m_v3RotDst, m_fRotRate);
    }

    void StartTurn(CCharBase actor, CCharBase target)
    {
        m_v3RotSrc = actor.Dir2D;
        m_v3RotDst = actor.FlatDirectionTo(target.Pos);
        m_fRotRate = 0;
    }
}
