namespace Zelko;

/// <summary>A plain cross of four arms that no weapon uses at present.</summary>
public class kwUIAimCrossTemp : AimSpread
{
    public SceneNode Up;
    public SceneNode Down;
    public SceneNode Left;
    public SceneNode Right;

    protected override float SpreadPerShot => 5;

    protected override float RecoverSpeed(float precision) => 2 * precision + 0.5f;

    public override void SetArrow(float spread)
    {
        Up.PlaceAt(Up.LocalPosition.X, spread);
        Down.PlaceAt(Down.LocalPosition.X, -spread);
        Left.PlaceAt(-spread, Left.LocalPosition.Y);
        Right.PlaceAt(spread, Right.LocalPosition.Y);
    }
}

/// <summary>The four-armed cross under its other name.</summary>
public class iAimCross : kwUIAimCrossTemp;
