namespace Zelko;

/// <summary>A row of pages behind a window. They follow a swipe together, and then complete the turn or roll it back.</summary>
public class VUIPageFrameEx : VUIControlImpl
{
    /// <summary>Posted, with the current page as data, while the player moves the pages.</summary>
    public const int CommandMove = 1;

    public List<VUIPageEx> pages = [];
    public int currentPageIndex;
    public VUIPageGestureEx? gesture;

    /// <summary>True plays the clips in real time, and they need no events of their own.</summary>
    public bool ignoreTimeScale;

    /// <summary>The pages that are still playing or waiting to be aligned.</summary>
    int handleLock;

    WheelSteps wheel;
    VUIInput lastInput;

    public bool IsManualTime => ignoreTimeScale;

    public bool IsLock => handleLock > 0;

    public VUIPageEx? CurrentPage => HasPage(currentPageIndex) ? pages[currentPageIndex] : null;

    protected override void OnWake()
    {
        currentPageIndex = 0;
        ListWindow.Fit(this);
        pages.ForEach(InitPage);
    }

    public VUIPageEx Item(int index) => pages[index];

    public void AddPage(VUIPageEx page) => Insert(pages.Count, page);

    public void AddRange(IEnumerable<VUIPageEx> added) => InsertRange(pages.Count, added);

    public void Insert(int position, VUIPageEx page) => InsertRange(position, [page]);

    public void InsertRange(int position, IEnumerable<VUIPageEx> added)
    {
        pages.InsertRange(Math.Clamp(position, 0, pages.Count), added);
        pages.ForEach(InitPage);
    }

    void InitPage(VUIPageEx page)
    {
        if (page.PageFrame == this)
            return;

        var handle = ListWindow.AddCarrier(this, "PageHandle");
        handle.LocalPosition = page.Node.Parent == Node ? page.Node.LocalPosition : Node.ToLocal(page.Node.Position);
        ListWindow.Hang(page.Node, handle);
        page.Init(this);
    }

    public void Remove(int position, bool destroy)
    {
        if (HasPage(position))
            Remove(pages[position], destroy);
    }

    public void Remove(VUIPageEx page, bool destroy)
    {
        if (pages.Remove(page))
            Release(page, destroy);
    }

    public void Release(VUIPageEx page, bool destroy)
    {
        // It will never tell this frame of its end.
        if (page.IsInAnimationPlaying)
            handleLock--;
        page.PageFrame = null;

        var handle = GetPageHandle(page);
        if (!destroy)
            page.Node.SetParent(null);
        handle?.Destroy();
    }

    public SceneNode? GetPageHandle(VUIPageEx page) => page.Node.Parent;

    /// <summary>Hands the way of a turn over to the page's handle, so that the next clip starts from the origin again.</summary>
    public void AlignPage(VUIPageEx page)
    {
        if (GetPageHandle(page) is not { } handle)
            return;

        handle.LocalPosition += page.Node.LocalPosition;
        page.Node.LocalPosition = Vector3.Zero;
    }

    public bool Forward(float time) => Turn(1, Maths.Clamp01(time), rollBack: !HasPage(currentPageIndex + 1));

    public bool Backward(float time) => Turn(-1, Maths.Clamp01(time), rollBack: !HasPage(currentPageIndex - 1));

    public bool RollBackFromForward(float time) => Turn(1, time, rollBack: true);

    public bool RollBackFromBackward(float time) => Turn(-1, time, rollBack: true);

    bool Turn(int direction, float time, bool rollBack)
    {
        if (IsLock)
            return false;

        if (!rollBack)
            currentPageIndex += direction;
        foreach (var page in pages)
            if (direction > 0)
                page.PlayForward(time, rollBack);
            else
                page.PlayBackward(time, rollBack);
        return true;
    }

    public void ForwardIncomplete(float timePercent)
    {
        if (!IsLock)
            pages.ForEach(page => page.TrackForward(timePercent));
    }

    public void BackwardIncomplete(float timePercent)
    {
        if (!IsLock)
            pages.ForEach(page => page.TrackBackward(timePercent));
    }

    public void OnPagePlayBegin(VUIPageEx page, VUIPageEx.PlayingState state) => handleLock++;

    public void OnPagePlayEnd(VUIPageEx page, VUIPageEx.PlayingState state) => Run(coordinate_OnPagePlayEnd(page));

    IEnumerable<Wait> coordinate_OnPagePlayEnd(VUIPageEx page)
    {
        // The clip poses the page once more in the frame in which it ends.
        yield return Wait.Frame;
        AlignPage(page);
        handleLock--;
    }

    public override bool HandleInput(VUIInput input)
    {
        if (IsLock)
        {
            gesture?.HandlePageFrameLock();
            return false;
        }
        if (gesture != null && Follow(gesture, input))
        {
            PostMove();
            return true;
        }

        return !ListWindow.Misses(this, input) && CurrentPage?.HandleInput(input) == true;
    }

    bool Follow(VUIPageGestureEx swipe, VUIInput input)
    {
        bool wasGesturing = swipe.IsGesturing;
        bool taken = swipe.HandleInput(input);
        lastInput = input;
        float progress = swipe.CurrentProgress;

        // A gesture keeps its progress after the finger has left, and must turn the page only once.
        if (swipe.IsGesturing && progress >= 0)
            ForwardIncomplete(progress);
        else if (swipe.IsGesturing)
            BackwardIncomplete(-progress);
        else if (wasGesturing)
            Complete(swipe, progress);
        return taken;
    }

    bool Complete(VUIPageGestureEx swipe, float progress) => progress switch
    {
        > 0 => progress >= swipe.ForwardProgress ? Forward(progress) : RollBackFromForward(progress),
        < 0 => -progress >= swipe.BackwardProgress ? Backward(-progress) : RollBackFromBackward(-progress),
        _ => false,
    };

    /// <summary>A swipe whose end went elsewhere ends where it was last seen, so that no page stays half turned.</summary>
    public override void Release(int finger)
    {
        if (gesture is { IsGesturing: true })
            Follow(gesture, lastInput with { fingerId = finger, inputType = VUIInputType.Ended });
    }

    public override bool HandleWheel(Vector2 point, float notches)
    {
        if (!PtInControl(point))
            return false;

        TurnBy(Math.Sign(wheel.Take(notches)));
        return true;
    }

    /// <summary>Turns one page onward (1) or back (-1) as a swipe would, if there is one and the pages are at rest.</summary>
    public void TurnBy(int direction)
    {
        if (direction == 0 || IsLock || gesture is { IsGesturing: true } || !HasPage(currentPageIndex + direction))
            return;

        PostMove();
        Turn(direction, 0, rollBack: false);
    }

    void PostMove()
    {
        if (CurrentPage is not { } page)
            return;

        page.ResetChild();
        Post(CommandMove, data: page);
    }

    bool HasPage(int index) => index >= 0 && index < pages.Count;
}
