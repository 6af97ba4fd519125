namespace Zelko;

/// <summary>Turns swipes into angles with a ramp, so that a flick nudges the view and a long swipe spins it.</summary>
public class CSlipAssistant
{
    const float YawPerScreen = 720;
    const float PitchPerScreen = 120;
    const float SlowRate = 0.2f;

    public float m_fCurFrameYaw;
    public float m_fCurFramePitch;
    float m_fTransTime;
    float m_fCurRateSpeed;
    float m_fCurRate;
    float m_fResetTime;
    float m_fResetTimeCount;
    float m_fLastSlipTime;
    float m_fResetDistance;

    /// <summary>Sets the time to the full rate, and how long and how slow a swipe must be to lose it again.</summary>
    public void Init(float transTime, float resetTime, float resetDistance)
    {
        m_fTransTime = transTime;
        m_fCurRateSpeed = 1 / m_fTransTime;
        m_fResetTime = resetTime;
        m_fResetDistance = resetDistance;
    }

    /// <summary>Works out this frame's yaw and pitch from a swipe in pixels.</summary>
    public bool Slip(float deltaX, float deltaY)
    {
        bool isSlow = new Vector2(deltaX, deltaY).Length() <= m_fResetDistance;
        m_fResetTimeCount = isSlow ? m_fResetTimeCount + Clock.Delta : 0;
        if (isSlow && m_fResetTimeCount >= m_fResetTime)
            m_fCurRate = SlowRate;
        if (Clock.Real - m_fLastSlipTime > m_fResetTime)
            m_fCurRate = 0;

        m_fCurRate = MathF.Min(1, m_fCurRate + Clock.Delta * m_fCurRateSpeed);
        m_fLastSlipTime = Clock.Real;
        m_fCurFrameYaw = deltaX / Screen.Width * m_fCurRate * YawPerScreen;
        m_fCurFramePitch = deltaY / Screen.Height * m_fCurRate * PitchPerScreen;
        return true;
    }
}
