namespace Zelko;

/// <summary>An offer of revival that runs out: a bar drains, and at its end it goes with the button.</summary>
public abstract class ReviveCountdown : HudPanel
{
    public SceneNode mTitleText;
    public kwUILifeBar mLifeBar;
    public SceneNode mReviveButton;
    public bool m_bPause;
    protected float m_fTime;
    float m_fTimeCount;

    /// <summary>The block that shows what is at stake.</summary>
    protected abstract SceneNode Statistics { get; }

    protected override void OnFrame()
    {
        if (!m_bShow || m_bPause || m_fTimeCount >= m_fTime)
            return;

        m_fTimeCount += Clock.Delta;
        mLifeBar.SetValue(MathF.Max(0, 1 - m_fTimeCount / m_fTime));
        if (m_fTimeCount >= m_fTime)
            ShowOffer(false);
    }

    public void ShowStatistcs(bool show)
    {
        mTitleText.SetActiveWithChildren(show);
        Statistics.SetActiveWithChildren(show);
    }

    public void SetReviveTime(float seconds)
    {
        m_fTime = seconds;
        m_fTimeCount = 0;
        m_bPause = false;
        ShowOffer(true);
        mLifeBar.InitValue(1);
    }

    void ShowOffer(bool show)
    {
        mLifeBar.Show(show);
        mReviveButton.SetActiveWithChildren(show);
    }
}
