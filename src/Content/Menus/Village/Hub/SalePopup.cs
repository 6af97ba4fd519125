namespace Zelko.Content;

/// <summary>The server's offers, as cards in two columns.</summary>
static class SalePopup
{
    static readonly Vector2 CardSize = new(170, 78);

    public static Popup_Sale Build(VUIControl screen, Scene_MainMenu scene)
    {
        var (popup, list) = GoalPopups.ListPopup(screen, scene, "OFFERS", rows: 3.7f, nameof(scene.VUIEvent_CloseSale));
        var shine = list.Group("Shine", z: -2).Hidden();
        shine.Slab("white", 0, 0, list.size.X, 40).Color = Tones.Ivory.Faded(0.25f);
        shine.Node.SetLayerWithChildren(VUI.ClippedLayer);
        return popup.Becomes(new Popup_Sale
        {
            scroll_list = list,
            sale_blink = shine.Add(new Popup_Sale_Blink()),
            item_group_template =
                Controls.Template("Offers", new VUIControlImpl { size = list.size with { Y = CardSize.Y + 5 } }, row => row),
            item_template = Controls.Template("Offer", new VUIControl(), Offer),
        });
    }

    static Popup_Sale_Item Offer(VUIControl card)
    {
        const float PictureX = -46, PriceX = 22;

        card.Slab("card", 0, 0, CardSize.X, CardSize.Y);
        card.Slab("cell", PictureX, -9, 68, 50);
        var offer = new Popup_Sale_Item
        {
            label_name = card.Reading("", -78, 27, 10.2f, pivot: Pivot.Left).Fitted(108),
            img_item = card.Picture(PictureX, -9, 60, 42),
            img_off = card.Sliced("sale_onsalebiaoqian", 58, 27, 46, 15),
            label_off = card.Label("", 60, 27, 8).Fitted(34),
            img_old_price_unit = card.UnitIcon(PriceX - 9, 9, 11),
            label_old_price = card.Reading("", PriceX, 9, 9, Tones.BrownMute, Pivot.Left).Fitted(40),
            img_current_price_unit = card.UnitIcon(PriceX - 9, -4, 15),
            label_current_price = card.Reading("", PriceX, -4, 12, pivot: Pivot.Left).Fitted(54),
            btn_link = card.Button(Purpose.Main, "TO THE SHOP", new(84, 18), 37, -23),
        };
        card.Slab("white", PriceX + 8, 9, 48, 0.9f).Color = Tones.Ember;
        return card.Add(offer);
    }
}
