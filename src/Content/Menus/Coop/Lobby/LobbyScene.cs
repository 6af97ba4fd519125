namespace Zelko.Content;

/// <summary>The co-op lobby: the hunter at the gate, their standing, and the way to a room.</summary>
static class LobbyScene
{
    const float PanelWidth = 256;

    static readonly Vector2 HunterSize = new(150, 236), SideButtonSize = new(82, 25);

    [Scene(iGameApp.CoopLobbyScene)]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Gate);
        var scene = new Scene_CoopMainMenu();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "CO-OP", nameof(scene.VUIEvent_Back), nameof(scene.VUIEvent_Gold));

        // On a wide screen the two halves move apart only a little, so that they still belong together.
        float spread = MathF.Min(MenuScreen.Right - 240, 40) / 2;
        var hunter = new Vector2(-140 - spread, -18);
        screen.DragArea(hunter.X, hunter.Y, HunterSize.X, HunterSize.Y).Calls(scene, nameof(scene.VUIEvent_MoveScreen));
        var column = screen.Group("Column", 102 + spread);
        var standing = scene.popup_player_info = Standing(column.Group("Standing", 0, 30), scene);
        standing.role_control = HunterPreview.Build(screen, hunter, HunterSize, Band.Backdrop);
        Ways(column, scene);

        standing.popup_friends = FriendsPopup.Build(screen, scene);
        standing.popup_ranking = RankingPopup.Build(screen, scene);
        standing.popup_info_card = CardPopup.Build(screen, scene);
        scene.popup_loading = Connecting(screen);
        scene.unlock_blink = Announcement.Build(screen, scene);
    }

    static PopupPlayerInfo Standing(VUIControl panel, Scene_CoopMainMenu scene)
    {
        const float Left = -PanelWidth / 2 + 12;
        panel.Slab("panel", 0, 0, PanelWidth, 150);
        panel.Slab("card", 0, 37, PanelWidth - 20, 56);
        var (level, bar, exp) = panel.Rank(Left, -13);
        panel.Button(Purpose.Plain, "NAME CARD", new(88, 24), 73, -13, "sign.list").Calls(scene, nameof(scene.VUIEvent_ClickBtnInfoCard));
        return panel.Add(new PopupPlayerInfo
        {
            img_player = panel.Photo(Left + 28, 37, 46),
            label_name = panel.Reading("", Left + 60, 45, 19, pivot: Pivot.Left).Fitted(162).Verbatim(),
            label_title = panel.Reading("", Left + 60, 26, 11, Tones.BrownMute, Pivot.Left).Fitted(162),
            label_HunterLV = level,
            img_HunterLV_Exp = bar,
            label_HunterLV_Exp = exp,
            label_rating = panel.Rating(-39, -50, 156),
            label_likes = panel.Likes(82, -50),
        });
    }

    static void Ways(VUIControl column, Scene_CoopMainMenu scene)
    {
        VUIButtonClick Side(string caption, string sign, string handler) =>
            column.Button(Purpose.Plain, caption, SideButtonSize, sign: sign).Calls(scene, handler);

        Controls.Row(0, -66, SideButtonSize.X + 5,
            Side("FRIENDS", "sign.team", nameof(scene.VUIEvent_ClickBtnFriends)),
            Side("RANKING", "sign.trophy", nameof(scene.VUIEvent_ClickBtnRanking)),
            Side("CAMP", "sign.tent", nameof(scene.VUIEvent_ClickBtnEquip)));
        column.Button(Purpose.Main, "FIND A HUNT", new(200, 38), 0, -112, "sign.target").Calls(scene, nameof(scene.VUIEvent_ClickBtnStart));
    }

    static PopupOnlyText Connecting(VUIControl screen)
    {
        var popup = screen.Popup("Connecting", 180, 48, Band.Shortfall, y: 0);
        var text = popup.Body.Group("Pulse").Playing(Motions.Pulse).Label("", 0, 0, 14).Fitted(150);
        return popup.Becomes(new PopupOnlyText { label_text = text });
    }
}
