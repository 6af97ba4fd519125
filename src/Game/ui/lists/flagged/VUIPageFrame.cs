namespace Zelko;

/// <summary>Pages that all stand at one place: a turn dismisses one by a clip and brings the next one in by another.</summary>
public partial class VUIPageFrame : VUIControlImpl
{
    public enum Orientation { Forward, Back }

    public VUIGesture forwardGesture;
    public VUIGesture backGesture;

    /// <summary>The progress at which a released gesture completes its turn.</summary>
    public float continueThreshold = 0.5f;

    /// <summary>Where in the world pages are put.</summary>
    public Vector3 pageInitPos;

    /// <summary>With these the frame begins before its first page, which the first turn brings in.</summary>
    public VUIPage[]? scenePages;

    public bool ignoreTimeScale;

    readonly List<VUIPage> pages = [];
    Action<VUIPageFrame>? handler;
    WheelSteps wheel;

    /// <summary>The turn in which the pages stand while a gesture leads them.</summary>
    Orientation? begun;

    public int CurrentPage { get; set; }

    public int PrevPage { get; set; }

    public int Count => pages.Count;

    protected override void OnWake()
    {
        ListWindow.Fit(this);
        if (scenePages == null)
            return;

        CurrentPage = -1;
        AddRange(scenePages);
    }

    public void Add(VUIPage page) => Insert(Count, page);

    public void AddRange(IReadOnlyList<VUIPage> added) => InsertRange(Count, added);

    public void Insert(int position, VUIPage page) => InsertRange(position, [page]);

    public void InsertRange(int position, IReadOnlyList<VUIPage> added)
    {
        pages.InsertRange(Math.Clamp(position, 0, Count), added);
        foreach (var page in added)
            InitPage(page);
        Publish();
    }

    void InitPage(VUIPage page)
    {
        page.Node.Position = pageInitPos;
        page.Node.SetLayerWithChildren(VUI.ClippedLayer);
        page.AddAnimationEnd(HandlePageAnimEnd, isReback: false);
        page.AddAnimationEnd(HandleRebackPageAnimEnd, isReback: true);
    }

    public void Remove(VUIPage page, bool deleteObj) => Remove(pages.IndexOf(page), deleteObj);

    public void Remove(int position, bool deleteObj)
    {
        if (PageAt(position) is not { } page)
            return;

        pages.RemoveAt(position);
        page.RemoveAnimationEnd(HandlePageAnimEnd, isReback: false);
        page.RemoveAnimationEnd(HandleRebackPageAnimEnd, isReback: true);
        if (deleteObj)
            page.Node.Destroy();
        Publish();
    }

    public void AddHandler(Action<VUIPageFrame> changed) => handler += changed;

    public void RemoveHandler(Action<VUIPageFrame> changed) => handler -= changed;

    public void Publish() => handler?.Invoke(this);

    public override bool HandleInput(VUIInput input)
    {
        if (IsLock)
            return false;

        if (!ListWindow.Misses(this, input))
            base.HandleInput(input);
        forwardGesture.HandleInput(input);
        backGesture.HandleInput(input);
        if (forwardGesture.Progress > 0)
            Follow(forwardGesture, Orientation.Forward);
        else if (backGesture.Progress > 0)
            Follow(backGesture, Orientation.Back);
        else
            Begin(null);

        if (input.inputType != VUIInputType.Began && !(forwardGesture.Ended && backGesture.Ended))
            ResetChild();
        return !forwardGesture.Penetrate || !backGesture.Penetrate;
    }

    /// <summary>A finger that has come back to where it set out leaves no page half turned.</summary>
    void Begin(Orientation? orientation)
    {
        if (begun is { } left && left != orientation)
            Pose(left, 0);
        begun = orientation;
    }

    void Follow(VUIGesture gesture, Orientation orientation)
    {
        Begin(orientation);
        if (!gesture.Ended)
        {
            Pose(orientation, gesture.Progress);
            return;
        }

        if (gesture.Progress >= continueThreshold && PageAt(Neighbour(orientation)) != null)
            Turn(orientation, immediately: false);
        else
            Rewind(orientation);
        begun = null;
        gesture.Reset();
    }

    public override bool HandleWheel(Vector2 point, float notches)
    {
        if (!PtInControl(point))
            return false;

        if (wheel.Take(notches) is not 0 and var steps && !IsLock)
            Turn(steps > 0 ? Orientation.Forward : Orientation.Back, immediately: false);
        return true;
    }

    VUIPage? PageAt(int index) => pages.ElementAtOrDefault(index);
}
