namespace Zelko;

/// <summary>A timer that runs once, in a loop or there and back. It runs as soon as its node is active, until it has finished.</summary>
public class VUIAnimation : Component
{
    public enum Method { Line, Damped, ExponentialOut, ExponentialIn, SineIn, SineOut, SineInAndOut }

    public string m_strName = "";
    public bool m_bLoop;
    public bool m_bPingPong;
    public Method m_method;
    public float m_fTimeLength;
    public float m_fTime;

    /// <summary>Clearing it lets the animation run on.</summary>
    public bool m_bFinished;

    /// <summary>-1 on the way back.</summary>
    public float m_fDirection = 1;

    protected override void OnFrame()
    {
        if (m_bFinished)
            return;

        m_fTime += Clock.Delta * m_fDirection;
        if (m_fDirection > 0 && m_fTime >= m_fTimeLength)
            ReachEnd();
        else if (m_fDirection < 0 && m_fTime <= 0)
            (m_fTime, m_fDirection, m_bFinished) = (0, 1, !m_bLoop);
        DoUpdate(Clock.Delta);
    }

    void ReachEnd()
    {
        if (m_bPingPong)
            (m_fTime, m_fDirection) = (m_fTimeLength, -1);
        else if (m_bLoop)
            m_fTime = 0;
        else
            m_bFinished = true;
    }

    public virtual void DoUpdate(float deltaTime) { }

    /// <summary>Jumps to the end, by making the time that has passed the whole length.</summary>
    public virtual void UpdateImmdietly()
    {
        m_fTimeLength = m_fTime;
        DoUpdate(m_fTime);
        m_bFinished = true;
    }
}
