/*
 * Builds the template for a carousel of weapon tiles on a circular scroll list. Template lays out
 * the scroll list and its grid, then nests a second template whose parts Tile lays out. The grid
 * itself gets no tiles here; the list holds the tile template beside it, for code to copy from.
 */
namespace Zelko.Content;

/// <summary>The carousel of one category of the forge, and its tiles.</summary>
static class ForgeCarousel
{
    static readonly Vector2 TileSize = new(108, 64);

    /// <summary>From the carousel's origin up to the middle of its tiles.</summary>
    const float Lift = 23;

    public static ScrollList_Weapon Template() => Controls.Template("Carousel", new VUIControl(), top =>
    {
        var carousel = top.Place(new VUIScrollListCircle
        {
            size = new(356, 76),
            circle_r = 150,
            size_scale = 0.5f,
            move_z = -8,
            min_x = 3,
            min_y = 3,
            scroll_back_speed = 10,
        }, "Circle", 0, Lift);
        return top.Add(new ScrollList_Weapon
        {
            scroll_list_ex = carousel,
            grid = carousel.Group("Grid").Add(new VUIGrid { cellWidth = 100, repositionStart = false }),
            item_template = Controls.Template("Tile", new VUIControl(), Tile),
        });
    });

    static ScrollList_WeaponItem Tile(VUIControl tile)
    {
        // Both frames share one place and size, so showing the other look moves nothing.
        var item = new ScrollList_WeaponItem
        {
            img_frame = tile.Sliced("wuqikuang2", 0, 0, TileSize.X, TileSize.Y),
            img_frame_choose = tile.Sliced("wuqikuang", 0, 0, TileSize.X, TileSize.Y),
        };
        // At one depth the later part is drawn on top, so the glow must come after the frames and
        // before the picture.
        tile.Glow(0, 0, TileSize);
        item.img_bg = tile.Picture(0, 0, TileSize.X - 8, TileSize.Y - 6);
        item.img_lock = tile.Sprite("lock", TileSize.X / 2 - 15, 15 - TileSize.Y / 2, scale: 0.75f);
        item.img_new = tile.Badge(10 - TileSize.X / 2, TileSize.Y / 2 - 3);
        (item.img_sale, item.label_sale) = tile.SaleTag("SALE", TileSize.X / 2 - 18, TileSize.Y / 2 - 3);
        return tile.Add(item);
    }
}
