namespace Zelko;

/// <summary>The offer of a larger stash.</summary>
public class kwUIStashFullDialog : HudPanel
{
    public SceneNode mbtnIncrease;
    public SceneNode mbtnClose;
    public Label mPriceLabel;
    public Label mContent;

    public void SetPrice(int price) => mPriceLabel.Write($"{price}");

    public void SetContent(string text) => mContent.Text = text;
}
