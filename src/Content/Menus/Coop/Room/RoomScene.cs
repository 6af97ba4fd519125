namespace Zelko.Content;

/// <summary>The co-op room: three places side by side before the gate, each over a plate with its player's name.</summary>
static class RoomScene
{
    const float SlotPitch = 150;
    const float PlateLine = -88;

    static readonly Vector2 PartyPlace = new(0, 2), PartySize = new(CGameNetManager.RoomSize * SlotPitch, 180), PlateSize = new(142, 48);

    [Scene(CGameNetAccepter.RoomScene)]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Gate);
        var scene = new Scene_CoopRoom();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "PARTY", nameof(scene.VUIEvent_Back), gold: null);

        Vector3[] bases = [.. Enumerable.Range(1, CGameNetManager.RoomSize).Select(slot => PopupRoomPlayerInfo.GetPlayerRunPos(slot, 0))];
        var hunters = HunterPreview.BuildParty(screen, PartyPlace, PartySize, bases, Band.Backdrop);
        screen.DragArea(PartyPlace.X, PartyPlace.Y, PartySize.X, PartySize.Y).Calls(scene, nameof(scene.VUIEvent_MoveScreen));
        var slots = Controls.Row(0, 0, SlotPitch, hunters.Select((hunter, index) => Slot(screen, index + 1, hunter)));
        (scene.role_player_info01, scene.role_player_info02, scene.role_player_info03) = (slots[0], slots[1], slots[2]);

        var foot = screen.Group("Foot", 0, MenuScreen.Bottom + 25);
        foot.Slab("chip", 0, 0, ButtonSize.Huge.X - 8, 22);
        scene.label_leader = foot.Label("", 0, 0, 10, Tones.Mute).Fitted(ButtonSize.Huge.X - 20).Verbatim();
        scene.btn_start = foot.Button(Purpose.Main, "START HUNT", ButtonSize.Huge).SaysYes()
            .Calls(scene, nameof(scene.VUIEvent_GameStartBtn));

        scene.popup_start_warning = Messages.Question(screen, scene, "START NOW?",
            "Your party is not full, and nobody can join a hunt that has begun.",
            ("START", nameof(scene.VUIEvent_GameStartYes)), ("WAIT", nameof(scene.VUIEvent_GameStartCancel)));
        scene.popup_reciprocal = Countdown(screen);
    }

    static PopupRoomPlayerInfo Slot(VUIControl screen, int number, Role_Control hunter)
    {
        var slot = screen.Group($"Slot{number}");
        var free = slot.Group("Free", 0, PlateLine);
        free.Slab("well", 0, 0, PlateSize.X, PlateSize.Y);
        free.Group("Pulse").Playing(Motions.Pulse).Text("Waiting for a hunter...", 0, 8, 10.5f, Tones.Mute);

        var plate = slot.Group("Taken", 0, PlateLine).Playing(Motions.Pop).Hidden();
        plate.Slab("panel", 0, 0, PlateSize.X, PlateSize.Y);
        // Whoever is in a room stands in the first place, and may have a namesake.
        if (number == 1)
            plate.Slab("chosen", 0, 0, PlateSize.X, PlateSize.Y);
        plate.Icon(Emblems.Slash, 31, -10, 12);
        return slot.Add(new PopupRoomPlayerInfo
        {
            slot = number,
            label_admission = free.Label("", 0, -9, 8, Tones.Mute).Fitted(PlateSize.X - 10),
            role_control = hunter,
            go_free = free.Node,
            go_taken = plate.Node,
            go_text = Bubble(slot),
            label_hunter_lv = plate.RankBadge(-51, 0, 28),
            label_name = plate.Label("", -33, 8, 14, pivot: Pivot.Left).Fitted(96).Verbatim(),
            label_title = plate.Label("", -33, -10, 9, Tones.Mute, Pivot.Left).Fitted(55),
            label_rating = plate.Label("", 39, -10, 9, Tones.Gold, Pivot.Left).Fitted(25),
        });
    }

    static PlayerEnterText Bubble(VUIControl slot)
    {
        var bubble = slot.Group("Bubble", 0, 107, -2).Playing(Motions.Pop).Hidden();
        bubble.Icon("pointer", 0, -15, 13);
        bubble.Slab("card", 0, 0, 132, 27);
        return bubble.Add(new PlayerEnterText { label_text = bubble.Reading("", 0, 0, 10).Wrapped(118, 22).Verbatim() });
    }

    static PopupReciprocal Countdown(VUIControl screen)
    {
        var veil = screen.Veil("Countdown", Band.Announcement);
        var number = veil.Group("Number").Animated(Motions.Swell);
        return veil.Add(new PopupReciprocal { go_popup = number.Node, label_reciprocal = number.Label("", 0, 0, 56, Tones.Gold) });
    }
}
