namespace Zelko.Content;

/// <summary>What the shops have in common: a row of tiles, a main button and its dialogs.</summary>
static class ShopParts
{
    /// <summary>Gives a row the feel that all of them have, and answers the grid on which its tiles are put.</summary>
    public static VUIGrid Tiles(this VUISnappingList row, float pitch)
    {
        (row.min_x, row.min_y, row.move_z, row.scroll_back_speed) = (3, 3, -8, 10);
        return row.Group("Grid").Add(new VUIGrid { cellWidth = pitch, repositionStart = false });
    }

    /// <summary>The room for the picture of an item, in one frame for when it is chosen and one for when it is not.</summary>
    public static (VUIMeshSpriteSliced Plain, VUIMeshSpriteSliced Chosen, VUIMeshSprite Picture) GearTile(
        this VUIControl tile, string plain, string chosen, Vector2 size)
    {
        var (plainFrame, chosenFrame) = (tile.Sliced(plain, 0, 0, size.X, size.Y), tile.Sliced(chosen, 0, 0, size.X, size.Y));
        tile.Glow(0, 0, size);
        return (plainFrame, chosenFrame, tile.Picture(0, 0, size.X - 8, size.Y - 6));
    }

    /// <summary>Puts lock and badge on the corners of a square tile.</summary>
    public static T Badged<T>(this VUIControl tile, T item, float size) where T : BadgedTile
    {
        item.img_lock = tile.Sprite("lock", size / 2 - 7, 8 - size / 2, scale: 0.7f);
        item.img_new = tile.Badge(size / 2 - 6, size / 2 - 4);
        return tile.Add(item);
    }

    /// <summary>The main button, over the words that are seen when there is nothing for it to do.</summary>
    public static T MainButton<T>(VUIControl parent, T action, MenuScene scene, string handler, float y) where T : ActionButton
    {
        parent.Slab("chip", 0, y, ButtonSize.Large.X - 12, ButtonSize.Large.Y - 8);
        action.label_reason = parent.Label("", 0, y, 10.2f, Tones.Good).Fitted(ButtonSize.Large.X - 24);
        action.btn_click = parent.Blank(Purpose.Main, ButtonSize.Large, 0, y).Calls(scene, handler);
        action.label_caption = action.btn_click.Caption();
        return parent.Add(action);
    }

    public static T Unlock<T>(VUIControl screen, T dialog, MenuScene scene, string buy, string close) where T : UnlockDialog
    {
        (var popup, dialog.label_introduce) = Messages.Card(screen, typeof(T).Name, "", Band.Popup);
        popup.Titled("UNLOCK").Cross().Calls(scene, close);
        dialog.btn_buy = popup.Body.Blank(Purpose.Crystal, ButtonSize.Medium, 0, Messages.ButtonLine).SaysYes().Calls(scene, buy)
            .PriceFace<PopupSkillUpdateBuy>();
        return popup.Becomes(dialog);
    }

    /// <summary>Also answers the place of the buy buttons.</summary>
    public static (T Dialog, VUIControl Price) Offer<T>(VUIControl screen, T dialog, MenuScene scene, string buy, string close)
        where T : OfferDialog
    {
        var popup = screen.Popup(typeof(T).Name, 290, 136, y: 0);
        popup.Cross().Calls(scene, close);
        popup.Body.Slab("card", 0, 16, 264, 58);
        dialog.label_title = popup.Title(200);
        dialog.label_introduce = popup.Body.Reading("", 0, 16, 11).Wrapped(244, 50);
        return (popup.Becomes(dialog), PriceButtons.Build(popup.Body, dialog, scene, buy, 0, -43));
    }
}
