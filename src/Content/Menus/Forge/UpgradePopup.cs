/*
 * Lays out the dialog in which an item is raised a level. Build draws the panel's slabs first,
 * since later parts at one depth cover earlier ones, then fills the dialog's fields with the parts
 * that code writes to. Slot makes one material's column, and clicks go to the scene's handlers by
 * name.
 */
namespace Zelko.Content;

/// <summary>The dialog of an item's next level: what it brings, its materials on a card, and its price.</summary>
static class UpgradePopup
{
    const int Slots = 4;
    /// <summary>
    /// The item's cell ends at -96 + 58 = -38, so texts begin 10 units to its right.
    /// </summary>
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

        // Centred on the card, so a slot's coordinates count from the card's middle. Row spreads
        // four slots at -112.5, -37.5, 37.5 and 112.5.
        var recipe = body.Group("Recipe", 0, -27);
        var dialog = new PopupWeaponUpdate
        {
            img_item = body.Picture(-96, 61, 106, 60),
            label_title = body.Label("", TextStart, 82, 14, pivot: Pivot.Left).Fitted(140),
            level_stars = body.Stars(0, 82, 11),
            label_introduce = body.Label("", TextStart, 70, 9.6f, Tones.Good, Pivot.TopLeft).Wrapped(180, 42),
            m_arrGoodsNeedItem = Controls.Row(0, 0, 75, Enumerable.Range(0, Slots).Select(index => Slot(recipe, scene, index))),
        };
        var price = PriceButtons.Build(body, dialog, scene, nameof(scene.VUIEvent_WeaponUpdate), 0, -96);
        return (popup.Becomes(dialog), price);
    }

    static GoodsNeedItem Slot(VUIControl recipe, Scene_Forge scene, int index)
    {
        var slot = recipe.Group("Material");
        var need = new GoodsNeedItem
        {
            m_nIndex = index,
            img_goods = slot.MaterialCell(0, 20, 42, scene, nameof(scene.VUIEvent_ShowGoodsTips)),
            label_goods_need = slot.Reading("", 0, -10, 11.5f).Fitted(68),
            btn_buy = slot.Blank(Purpose.Gain, new(62, 19), 0, -30).Calls(scene, nameof(scene.VUIEvent_WeaponGoodsBuy))
                .PriceFace<GoodsNeedItemBuy>(),
            go_goods_effect = Figures.Glint(),
        };
        slot.Key(Purpose.Plain, "sign.search", 16, 24, 34).Calls(scene, nameof(scene.VUIEvent_SearchGoodsDrop));
        // The component must sit on the slot's own node, because Row moves that node and the whole
        // column with it.
        return slot.Add(need);
    }
}
