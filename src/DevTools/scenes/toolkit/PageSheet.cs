/*
 * Shows the same three pages in two kinds of frame. Sliding stands the pages side by side and
 * moves them by shared clips of one page width, while Flagged puts them all at one place and gives
 * each four clips of its own. Page and Slide build the pages and clips for both.
 */
namespace Zelko;

/// <summary>The gallery's two kinds of page frame.</summary>
static class PageSheet
{
    const float Width = 210, Height = 190;
    const float TurnTime = 0.3f, TurnDistance = 50;

    static readonly string[] Names = ["ONE", "TWO", "THREE"];

    public static VUIControl Build(VUIControl sheet)
    {
        Sliding(sheet.Exhibit("Pages in a row", 0, 0, columns: 2, rows: 3));
        Flagged(sheet.Exhibit("Pages by four clips", 2, 0, columns: 2, rows: 3));
        return sheet;
    }

    static void Sliding(VUIControl room)
    {
        var frame = room.Place(new VUIPageFrameEx { size = new(Width, Height), ignoreTimeScale = true }, "Frame");
        var swipe = new HorizontalPageGesture { size = frame.size, xDistance = Width };
        swipe.forwardDistance = swipe.backwardDistance = TurnDistance;
        frame.gesture = frame.Add(swipe);

        var (forward, backward) = (Slide("forward", 0, -Width), Slide("backward", 0, Width));
        // The pages start at 0, 210 and 420.
        foreach (var (index, name) in Names.Index())
            frame.pages.Add(Page(frame, new VUIPageEx { clipForward = forward, clipBackward = backward }, name, index * Width));
    }

    static void Flagged(VUIControl room)
    {
        // The threshold is a share of the width: 50 / 210 is about 0.24, the same way as
        // TurnDistance in the other frame.
        var frame = room.Place(new VUIPageFrame { size = new(Width, Height), continueThreshold = TurnDistance / Width }, "Frame");
        // Read after Place, so that it starts from the frame's final position, one width to the
        // right.
        frame.pageInitPos = frame.Node.Position + Vector3.UnitX * Width;
        frame.forwardGesture = frame.Add(new GallerySwipe { frame = frame, direction = -1 });
        frame.backGesture = frame.Add(new GallerySwipe { frame = frame, direction = 1 });
        frame.scenePages = [.. Names.Select(name => Page(frame, new VUIPage(), name, 0))];
        // "in" and "out" both move one width to the left, "back" and "away" one to the right. A
        // page that arrives thus stays edge to edge with the one that leaves.
        foreach (var page in frame.scenePages)
            page.anim.Add(Slide("in", Width, 0)).Add(Slide("out", 0, -Width)).Add(Slide("back", -Width, 0)).Add(Slide("away", 0, Width));

        var footer = room.Place(new GalleryFooter { frame = frame }, "Footer", 0, -Height / 2 - 9);
        // The label must be set before the footer hears of a page change, since the handler writes
        // to it without a null test.
        footer.label_page = footer.Label("", 0, 0, 10);
    }

    static T Page<T>(VUIControl frame, T page, string name, float x) where T : VUIControlImpl
    {
        frame.Place(page, name, x).Slab("card", 0, 0, Width - 10, Height - 6);
        page.Note(name, 0, 30, 30);
        page.Button(Purpose.Main, "CLICK", ButtonSize.Medium, 0, -40);
        return page;
    }

    static Clip Slide(string name, float from, float to) => new(name, TurnTime, new ClipTrack("", [new(from, 0, 0), new(to, 0, 0)]));
}
