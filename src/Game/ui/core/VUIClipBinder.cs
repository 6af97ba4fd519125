namespace Zelko;

/// <summary>Cuts the sprites and labels below it to a rectangle.</summary>
public class VUIClipBinder : VUIControl
{
    public VUIRect? clipRect;

    protected override void OnWake()
    {
        if (clipRect != null)
            UpdateClipRect(clipRect);
    }

    public void SetClipRect(VUIRect? rect)
    {
        clipRect = rect;
        UpdateClipRect(rect);
    }

    public void UpdateClipRect(VUIRect? rect)
    {
        foreach (var sprite in Node.GetAllBelow<VUIMeshSprite>(inactiveToo: true))
        {
            sprite.updateForever = rect != null;
            sprite.m_showClipObj = rect?.Node;
            sprite.NeedUpdate = true;
        }
        foreach (var text in Node.GetAllBelow<VUIDrawSprite>(inactiveToo: true))
        {
            text.clippingType = rect == null ? VUIDrawSprite.Clipping.None : VUIDrawSprite.Clipping.HardClip;
            text.clippingRect = rect;
        }
    }
}
