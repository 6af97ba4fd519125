namespace Zelko;

/// <summary>A fallen team mate's choice, without a time limit: revive or leave.</summary>
public class kwUIPanelReviveMutiply : HudPanel
{
    const float ReadingTime = 1;

    public kwUIButton m_Back;
    public kwUIButton m_Revive;
    float m_fShownAt;

    /// <summary>The buttons come up where the thumbs fight: a tap in their first moment was meant for the skill or a wheel.</summary>
    public bool IsRead => Clock.Real >= m_fShownAt + ReadingTime;

    public override void Show(bool show)
    {
        base.Show(show);
        if (!show)
            return;

        m_fShownAt = Clock.Real;
        m_Back.Enable = true;
        m_Revive.Enable = true;
    }
}
