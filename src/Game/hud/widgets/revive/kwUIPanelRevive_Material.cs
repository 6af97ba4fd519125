namespace Zelko;

/// <summary>An offer of revival that shows the materials that would be lost.</summary>
public class kwUIPanelRevive_Material : ReviveCountdown
{
    public SceneNode mStatisticsBackground;
    public kwUIItem[] arrItem = [];

    protected override SceneNode Statistics => mStatisticsBackground;

    public void ShowItem(int index, bool show) => arrItem.ElementAtOrDefault(index)?.Node.SetActiveWithChildren(show);

    public void SetIcon(int index, Atlas atlas) => arrItem.ElementAtOrDefault(index)?.SetIcon(atlas);

    public void SetCount(int index, int count) => arrItem.ElementAtOrDefault(index)?.SetCount(count);
}
