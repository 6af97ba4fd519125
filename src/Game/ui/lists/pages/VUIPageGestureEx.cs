namespace Zelko;

/// <summary>Turns touches into the progress by which a <see cref="VUIPageFrameEx"/> turns its pages.</summary>
public abstract class VUIPageGestureEx : Component
{
    /// <summary>Positive toward the next page and negative toward the one before; 1 is a whole page.</summary>
    public abstract float CurrentProgress { get; }

    /// <summary>Whether a finger is still on the gesture.</summary>
    public abstract bool IsGesturing { get; }

    /// <summary>The progress that a swipe must reach to turn forward.</summary>
    public abstract float ForwardProgress { get; }

    /// <summary>The progress, without its sign, that a swipe must reach to turn back.</summary>
    public abstract float BackwardProgress { get; }

    /// <summary>True takes the touch away from the page's controls.</summary>
    public abstract bool HandleInput(VUIInput input);

    /// <summary>Comes in place of a touch while the pages are turning.</summary>
    public virtual void HandlePageFrameLock() { }

    /// <summary>Whether a swipe may begin at a point of the world.</summary>
    public virtual bool PointtIn(Vector2 point) => true;

    /// <summary>Whether a point of the world lies in the rectangle of this size about the node; the edges count.</summary>
    protected bool Covers(Vector2 size, Vector2 point) =>
        Vector2.LessThanOrEqualAll(Vector2.Abs(Node.ToLocal(new(point, 0)).AsVector2()), size / 2);
}
