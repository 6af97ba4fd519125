/*
 * Builds the paged grid of the stash with its dots and its two keys. Build nests the page frame in
 * a select group, adds the drag gesture, and gives PageFrame_Stash templates from which pages and
 * dots can be made. Page fills one page with GoodsPerPage cells from Goods and gives it the two
 * turning clips. Gesture and clips both measure by PageFrame_Stash.PagePitch, so a drag and a turn
 * cover the same distance.
 */
namespace Zelko.Content;

/// <summary>The stash's pages of materials, with the dots and the keys that turn them.</summary>
static class StashPages
{
    const int Columns = 6;
    const float CellSize = 42;
    const float TurnTime = 0.3f, TurnDistance = 20;
    const float FootLine = -103;

    /// <summary>
    /// Six columns of 46 take 276 of the window's 286. In height, four rows of 48 would take 192 of
    /// 204.
    /// </summary>
    static readonly Vector2 Window = new(286, 204), Pitch = new(46, 48);

    public static PageFrame_Stash Build(VUIControl panel, Scene_Stash scene)
    {
        var frame = panel.Place(new VUIButtonSelectGroup(), "Choice")
            .Place(new VUIPageFrameEx { size = Window, ignoreTimeScale = true }, "Pages", 0, 12)
            .Calls(scene, nameof(scene.VUIEvent_PageFrame));
        // Progress is a share of a page, so the drag of 20 is divided by the pitch: on a pitch of
        // 200 a page would turn at 0.1.
        frame.gesture = frame.Add(new Gesture_Stash
        {
            arrangement = Gesture_Stash.Arrangement.Horizontal,
            size_xy = Window,
            move_sensitivity = PageFrame_Stash.PagePitch,
            forward_progress = TurnDistance / PageFrame_Stash.PagePitch,
            backward_progress = TurnDistance / PageFrame_Stash.PagePitch,
        });

        // Both keys call the same event, so nothing in the wiring names the direction; it has to
        // be told from the key itself.
        VUIButtonClick Key(string sign, float x) =>
            panel.Key(Purpose.Plain, sign, 18, x, FootLine).Calls(scene, nameof(scene.VUIEvent_TurnPage));
        return frame.Add(new PageFrame_Stash
        {
            page_frame_ex = frame,
            page_template = Controls.Template("Page", new VUIPageEx(), Page),
            page_point_template = SceneNode.Template(() => Pieces.Root("Dot").Add(new VUIMeshSprite())),
            page_points_parent = panel.Group("Dots", 0, FootLine).Node,
            point_choose_texture = "dot.on",
            point_normal_texture = "dot",
            btn_previous = Key("sign.back", -56),
            btn_next = Key("sign.forward", 56),
        });
    }

    // Even in time, so that the page stays under the finger that scrubs it.
    static Clip Turn(string name, int direction) =>
        new(name, TurnTime, new ClipTrack("", [Vector3.Zero, Vector3.UnitX * direction * PageFrame_Stash.PagePitch]));

    /// <summary>
    /// Going forward, the page slides left by one pitch, hence -1; going back, it slides right.
    /// </summary>
    static Page_Stash Page(VUIPageEx page)
    {
        (page.clipForward, page.clipBackward) = (Turn("forward", -1), Turn("back", 1));
        // Select is lazy: the cells are made while Controls.Grid runs through the sequence. Going
        // through it a second time would place a second set of buttons on the page.
        var cells = Enumerable.Range(0, PageFrame_Stash.GoodsPerPage).Select(_ => Goods(page));
        return page.Add(new Page_Stash { btn_select_list = [.. Controls.Grid(0, 0, Columns, Pitch, cells)] });
    }

    static Btn_Select_Stash Goods(VUIControl page)
    {
        // The button is as large as the pitch, not the cell, so neighbouring buttons meet and a
        // tap between two cells of 42 still lands on one.
        var button = page.Place(new VUIButtonSelect { size = Pitch }, "Goods");
        button.m_PressObj = button.Chosen(new(CellSize));
        // Picture and count step forward by 0.1 and 0.2 in z, so that the number is drawn over the
        // picture. It ends 4 inside the cell's right edge, at x = 17.
        return button.Add(new Btn_Select_Stash
        {
            img_quality = button.QualityFrame(0, 0, CellSize),
            img_mask = button.Sprite("cell", scale: CellSize / Sprites.PaintedCell),
            img_texture = button.Group("Picture", z: -0.1f).Picture(0, 0, CellSize - 7, CellSize - 7),
            label_count = button.Group("Count", z: -0.2f).Label("", CellSize / 2 - 4, 8 - CellSize / 2, 9, pivot: Pivot.Right).Fitted(34),
        });
    }
}
