namespace Zelko;

/// <summary>The shotgun's two brackets, which face the centre.</summary>
public class kwUIAimCross_ShootGun : kwUIAimCross
{
    public SceneNode mArrow1;
    public SceneNode mArrow2;
    public SceneNode mArrow3;

    public override void SetArrow(float spread)
    {
        Place(mArrow2, Vector2.UnitX, spread, new Vector3(0, 0, 180));
        Place(mArrow3, -Vector2.UnitX, spread, Vector3.Zero);
    }
}
