namespace Zelko;

/// <summary>A projectile that weaves from side to side about its straight line.</summary>
public sealed class iSpawnBullet_Twist : iSpawnBullet
{
    /// <summary>The share of the sideways speed that is left at the edges.</summary>
    const float SlowestShare = 0.3f;

    public float fTwistWidth = 5;
    public float fTwistSpeed = 1;

    Vector3 m_v3CurPos;
    float m_fTwistMin;
    float m_fTwistMax;
    float m_fTwistCur;
    float m_fTwistSpeedCur;
    int m_nDir;

    protected override void OnInit()
    {
        m_v3CurPos = Node.Position;
        m_fTwistMax = fTwistWidth / 2;
        m_fTwistMin = -m_fTwistMax;
        m_fTwistCur = 0;
        m_fTwistSpeedCur = fTwistSpeed;
        m_nDir = 1;
    }

    protected override void OnUpdate(float deltaTime)
    {
        m_fTwistCur += m_fTwistSpeedCur * m_nDir * deltaTime;
        m_fTwistSpeedCur = fTwistSpeed * Math.Max(1 - Maths.Rate(0, m_fTwistMax, Math.Abs(m_fTwistCur)), SlowestShare);
        if (m_fTwistCur > m_fTwistMax)
            (m_fTwistCur, m_nDir) = (m_fTwistMax, -1);
        else if (m_fTwistCur < m_fTwistMin)
            (m_fTwistCur, m_nDir) = (m_fTwistMin, 1);

        m_v3CurPos += m_v3VelocityBase * deltaTime;
        Node.Position = m_v3CurPos + Node.Right * m_fTwistCur;
    }
}
