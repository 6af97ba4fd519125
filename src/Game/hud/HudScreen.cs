namespace Zelko;

/// <summary>The screen as the HUD measures it: pixels from the centre, y up.</summary>
public static class HudScreen
{
    // Flights and speeds of floating widgets are given in pixels of a screen twice the reference size.
    const float MotionReferenceScale = 2;

    /// <summary>Pixels per unit of the layout.</summary>
    public static float Scale => Anchor.ScreenScale;

    /// <summary>Factor that makes a motion cover the same share of every screen.</summary>
    public static float MotionScale => Scale / MotionReferenceScale;

    public static Vector2 Half => new(Screen.Width / 2, Screen.Height / 2);

    public static Vector3 TopLeft => new(-Half.X, Half.Y, 0);

    /// <summary>The factor by which the anchor above a node has grown.</summary>
    public static float ScaleOf(Anchor? anchor) => anchor?.Node.LocalScale.X ?? 1;

    /// <summary>Holds a widget over a point of the world; false when it is behind the camera, which would mirror it.</summary>
    public static bool Follow(SceneNode widget, iGameSceneBase scene, Vector3 world)
    {
        if (!scene.WorldToScreenPointHUD(world, out var position) || position.Z <= 0)
            return false;

        widget.LocalPosition = new Vector3(position.X, position.Y, 0);
        return true;
    }
}
