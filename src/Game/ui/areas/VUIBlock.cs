namespace Zelko;

/// <summary>Keeps every touch on its rectangle that its own controls do not take from what lies behind it.</summary>
public class VUIBlock : VUIControlImpl
{
    public bool m_bEnable = true;

    public override bool HandleInput(VUIInput input) => base.HandleInput(input) || Blocks(input.position);

    public override bool HandleWheel(Vector2 point, float notches) => base.HandleWheel(point, notches) || Blocks(point);

    protected virtual bool Blocks(Vector2 point) => m_bEnable && PtInControl(point);
}

/// <summary>A block with holes.</summary>
public class VUIBlockEx : VUIBlock
{
    public List<VUIRect> rect_list = [];

    protected override bool Blocks(Vector2 point) => base.Blocks(point) && !rect_list.Exists(hole => hole.PtInControl(point));
}
