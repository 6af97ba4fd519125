namespace Zelko;

/// <summary>A team's victory: a row of rewards for each hunter, and a crown for the best.</summary>
public class kwUIPanelMissionSuccessMutiply : HudPanel
{
    public SceneNode m_Champion;
    public SceneNode m_Continue;
    public kwUIPlayerRewards[] m_arrPlayerRewards = [];

    /// <summary>Opens without rows and crown; the battle scene reveals those that it fills.</summary>
    public override void Show(bool show)
    {
        base.Show(show);
        m_Champion.SetActiveWithChildren(false);
        foreach (var row in m_arrPlayerRewards)
            row.Show(false);
    }

    public bool IsShow() => m_bShow;

    public void ShowPlayerRewards(int index, bool show) => GetPlayerRewards(index)?.Show(show);

    public kwUIPlayerRewards? GetPlayerRewards(int index) => m_arrPlayerRewards.ElementAtOrDefault(index);
}
