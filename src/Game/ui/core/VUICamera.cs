namespace Zelko;

/// <summary>Shows a menu over whatever was drawn before, so large that the reference screen just fits.</summary>
public class VUICamera : Component
{
    /// <summary>How far before and behind the root a menu's parts may lie.</summary>
    public const float Reach = 128;

    public Camera Lens => Node.GetOrAdd<Camera>();

    /// <summary>The width and height, in units, of what this screen shows.</summary>
    public static Vector2 VisibleSize => Screen.Size / MathF.Min(Screen.Width / VUI.ReferenceSize.X, Screen.Height / VUI.ReferenceSize.Y);

    public void Initialize(int layer, int depth)
    {
        GetScreenInfo(landscape: false, out float width, out float height, out _);
        VUITool.ResetPose(Node);
        var lens = Lens;
        lens.Clear = Clearing.Nothing;
        lens.Orthographic = true;
        (lens.Near, lens.Far) = (-Reach, Reach);
        lens.Depth = depth;
        lens.Layers = 1 << layer | 1 << VUI.ClippedLayer;
        lens.Aspect = width / height;
        lens.HalfHeight = VisibleSize.Y / 2;
    }

    public static void GetScreenInfo(bool landscape, out float width, out float height, out bool hd)
    {
        (width, height, hd) = (Screen.Width, Screen.Height, Utils.IsRetina());
        Log.Info($"VUI param width = {width} height = {height}");
    }
}
