namespace Zelko;

/// <summary>A crosshair that opens with every shot and closes again at a speed set by the weapon's precision.</summary>
public class kwUIAimCross : AimSpread
{
    const float LeastPrecision = 0.1f;

    public float fExpand = 10;
    public float fRecover = 10;

    protected override float SpreadPerShot => fExpand;

    protected override float RecoverSpeed(float precision) => (precision == 0 ? LeastPrecision : precision) * fRecover / (Max - Min);

    /// <summary>Stands an arrow at a distance from the centre, turned by Euler angles.</summary>
    protected static void Place(SceneNode arrow, Vector2 direction, float spread, Vector3 angles)
    {
        arrow.LocalEulerAngles = angles;
        arrow.LocalPosition = new Vector3(Vector2.Normalize(direction) * spread, 0);
    }
}
