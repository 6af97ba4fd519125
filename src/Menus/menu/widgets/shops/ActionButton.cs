namespace Zelko;

/// <summary>A shop's main button, whose caption says what can be done with the chosen thing.</summary>
public abstract class ActionButton : Component
{
    public VUIButtonClick btn_click;
    public VUILabel label_caption;

    /// <summary>Stands in the place of the button when there is nothing to do, and says why.</summary>
    public VUILabel label_reason;

    protected void Offer(string caption)
    {
        label_caption.Text = caption;
        btn_click.SetShown(true);
    }

    protected void Decline(string reason)
    {
        label_reason.Text = reason;
        btn_click.SetShown(false);
    }
}
