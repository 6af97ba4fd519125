namespace Zelko;

/// <summary>Offers the stash's next size.</summary>
public class Popup_Capacity_Stash : MenuPopup
{
    public VUILabel label_introduce;
    public PopupAddBtnBuy btn_buy;

    public void SetInfo(VUIPriceInfo price, string text)
    {
        label_introduce.Text = text;
        btn_buy.SetBtnText(price.price, price.unit_type);
    }
}
