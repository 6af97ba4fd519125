namespace Zelko;

/// <summary>The lone hunter's defeat, with the experience gained all the same.</summary>
public class kwUIPanelMissionFailed : HudPanel
{
    public kwUIResultExpBar? m_CharExp;

    public void SetCharExp(int oldLevel, float oldFraction, int newLevel, float newFraction) =>
        m_CharExp?.Play(oldLevel, oldFraction, newLevel, newFraction);
}

/// <summary>A team's defeat, which also costs hunter rank.</summary>
public class kwUIPanelMissionFailedMutiply : kwUIPanelMissionFailed
{
    public kwUIResultExpBar? m_HunterExp;

    public void SetHunterExp(int oldLevel, float oldFraction, int newLevel, float newFraction) =>
        m_HunterExp?.Play(oldLevel, oldFraction, newLevel, newFraction);
}
