namespace Zelko.Content;

/// <summary>Prices and levels, as every shop shows them.</summary>
static class Figures
{
    /// <summary>An amount with its unit, centred on a point.</summary>
    public static ImgPrice Price(this VUIControl parent, float x, float y, float size, bool onBone = false)
    {
        var price = parent.Group("Price", x, y);
        return price.Add(new ImgPrice
        {
            label_value = onBone ? price.Reading("", 0, 0, size) : price.Label("", 0, 0, size),
            img_unit = price.UnitIcon(0, 0, size * 1.5f),
        });
    }

    /// <summary>Lets a button show a price or a word.</summary>
    public static PopupPriceBtn PriceFace(this VUIButton button) => button.PriceFace<PopupPriceBtn>();

    public static T PriceFace<T>(this VUIButton button) where T : PopupPriceBtn, new()
    {
        float iconSize = button.LetterSize() * 1.5f;
        var label = button.Caption();
        label.Fitted(label.fit.X - iconSize);
        var unit = button.Face().UnitIcon(0, 0, iconSize);
        return button.Add(new T
        {
            label_value_normal = label,
            label_value_press = label,
            img_unit_normal = unit,
            img_unit_press = unit,
        });
    }

    /// <summary>A level: its caption from the badge's origin on, then a star and the count.</summary>
    public static LevelStarsEx Stars(this VUIControl parent, float x, float y, float size)
    {
        const float PaintedStar = 24;
        const string Caption = "LV.";
        var badge = parent.Group("Stars", x, y);
        float captionSize = size * 0.65f, star = Pieces.WidthOf(Caption, captionSize) + size * 0.6f;
        badge.Text(Caption, -size * 0.3f, 0, captionSize, Tones.Mute, Pivot.Left);
        return badge.Add(new LevelStarsEx
        {
            img_star = badge.Sprite(Emblems.Star, star, 0, size * 1.3f / PaintedStar),
            label_value = badge.Label("", star + size * 0.7f, 0, size, Tones.Gold, Pivot.Left),
            star_blink_template = Glint(new StarBlink()),
        });
    }

    /// <summary>The template of a flash over a number that has grown.</summary>
    public static SceneNode Glint() => Glint(new StarBlink { blink_time = 0.8f, blink_scale = 3, open_blink = true });

    /// <summary>The template of a star that flashes in this way.</summary>
    public static SceneNode Glint(StarBlink blink) =>
        SceneNode.Template(() => Pieces.Root("Glint").Add(new VUIMeshSprite { m_texture = Emblems.Star }).Add(blink).Node);

    /// <summary>A material in the frame of its quality; a press on it calls the handler that shows its name.</summary>
    public static GoodsNeedItemImg MaterialCell(this VUIControl parent, float x, float y, float size, MenuScene scene, string showTips)
    {
        var cell = parent.Hotspot("Picture", new(size), x, y).Calls(scene, showTips);
        return cell.Add(new GoodsNeedItemImg
        {
            img_bg = cell.QualityFrame(0, 0, size),
            img_goods = cell.Picture(0, 0, size * 0.86f, size * 0.86f),
        });
    }

    /// <summary>The bubble that names what the pointer holds; it waits off the screen.</summary>
    public static PopupTips Tips(this VUIControl parent)
    {
        var tips = parent.Group("Tips", 0, -MenuParts.Parking);
        var bubble = tips.Group("Bubble");
        return tips.Add(new PopupTips
        {
            parent_bg = bubble.Node,
            img_bg_left = bubble.Sprite("tip.left"),
            img_bg_mid = bubble.Sprite("tip.point"),
            img_bg_normal = bubble.Sprite("tip.line"),
            img_bg_right = bubble.Sprite("tip.right"),
            label_text = bubble.Reading("", 0, 0, 9),
        });
    }
}
