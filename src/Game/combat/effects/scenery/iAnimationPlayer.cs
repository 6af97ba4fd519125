namespace Zelko;

/// <summary>Plays one clip of a prop, and repeats it a number of times.</summary>
public sealed class iAnimationPlayer : Component
{
    public Animation? m_Animation;
    public string m_sName = "";
    public bool m_bAutoPlay;
    public float m_fSpeed = 1;

    /// <summary>How often the clip plays again after the first time.</summary>
    public int m_nLoop;

    float m_fAnimTime;
    float m_fAnimTimeCount;
    int m_nLoopCount;

    protected override void OnStart()
    {
        if (m_bAutoPlay)
            Play(m_fSpeed, m_nLoop);
    }

    protected override void OnFrame()
    {
        if (m_fAnimTime <= 0)
            return;

        m_fAnimTimeCount += Clock.Delta;
        if (m_fAnimTimeCount < m_fAnimTime)
            return;

        m_fAnimTime = 0;
        if (m_nLoopCount++ < m_nLoop)
            Play(m_fSpeed, 0);
    }

    /// <summary>Plays the clip from its start and gives its duration, 0 without one; a positive count sets the repeats anew.</summary>
    public float Play(float speed, int nLoop)
    {
        if (m_Animation == null || !m_Animation.Has(m_sName))
            return 0;

        if (nLoop > 0)
            (m_nLoop, m_nLoopCount) = (nLoop, 0);

        var clip = m_Animation[m_sName];
        m_Animation.Play(m_sName);
        clip.Speed = speed;
        clip.Time = 0;
        m_fAnimTimeCount = 0;
        return m_fAnimTime = clip.Length / speed;
    }
}
