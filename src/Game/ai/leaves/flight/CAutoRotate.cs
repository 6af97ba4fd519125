namespace Zelko;

/// <summary>Turns and banks a flyer's model over time.</summary>
public sealed class CAutoRotate
{
    const float CloseCosine = 0.9f;

    bool m_bRotate;
    SceneNode? m_Agent;
    Vector3 m_v3SrcDir;
    Vector3 m_v3DstDir;
    float m_fRotateRate;
    float m_fRotateSpeed;
    bool m_bWave;
    float m_fSrcWave;
    float m_fDstWave;
    float m_fWaveRate;
    float m_fWaveSpeed;

    public ref bool isRotate => ref m_bRotate;

    /// <summary>The turn began within about 26 degrees of its goal.</summary>
    public bool isClose => Vector3.Dot(m_v3SrcDir, m_v3DstDir) > CloseCosine;

    public void Initialize() => m_bRotate = m_bWave = false;

    public Vector3 GetDstDir() => m_v3DstDir;

    /// <summary>Starts a turn; the speed is the share of it that is done per second.</summary>
    public void Rotate(SceneNode node, Vector3 direction, float speed)
    {
        m_Agent = node;
        m_v3SrcDir = node.Forward;
        m_v3DstDir = Maths.Normal(direction);
        m_fRotateRate = 0;
        m_fRotateSpeed = speed;
        m_bRotate = true;
    }

    /// <summary>Starts a bank to a roll angle, the short way round.</summary>
    public void Wave(float angle, float speed)
    {
        if (m_Agent == null)
            return;

        m_fSrcWave = m_Agent.EulerAngles.Z;
        m_fDstWave = angle;
        m_fWaveRate = 0;
        m_fWaveSpeed = speed;
        m_bWave = true;
    }

    public void FinishWave()
    {
        m_bWave = false;
        m_fSrcWave = m_fDstWave = 0;
        if (m_Agent != null)
            m_Agent.Forward = m_Agent.Forward;
    }

    public void Update(float deltaTime)
    {
        if (m_Agent == null || !m_bRotate && !m_bWave)
            return;

        m_fWaveRate += m_fWaveSpeed * deltaTime;
        m_fRotateRate += m_fRotateSpeed * deltaTime;
        var forward = m_bRotate ? Bearing.Veer(m_v3SrcDir, m_v3DstDir, m_fRotateRate) : m_Agent.Forward;
        m_Agent.Rotation = Maths.Look(forward) * Maths.Euler(0, 0, Maths.LerpAngle(m_fSrcWave, m_fDstWave, m_fWaveRate));
        m_bWave &= m_fWaveRate < 1;
        m_bRotate &= m_fRotateRate < 1;
    }
}
