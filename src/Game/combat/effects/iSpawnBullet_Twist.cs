namespace Zelko;

/// <summary>A projectile that weaves from side to side about its straight line.</summary>
public sealed class iSpawnBullet_Twist : iSpawnBullet
{
    /// <summary>The share of the sideways speed that is left at the edges.</summary>
    const float SlowestShare = 0.3f;

    public float fTwistWidth = 5;
    public float fTwistSpeed = 1;

    Vector3 m_v3CurPos;
    float m_fTwistCur;
    int m_nDir;

    protected override void OnInit()
    {
        m_v3CurPos = Node.Position;
        m_fTwistCur = 0;
        m_nDir = 1;
    }

    protected override void OnUpdate(float deltaTime)
    {
        var edge = fTwistWidth / 2;
        var share = Math.Max(1 - Maths.Rate(0, edge, Math.Abs(m_fTwistCur)), SlowestShare);
        m_fTwistCur += fTwistSpeed * share * m_nDir * deltaTime;
        if (Math.Abs(m_fTwistCur) > edge)
        {
            m_nDir = -Math.Sign(m_fTwistCur);
            m_fTwistCur = -m_nDir * edge;
        }

        m_v3CurPos += m_v3VelocityBase * deltaTime;
        Node.Position = m_v3CurPos + Node.Right * m_fTwistCur;
    }
}
