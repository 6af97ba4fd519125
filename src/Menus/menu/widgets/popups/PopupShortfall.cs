namespace Zelko;

/// <summary>Tells that a balance falls short, over one button whose node carries a <see cref="PopupPriceBtn"/>.</summary>
public abstract class PopupShortfall : MenuPopup
{
    public VUILabel label_title;
    public VUILabel label_introduce;
    public VUIButtonClick btn_yes;

    protected PopupPriceBtn? Face => btn_yes.Node.Get<PopupPriceBtn>();

    public void SetTitle(string text) => label_title.Text = text;

    public void SetIntroduce(string text) => label_introduce.Text = text;

    public void SetBtn(int value, UnitType unit) => Face?.SetInfo(value, unit);

    public void ClearInfo()
    {
        SetTitle("");
        SetIntroduce("");
        Face?.ClearInfo();
    }
}
