namespace Zelko.Content;

/// <summary>The popup of a main level: its ten levels on the left; on the right the chosen one's story, its drops and the start.</summary>
static class LevelPopup
{
    const float LevelsX = -104, StoryX = 88, StoryWidth = 186;

    static readonly Vector2 Cell = new(46, 42), CellPitch = new(56, 50);

    public static PopupLevel Build(VUIControl screen, Scene_Map scene)
    {
        var layout = screen.Popup("Levels", 388, 232, y: -16);
        layout.Cross().Calls(scene, nameof(scene.VUIEvent_ClosePopup));
        var popup = new PopupLevel
        {
            label_title = layout.Title(250),
            popup_level_item_list = Levels(layout.Body.Place(new VUIButtonSelectGroup(), "Choices", LevelsX), scene),
            popuplevel_frame03 = Drops(layout.Body.Group("Drops", StoryX, -40), scene),
            btn_start = layout.Body.Button(Purpose.Main, "START HUNT", ButtonSize.Huge with { X = StoryWidth }, StoryX, -86).SaysYes()
                .Calls(scene, nameof(scene.VUIEvent_EnterLevel)),
            popup_tips = layout.Root.Tips(),
        };
        Story(layout.Body.Group("Story", StoryX, 43), popup);
        return layout.Becomes(popup);
    }

    static List<PopupLevel_Item> Levels(VUIControl group, Scene_Map scene)
    {
        const int Columns = 3, Last = LevelMap.LevelsPerMainLevel;
        var levels = Enumerable.Range(1, Last - 1).Select(number => Level(group, scene, number, Cell));
        var cells = Controls.Grid(0, 21, Columns, CellPitch, levels);
        var last = Level(group, scene, Last, Cell with { X = Cell.X + (Columns - 1) * CellPitch.X });
        last.Node.MoveTo(0, 21 - 2 * CellPitch.Y);
        last.img_sign.Node.MoveTo(-38, 0);
        last.btn_select.Text("LAST HUNT", 18, 0, 12);
        return [.. cells, last];
    }

    static PopupLevel_Item Level(VUIControl group, Scene_Map scene, int number, Vector2 size)
    {
        var button = group.Place(new VUIButtonSelect { size = size }, $"Level {number}")
            .Calls(scene, nameof(scene.VUIEvent_ClickSecondaryLevel));
        var row = new PopupLevel_Item
        {
            btn_select = button,
            img_bg = button.Sliced("cell", 0, 0, size.X, size.Y),
            img_sign = button.Sprite("", scale: 0.95f),
            passed_sign = button.Icon("sign.check", size.X / 2 - 9, 9 - size.Y / 2, 12).Node,
        };
        button.Text($"{number}", 6 - size.X / 2, size.Y / 2 - 9, 7.5f, Tones.Mute, Pivot.Left);
        button.m_PressObj = button.Chosen(size);
        row.drop_sign = button.SearchMark(size.X / 2 - 3, size.Y / 2 - 3, 15);
        return button.Add(row);
    }

    static void Story(VUIControl card, PopupLevel popup)
    {
        const float Left = -84;
        card.Slab("card", 0, 0, StoryWidth, 102);
        popup.img_title_bg = card.Sprite("", 0, 21);
        popup.popuplevel_frame01 = card.Add(new PopupLevel_Frame01
        {
            label_name = card.Label("", Left, 5, 13, pivot: Pivot.Left).Fitted(-2 * Left),
            label_introduce = card.Reading("", Left, -27, 9, pivot: Pivot.Left).Wrapped(-2 * Left, 38),
            go_locked = card.Note("Win the hunts before it to open this one.", 0, -27, 9, Tones.BrownMute).Node,
        });
    }

    static PopupLevel_Frame03 Drops(VUIControl room, Scene_Map scene)
    {
        const float Size = 38;
        room.Slab("well", 0, 2, StoryWidth, 50);
        room.Text("MAY\nDROP", -68, 2, 8.5f, Tones.Mute);
        var cells = Controls.Row(22, 2, Size + 6, Enumerable.Range(0, PopupLevel_Frame03.MostGoods).Select(_ =>
            room.MaterialCell(0, 0, Size, scene, nameof(scene.VUIEvent_ShowGoodsTips))));
        return room.Add(new PopupLevel_Frame03 { goods01 = cells[0], goods02 = cells[1], goods03 = cells[2] });
    }
}
