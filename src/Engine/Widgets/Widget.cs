namespace Zelko.Engine;

/// <summary>The point of a widget that stands at its node.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>Something flat on the head-up display. It is one unit large, so its node's scale is its size.</summary>
public abstract class Widget : QuadRenderer
{
    public const int HudLayer = 8;

    public Vector4 Color = Colors.White;
    public Pivot Pivot = Pivot.Center;

    public float Alpha
    {
        get => Color.W;
        set => Color.W = value;
    }

    /// <summary>The share of the widget that lies left of and below its node.</summary>
    protected Vector2 PivotShare => new((int)Pivot % 3 / 2f, 1 - (int)Pivot / 3 / 2f);
}
