namespace Zelko;

/// <summary>A gesture in one direction, which a <see cref="VUIPageFrame"/> follows.</summary>
public abstract class VUIGesture : Component
{
    public Bounds area;

    protected float progress;
    protected bool ended = true;
    protected bool penetrate = true;

    public float Progress => progress;

    public bool Ended => ended;

    /// <summary>Whether the touch goes on to the controls behind the frame.</summary>
    public bool Penetrate => penetrate;

    public virtual void Reset() => progress = 0;

    public abstract bool HandleInput(VUIInput input);
}
