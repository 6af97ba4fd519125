namespace Zelko;

/// <summary>The offer of a larger stash.</summary>
public class kwUIStashFullDialog : HudPanel, IPriced
{
    public SceneNode mbtnIncrease;
    public SceneNode mbtnClose;
    public Label mPriceLabel;
    public Sprite mPriceUnit;
    public string mCrystalFrame, mGoldFrame;
    public PurseBalance mBalance;
    public Label mContent;

    public bool CostsCrystals { get; private set; }

    public void SetPrice(int price, bool inCrystals)
    {
        CostsCrystals = inCrystals;
        mPriceLabel.Write($"{price}");
        mPriceUnit.Frame = inCrystals ? mCrystalFrame : mGoldFrame;
        mBalance.InGold = !inCrystals;
    }

    public void SetContent(string text) => mContent.Text = text;
}
