namespace Zelko;

/// <summary>A shop's main button, whose caption says what can be done with the chosen thing.</summary>
public abstract class ActionButton : Component
{
    public VUIButtonClick btn_click;
    public VUILabel label_caption;

    /// <summary>Without a caption there is nothing to do, and no button.</summary>
    protected void Offer(string caption)
    {
        label_caption.Text = caption;
        btn_click.SetShown(caption != "");
    }
}
