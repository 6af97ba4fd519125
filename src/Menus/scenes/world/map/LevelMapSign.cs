namespace Zelko;

/// <summary>The sign over an area that holds the material which is searched for.</summary>
public class LevelMapSign : Component
{
    public SceneNode go_sign;

    public void PlaySignAnimation() => go_sign.PlayLoop();
}
