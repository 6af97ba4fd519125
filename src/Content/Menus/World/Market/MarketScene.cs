/*
 * Builds the black market screen and wires its controls to Scene_BlackMarket by the names of its
 * event methods. LayOut makes the scene and the screen first, since the other builders need both,
 * then lets Stall fill a PopupBlackMarket and adds the plinth and the announcement to that same
 * view. The stall has two faces, the offer and a notice that nothing is for sale; the notice
 * starts hidden, and the view holds both nodes.
 */
namespace Zelko.Content;

/// <summary>The black market: the hunter at the left tries on what is in the middle of the carousel on the right.</summary>
static class MarketScene
{
    /// <summary>
    /// Everything in the stall is placed relative to this x, so changing it moves the carousel,
    /// figures, countdown and button together. The plinth has its own x of -150.
    /// </summary>
    const float Middle = 84;
    const float ButtonLine = -122;

    static readonly Vector2 TileSize = new(104, 62);

    [Scene(nameof(Scene_BlackMarket))]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Market);
        var scene = new Scene_BlackMarket();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "MARKET", nameof(scene.VUIEvent_Back), nameof(scene.VUIEvent_Gold));
        var view = scene.popup_blackmarket = Stall(screen.Group("Stall", Middle), scene);
        view.role_control = Plinth.Build(screen, scene, -150, nameof(scene.VUIEvent_MoveScreen));

        view.unlock_blink = Announcement.Build(screen, scene);
        Messages.AddShortfalls(screen, scene);
        Messages.AddGoEquip(screen, scene, "Best not to ask where it came from.\nEquip it at the camp now?");
    }

    static PopupBlackMarket Stall(VUIControl stall, Scene_BlackMarket scene)
    {
        // The chip, the words YOU OWN THIS and the buy button share this middle. The button is 12
        // wider and 8 higher than the chip and so covers it; with the button gone, the chip is the
        // ground for the words.
        const float ButtonMiddle = 66;
        var offer = stall.Group("Offer");
        offer.Slab("chip", ButtonMiddle, ButtonLine, ButtonSize.Large.X - 12, ButtonSize.Large.Y - 8);
        return stall.Add(new PopupBlackMarket
        {
            scene_blackmarket = scene,
            go_offer = offer.Node,
            go_empty = Empty(stall).Node,
            label_title = offer.Label("", 0, 94, 18).Fitted(230),
            scrolllist_blackmarket = Carousel(offer, scene),
            labelinfo = FigurePanel.Build(offer, 0, -52),
            m_TimeLabel = Countdown(offer.Group("Countdown", -70, ButtonLine)),
            label_alreadygain = offer.Label("YOU OWN THIS", ButtonMiddle, ButtonLine, 10.2f, Tones.Good),
            label_forge = offer.Label("", 0, 112, 10.2f, Tones.Gold).Fitted(262).InCapitals(),
            btn_buy = BuyButton(offer.Blank(Purpose.Main, ButtonSize.Large, ButtonMiddle, ButtonLine), scene),
        });
    }

    static ScrollList_BlackMarket Carousel(VUIControl offer, Scene_BlackMarket scene)
    {
        // Place and Calls both hand back the circle, so the same object serves as the list and as
        // the node that ScrollList_BlackMarket is added to. The pitch of 96 is smaller than a
        // tile's width of 104.
        var circle = offer.Place(new VUIScrollListCircle { size = new(300, 76), circle_r = 122, size_scale = 0.5f }, "Carousel", 0, 38)
            .Calls(scene, nameof(scene.VUIEvent_ChangeGoodsItem));
        return circle.Add(new ScrollList_BlackMarket
        {
            scrolllist = circle,
            grid_scrolllist = circle.Tiles(pitch: 96),
            template_item = Controls.Template("Tile", new VUIControl(), Tile),
        });
    }

    static BlackMarketItem Tile(VUIControl tile)
    {
        // GearTile makes the three pictures and returns them in this order: frame, chosen frame,
        // background. Swapping names in the tuple would light up the wrong one.
        var item = new BlackMarketItem();
        (item.img_frame, item.img_frame_choose, item.img_bg) = tile.GearTile("wuqikuang2_2", "wuqikuang_1", TileSize);
        return tile.Add(item);
    }

    static VUILabel Countdown(VUIControl clock)
    {
        // The chip runs from -61 to 61. The time starts at -36 and may take 66, so it ends at 30
        // at most, before the word LEFT, which ends at 53.
        clock.Slab("chip", 0, 0, 122, 24);
        clock.Icon("sign.clock", -48, 0, 15);
        clock.Text("LEFT", 53, 0, 7.8f, Tones.Mute, Pivot.Right);
        return clock.Label("", -36, 0, 13, Tones.Gold, Pivot.Left).Fitted(66);
    }

    static VUIButtonClick BuyButton(VUIButtonClick button, Scene_BlackMarket scene)
    {
        // The price takes its letter size from the button, and the coin follows at one and a half
        // times that: letters of 12 would give a coin of 18. Both start at the face's middle and
        // are handed to ImgPrice.
        float letters = button.LetterSize();
        var price = button.Face().Label("", 0, 0, letters).Fitted(90);
        button.Add(new ImgPrice { label_value = price, img_unit = button.Face().UnitIcon(0, 0, letters * 1.5f) });
        return button.Calls(scene, nameof(scene.VUIEvent_ClickBtnBuy));
    }

    static VUIControl Empty(VUIControl stall)
    {
        // Hidden from the start, so a stall with goods does not flash the notice; go_empty is the
        // node to show.
        var sign = stall.Group("Empty", 0, -10).Hidden();
        sign.Slab("panel", 0, 0, 262, 84);
        sign.Text("NOTHING FOR SALE", 0, 15, 15);
        sign.Text("The dealer is on the road. Come back later.", 0, -12, 10.2f, Tones.Mute);
        return sign;
    }
}
