namespace Zelko;

/// <summary>A control that is told whenever a <see cref="VUIPageFrame"/> changes, such as a row of page dots.</summary>
public abstract class VUIPageFooter : VUIControl
{
    public VUIPageFrame? frame;

    protected override void OnWake() => ConcernFrame(frame);

    public abstract void HandlePageFrameChange(VUIPageFrame changed);

    public virtual void ConcernFrame(VUIPageFrame? followed)
    {
        frame?.RemoveHandler(HandlePageFrameChange);
        frame = followed;
        frame?.AddHandler(HandlePageFrameChange);
    }
}
