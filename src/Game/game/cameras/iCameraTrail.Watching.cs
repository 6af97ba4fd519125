namespace Zelko;

// How the view turns by itself while it follows a team mate.
public partial class iCameraTrail
{
    /// <summary>The view rests while the team mate aims no farther from it than so many degrees, as from one beast to the next.</summary>
    const float AimPlay = 15;

    const float AimPull = 2;
    const float TurnSoftness = 8;

    /// <summary>The seconds for which the view stays as the player has turned it.</summary>
    const float HandTime = 4;

    Vector2 m_v2TurnSpeed;
    float m_fHandTime;

    /// <summary>Looks at once as a hunter does who aims that way.</summary>
    public void LookAlong(Vector3 v3Aim)
    {
        SetYaw(Maths.Yaw(v3Aim));
        SetPitch(PitchFor(v3Aim));
        m_v2TurnSpeed = Vector2.Zero;
        m_fHandTime = 0;
    }

    static float PitchFor(Vector3 aim) => LevelPitch + Bearing.Elevation(aim);

    // Their aim comes late and in jerks, so the view gathers speed and loses it softly.
    void FollowAim(CCharPlayer teamMate, float deltaTime)
    {
        m_fHandTime -= deltaTime;
        if (m_fHandTime > 0)
        {
            m_v2TurnSpeed = Vector2.Zero;
            return;
        }

        var aim = teamMate.ShootDir;
        var way = new Vector2(Maths.DeltaAngle(m_fDstYaw, Maths.Yaw(aim)), PitchFor(aim) - m_fDstPitch);
        var speed = Maths.MoveToward(way, Vector2.Zero, AimPlay) * AimPull;
        m_v2TurnSpeed = Maths.Lerp(m_v2TurnSpeed, speed, TurnSoftness * deltaTime);
        SetYaw(m_fDstYaw + m_v2TurnSpeed.X * deltaTime);
        SetPitch(m_fDstPitch + m_v2TurnSpeed.Y * deltaTime);
    }
}
