namespace Zelko.Engine;

/// <summary>Draws the widgets of its node's layer over the scene, with one unit to the pixel and its node in the screen's middle.</summary>
public sealed class WidgetCamera : Component
{
    /// <summary>How far before and behind its node a widget may stand.</summary>
    const float Reach = 900;

    /// <summary>A camera of higher depth draws later.</summary>
    public float Depth;

    Camera? camera;

    protected override void OnWake()
    {
        camera = new SceneNode("Camera", Node) { LocalPosition = -Vector3.UnitZ * Reach }.Add(new Camera
        {
            Orthographic = true,
            Clear = Clearing.Nothing,
            Far = 2 * Reach,
            Layers = 1 << Node.Layer,
            Depth = Depth,
        });
        OnLate();
    }

    // One that is kept across scenes meets screens of other sizes.
    protected override void OnLate() => camera?.HalfHeight = Screen.Height / 2f;
}
