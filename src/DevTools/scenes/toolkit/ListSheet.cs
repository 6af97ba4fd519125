/*
 * Fills one gallery sheet with scrolling and snapping lists whose items come from Skills. There
 * are three ways to fill them: the scroll lists take an array in sencesControls, the snapping
 * lists take nodes one by one through Add after they are positioned here, and the scroller leaves
 * the positions to a grid. Tile makes the items for all but the long list, which has rows of its
 * own.
 */
namespace Zelko;

/// <summary>The gallery's lists. The long one alone holds 600 sprites and labels, to show what a full menu costs.</summary>
static class ListSheet
{
    const int LongListRows = 100;

    /// <summary>
    /// Serves as sprite names and as node names for the tiles. The scroller's ranges below are
    /// worked out for eight entries, so a longer array needs them changed.
    /// </summary>
    static readonly string[] Skills = ["kuangbao", "chongfeng", "zhiliao", "dunxing", "huti", "kuangbao2", "chongfeng2", "zhiliao2"];

    public static VUIControl Build(VUIControl sheet)
    {
        LongList(sheet.Exhibit("Scroll list", 0, 0, columns: 2, rows: 2));
        Strip(sheet.Exhibit("Scroll list, across", 0, 2, columns: 2));
        Snapping(sheet.Exhibit("Carousel", 2, 0, columns: 2), new VUIScrollListCircle { size = new(215, 60), circle_r = 92 }, 50, 0);
        Snapping(sheet.Exhibit("Snapping list", 2, 1, columns: 2), new VUIScrollListEx { size = new(215, 60), sensivity = 150 }, 42, 0);
        var column = new VUIScrollListEx { size = new(100, 60), arrangement = VUIScrollListEx.Arrangement.Vertical };
        Snapping(sheet.Exhibit("Snapping, down", 2, 2), column, 0, 38);
        Scroller(sheet.Exhibit("Scroller", 3, 2));
        return sheet;
    }

    static void LongList(VUIControl room)
    {
        var list = room.Rows("List", new(210, 140), spacing: 2);
        // The list is placed before its rows are built, because each row is placed inside it.
        list.sencesControls = [.. Enumerable.Range(0, LongListRows).Select(index => ListRow(list, index))];
    }

    static VUIControl ListRow(VUIControl list, int index)
    {
        var row = list.Place(new VUIControlImpl { size = new(206, 30) }, "Row");
        row.Sliced("card", 0, 0, row.size.X, row.size.Y);
        // The index wraps, so the ninth row shows the first skill again.
        row.Sprite(Skills[index % Skills.Length], -86, 0, scale: 0.5f);
        row.Reading($"Row {index + 1}", -68, 0, 11, pivot: Pivot.Left);
        row.UnitIcon(0, 0, 12);
        row.Reading($"{(index + 1) * 25}", 8, 0, 10, pivot: Pivot.Left);
        row.Blank(Purpose.Gain, new(52, 20), 71).Caption("TAKE");
        return row;
    }

    static void Strip(VUIControl room)
    {
        var list = room.Place(new VUIScrollList { size = new(210, 56), spacing = 4, threshold = 5 }, "Strip");
        list.sencesControls = [.. Skills.Select(skill => Tile(list, skill))];
    }

    static VUIControl Tile(VUIControl parent, string skill)
    {
        var tile = parent.Place(new VUIControlImpl { size = new(46) }, skill);
        tile.Sprite(skill);
        return tile;
    }

    static void Snapping(VUIControl room, VUISnappingList list, float pitchX, float pitchY)
    {
        // The clip box goes on the room with the list's size, so the list must have its size
        // before this call.
        room.Add(new ClipBox { Size = list.size });
        room.Place(list, "List");
        (list.open_fade, list.move_z, list.min_x, list.min_y) = (true, -5, 3, 3);
        foreach (var (index, skill) in Skills.Index())
        {
            var tile = Tile(list, skill).Node;
            // A positive pitchY runs downwards: with 0 and 38 the third tile stands at (0, -76).
            tile.MoveTo(index * pitchX, -index * pitchY);
            list.Add(tile);
        }
    }

    static void Scroller(VUIControl room)
    {
        // Eight tiles at four to a line make two lines. The content can thus go three pitches
        // left, to -144, and one up, to 48; the borders lie 20 further out, at -164 and 20 across,
        // and at -20 and 68 in height.
        const float Pitch = 48, Slack = 20;
        var scroller = room.Place(new VUIScroller { size = new(100, 58), rangeXMin = -3 * Pitch, rangeYMax = Pitch }, "Scroller");
        (scroller.borderXMin, scroller.borderXMax) = (scroller.rangeXMin - Slack, Slack);
        (scroller.borderYMin, scroller.borderYMax) = (-Slack, scroller.rangeYMax + Slack);
        scroller.Add(new ClipBox { Size = scroller.size });

        var content = scroller.Group("Content");
        content.Add(new VUIGrid { maxPerLine = 4, cellWidth = Pitch, cellHeight = Pitch });
        scroller.scrollObject = content.Node;
        // The tiles are all placed at the same spot; spacing them is the work of the grid on their
        // parent.
        foreach (string skill in Skills)
            Tile(content, skill);
    }
}
