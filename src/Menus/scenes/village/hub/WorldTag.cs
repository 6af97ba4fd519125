namespace Zelko;

/// <summary>Keeps a part of a menu over a point of the 3D picture behind it.</summary>
[Order(StepOrder.WorldSigns)]
public sealed class WorldTag : Component
{
    public Camera camera;
    public SceneNode target;

    /// <summary>How far the part's middle keeps from the screen's sides, so that it is seen whole or not at all.</summary>
    public float margin;

    public bool IsInSight { get; private set; }

    protected override void OnLate()
    {
        var seen = camera.ToView(target.Position);
        var place = (seen.AsVector2() - new Vector2(0.5f)) * VUICamera.VisibleSize;
        float edge = VUICamera.VisibleSize.X / 2;
        IsInSight = seen.Z > 0 && MathF.Abs(place.X) < edge + margin / 2;
        Node.Position = IsInSight
            ? new(Math.Clamp(place.X, margin - edge, edge - margin), place.Y, Node.Position.Z)
            : new(0, -MenuParts.Parking, Node.Position.Z);
    }
}
