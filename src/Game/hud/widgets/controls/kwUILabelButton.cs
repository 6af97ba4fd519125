namespace Zelko;

/// <summary>A button whose caption can be set.</summary>
public class kwUILabelButton : Component
{
    public Label mLabel;

    public void SetLabel(string text) => mLabel.Text = text;
}
