namespace Zelko;

/// <summary>The offer of a larger stash.</summary>
public class kwUIStashFullDialog : HudPanel
{
    public SceneNode mbtnIncrease;
    public SceneNode mbtnClose;
    public Label mPriceLabel;
    public Sprite mPriceUnit;
    public string mCrystalFrame, mGoldFrame;
    public PurseBalance mBalance;
    public Label mContent;

    public void SetPrice(int price, bool inCrystals)
    {
        mPriceLabel.Write($"{price}");
        mPriceUnit.Frame = inCrystals ? mCrystalFrame : mGoldFrame;
        mBalance.m_bGold = !inCrystals;
    }

    public void SetContent(string text) => mContent.Text = text;
}
