namespace Zelko;

/// <summary>Holds one item of a <see cref="VUIScrollList"/> and measures it.</summary>
public class VUIScrollListObject : Component
{
    Bounds borader;

    /// <summary>The border: the box round the item's controls, in its own space, measured anew at each reading.</summary>
    public Bounds Borader
    {
        get
        {
            RecalculateBorader();
            return borader;
        }
        set => borader = value;
    }

    protected override void OnWake() => RecalculateBorader();

    public virtual void RecalculateBorader() => borader = VUITool.CalculateRelativeControlBounds(Node, false);
}
