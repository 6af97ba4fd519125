namespace Zelko.Content;

/// <summary>The village with what lies over it: the houses' labels, the keys along the bottom and the ways to a hunt.</summary>
static class HubScene
{
    static readonly Vector2 HuntSize = new(112, 36), CoopSize = new(78, 24);

    [Scene(nameof(Scene_MainMenu))]
    static void LayOut()
    {
        var village = VillageHub.Build();
        var scene = new Scene_MainMenu { camera_village = village.Camera, go_crown = village.Crown };
        var screen = MenuScreen.Begin(scene);
        scene.area_village = screen
            .Place(new VUIMoveEx { size = MenuScreen.Size, minX = 5, minY = 5, wheelStep = new(28, 0) }, "Village", z: Band.Backdrop)
            .Calls(scene, nameof(scene.VUIEvent_CameraMove));
        HouseLabels.Build(screen, scene, village);
        scene.img_arrow_left = Arrow(screen, scene, side: -1);
        scene.img_arrow_right = Arrow(screen, scene, side: 1);
        scene.top_bar = TopBar.Build(screen, scene, "", back: null, nameof(scene.VUIEvent_Gold));
        Keys(screen.Group("Keys", MenuScreen.Left + 26, MenuScreen.Bottom + 30), scene);
        var hunt = WaysOut(screen.Group("Ways", MenuScreen.Right - 66, MenuScreen.Bottom + 28), scene);

        scene.popup_option = OptionsPopup.Build(screen, scene);
        scene.popup_credits = CreditsPopup.Build(screen, scene);
        scene.popup_achievement = GoalPopups.Achievements(screen, scene);
        scene.popup_daily_missions = GoalPopups.Missions(screen, scene);
        scene.popup_daily_bonus = LoginBonusPopup.Build(screen, scene);
        scene.popup_sale = SalePopup.Build(screen, scene);
        scene.popup_review = ReviewPopup.Build(screen, scene);
        scene.popup_message = Messages.Message(screen, scene, "CO-OP", "", "", nameof(scene.VUIEvent_HidePopup));
        scene.unlock_blink = Announcement.Build(screen, scene);
        village.BlurBehind(screen.Node.GetAllBelow<MenuPopup>(inactiveToo: true));
        HubTutorial.Build(screen, scene, village, hunt);
    }

    static VUIButtonClick Arrow(VUIControl screen, Scene_MainMenu scene, int side)
    {
        var arrow = screen.Hotspot("Arrow", new(32, 56), side * (MenuScreen.Right - 16), -30).Calls(scene, nameof(scene.VUIEvent_Arrow));
        var sign = arrow.Group("Nod").Playing(Motions.Nod(2 * side, 0)).Icon("sign.next", 0, 0, 28);
        sign.Node.LocalEulerAngles = new(0, 0, side < 0 ? 180 : 0);
        return arrow;
    }

    static void Keys(VUIControl keys, Scene_MainMenu scene)
    {
        const float Pitch = 40, Size = 28;

        Key(0, Purpose.Plain, "sign.gear", "OPTIONS", nameof(scene.VUIEvent_Option));
        scene.effect_achievement_bg = Mark(Key(1, Purpose.Plain, "sign.trophy", "TROPHIES", nameof(scene.VUIEvent_Acheviement)));
        scene.effect_daily_missions_bg = Mark(Key(2, Purpose.Plain, "sign.list", "MISSIONS", nameof(scene.VUIEvent_DailyMissions)));
        scene.btn_sale = Key(3, Purpose.Warning, "sign.tag", "OFFERS", nameof(scene.VUIEvent_OpenSale)).Hidden();
        scene.effect_sale_bg = Mark(scene.btn_sale);

        VUIButtonClick Key(int number, Purpose purpose, string sign, string caption, string handler)
        {
            var key = keys.Key(purpose, sign, Size, number * Pitch).Calls(scene, handler);
            key.Text(caption, 0, -21.5f, 7.4f);
            return key;
        }

        static SceneNode Mark(VUIButtonClick key)
        {
            var mark = key.Group("Mark", Size / 2 - 2, Size / 2 - 3).Hidden();
            mark.Group("Pulse").Playing(Motions.Pulse).Sprite("new");
            return mark.Node;
        }
    }

    /// <summary>Answers the button that leads to the map.</summary>
    static VUIButtonClick WaysOut(VUIControl ways, Scene_MainMenu scene)
    {
        const float CoopX = -104, CoopY = -6, ChipY = 34;

        scene.img_map_bg = Glow(ways.Group("Glow"), HuntSize, Tones.Amber);
        scene.img_coop_bg = Glow(ways.Group("Glow", CoopX, CoopY), CoopSize, Tones.Sky);
        scene.btn_coop = ways.Button(Purpose.Crystal, "CO-OP", CoopSize, CoopX, CoopY, "sign.team")
            .Calls(scene, nameof(scene.VUIEvent_ClickBtnCoop));
        ways.Slab("chip", 0, ChipY, 88, 13);
        scene.label_finished = ways.Label("", -10, ChipY, 8, Tones.Gold, Pivot.Right).Fitted(30);
        scene.label_finished_unit = ways.Label("", -7, ChipY, 8, pivot: Pivot.Left).Fitted(46);
        return ways.Button(Purpose.Main, "HUNT", HuntSize, sign: "sign.map").Calls(scene, nameof(scene.VUIEvent_Map));
    }

    static VUIMeshSprite Glow(VUIControl holder, Vector2 size, Vector4 color)
    {
        const float Painted = 30, Spread = 26;

        holder.Node.LocalScale = new((size + new Vector2(Spread)) / Painted, 1);
        return holder.Sprite("glow").Tinted(color.Faded(0.6f)).Playing(Motions.Pulse);
    }
}
