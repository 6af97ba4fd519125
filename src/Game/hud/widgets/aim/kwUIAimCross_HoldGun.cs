namespace Zelko;

/// <summary>The stream weapon's four corners: the upper right picture, mirrored into the other three.</summary>
public class kwUIAimCross_HoldGun : kwUIAimCross
{
    public SceneNode mArrow1;
    public SceneNode mArrow2;
    public SceneNode mArrow3;
    public SceneNode mArrow4;

    public override void SetArrow(float spread)
    {
        Place(mArrow1, new Vector2(-1, 1), spread, new Vector3(0, 180, 0));
        Place(mArrow2, new Vector2(1, 1), spread, Vector3.Zero);
        Place(mArrow3, new Vector2(-1, -1), spread, new Vector3(180, 180, 0));
        Place(mArrow4, new Vector2(1, -1), spread, new Vector3(180, 0, 0));
    }
}
