namespace Zelko;

/// <summary>Glides an actor from one point to another.</summary>
public sealed class CFixPos
{
    bool m_bFix;
    float m_fSpeed;
    Vector3 m_v3Src;
    Vector3 m_v3Dst;
    float m_fRate;

    public bool IsFixing() => m_bFix;

    /// <summary>Starts a glide; <paramref name="fSpeed"/> is the share of the way covered per second.</summary>
    public void FixPos(Vector3 v3Src, Vector3 v3Dst, float fSpeed)
    {
        m_v3Src = v3Src;
        m_v3Dst = v3Dst;
        m_fSpeed = fSpeed;
        m_fRate = 0;
        m_bFix = true;
    }

    public void LateUpdate(CCharBase actor, float deltaTime)
    {
        if (!m_bFix)
            return;

        m_fRate += m_fSpeed * deltaTime;
        actor.Pos = Maths.Lerp(m_v3Src, m_v3Dst, m_fRate);
        m_bFix = m_fRate <= 1;
    }
}
