/*
 * Builds the stash screen from two panels, the shelves with the pages and the desk with the chosen
 * material. A single Popup_Stash is passed along: Chosen and Room fill in their own fields,
 * StashPopups supplies the two dialogs, and the finished object is added to a node of its own and
 * given to the scene. The desk carries two faces in the same spot, one for a chosen material and
 * one for none.
 */
namespace Zelko.Content;

/// <summary>The stash: pages of materials on the left; on the right the chosen one, what can be done with it, and the room left.</summary>
static class StashScene
{
    const float PanelY = -16, PanelHeight = 240;
    const float Inner = 146;

    [Scene(nameof(Scene_Stash))]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Store, calm: true);
        var scene = new Scene_Stash();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "STASH", nameof(scene.VUIEvent_Back), nameof(scene.VUIEvent_Gold));

        // Shelves run from -235 to 63 and the desk from 69 to 235, which leaves a gap of 6 and
        // keeps the pair centred. A change to one width calls for a new x on both.
        var stash = new Popup_Stash { page_frame = StashPages.Build(Panel(screen, "Shelves", -86, 298), scene) };
        var desk = Panel(screen, "Desk", 152, 166);
        Chosen(desk, stash, scene);
        Room(desk.Group("Room", 0, -96), stash, scene);
        stash.go_sell = StashPopups.Sale(screen, scene);
        stash.go_capacity_add = StashPopups.Capacity(screen, scene);
        // Added after its fields are filled, so the component does not join the scene half set.
        scene.popup_stash = screen.Group("Stash").Add(stash);
        Messages.AddShortfalls(screen, scene);
    }

    static VUIControl Panel(VUIControl screen, string name, float x, float width)
    {
        var panel = screen.Group(name, x, PanelY);
        panel.Slab("panel", 0, 0, width, PanelHeight);
        return panel;
    }

    static void Chosen(VUIControl desk, Popup_Stash stash, Scene_Stash scene)
    {
        const float PictureY = 68, Picture = 78;
        // The groups Nothing and Chosen lie over one another and both are built visible.
        // Popup_Stash gets both nodes, and they are readable only if one of them is shown at a
        // time.
        var nothing = desk.Group("Nothing");
        nothing.Slab("cell.empty", 0, PictureY, Picture, Picture);
        nothing.Icon("sign.bag", 0, PictureY, 34).Color = Tones.Mute.Faded(0.5f);
        nothing.Label("Choose a material to sell it, or to find the hunts that drop it.", 0, -6, 9.5f, Tones.Mute).Wrapped(Inner - 16, 44);

        var chosen = desk.Group("Chosen");
        stash.img_chosen = chosen.Add(new GoodsNeedItemImg
        {
            img_bg = chosen.QualityFrame(0, PictureY, Picture),
            img_goods = chosen.Picture(0, PictureY, Picture - 14, Picture - 14),
        });
        stash.label_name = chosen.Label("", 0, 15, 13).Fitted(Inner);
        stash.label_held = chosen.Label("", 0, 1, 8.5f, Tones.Mute).Fitted(Inner);
        chosen.Slab("well", 0, -22, Inner, 19);
        chosen.Text("VALUE", 8 - Inner / 2, -22, 8, Tones.Mute, Pivot.Left);
        stash.img_price = chosen.UnitIcon(Inner / 2 - 13, -22, 15);
        stash.label_price = chosen.Label("", Inner / 2 - 23, -22, 11, pivot: Pivot.Right).Fitted(80);
        (stash.go_nothing, stash.go_chosen) = (nothing.Node, chosen.Node);

        // Two buttons and the gap of 6 fill the inner width exactly: 146 / 2 - 3 = 70, and 70 + 6
        // + 70 = 146.
        var size = new Vector2(Inner / 2 - 3, 25);
        // The buttons belong to the desk, not to the group Chosen, so they stay when that group is
        // hidden. Row returns them in the order given: selling at index 0, searching at index 1.
        var buttons = Controls.Row(0, -54, size.X + 6,
            desk.Button(Purpose.Gain, "SELL", size, sign: Emblems.Coin).Calls(scene, nameof(scene.VUIEvent_OpenSell)),
            desk.Button(Purpose.Plain, "FIND", size, sign: "sign.search").Calls(scene, nameof(scene.VUIEvent_SearchGoodsDrop)));
        (stash.btn_sell, stash.btn_search) = (buttons[0].Add(new Btn_Search_Sell()), buttons[1].Add(new Btn_Search_Sell()));
    }

    static void Room(VUIControl room, Popup_Stash stash, Scene_Stash scene)
    {
        // The bar takes what the key leaves: 146 - 23 - 8 = 115, so it runs from -73 to 42 and the
        // key from 50 to 73. The 30 taken off the capacity label keeps it clear of the word ROOM.
        const float Key = 23, Bar = Inner - Key - 8, Left = -Inner / 2;
        room.Text("ROOM", Left + 1, 7, 8, Tones.Mute, Pivot.Left);
        stash.label_capacity = room.Label("", Left + Bar, 7, 10, Tones.Mute, Pivot.Right).Fitted(Bar - 30);
        // Track and fill take the same middle and size; change them together, or the fill will
        // stick out of its track.
        room.Node.Track(Left + Bar / 2, -6, Bar, 7);
        stash.img_capacity = room.Node.Fill(Filling.Exp, Left + Bar / 2, -6, Bar, 7);
        stash.btn_add = room.Key(Purpose.Crystal, "sign.plus", Key, (Inner - Key) / 2).Calls(scene, nameof(scene.VUIEvent_OpenCapacityAdd));
    }
}
