namespace Zelko;

/// <summary>A team's defeat, which also costs hunter rank.</summary>
public class kwUIPanelMissionFailedMutiply : kwUIPanelMissionFailed
{
    public kwUIResultExpBar m_HunterExp;

    public void SetHunterExp(int oldLevel, float oldFraction, int newLevel, float newFraction) =>
        m_HunterExp.Play(oldLevel, oldFraction, newLevel, newFraction);
}
