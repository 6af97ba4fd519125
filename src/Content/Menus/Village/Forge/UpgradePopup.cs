namespace Zelko.Content;

/// <summary>The dialog of an item's next level: what it brings, its materials on a card, and its price.</summary>
static class UpgradePopup
{
    const float TextStart = -28;

    /// <summary>Also answers where its price stands.</summary>
    public static (PopupWeaponUpdate Popup, VUIControl Price) Build(VUIControl screen, Scene_Forge scene)
    {
        var popup = screen.Popup("Upgrade", 336, 236, y: -18).Titled("ON THE ANVIL");
        var body = popup.Body;
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_CloseWeaponUpdate));
        body.Slab("cell", -96, 61, 116, 66);
        body.Glow(-96, 61, new(116, 66));
        body.Slab("card", 0, -27, 308, 96);

        var recipe = body.Group("Recipe", 0, -27);
        var slots = Enumerable.Range(0, PopupWeaponUpdate.MaterialSlots).Select(index => Slot(recipe, scene, index));
        var dialog = new PopupWeaponUpdate
        {
            img_item = body.Picture(-96, 61, 106, 60),
            label_title = body.Label("", TextStart, 84, 14, pivot: Pivot.Left).Fitted(140),
            level_stars = body.Stars(0, 84, 11),
            label_now = Effect(body, "NOW", 61, Tones.Text),
            label_introduce = Effect(body, "NEXT", 38.5f, Tones.Good),
            m_arrGoodsNeedItem = Controls.Row(0, 0, 75, slots),
        };
        var price = PriceButtons.Build(body, dialog, scene, nameof(scene.VUIEvent_WeaponUpdate), 0, -96);
        return (popup.Becomes(dialog), price);
    }

    static VUILabel Effect(VUIControl body, string caption, float y, Vector4 color)
    {
        const float Width = 182, Indent = 31;
        body.Slab("well", TextStart + Width / 2, y, Width, 21);
        body.Text(caption, TextStart + 6, y, 7.8f, Tones.Mute, Pivot.Left);
        return body.Label("", TextStart + Indent, y, 10, color, Pivot.Left).Wrapped(Width - Indent - 5, 19);
    }

    static GoodsNeedItem Slot(VUIControl recipe, Scene_Forge scene, int index)
    {
        var slot = recipe.Group("Material");

        // While the material is short, the button that buys it covers the tick.
        slot.Icon("sign.check", 0, -33, 14).Color = Tones.Good.Lit(-0.25f);
        var need = new GoodsNeedItem
        {
            m_nIndex = index,
            label_name = slot.Reading("", 0, 39, 8).Fitted(71),
            img_goods = slot.MaterialCell(0, 13, 39, scene, nameof(scene.VUIEvent_ShowGoodsTips)),
            label_goods_need = slot.Reading("", 0, -15, 11.5f).Fitted(68),
            btn_buy = slot.Blank(Purpose.Gain, new(62, 19), 0, -33).Calls(scene, nameof(scene.VUIEvent_WeaponGoodsBuy))
                .PriceFace<GoodsNeedItemBuy>(),
            go_goods_effect = Figures.Glint(),
        };
        slot.Key(Purpose.Plain, "sign.search", 16, 24, 22).Calls(scene, nameof(scene.VUIEvent_SearchGoodsDrop));
        return slot.Add(need);
    }
}
