/*
 * Tests the lists that always settle with one item in the centre: the carousel, and the plain list
 * as a row and as a column. Most tests run on all three through Kinds, and Onward lets the same
 * drag serve both axes. List fills eight items through a grid, and AssertSettlesOn waits before
 * checking the current index and that item's position. The last test covers the grid itself, on
 * whose spacing the lists depend.
 */
namespace Zelko.Tests;

public class SnappingListTests : ToolkitTest
{
    public enum Kind { Carousel, Row, Column }

    /// <summary>Eight items, 50 apart, filled as the menus do it: through a grid.</summary>
    VUISnappingList List(Kind kind)
    {
        var arrangement = kind == Kind.Column ? VUIScrollListEx.Arrangement.Vertical : VUIScrollListEx.Arrangement.Horizontal;
        VUISnappingList list = kind == Kind.Carousel ? new VUIScrollListCircle() : new VUIScrollListEx { arrangement = arrangement };
        (list.size, list.open_fade, list.move_z, list.min_x, list.min_y) = (new(300, 300), true, -10, 1, 1);
        var grid = Put(new VUIGrid { cellWidth = 50, cellHeight = 50, maxPerLine = kind == Kind.Column ? 1 : 0 }, under: Put(list));
        for (int i = 0; i < 8; i++)
            list.Add(Put(new VUIMeshSprite(), under: grid).Node);
        // The grid has to place the items before the carousel takes its list and before the first
        // step.
        grid.Reposition();
        (list as VUIScrollListCircle)?.SetItemList();
        Step();
        // Drops what was posted while filling, so the tests see only the events they cause.
        Events.Clear();
        return list;
    }

    /// <summary>
    /// Points from an item to the next one. Dragging against it brings later items to the centre.
    /// </summary>
    static Vector2 Onward(Kind kind) => kind == Kind.Column ? -Vector2.UnitY : Vector2.UnitX;

    static void AssertSettlesOn(int index, VUISnappingList list)
    {
        StepSeconds(3);
        Assert.Equal(index, list.GetNowIndex());
        // The depth of -10 is the list's move_z, which the centred item receives in full.
        AssertNear(new Vector3(0, 0, -10), list.GetNowItem()!.LocalPosition, 0.01f);
    }

    public static TheoryData<Kind> Kinds => [.. Enum.GetValues<Kind>()];

    [Theory, MemberData(nameof(Kinds))]
    public void ADragChangesTheItemOnlyOnReleaseHoweverLongItRests(Kind kind)
    {
        var list = List(kind);

        // 120 units are 2.4 items, so the list should settle on item 2, but not before the finger
        // lifts.
        Drag(Vector2.Zero, Onward(kind) * -120);
        var held = list.items_list[2].LocalPosition;
        StepSeconds(1);
        Assert.Equal(held, list.items_list[2].LocalPosition);
        Assert.Empty(Events);

        Lift();
        AssertSettlesOn(2, list);
        Assert.Equal([VUISnappingList.CommandChange], Codes);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void ADragGoesOnBesideTheList(Kind kind)
    {
        var list = List(kind);
        // Across the list's axis, and 160 is past its edge at 150, so the second half of the drag
        // runs outside the list.
        var aside = new Vector2(Onward(kind).Y, Onward(kind).X) * 160;

        Drag(Vector2.Zero, Onward(kind) * -50);
        Drag(Onward(kind) * -50 + aside, Onward(kind) * -100 + aside);
        Lift();

        AssertSettlesOn(2, list);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void EachShortFlickTurnsByAnItemAndASlowDragSpringsBack(Kind kind)
    {
        var list = List(kind);

        // The second comes before the list has turned for the first.
        for (int flick = 0; flick < 2; flick++)
        {
            // 12 units are less than half an item, so only the speed can turn the list. The slow
            // drag of 20 units further down is also under half and springs back.
            Drag(Vector2.Zero, Onward(kind) * -12, steps: 3);
            Lift();
        }
        AssertSettlesOn(2, list);

        Drag(Vector2.Zero, Onward(kind) * 12, steps: 1);
        Lift();
        AssertSettlesOn(1, list);

        Drag(Vector2.Zero, Onward(kind) * 20, steps: 30);
        Lift();
        AssertSettlesOn(1, list);
    }

    [Fact]
    public void AFlickTurnsTheListAlsoWhileTheGameStutters()
    {
        var list = List(Kind.Row);

        Press(0, 0);
        foreach (float x in (float[])[-10, -20])
        {
            // Converts menu units to screen pixels counted from the middle. The pointer is fed
            // directly so that each move falls into a single step of half a second.
            Input.Feed.PointAt(Screen.Size / 2 + new Vector2(x, 0) * Screen.Size / VUICamera.VisibleSize);
            Loop.Step(0.5f);
        }
        Lift();

        AssertSettlesOn(1, list);
    }

    [Theory]
    [InlineData(12)]
    [InlineData(220)]
    public void AFlickWithinAFrameTurnsTheListAndChoosesNothing(float way)
    {
        var list = List(Kind.Row);

        Press(0, 0);
        // The release is fed before the move, so both reach the list in the same frame.
        Input.Feed.Set(Key.MouseLeft, false);
        MoveTo(-way, 0);

        AssertSettlesOn(1, list);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void ADragPastTheFirstItemResists(Kind kind)
    {
        var list = List(kind);

        Drag(Vector2.Zero, Onward(kind) * 140, steps: 70);

        // The finger moved 140 units, but the first item gives way by only 40 to 60.
        Assert.InRange(Vector2.Dot(list.items_list[0].LocalPosition.AsVector2(), Onward(kind)), 40, 60);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void TheWheelStepsItemByItemAndAClickCentresItsItem(Kind kind)
    {
        var list = List(kind);

        // The step back at the first item is lost. After that -1, -1 and two halves make three
        // items, and the final quarter is too little for another.
        foreach (float notches in (float[])[5, -1, -1, -0.5f, -0.5f, -0.25f])
            Wheel(notches);
        AssertSettlesOn(3, list);

        var neighbour = list.items_list[2].Position;
        Click(neighbour.X, neighbour.Y);
        AssertSettlesOn(2, list);
    }

    [Fact]
    public void ACarouselCentresEvenAFarItemAndFadesThoseAtTheEndsOfItsArc()
    {
        var carousel = (VUIScrollListCircle)List(Kind.Carousel);

        carousel.SetNowItem(7);
        // Choosing the current item again, or index 8 of items 0 to 7, posts nothing; one event
        // remains.
        carousel.SetNowItem(7);
        carousel.SetNowItem(8);

        AssertSettlesOn(7, carousel);
        Assert.Single(Events);
        var far = carousel.items_list[0];
        // In a straight row item 0 would be 350 units away. The arc ends at 100, where items are
        // shrunk and fully faded.
        Assert.Equal((new(-100, 0, 0), new(0.6f, 0.6f, 1), 0), (far.LocalPosition, far.LocalScale, far.Get<VUIMeshSprite>()!.alpha));
    }

    [Fact]
    public void AnEmptiedListHasNoCurrentItemAndBearsEveryInput()
    {
        var list = List(Kind.Row);
        // Starts a turn, so that the list is emptied while still moving.
        Wheel(-5);

        list.Clear();
        Drag(Vector2.Zero, new(50, 0));
        Lift();
        Click(0, 0);
        Wheel(-1);

        Assert.Equal((-1, null, null), (list.GetNowIndex(), list.GetNowItem(), list.GetItemsList()));
    }

    [Theory]
    [InlineData(VUIGrid.Arrangement.Horizontal, 200, 0, 0, -100)]
    [InlineData(VUIGrid.Arrangement.Vertical, 0, -100, 200, 0)]
    public void AGridFillsLineByLineAndLeavesNoGapForHiddenChildren(VUIGrid.Arrangement arrangement, float x1, float y1, float x2, float y2)
    {
        var grid = Put(new VUIGrid { arrangement = arrangement, maxPerLine = 2, cellHeight = 100, sorted = true });
        // The names sort without regard to case, as a, B, d; an ordinal sort would put B first.
        // The hidden c takes no cell, so d opens the second line.
        var cells = "dBca".ToDictionary(name => name, name => new SceneNode($"{name}", grid.Node) { Active = name != 'c' });

        Step();

        Assert.Equal([Vector3.Zero, new(x1, y1, 0), new(x2, y2, 0)], "aBd".Select(name => cells[name].LocalPosition));
    }
}
