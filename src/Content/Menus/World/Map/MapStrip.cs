/*
 * Lays out the world map as one strip and gathers its nodes in a LevelMap, which Build adds to the
 * strip last. Points are made for levels 1 to MainLevels; each area has a sign and a name plate,
 * and all but the last have a mask. The two borders and the search plate hang on the screen
 * instead of the strip. Depth follows z, with smaller values nearer the viewer: ground 1, ways
 * 0.5, hunter -1, masks -2, signs and plates -3.
 */
namespace Zelko.Content;

/// <summary>The strip of the map: its baked ground, the points on their way, and what covers and names the areas.</summary>
static class MapStrip
{
    const float PointScale = 1.25f;
    const int DotsPerWay = 5;
    const float PlateLine = 104;

    static readonly string[] AreaNames = ["THE VALLEY", "THE RAINLANDS", "THE WHITE NORTH", "THE BURNING LANDS", "THE LOST LANDS"];

    public static LevelMap Build(VUIControl screen, Scene_Map scene)
    {
        var strip = screen.Group("Strip", z: Band.Backdrop);
        Ground(strip.Group("Ground", z: 1));
        // Areas count from 1. A mask covers what lies beyond its area, so the last area has none:
        // five areas give four masks, and mask_list[0] belongs to area 1.
        var areas = Enumerable.Range(1, AreaNames.Length);
        var map = new LevelMap
        {
            level_point_list = [.. Enumerable.Range(1, LevelMap.MainLevels).Select(level => Point(strip, scene, level))],
            mask_list = [.. areas.SkipLast(1).Select(area => Mask(strip, area))],
            sign_list = [.. areas.Select(area => Sign(strip, area))],
            left_border = screen.Node.Group("Left border", MenuScreen.Left - LevelMap.LeftInset),
            right_border = screen.Node.Group("Right border", MenuScreen.Right - MapChart.Width + LevelMap.RightInset),
            pass_effect_template = Figures.Glint(new() { blink_time = 0.9f, blink_scale = 9, open_blink = true }),
            label_search = SearchPlate(screen),
        };
        // The plate's z of -3 puts it before the masks at -2, so the name of a covered area stays
        // readable.
        foreach (int area in areas)
            Plate(strip.Group(AreaNames[area - 1], MapChart.MiddleOf(area), PlateLine, -3), AreaNames[area - 1]);

        // The nod plays on an inner group, which leaves the position of the outer node, handed
        // over as go_hunter, free of that motion.
        var hunter = strip.Group("Hunter", z: -1).Hidden();
        var nodding = hunter.Group("Nod").Playing(Motions.Nod(0, 1.5f));
        nodding.Icon("pointer", 0, 22, 14);
        (map.go_hunter, map.img_hunter) = (hunter.Node, nodding.Portrait(0, 42, 32));
        return strip.Add(map);
    }

    static void Ground(VUIControl ground)
    {
        const float Width = MapChart.Width / MapChart.Tiles;
        // Sprites are placed by their middle, hence the half: tile 0 sits at half a tile's width
        // and tile 1 at one and a half, so the ground begins at x = 0.
        for (int tile = 0; tile < MapChart.Tiles; tile++)
            ground.Sprite(MapChart.Tile(tile), (tile + 0.5f) * Width, 0, 1 / MapChart.Coarseness);
    }

    static LevelPoint Point(VUIControl strip, Scene_Map scene, int level)
    {
        var place = MapChart.PointOf(level);
        var root = strip.Group($"Point {level}", place.X, place.Y);
        // The level must be set before Button runs, because Button copies level_id into the number
        // on the face.
        var point = new LevelPoint { level_id = level, way_points_list = Way(root, level) };
        point.img_bottom = root.Sprite("", 0, -2, 1.3f * PointScale).Add(new LevelPointBottom());
        point.btn_level = Button(root, point).Calls(scene, nameof(scene.VUIEvent_ShowPopup));

        var count = root.Group("Count", 0, -23);
        count.Slab("chip", 0, 0, 32, 12);
        point.label_text = count.Label("", 0, 0, 8);
        point.drop_sign = root.SearchMark(0, 27, 22);
        return root.Add(point);
    }

    static VUIButtonClick Button(VUIControl root, LevelPoint point)
    {
        const float Travel = 1.5f;
        var button = root.Hotspot("Button", new(44, 38)).Animated(Motions.Pulse);
        point.img_btn_normal = button.Sprite(point.texture_btn_normal, scale: PointScale);
        // The pressed picture has the same texture as the normal one, 1.5 lower. ButtonFace below
        // gets the same Travel, so change the distance in the constant and both stay in step.
        point.img_btn_press = button.Sprite(point.texture_btn_normal, 0, -Travel, PointScale);
        var closed = button.Group("Closed");
        closed.Sprite(point.texture_btn_hui, scale: PointScale);

        // The face is a sibling of the normal, pressed and closed pictures, so switching between
        // those three does not take the number or the finished sign with it.
        var face = button.Group("Face");
        point.finished_sign = face.Sprite("point.done", scale: PointScale).Node;
        // The label takes its node name from iLevelNum's own constant; keep the two tied when
        // renaming.
        face.Label("", 0, 1.5f, 13).Node.Name = iLevelNum.LabelName;
        face.Add(new iLevelNum { nLevelID = point.level_id });
        closed.Group("Lock", 13, -6, -0.1f).Icon(Emblems.Lock, 0, 0, 15);

        point.img_btn_press.Add(new ButtonFace { face = face.Node, travel = Travel });
        (button.m_NormalObj, button.m_PressObj, button.m_DisableObj) = (point.img_btn_normal.Node, point.img_btn_press.Node, closed.Node);
        return button;
    }

    /// <summary>The dots toward the next point, clear of both. They lie under all points.</summary>
    static List<SceneNode> Way(VUIControl root, int level)
    {
        // The last level has no next point, and leaving here keeps PointOf from being asked for
        // one.
        if (level == LevelMap.MainLevels)
            return [];

        // Dots are children of this point's root, so they are placed by shares of the leg alone.
        // On a leg 100 wide they lie between x = 27 and x = 73.
        var leg = MapChart.PointOf(level + 1) - MapChart.PointOf(level);
        var way = root.Group("Way", z: 0.5f);
        return [.. Shaping.Steps(0.27f, 0.73f, DotsPerWay).Select(share => way.Icon("trail", leg.X * share, leg.Y * share, 6).Node)];
    }

    /// <summary>A nodding glass, which marks where the material that is searched for drops.</summary>
    public static SceneNode SearchMark(this VUIControl parent, float x, float y, float size)
    {
        // The mark starts hidden, and the returned node is the hidden one, so whoever wants it
        // seen must set it active. The nod grows with the size: 22 gives about 1.6, and 34 about
        // 2.4.
        var mark = parent.Group("Drops", x, y, -1).Hidden();
        var nodding = mark.Group("Nod").Playing(Motions.Nod(0, size / 14));
        nodding.Icon(ButtonLook.Square(Purpose.Gain).Normal, 0, 0, size);
        nodding.Icon("sign.search", 0, 0, size * 0.66f);
        return mark.Node;
    }

    static SceneNode Mask(VUIControl strip, int area)
    {
        const float BankOverlap = 20, NoticeX = 56;
        // The shade starts at the right end of the cloud bank, which is set back by half its
        // width. The bank thus begins 20 before the end of the area, and the shade fills the rest
        // of the chart.
        float begin = MapChart.EndOf(area) + MapChart.BankWidth - BankOverlap, width = MapChart.Width - begin;
        var mask = strip.Group($"Mask {area}", begin, 0, -2).Hidden();
        mask.Slab("white", width / 2, 0, width, MapChart.Height).Color = MapChart.Shade;
        mask.Sprite(MapChart.CloudBank, -MapChart.BankWidth / 2, 0, 1 / MapChart.Coarseness);
        mask.Icon(Emblems.Lock, NoticeX, 16, 26);
        mask.Text($"CLEAR {AreaNames[area - 1]}\nTO TRAVEL ON", NoticeX, -14, 9);
        return mask.Node;
    }

    static SceneNode Sign(VUIControl strip, int area)
    {
        var sign = strip.Group($"Sign {area}", MapChart.MiddleOf(area), 60, -3).Hidden();
        var beating = sign.Group("Beat").Animated(Motions.Pulse);
        // The sign as a whole is hidden already. Without this the glass would stay hidden inside
        // it even after the sign is shown.
        beating.SearchMark(0, 0, 34).Active = true;
        return sign.Add(new LevelMapSign { go_sign = beating.Node }).Node;
    }

    static void Plate(VUIControl plate, string name)
    {
        // The plate grows with the measured name and leaves 22 at either end. The size 8.5 must be
        // the same in both lines, or the plate no longer fits.
        plate.Slab("plate", 0, 0, Pieces.WidthOf(name, 8.5f) + 44, 14);
        plate.Text(name, 0, 0, 8.5f);
    }

    static VUILabel SearchPlate(VUIControl screen)
    {
        // A plate 192 wide around Left + 104 runs from 8 to 200 off the screen's left edge. The
        // text starts at -68 and wraps at 158, so it ends at 90, short of the plate's edge at 96.
        var plate = screen.Group("Search", MenuScreen.Left + 104, MenuScreen.Bottom + 21).Hidden();
        plate.Slab("chip", 0, 0, 192, 34);
        plate.Icon("sign.search", -80, 0, 15);
        return plate.Label("", -68, 0, 10, pivot: Pivot.Left).Wrapped(158, 30);
    }
}
