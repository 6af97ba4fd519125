namespace Zelko;

/// <summary>One hunter's row of a team's victory.</summary>
public class kwUIPlayerRewards : Component
{
    public kwUIButton m_Admire;
    public kwUIButton m_Befriend;
    public kwUIResultExpBar m_CharExp;
    public kwUIResultExpBar m_HunterExp;
    public Label m_PlayerName;
    public Label m_PlayerTitle;

    /// <summary>The hunter's face, as the HUD shows it; a photo covers it.</summary>
    public Sprite m_PlayerFace;

    public Picture m_PlayerPhoto;
    public Sprite m_PlayerDeathFlag;

    /// <summary>Marks the player's own row.</summary>
    public Sprite m_OwnMark;
    public kwUIPanelMissionMutiply_HopNumber m_Gold;
    public kwUIPanelMissionMutiply_HopNumber m_Crystal;
    public kwUIPanelMissionMutiply_HopNumber m_BattleRate;
    public kwUIPanelMissionMutiply_BeadmireCount m_AdmireCount;

    public void Show(bool show) => Node.SetActiveWithChildren(show);

    public bool IsShow() => Node.Active;

    /// <summary>Whether a bar still runs or a number still counts.</summary>
    public bool IsAnim() =>
        m_CharExp.IsAnim() == true || m_HunterExp.IsAnim() == true ||
        m_Gold.IsAnim() == true || m_Crystal.IsAnim() == true || m_BattleRate.IsAnim() == true;
}
