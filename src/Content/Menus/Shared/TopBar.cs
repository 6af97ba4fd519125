namespace Zelko.Content;

/// <summary>Along the top of a menu: the way back, the hunter, the scene's title and the two purses.</summary>
static class TopBar
{
    /// <summary>From the screen's upper edge to the bar's middle.</summary>
    const float Drop = 18;

    const float ExpHeight = 4;

    /// <param name="title">Empty for none.</param>
    /// <param name="back">The handler of the back key; without one there is no key, and the hunter stands in the corner.</param>
    /// <param name="gold">The handler of the plus beside the gold, if it leads anywhere.</param>
    public static Top_Bar Build(VUIControl screen, MenuScene scene, string title, string? back, string? gold)
    {
        var bar = screen.Group("TopBar", 0, MenuScreen.Top - Drop, Band.TopBar);
        var top = new Top_Bar { add_effect_template = Figures.Glint() };
        if (title != "")
            bar.Node.Title(title, 1);

        top.btn_back = Bound(bar.Key(Purpose.Main, "sign.back", 24, MenuScreen.Left + 20), scene, back);
        Hunter(bar.Group("Hunter", MenuScreen.Left + (back == null ? 22 : 54)), top);

        var purses = bar.Group("Purses", MenuScreen.Right - 8);
        (top.img_gold, top.label_gold) = Purse(purses, Emblems.Coin, x: -112, width: 78, numberEnd: 27);
        (top.img_crystal, top.label_crystal) = Purse(purses, Emblems.Crystal, x: -27, width: 54, numberEnd: 22);
        top.btn_gold = Bound(purses.Key(Purpose.Main, "sign.plus", 17, -73), scene, gold);
        // Crystals are earned and never sold, so their plus leads nowhere.
        top.btn_crystal = purses.Key(Purpose.Crystal, "sign.plus", 17).Hidden();
        return bar.Add(top);
    }

    static VUIButtonClick Bound(VUIButtonClick button, MenuScene scene, string? handler) =>
        handler == null ? button.Hidden() : button.Calls(scene, handler);

    static void Hunter(VUIControl hunter, Top_Bar top)
    {
        const float Middle = 65;
        const float Half = Top_Bar.ExpTravel / 2f;
        hunter.Slab("chip", Middle - 7, 0, 114, 21);
        top.img_role = hunter.Portrait(0, -1, 30);
        top.label_level = hunter.Label("", Middle - Half, 4, 8.5f, pivot: Pivot.Left);
        top.label_exp = hunter.Label("", Middle + Half, 4, 7, Tones.Mute, Pivot.Right).Fitted(50);

        hunter.Node.Track(Middle, -5, Top_Bar.ExpTravel, ExpHeight);
        var window = hunter.Group("Experience", Middle, -5);
        window.Add(new ClipBox { Size = new(Top_Bar.ExpTravel, 2 * ExpHeight) });
        top.img_exp = window.Slab(Filling.Exp.Frame(ExpHeight), -Top_Bar.ExpTravel, 0, Top_Bar.ExpTravel, ExpHeight).Node;
    }

    static (VUIMeshSprite Icon, VUILabel Number) Purse(VUIControl purses, string icon, float x, float width, float numberEnd)
    {
        var purse = purses.Group(icon, x);
        purse.Slab("chip", 0, 0, width, 17);
        var sprite = purse.UnitIcon(-width / 2 + 2, 0, 20);
        sprite.texture = icon;
        return (sprite, purse.Label("", numberEnd, 0, 10, pivot: Pivot.Right).Fitted(numberEnd + width / 2 - 13));
    }
}
