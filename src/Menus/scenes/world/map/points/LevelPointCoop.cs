namespace Zelko;

/// <summary>A point that stands for the co-op hunts in the search for a material.</summary>
public class LevelPointCoop : Component
{
    public SceneNode drop_sign;

    public void ShowDropSign(bool show) => drop_sign.SetActiveWithChildren(show);
}
