namespace Zelko.Content;

/// <summary>The two buy buttons of a dialog, for the full price and for a sale, of which one is shown at a time.</summary>
static class PriceButtons
{
    public static readonly Vector2 Size = new(140, 27);

    /// <summary>Fills a dialog's price fields, and answers the place at which both buttons stand.</summary>
    public static VUIControl Build(VUIControl body, PricedPopup dialog, MenuScene scene, string handler, float x, float y)
    {
        var place = body.Group("Buy", x, y);
        dialog.btn_buy = place.Blank(Purpose.Main, Size).SaysYes().Calls(scene, handler).PriceFace<PopupWeaponUpdateBuy>();
        dialog.btn_salebuy = SaleFace(place.Blank(Purpose.Main, Size).SaysYes().Calls(scene, handler).Hidden());
        (dialog.img_sale_sign, dialog.label_sale_sign) = place.SaleTag("", Size.X / 2 - 4, Size.Y / 2 + 2);
        return place;
    }

    static PopupWeaponUpdateSaleBuy SaleFace(VUIButtonClick button)
    {
        var old = button.Face().Price(-37, 0, 9, onBone: true);
        old.label_value.Fitted(38);
        var price = button.Face().Price(27, 0, 13);
        price.label_value.Fitted(54);
        var stroke = old.Node.Slab("white", 0, 0, 1, 1.1f).With(line => line.Color = Tones.Ember.Lit(-0.2f));
        return button.Add(new PopupWeaponUpdateSaleBuy { price = price, old_price = old, stroke = stroke.Node });
    }

    /// <summary>The tag of a sale with its text, both hidden.</summary>
    public static (VUIMeshSprite Tag, VUILabel Text) SaleTag(this VUIControl parent, string text, float x, float y) =>
        (parent.Sprite("sale_onsalebiaoqian", x, y).Hidden(), parent.Label(text, x + 3, y, 8).Fitted(31).Hidden());
}
