namespace Zelko;

/// <summary>The lone hunter's defeat, with the experience gained all the same.</summary>
public class kwUIPanelMissionFailed : DefeatNotice
{
    public kwUIResultExpBar m_CharExp;

    public void SetCharExp(int oldLevel, float oldFraction, int newLevel, float newFraction) =>
        m_CharExp.Play(oldLevel, oldFraction, newLevel, newFraction);
}
