namespace Zelko.Content;

/// <summary>The carousel of one category of the forge, and its tiles.</summary>
static class ForgeCarousel
{
    static readonly Vector2 TileSize = new(108, 64);

    /// <summary>From the carousel's origin up to the middle of its tiles.</summary>
    const float Lift = 23;

    public static ScrollList_Weapon Template() => Controls.Template("Carousel", new VUIControl(), top =>
    {
        var carousel = top.Place(new VUIScrollListCircle { size = new(356, 76), circle_r = 150, size_scale = 0.5f }, "Circle", 0, Lift);
        return top.Add(new ScrollList_Weapon
        {
            scroll_list_ex = carousel,
            grid = carousel.Tiles(pitch: 100),
            item_template = Controls.Template("Tile", new VUIControl(), Tile),
        });
    });

    static ScrollList_WeaponItem Tile(VUIControl tile)
    {
        var item = new ScrollList_WeaponItem();
        (item.img_frame, item.img_frame_choose, item.img_bg) = tile.GearTile("wuqikuang2", "wuqikuang", TileSize);
        item.img_lock = tile.Sprite("lock", TileSize.X / 2 - 15, 15 - TileSize.Y / 2, scale: 0.75f);
        item.img_new = tile.Badge(0, TileSize.Y / 2 - 3);
        (item.img_sale, item.label_sale) = tile.SaleTag("SALE", TileSize.X / 2 - 18, TileSize.Y / 2 - 3);
        return tile.Add(item);
    }
}
