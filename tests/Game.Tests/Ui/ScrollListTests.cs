/*
 * Exercises the free-scrolling containers: VUIScrollList with rows of buttons, and VUIScroller,
 * which moves a single object between limits and pages. List and Fill build a window of rows, and
 * Scrolled turns the position of the first row into the distance travelled. Most tests feed
 * presses, drags or wheel steps, let time pass for coasting or rebound, and then compare positions
 * and posted events. In scrollPos 0 is the start and 1 the end, and values beyond them mean a pull
 * past the content.
 */
namespace Zelko.Tests;

public class ScrollListTests : ToolkitTest
{
    /// <summary>A window 100 high, with rows of 40 that are buttons.</summary>
    VUIScrollList List(int rows, VUIScrollList.Arrangement arrangement = VUIScrollList.Arrangement.Vertical)
    {
        var list = Put(new VUIScrollList { size = new(100, 100), arrangement = arrangement, threshold = 5 });
        list.resetCurrentControlWhenMove = true;
        Fill(list, rows);
        Step();
        return list;
    }

    /// <summary>
    /// Rows are copies of one template, so the scale effect added to the template has to work on
    /// each copy by itself.
    /// </summary>
    void Fill(VUIScrollList list, int rows)
    {
        var template = SceneNode.Template(() => new SceneNode("row").Add(new VUIButtonClick { size = new(40, 40) }));
        template.Node.Add<EffectButtonScale>();
        for (int i = 0; i < rows; i++)
            list.Add(template.Copy());
    }

    static VUIButtonClick Row(VUIScrollList list, int index) => list.GetChildList()[index].Node.Get<VUIButtonClick>()!;

    /// <summary>
    /// The first row rests with its centre at 50 - 20 = 30, half the window less half a row. The
    /// result grows as the content moves up.
    /// </summary>
    static float Scrolled(VUIScrollList list) => Row(list, 0).Node.Position.Y - 30;

    [Theory]
    [InlineData(VUIScrollList.Arrangement.Vertical, 0, 1)]
    [InlineData(VUIScrollList.Arrangement.Horizontal, -1, 0)]
    public void RowsLieEndToEndFromTheStartOfTheWindowToItsEnd(VUIScrollList.Arrangement arrangement, float x, float y)
    {
        var list = List(0, arrangement);
        // The list is created empty so that the spacing is in force before rows arrive. Rows then
        // lie 45 apart, at 30 and -15, and at the end the last one stands at -50 + 20 = -30.
        list.spacing = 5;
        Fill(list, 10);
        var toStart = new Vector3(x, y, 0);

        AssertNear(toStart * 30, Row(list, 0).Node.Position);
        AssertNear(toStart * -15, Row(list, 1).Node.Position);
        list.ScrollListTo(1);
        AssertNear(toStart * -30, Row(list, 9).Node.Position);
    }

    [Fact]
    public void TheWindowCutsTheRowsAndHidesThemFromTheFinger()
    {
        var list = List(10);

        // Row 3 has its centre at -90, but the window ends at -50, so the click must not reach it.
        Click(0, -90);

        Assert.Empty(Events);
        Assert.True(list.Node.Get<ClipBox>() is { Size: { X: 100, Y: 100 } } box && (box.Layers & 1 << Row(list, 3).Node.Layer) != 0);
    }

    /// <summary>
    /// The threshold is 5: a shake of 4 remains a click, while 15 scrolls by the full 15, not just
    /// by the part beyond the threshold.
    /// </summary>
    [Theory]
    [InlineData(4, 1, 0)]
    [InlineData(15, 0, 15)]
    public void AShakyPressClicksARowAndADragScrollsInstead(float way, int clicks, float scrolled)
    {
        var list = List(10);

        Drag(new(0, -20), new(0, way - 20));
        // Holding still before the lift uses up the speed of the drag; otherwise the list would
        // coast on past 15.
        StepSeconds(0.3f);
        Lift();
        StepSeconds(1);

        Assert.Equal(clicks, ClicksOf(Row(list, 1)));
        AssertNear(scrolled, Scrolled(list));
        Assert.Equal(Vector3.One, Row(list, 1).Node.LocalScale);
    }

    [Fact]
    public void RowsThatComeAtTheEndLeaveTheOthersWhereTheyAre()
    {
        var list = List(10);
        list.ScrollListTo(1);
        float before = Scrolled(list);

        // Ten rows leave 300 units to scroll and twenty leave 700. To keep the rows in place,
        // scrollPos has to fall from 1 to about 0.43.
        for (int row = 0; row < 10; row++)
            list.AddWhenMove(Put(new VUIButtonClick { size = new(40, 40) }));
        Step(2);

        AssertNear(before, Scrolled(list));
    }

    [Fact]
    public void AFlickCoastsAndAPressStopsIt()
    {
        var list = List(100);
        Drag(new(0, -40), new(0, 40));
        Lift();
        Step(10);
        // The finger covered 80 units; the rest is coasting after the lift.
        Assert.InRange(Scrolled(list), 130, 170);

        Press(0, 0);
        float held = Scrolled(list);
        Step(10);
        Lift();
        Step(10);
        Assert.Equal(held, Scrolled(list));
    }

    [Fact]
    public void APullPastTheStartResistsAndReboundsEvenWhenAPressInterruptsIt()
    {
        var list = List(10);
        // The finger travels 195 units down, yet the content follows by no more than 50.
        Drag(new(0, 45), new(0, -150), steps: 40);
        Assert.InRange(Scrolled(list), -50, -30);

        Lift();
        // This click lands during the rebound. A press stops a coasting list, but here it must not
        // leave the list stranded before its start.
        Click(0, 0);
        StepSeconds(3);
        Assert.Equal(0, list.scrollPos);
    }

    /// <summary>
    /// Two rows take up 80 of 100 units, so there is nothing to scroll to by drag or wheel.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void ContentShorterThanTheWindowStaysPut(int rows)
    {
        var list = List(rows);

        Drag(new(0, -40), new(0, 40));
        Lift();
        Wheel(-3);
        StepSeconds(1);

        Assert.Equal(0, list.scrollPos);
    }

    [Fact]
    public void TheWheelMovesOnlyTheListUnderThePointerAndStopsAtItsEnd()
    {
        var (list, other) = (List(10), List(10));
        // Both windows were placed on the same spot; at 150 their areas no longer overlap and the
        // pointer is over the first alone.
        other.Node.LocalPosition = new(150, 0, -1);

        Wheel(-1);
        Wheel(-1);
        StepSeconds(1);
        AssertNear(88, Scrolled(list));

        Wheel(-30);
        StepSeconds(1);
        Assert.Equal((1, 0), (list.scrollPos, other.scrollPos));
        Assert.Empty(Events);
    }

    [Fact]
    public void TheWheelAtTheEndPullsOnceAsAFingerWouldAndRebounds()
    {
        var list = List(10);
        list.ScrollListTo(1);

        Wheel(-1);
        Assert.True(list.scrollPos > 1);
        // Arrives while the list is already pulled past its end and must not start a second pull,
        // so each command is posted just once.
        Wheel(-1);
        StepSeconds(2);

        Assert.Equal([VUIScrollList.CommandDown, VUIScrollList.CommandMove, VUIScrollList.CommandUp], Codes);
        AssertNear(1, list.scrollPos, 0.002f);
    }

    [Fact]
    public void AListThatWasFilledWhileHiddenIsLaidOutWhenItShows()
    {
        var list = List(0);
        list.Node.Active = false;
        Fill(list, 5);

        // Layout has to catch up on activation: row 1 belongs one row height below the first, at
        // 30 - 40 = -10.
        list.Node.Active = true;
        Step();

        AssertNear(-10, Row(list, 1).Node.Position.Y);
    }

    [Fact]
    public void RowsAreInsertedInTheirOrderFoundAndCleared()
    {
        var list = List(8);
        VUIControl[] added = [Button(), Button()];

        list.InsertRange(1, added);
        list.ScrollListToItem(added[1]);
        Assert.Equal(added, [Row(list, 1), Row(list, 2)]);
        AssertNear(30, added[1].Node.Position.Y);

        // An index beyond the last row is ignored without an exception.
        list.Remove(99, deleteObj: true);
        list.Clear(deleteObj: true);
        Assert.Empty(list.Node.GetAllBelow<VUIButtonClick>());
    }

    VUIScroller Scroller(float start, params float[] pages) => Put(new VUIScroller
    {
        size = new(400, 200),
        scrollObject = Put(new VUIControl(), start).Node,
        borderXMin = -1000,
        borderXMax = 100,
        rangeXMin = -960,
        pageX = pages,
    });

    [Fact]
    public void AScrollerResistsBeyondItsRangeAndEasesBackWithOneEnd()
    {
        var scroller = Scroller(0);

        Drag(new(0, 0), new(40, 0), steps: 4);
        // The object follows by less than half of the 40 units the finger moved.
        AssertNear(17.5f, scroller.position.X);
        Lift();
        StepSeconds(8);

        Assert.Equal(Vector3.Zero, scroller.scrollObject!.LocalPosition);
        // IndexOf finds the first occurrence, so equality with the last index shows that the end
        // is posted once and after everything else.
        Assert.Equal(Codes.Length - 1, Array.IndexOf(Codes, VUIScroller.CommandEnd));
    }

    /// <summary>
    /// The drag brings the object to about -200, which is 200 from page 0 but 280 from page -480.
    /// Distance alone thus chooses 0, and only the speed of a flick leads on to -480.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, -480)]
    public void AScrollerSnapsToTheNearestPageOrByAFlickToTheNext(int flickSteps, float page)
    {
        var scroller = Scroller(-150, -960, -480, 0);

        Drag(new(0, 0), new(-50, 0), flickSteps);
        Lift();
        StepSeconds(8);

        Assert.Equal(page, scroller.scrollObject!.LocalPosition.X);
    }
}
