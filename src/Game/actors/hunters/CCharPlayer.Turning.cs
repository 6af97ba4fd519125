namespace Zelko;

// How the body is seen to turn: the rules turn a hunter at once, and the legs go their own way.
public partial class CCharPlayer
{
    /// <summary>How fast the body swings round to where a hunter has been turned at once, in degrees a second.</summary>
    const float SwingSpeed = 540;

    /// <summary>The same for a hunter who fires, or the next shot, too, would leave sideways.</summary>
    const float FiringSwingSpeed = 2160;

    /// <summary>The feet of a standing hunter stay where they are until the body has turned farther than this from them.</summary>
    const float WidestStance = 35;

    /// <summary>Whoever cheers looks so many degrees past the lens: there neither arms nor weapon hide the face.</summary>
    const float CheerAside = 25;

    /// <summary>Their feet leave the ground between these seconds of the cheer, in which they come round to a lens behind them.</summary>
    const float LeapStart = 0.3f, LeapEnd = 0.8f;

    /// <summary>How fast they do so, and how fast they follow the lens on their feet.</summary>
    const float LeapSwingSpeed = 360, CheerSwingSpeed = 90;

    /// <summary>How far to the right of the hunter's facing the body is still seen.</summary>
    float m_fSwing;

    /// <summary>How far the upper body is seen to be turned by now.</summary>
    Vector2 m_v2UpBody;

    float m_fYawSeen;
    bool m_bLegsTwisted;

    bool m_bBodyYaw;
    float m_fDownBodyYawSrc;
    float m_fDownBodyYawDst;
    float m_fDownBodyYawRate;
    float m_fDownBodyYawSpeed;

    /// <summary>Lets the body be seen to swing through an angle by which the rules turn the hunter at once.</summary>
    public void Swing(float angle) => m_fSwing = Maths.DeltaAngle(angle, m_fSwing);

    /// <summary>Poses the body after the rules have turned the hunter, and the clips have moved the bones.</summary>
    void TurnBody(float deltaTime)
    {
        StepSwing(deltaTime);
        m_ModelEntity.LocalRotation = Maths.Euler(0, m_fSwing, 0);
        m_v2UpBody = Maths.MoveToward(m_v2UpBody, new Vector2(m_fUpBodyYaw, m_fUpBodyPitch), SwingSpeed * deltaTime);
        m_SpineUpBody.Turn(m_v2UpBody.X, m_v2UpBody.Y);

        PlantFeet();
        TwistLegs();
    }

    /// <summary>The body swings back to the hunter's facing, but that of a winner who cheers to the lens.</summary>
    void StepSwing(float deltaTime)
    {
        var (goal, speed) = (0f, m_curWeapon?.IsFire() == true ? FiringSwingSpeed : SwingSpeed);
        if (m_curAnim == kAnimEnum.Victory && m_GameScene?.GetCamera()?.Node is { } lens)
        {
            goal = Maths.DeltaAngle(Maths.Yaw(Dir2D), Maths.Yaw(lens.Position - Pos) - CheerAside);
            speed = m_AnimManager.Find(ForWeapon(m_curAnim)) is { Time: > LeapStart and < LeapEnd } ? LeapSwingSpeed : CheerSwingSpeed;
        }

        m_fSwing = Maths.MoveToward(m_fSwing, m_fSwing + Maths.DeltaAngle(m_fSwing, goal), speed * deltaTime);
    }

    void PlantFeet()
    {
        float yaw = Maths.Yaw(m_ModelEntity.Forward);
        float turn = Maths.DeltaAngle(m_fYawSeen, yaw);
        m_fYawSeen = yaw;
        if (m_bBodyYaw || m_curMoveDir != kCharMoveDir.None)
            return;

        // Whoever has turned farther within a frame has been put there.
        bool isStanding = m_curAnim is kAnimEnum.Idle or kAnimEnum.Victory && m_CharMoveMode == kCharMoveMode.Ground;
        if (isStanding && Math.Abs(turn) < WidestStance)
            m_fDownBodyYaw -= turn;
        if (Math.Abs(m_fDownBodyYaw) > (isStanding ? WidestStance : 0))
            SetDownBodyYaw(0, LegTwistSpeed);
    }

    /// <summary>Starts turning the legs to a yaw; <paramref name="speed"/> is the share of the turn made per second.</summary>
    public void SetDownBodyYaw(float yaw, float speed)
    {
        m_bBodyYaw = true;
        m_fDownBodyYawRate = 0;
        m_fDownBodyYawSrc = m_fDownBodyYaw;
        m_fDownBodyYawDst = yaw;
        m_fDownBodyYawSpeed = speed;
    }

    void StepLegTwist(float deltaTime)
    {
        if (!m_bBodyYaw)
            return;

        m_fDownBodyYawRate += deltaTime * m_fDownBodyYawSpeed;
        m_fDownBodyYaw = MyUtils.Lerp(m_fDownBodyYawSrc, m_fDownBodyYawDst, m_fDownBodyYawRate);
        m_bBodyYaw = m_fDownBodyYawRate < 1;
    }

    /// <summary>Turns the pelvis, and straightens it once more in case no clip does.</summary>
    void TwistLegs()
    {
        if (m_fDownBodyYaw != 0 || m_bLegsTwisted)
            m_SpineDownBody.Turn(m_fDownBodyYaw, 0);
        m_bLegsTwisted = m_fDownBodyYaw != 0;
    }
}
