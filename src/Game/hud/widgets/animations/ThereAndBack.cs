namespace Zelko;

/// <summary>An animation of two halves, each a tween: out to a peak and back to rest.</summary>
public abstract class ThereAndBack : Component
{
    public bool isLoop;

    /// <summary>The node that moves; the component's own when left empty.</summary>
    public SceneNode? mTranform;

    bool m_bActive;
    int m_nStep;
    float m_fStepCount;
    Tween? m_Tween;

    public bool isActive => m_bActive;

    protected SceneNode Moved => mTranform ?? Node;

    protected abstract float Duration { get; }

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        m_fStepCount -= Clock.Delta;
        if (m_fStepCount > 0)
            return;

        if (m_nStep == 0)
            BeginHalf(1);
        else if (isLoop)
            BeginHalf(0);
        else
            Stop();
    }

    /// <summary>Snaps back to rest.</summary>
    public void Stop()
    {
        m_bActive = false;
        m_Tween?.Stop();
        Rest();
    }

    protected void BeginHalf(int half)
    {
        m_bActive = true;
        m_nStep = half;
        m_fStepCount = Duration / 2;
        if (half == 0)
            Rest();
        m_Tween = Move(m_fStepCount, outward: half == 0);
    }

    protected abstract Tween Move(float seconds, bool outward);

    protected abstract void Rest();
}
