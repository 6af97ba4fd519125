namespace Zelko;

// Walking by the stick's rates.
public partial class CCharUser
{
    const float SlopeLimit = 30;
    const float StepOffset = 0.4f;

    /// <summary>A steady sinking while moving keeps the hunter on the ground.</summary>
    const float SinkSpeed = 1;

    // The forward share of the stick's direction at which the clip changes from straight to diagonal, and on to sideways.
    const float StraightShare = 0.78f;
    const float DiagonalShare = 0.2f;

    const float LeastReportedShift = 0.3f;

    public kCharMoveState m_CharMoveState;
    public float m_fCurSpeed;
    public float m_fCurSpeedMax;
    public float m_fCurSpeedSide;
    public float m_fCurSpeedSideMax;

    /// <summary>The stick's rates: x to the right and y ahead, each from -1 to 1.</summary>
    public Vector2 m_v2MoveDir;

    /// <summary>The way made to the right and ahead in the last step.</summary>
    public Vector2 m_v2Move;

    bool m_bUpdatePos;
    float m_fUpdatePosTime;
    Vector3? m_v3LastStop;

    public Mover m_Controller { get; set; } = null!;

    void BindController()
    {
        m_Controller = Node.GetOrAdd<Mover>();
        m_Controller.SlopeLimit = SlopeLimit;
        m_Controller.StepOffset = StepOffset;
        m_Controller.Center = Vector3.UnitY;
    }

    public bool IsCanMove() => IsCanAim() && !m_bBeatBack;

    public void MoveByCompass(float fRateX, float fRateY)
    {
        if (fRateX == 0 && fRateY == 0)
            return;

        float speed = m_Property.GetValue(kProEnum.MoveSpeed);
        m_v2MoveDir = new Vector2(fRateX, fRateY);
        m_fCurSpeed = m_fCurSpeedMax = speed * Math.Abs(fRateY);
        m_fCurSpeedSide = m_fCurSpeedSideMax = speed * Math.Abs(fRateX);
        m_CharMoveState = kCharMoveState.Max;
        UpdateMoveAnim(m_v2MoveDir);
    }

    public void UpdateMoveAnim(Vector2 v2Compass)
    {
        bool right = v2Compass.X > 0;
        SetMoveAnim(Maths.Normal(v2Compass).Y switch
        {
            > StraightShare => kCharMoveDir.Forward,
            < -StraightShare => kCharMoveDir.Back,
            > DiagonalShare => right ? kCharMoveDir.ForwardRight : kCharMoveDir.ForwardLeft,
            < -DiagonalShare => right ? kCharMoveDir.BackRight : kCharMoveDir.BackLeft,
            _ => right ? kCharMoveDir.Right : kCharMoveDir.Left,
        });
    }

    public void MoveStop()
    {
        if (m_CharMoveState != kCharMoveState.None && Net.IsInRoom())
            ReportStop();

        m_bUpdatePos = false;
        m_fCurSpeed = m_fCurSpeedMax = m_fCurSpeedSide = m_fCurSpeedSideMax = 0;
        m_CharMoveState = kCharMoveState.None;
        StopMoveAnim();
    }

    /// <summary>Runs once a frame, not once a physics step: those beat against the frames, and the camera would stutter.</summary>
    void StepMovement(float deltaTime)
    {
        if (m_CharMoveState == kCharMoveState.None)
            return;
        if (m_CharMoveState == kCharMoveState.Acc)
            Accelerate(deltaTime * m_Property.GetValue(kProEnum.MoveSpeedAcc));

        float extra = m_Property.GetValue(kProEnum.Char_MoveSpeedUp);
        float side = (extra + m_fCurSpeedSide) * Math.Sign(m_v2MoveDir.X);
        float ahead = (extra + m_fCurSpeed) * Math.Sign(m_v2MoveDir.Y);
        var velocity = new Vector2(side, ahead) * (1 - WeaponSlowDown());
        m_v2Move = velocity * deltaTime;
        PaceLegs(velocity.Length());

        var way = Node.Right * m_v2Move.X + Node.Forward * m_v2Move.Y;
        m_Controller.Move(way with { Y = -SinkSpeed * deltaTime });
        m_bUpdatePos = true;
    }

    void Accelerate(float gain)
    {
        m_fCurSpeed = Math.Min(m_fCurSpeed + gain, m_fCurSpeedMax);
        m_fCurSpeedSide = Math.Min(m_fCurSpeedSide + gain, m_fCurSpeedSideMax);
        if (m_fCurSpeed == m_fCurSpeedMax && m_fCurSpeedSide == m_fCurSpeedSideMax)
            m_CharMoveState = kCharMoveState.Max;
    }

    /// <summary>The share of the speed that carrying the weapon costs, and firing it.</summary>
    float WeaponSlowDown()
    {
        if (m_Property.GetValue(kProEnum.Char_MSEquip_Off) != 0 || m_curWeaponLvlInfo is not { } weapon)
            return 0;
        return weapon.fMSDownRateEquip + (IsFire() ? weapon.fMSDownRateShoot : 0);
    }

    void ReportPosition(float deltaTime)
    {
        if (IsReportDue(ref m_bUpdatePos, ref m_fUpdatePosTime, kNetSynchronizeParam.SyncMoveInterval, deltaTime))
            Sender.SendMsg_PLAYER_MOVE(Vector3.Zero, Pos);

        // A charge or a blow need not have ended on the same spot for the others, even if it has not moved the hunter here.
        if (!IsCanMove())
            m_v3LastStop = null;
        else if (m_CharMoveState == kCharMoveState.None
            && (m_v3LastStop is not { } told || this.FlatDistanceTo(told) > LeastReportedShift))
            ReportStop();
    }

    void ReportStop()
    {
        m_v3LastStop = Pos;
        Sender.SendMsg_PLAYER_MOVESTOP(Pos);
    }

    /// <summary>The wait runs only while there is news, so a hunter at rest sends nothing.</summary>
    static bool IsReportDue(ref bool hasNews, ref float wait, float interval, float deltaTime)
    {
        if (!hasNews)
            return false;

        wait -= deltaTime;
        if (wait > 0)
            return false;

        wait = interval;
        hasNews = false;
        return true;
    }
}
