namespace Zelko;

/// <summary>A result panel with rays of light and a title, whose parts appear one step after another.</summary>
public abstract class CelebrationPanel : HudPanel
{
    const float FirstStepTime = 0.5f;
    const float StepTime = 0.2f;

    public SceneNode mLightBase;
    public SceneNode mLightAnim;
    public SceneNode mTitleText;
    public SceneNode mTitleIcon;
    public SceneNode mStatisticsBackground;
    protected int m_nStep;
    float m_fStepCount;

    protected abstract int StepCount { get; }

    protected override void OnFrame()
    {
        if (!m_bShow || m_nStep >= StepCount)
            return;

        m_fStepCount -= Clock.Delta;
        if (m_fStepCount > 0)
            return;

        m_fStepCount = StepTime;
        Reveal(m_nStep++);
    }

    protected void BeginSteps()
    {
        m_nStep = 0;
        m_fStepCount = FirstStepTime;
    }

    protected abstract void Reveal(int step);
}
