namespace Zelko;

/// <summary>Keeps a part of a menu over a point of the 3D picture behind it.</summary>
[Order(40)]
public sealed class WorldTag : Component
{
    public Camera camera;
    public SceneNode target;

    protected override void OnLate()
    {
        var seen = camera.ToView(target.Position);
        var place = seen.Z > 0 ? (seen.AsVector2() - new Vector2(0.5f)) * VUICamera.VisibleSize : new(0, -MenuParts.Parking);
        Node.Position = new(place, Node.Position.Z);
    }
}
