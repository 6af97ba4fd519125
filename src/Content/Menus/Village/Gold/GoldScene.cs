namespace Zelko.Content;

/// <summary>The gold shop: five packs on the store's counter.</summary>
static class GoldScene
{
    const float PackWidth = 84;

    static readonly string[] PackNames = ["HANDFUL", "POUCH", "PURSE", "HEAP", "CHEST"];

    [Scene(nameof(Scene_Gold))]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Store);
        var scene = new Scene_Gold();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "GOLD", nameof(scene.VUIEvent_Back), gold: null);

        var counter = screen.Group("Counter", 0, -14);
        counter.Slab("panel", 0, 0, 464, 206);
        counter.Text("The keeper gives gold for crystals.", 0, 86, 10.2f, Tones.Mute);
        var packs = new iIAPCenter();
        packs.LoadCrystal2Gold();
        Controls.Row(0, -9, PackWidth + 5,
            PackNames.Select((name, index) => Pack(counter, scene, name, packs.GetCrystal2GoldInfo(index + 1)!)));

        scene.popup_message = Messages.Message(
            screen, scene, "NO DEAL", "The keeper cannot make that trade.", "Counting...", nameof(scene.VUIEvent_HidePopup));
        Messages.AddShortfall(screen, scene);
    }

    static GoldItem Pack(VUIControl counter, Scene_Gold scene, string name, CCrystal2GoldInfo info)
    {
        var pack = counter.Group(name);
        pack.Slab("card", 0, 0, PackWidth, 164);
        pack.Note(name, 0, 69, 10.2f, Tones.BrownMute);
        pack.Slab($"kuangdj_{info.nID}", 0, 22, 72, 72);
        pack.Sprite($"gold.{info.nID}", 0, 22, scale: 0.95f);
        pack.Price(0, -29, 14, onBone: true).SetInfo(info.nGold, UnitType.Gold);
        pack.Blank(Purpose.Crystal, new(70, 25), 0, -59).Calls(scene, nameof(scene.VUIEvent_GoldBuy))
            .PriceFace().SetInfo(info.nCrystal, UnitType.Crystal);
        return pack.Add(new GoldItem { id = info.nID });
    }
}
