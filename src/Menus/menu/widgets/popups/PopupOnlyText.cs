namespace Zelko;

/// <summary>A popup with one text.</summary>
public class PopupOnlyText : MenuPopup
{
    public VUILabel label_text;

    public void SetInfo(string text) => label_text.Text = text;
}
