namespace Zelko;

/// <summary>An unseen rectangle, to which sprites, labels and touches are cut.</summary>
/// <remarks>Every question is answered from where the node stands now, so a rectangle in a popup that has moved is never stale.</remarks>
public class VUIRect : VUINeedUpdateBase
{
    /// <summary>In the node's own units, about its origin.</summary>
    public Vector2 size;

    public Camera? currentCamera;

    public Rect rectWorld { get; private set; }

    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            UpdateRect();
        }
    }

    protected override void OnWake() => UpdateRect();

    protected override void OnGizmos() => VUITool.Outline(Node, size);

    public void UpdateRect() => rectWorld = Spanning(Node.ToWorld(new(-size / 2, 0)), Node.ToWorld(new(size / 2, 0)));

    public Rect GetRectLocal(SceneNode node)
    {
        UpdateRect();
        return Spanning(node.ToLocal(new(rectWorld.Min, 0)), node.ToLocal(new(rectWorld.Max, 0)));
    }

    static Rect Spanning(Vector3 a, Vector3 b) => Rect.Between(Vector3.Min(a, b).AsVector2(), Vector3.Max(a, b).AsVector2());

    public static Rect RectIntersect(Rect a, Rect b) => a.Overlap(b);

    /// <summary>The edges count; turn and scale do not.</summary>
    public bool PtInControl(Vector2 point) => Vector2.LessThanOrEqualAll(Vector2.Abs(point - Node.Position.AsVector2()), size / 2);

    /// <summary>Left, bottom, right and top, from -1 to 1 across the screen; without a camera the whole screen.</summary>
    public Vector4 GetRectViewPort()
    {
        if (FindCamera() is not { } camera)
            return new(-1, -1, 1, 1);

        UpdateRect();
        var (min, max) = (camera.ToView(new(rectWorld.Min, 0)), camera.ToView(new(rectWorld.Max, 0)));
        return new Vector4(min.X, min.Y, max.X, max.Y) * 2 - Vector4.One;
    }

    public Camera? FindCamera() => currentCamera ??= Node.Root.Get<VUI>()?.Camera.Lens;
}

/// <summary>Gives the rectangle of its node the menu's camera at once.</summary>
public class VUISetVUIRectCamera : Component
{
    protected override void OnWake() => Node.Get<VUIRect>()?.FindCamera();
}
