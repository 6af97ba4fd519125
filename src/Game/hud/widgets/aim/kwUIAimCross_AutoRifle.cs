namespace Zelko;

/// <summary>The rifle's three fangs, which move outward.</summary>
public class kwUIAimCross_AutoRifle : kwUIAimCross
{
    public SceneNode mArrow1;
    public SceneNode mArrow2;
    public SceneNode mArrow3;

    public override void SetArrow(float spread)
    {
        PlaceFang(mArrow1, new Vector2(0, 1), spread);
        PlaceFang(mArrow2, new Vector2(-0.7f, -0.5f), spread);
        PlaceFang(mArrow3, new Vector2(0.7f, -0.5f), spread);
    }

    static void PlaceFang(SceneNode fang, Vector2 direction, float spread) =>
        Place(fang, direction, spread, new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y))));
}
