namespace Zelko.Content;

/// <summary>The offer of all that a recipe lacks.</summary>
static class SupplementPopup
{
    const float Cell = 46;

    public static PopupWeaponSupplement Build(VUIControl screen, Scene_Forge scene)
    {
        var popup = screen.Popup("Supplement", 290, 184, Band.Question).Titled("STILL MISSING");
        var body = popup.Body;
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_CloseWeaponSupplement));
        body.Slab("card", 0, 20, 264, 98);
        var buy = body.Blank(Purpose.Crystal, ButtonSize.Large, 0, -68).SaysYes().Calls(scene, nameof(scene.VUIEvent_ClickSupplement));
        return popup.Becomes(new PopupWeaponSupplement
        {
            btn_buy = buy.PriceFace<PopupSkillUpdateBuy>(),
            label_note = body.Label("", 0, -41, 9.6f, Tones.Mute).Fitted(264),
            supplement_goods = Goods(body.Group("Goods", 0, 29)),
        });
    }

    static PopupWeaponSupplementGoods Goods(VUIControl goods)
    {
        var row = goods.Group("Tiles");
        var tiles = Controls.Row(0, 0, Cell + 14, Enumerable.Range(0, PopupWeaponUpdate.MaterialSlots).Select(_ => row.Group("Tile")));
        return goods.Add(new PopupWeaponSupplementGoods
        {
            m_arrTile = tiles,
            m_arrGoodsBG = [.. tiles.Select(tile => tile.QualityFrame(0, 0, Cell))],
            m_arrGoodsIcon = [.. tiles.Select(tile => tile.Picture(0, 0, Cell - 6, Cell - 6))],
            m_arrGoodsNum = [.. tiles.Select(tile => tile.Label("", Cell / 2 - 4, 9 - Cell / 2, 12, pivot: Pivot.Right))],
            label_price_value = goods.Reading("", 0, 0, 13),
            img_price_unit = goods.UnitIcon(0, 0, 19),
        });
    }
}
