namespace Zelko.Engine;

/// <summary>Holds its node at an edge, a corner or the middle of the screen.</summary>
public sealed class Anchor : Component
{
    /// <summary>The screen, in units, that every layout fits; wider or higher screens show more.</summary>
    public static readonly Vector2 ReferenceScreen = new(480, 320);

    /// <summary>From (-1, -1) at the lower left to (1, 1) at the upper right.</summary>
    public Vector2 Side;

    /// <summary>The pixels that one unit of a layout takes on this screen.</summary>
    public static float ScreenScale => MathF.Min(Screen.Width / ReferenceScreen.X, Screen.Height / ReferenceScreen.Y);

    protected override void OnWake() => Node.LocalPosition = new Vector3(Side * Screen.Size / 2, Node.LocalPosition.Z);
}
