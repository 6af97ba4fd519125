namespace Zelko.Content;

/// <summary>The map: its strip, the ways out along the lower edge, and its popups.</summary>
static class MapScene
{
    /// <summary>The drag area lies before the points, so that a drag may begin on one.</summary>
    const float DragDepth = 5;

    const float WheelStep = 44;

    [Scene(nameof(Scene_Map))]
    static void LayOut()
    {
        var scene = new Scene_Map();
        var screen = MenuScreen.Begin(scene);
        screen.Node.Root.Group("Map").Add(new VUITextureManager { textureXml = MapChart.AtlasPath, autoLoadWhenAwake = true });
        scene.top_bar = TopBar.Build(screen, scene, "MAP", nameof(scene.VUIEvent_Back), nameof(scene.VUIEvent_Gold));
        scene.level_map = MapStrip.Build(screen, scene);
        screen.Place(new VUIMove { size = MenuScreen.Size, minX = 4, minY = 4, wheelStep = new(WheelStep, 0) }, "Drag", z: DragDepth)
            .Calls(scene, nameof(scene.VUIEvent_MoveScreen));
        WaysOut(screen.Group("Ways out", 0, MenuScreen.Bottom + 21), scene);

        scene.popup_level_map = LevelPopup.Build(screen, scene);
        scene.popup_popularize = Promotions(screen, scene);
        scene.popup_message = Messages.Message(screen, scene, "CO-OP", "", "", nameof(scene.VUIEvent_HidePopup));
        scene.unlock_blink = Announcement.Build(screen, scene);
        scene.level02_point = scene.level03_point = scene.level_map.level_point_list[0].Node;
        Tutorial(screen, scene);
    }

    static void WaysOut(VUIControl row, Scene_Map scene)
    {
        var size = new Vector2(84, 26);
        scene.btn_villiage = row.Button(Purpose.Plain, "VILLAGE", size, MenuScreen.Left + 50, sign: "sign.house")
            .Calls(scene, nameof(scene.VUIEvent_EnterVilliage));
        scene.btn_popularize = row.Key(Purpose.Gain, "sign.tag", size.Y, MenuScreen.Right - 196)
            .Calls(scene, nameof(scene.VUIEvent_OpenPopularize)).Animated(Motions.Pulse).Hidden();
        scene.btn_popularize.Add(new Btn_Popularize());
        row.Button(Purpose.Crystal, "CO-OP", size with { X = 76 }, MenuScreen.Right - 137, sign: "sign.team")
            .Calls(scene, nameof(scene.VUIEvent_CoopMainMenu));
        row.Button(Purpose.Main, "CAMP", size, MenuScreen.Right - 50, sign: "sign.tent").Calls(scene, nameof(scene.VUIEvent_EnterEquip));
    }

    static PopupPopularize Promotions(VUIControl screen, Scene_Map scene)
    {
        var cell = ButtonSize.Medium + new Vector2(10, 7);
        var popup = screen.Popup("Promotions", 250, 170).Titled("MORE GAMES");
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_ClosePopularize));
        var entries = popup.Body.Group("Entries", -cell.X / 2, 1.4f * cell.Y);
        foreach (var title in Enum.GetValues<PopularizeType>().Skip(1))
        {
            var entry = entries.Group(title.ToString());
            entry.Add(new PopupPopularizeItem { popuplarize_type = title });
            entry.Button(Purpose.Plain, $"GAME {(int)title}", ButtonSize.Medium).Calls(scene, nameof(scene.VUIEvent_ClickPopularize));
        }
        var grid = entries.Add(new VUIGrid { maxPerLine = 2, cellWidth = cell.X, cellHeight = cell.Y });
        return popup.Becomes(new PopupPopularize { grid = grid });
    }

    static void Tutorial(VUIControl screen, Scene_Map scene)
    {
        var (point, start) = (new Vector2(60, 64), scene.popup_level_map.btn_start);
        TutorialStep Start(NewHelpState state, string words) =>
            new(state, start.Node, TutorialStep.Around(start.size), words) { SpeaksFromTop = true };

        string draw = Input.TouchControl ? "touch your weapon" : $"press {Input.NameOf(CControlWindows.NextWeaponKey)}";
        TutorialOverlay.Build(screen, scene,
            new(NewHelpState.Help09_ClickLevel02, scene.level02_point, point,
                "This is our valley. Every stone on the way is a stage of ten hunts, and your next one is here.") { PointsRight = true },
            Start(NewHelpState.Help10_ClickPlayLevel02, $"Your next hunt is chosen already. Out there, {draw} to draw your new rifle!"),
            new(NewHelpState.Help19_ClickLevel03, scene.level03_point, point,
                "You know the way by now: your next hunt is in the same valley.")
                { PointsRight = true },
            Start(NewHelpState.Help20_ClickPlayLevel03, "See what a hunt may drop? The smith can use all of it. Good luck out there!"));
    }
}
