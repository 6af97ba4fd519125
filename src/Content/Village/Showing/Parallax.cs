namespace Zelko.Content.VillageParts;

/// <summary>Lets a camera lean after the mouse, so that near things shift before far ones.</summary>
sealed class Parallax : Component
{
    const float Quickness = 4;

    /// <summary>How far it leans sideways and upward with the mouse at the screen's edge.</summary>
    public Vector2 Reach;

    Vector2 lean;

    protected override void OnFrame()
    {
        var side = Vector2.Clamp(Input.MousePosition / Screen.Size * 2 - Vector2.One, -Vector2.One, Vector2.One);
        var step = (side * Reach - lean) * Maths.Clamp01(Quickness * Clock.Delta);
        lean += step;
        Node.LocalPosition += new Vector3(step, 0);
    }
}
