namespace Zelko;

/// <summary>The crossbow's ring, which grows with the spread.</summary>
public class kwUIAimCross_HandGun : kwUIAimCross
{
    public SceneNode mArrow1;

    public override void SetArrow(float spread) => mArrow1.LocalScale = new Vector3(spread);
}
