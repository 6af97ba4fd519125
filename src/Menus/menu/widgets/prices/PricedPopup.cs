namespace Zelko;

/// <summary>A dialog that sells one thing, with one buy button for its full price and one for a sale.</summary>
public abstract class PricedPopup : MenuPopup
{
    public PopupWeaponUpdateBuy btn_buy;
    public PopupWeaponUpdateSaleBuy btn_salebuy;
    public VUIMeshSprite img_sale_sign;
    public VUILabel label_sale_sign;

    /// <summary>The text of a sale's ribbon, from the share of the price that is still paid.</summary>
    public static string SaleText(float discount) => $"{(int)((1 - discount) * 100 + 0.5f)}% off";

    public void ShowPrice(VUIPriceInfo price, float discount)
    {
        bool onSale = discount < 1;
        ShowButtons(plain: !onSale, sale: onSale);
        btn_buy.SetBtnText(price.price, price.unit_type);
        btn_salebuy.SetBtnText(price.price, price.unit_type, price.Discounted(discount).price, price.unit_type);
        label_sale_sign.Text = SaleText(discount);
    }

    public void HidePrice() => ShowButtons(plain: false, sale: false);

    void ShowButtons(bool plain, bool sale)
    {
        btn_buy.Node.Get<VUIButton>()!.SetShown(plain);
        btn_salebuy.Node.Get<VUIButton>()!.SetShown(sale);
        img_sale_sign.Node.Active = label_sale_sign.Node.Active = sale;
    }
}
