/*
 * Drives two kinds of page frame with swipes, the wheel and direct calls, and checks which page
 * they rest on and that they unlock. Frame builds three pages side by side for VUIPageFrameEx, and
 * AssertRestsOn waits out a turn before it compares index, lock and positions. The flagged frame
 * gets two pages with four clips each, and the nested Swipe as its gesture in both directions.
 * Within a test the swipes build on each other, since each starts from the page where the last one
 * ended.
 */
namespace Zelko.Tests;

public class PageTests : ToolkitTest
{
    const float Width = 200;

    /// <summary>
    /// With realTime the game clock stands still, so pages can turn only if the frame ignores the
    /// time scale. Otherwise the clock runs and the clips themselves carry the events that tell a
    /// page of the beginning and end of its turn.
    /// </summary>
    VUIPageFrameEx Frame(bool realTime = true)
    {
        var frame = Put(new VUIPageFrameEx { size = new(Width, 100), ignoreTimeScale = realTime });
        var swipe = new HorizontalPageGesture { size = frame.size, xDistance = Width, forwardDistance = 50, backwardDistance = 50 };
        frame.gesture = frame.Node.Add(swipe);
        Clip forward = Slide("forward", 0, -Width), backward = Slide("backward", 0, Width);
        // The list is empty in real time, so there the frame has to unlock without any clip
        // events.
        foreach (var clip in realTime ? [] : (Clip[])[forward, backward])
            clip.Events.AddRange([new(0, nameof(VUIPageEx.OnAnimationBegin)), new(clip.Length, nameof(VUIPageEx.OnAnimationEnd))]);
        for (int i = 0; i < 3; i++)
            frame.AddPage(Put(new VUIPageEx { clipForward = forward, clipBackward = backward }, Width * i, under: frame));
        Clock.Scale = realTime ? 0 : 1;
        return frame;
    }

    static void AssertRestsOn(int index, VUIPageFrameEx frame)
    {
        // Outlasts the half second of a slide, so an index or lock that is still wrong now will
        // not be put right by the running clip.
        StepSeconds(0.7f);
        Assert.Equal((index, false), (frame.currentPageIndex, frame.IsLock));
        Assert.All(frame.pages, (page, i) => AssertNear(Width * (i - index), page.Node.Position.X));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASwipeTurnsPastItsDistanceAndRollsBackBeforeItAndAtTheEnds(bool realTime)
    {
        var frame = Frame(realTime);

        // The gesture needs 50 units: -40 rolls back and -60 turns. A swipe of -250 still turns a
        // single page, and the same swipe on the last page rolls back.
        foreach (var (way, page) in ((float, int)[])[(80, 0), (-40, 0), (-60, 1), (-250, 2), (-250, 2), (40, 2), (60, 1)])
        {
            Drag(Vector2.Zero, new(way, 0));
            Lift();
            AssertRestsOn(page, frame);
        }
    }

    [Fact]
    public void PagesFollowARestingFingerAndNeverStayHalfTurned()
    {
        var frame = Frame();

        Drag(Vector2.Zero, new(-40, 0));
        StepSeconds(1);
        AssertNear(-40, frame.Item(0).Node.Position.X);

        // Losing the focus ends the drag without a lift. Since 40 is short of the 50 needed, the
        // page must return.
        Input.Feed.LoseFocus();
        AssertRestsOn(0, frame);
    }

    [Fact]
    public void AFinishedSwipeIsNotRepeatedByAClickElsewhere()
    {
        var frame = Frame();
        Drag(Vector2.Zero, new(-60, 0));
        Lift();
        AssertRestsOn(1, frame);

        // The frame is 100 high and so ends at 50; this click lies outside it and must not reuse
        // the distance left from the swipe.
        Click(0, 120);

        AssertRestsOn(1, frame);
    }

    [Fact]
    public void TheWheelTurnsOnePageAtATimeAndOnlyTheShownPageIsClicked()
    {
        var frame = Frame();
        var buttons = frame.pages.ConvertAll(page => Button(under: page));

        // On the first page a wheel step back does nothing. The next step starts a turn, during
        // which both the further step and the click are ignored, so a single move event remains.
        Wheel(1);
        Wheel(-1);
        Wheel(-1);
        Click(0, 0);
        AssertRestsOn(1, frame);
        Assert.Equal([(frame, VUIPageFrameEx.CommandMove, 0, 0)], Events);

        Click(0, 0);
        Assert.Equal([0, 1, 0], buttons.Select(ClicksOf));
    }

    [Fact]
    public void RemovingAPageInTheMiddleOfATurnDoesNotLockTheFrameForGood()
    {
        var frame = Frame();
        frame.Forward(0);
        Step(3);

        // Three frames into the turn from page 0 to page 1, the page after them is destroyed. The
        // turn must still finish and release the lock.
        frame.Remove(2, destroy: true);

        AssertRestsOn(1, frame);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFlaggedFrameTurnsOrRewindsItsTwoPagesAndUnlocks(bool realTime)
    {
        var frame = Put(new VUIPageFrame { ignoreTimeScale = realTime });
        (frame.forwardGesture, frame.backGesture) = (Put(new Swipe()), Put(new Swipe { Sign = 1 }));
        VUIPage[] pages = [FlaggedPage(frame), FlaggedPage(frame)];
        frame.AddRange(pages);
        int changes = 0;
        frame.AddHandler(_ => changes++);

        // Progress is the distance over 200, so -60 gives 0.3 and rewinds, while -120 gives 0.6
        // and turns. Of the four swipes two change the page, which is the count expected below.
        foreach (var (way, page) in ((float, int)[])[(-60, 0), (-120, 1), (-120, 1), (120, 0)])
        {
            Drag(Vector2.Zero, new(way, 0));
            Lift();
            StepSeconds(0.7f);
            Assert.Equal((page, false), (frame.CurrentPage, frame.IsLock));
            Assert.Equal([-Width * page, Width * (1 - page)], pages.Select(shown => shown.Node.Position.X));
        }
        Assert.Equal(2, changes);

        Drag(Vector2.Zero, new(-60, 0));
        // The finger returns to its start before lifting, and both pages must then be exactly in
        // place without waiting for a clip.
        MoveTo(0, 0);
        Lift();
        Assert.Equal([0, Width], pages.Select(shown => shown.Node.Position.X));
    }

    VUIPage FlaggedPage(VUIPageFrame frame)
    {
        var page = Put(new VUIPage(), under: frame);
        page.anim.Add(Slide("in", Width, 0)).Add(Slide("out", 0, -Width)).Add(Slide("back in", -Width, 0)).Add(Slide("back out", 0, Width));
        return page;
    }

    /// <summary>A swipe from the middle of the screen.</summary>
    sealed class Swipe : VUIGesture
    {
        public float Sign = -1;

        /// <summary>
        /// Progress is taken from the absolute position, so a drag has to begin at x = 0. At x =
        /// 120 the forward gesture reads -0.6 and the backward one 0.6.
        /// </summary>
        public override bool HandleInput(VUIInput input)
        {
            (progress, ended) = (Sign * input.position.X / Width, input.inputType == VUIInputType.Ended);
            return false;
        }
    }
}
