namespace Zelko;

/// <summary>The three stars of the achievement toast.</summary>
public class iUIAchievementStar : Component
{
    const string SparklePath = "Artist/Effect/UI/star/star_pfb";
    const float PopTime = 0.2f;
    const float SparkleTime = 1;

    public kwUISwitch mStar1;
    public kwUISwitch mStar2;
    public kwUISwitch mStar3;

    /// <summary>Lights that many stars at once.</summary>
    public void Initialize(int count)
    {
        mStar1.Switch(count is not 0);
        mStar2.Switch(count is not (0 or 1));
        mStar3.Switch(count is not (0 or 1 or 2));
    }

    /// <summary>Lights that many stars, the last with a pop.</summary>
    public void SetStar(int count)
    {
        Initialize(count);
        if (count != 0)
            PlayAnim((count switch { 1 => mStar1, 2 => mStar2, _ => mStar3 }).Node);
    }

    public void PlayAnim(SceneNode star)
    {
        Tween.Scale(star, PopTime, to: Vector3.One, from: Vector3.Zero, Ease.BounceIn);
        if (HudRoot.Instantiate(PrefabManager.Get(SparklePath), star) is not { } sparkle)
            return;

        sparkle.SetLayerWithChildren(Widget.HudLayer);
        sparkle.Destroy(SparkleTime);
    }
}
