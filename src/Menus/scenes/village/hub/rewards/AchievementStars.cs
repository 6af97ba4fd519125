namespace Zelko;

/// <summary>A star for each step of an achievement that has been claimed.</summary>
public class AchievementStars : Component
{
    public VUIMeshSprite img_star01, img_star02, img_star03;

    VUIMeshSprite[] Stars => [img_star01, img_star02, img_star03];

    public void SetInfo(AchievementLevelType level)
    {
        foreach (var (index, star) in Stars.Index())
            star.Node.Active = index < (int)level;
    }

    public Vector3 GetStarPos(AchievementLevelType level) => Stars.ElementAtOrDefault((int)level - 1)?.Node.LocalPosition ?? Vector3.Zero;
}
