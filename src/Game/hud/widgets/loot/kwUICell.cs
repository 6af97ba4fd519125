namespace Zelko;

/// <summary>Hands the clicks and presses of its hit box to the cell panel above it.</summary>
public class kwUICell : Component
{
    public int nIndex;
    kwUICellPanel? mCellPanel;

    protected override void OnWake() => mCellPanel = Node.GetAbove<kwUICellPanel>();

    public void OnClick() => mCellPanel?.OnClickCell(nIndex);

    public void OnPress(bool pressed) => mCellPanel?.OnPressCell(nIndex, pressed);
}
