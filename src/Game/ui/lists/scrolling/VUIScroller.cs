namespace Zelko;

/// <summary>Drags a content node inside limits. Released, it coasts and eases back into its range, or onto a page.</summary>
public class VUIScroller : VUIControlImpl
{
    public const int CommandBegin = 1;
    public const int CommandMove = 2;
    public const int CommandEnd = 3;

    /// <summary>What is left of a step that pulls further out of the range.</summary>
    const float RubberShare = 0.25f;

    /// <summary>Per second: how the speed follows the finger, how it dies, and how the content eases to its place.</summary>
    const float SmoothingRate = 2, CoastingDecay = 3, EasingRate = 1.5f;

    /// <summary>In units per second: a faster release turns a page, and a slower coasting stops.</summary>
    const float FlickSpeed = 50, SlowestSpeed = 5;

    const float Tolerance = 0.5f;

    /// <summary>The speed that coasts about 40 units.</summary>
    const float SpeedPerNotch = 130;

    const int X = 0, Y = 1;

    public SceneNode? scrollObject;

    /// <summary>Where the content may rest.</summary>
    public float rangeXMin, rangeXMax, rangeYMin, rangeYMax;

    /// <summary>How far it can be pulled.</summary>
    public float borderXMin, borderXMax, borderYMin, borderYMax;

    /// <summary>The places to snap to, ascending; none lets the axis rest anywhere.</summary>
    public float[] pageX = [], pageY = [];

    public float thresholdX = 3, thresholdY = 3;

    /// <summary>The content's local x and y.</summary>
    public Vector2 position;

    int fingerId = NoFinger;
    Vector2 fingerPosition;
    Vector2 lastPosition;
    Vector2 moveSpeed;
    Vector2 pagePosition = Vector2.Zero;
    bool touch;
    bool move;
    bool scroll;

    Vector2 InRange(Vector2 point) => Vector2.Clamp(point, new(rangeXMin, rangeYMin), new(rangeXMax, rangeYMax));

    Vector2 InBorders(Vector2 point) => Vector2.Clamp(point, new(borderXMin, borderYMin), new(borderXMax, borderYMax));

    float[] Pages(int axis) => axis == X ? pageX : pageY;

    protected override void OnStart() => position = scrollObject?.LocalPosition.AsVector2() ?? position;

    protected override void OnFrame()
    {
        if (touch && Clock.Delta > 0)
        {
            moveSpeed = Maths.Lerp(moveSpeed, (fingerPosition - lastPosition) / Clock.Delta, SmoothingRate * Clock.Delta);
            lastPosition = fingerPosition;
        }
        if (scroll)
            UpdateScroll(Clock.Delta);
    }

    public override bool HandleInput(VUIInput input)
    {
        if (input.inputType == VUIInputType.Began && PtInControl(input.position))
            Press(input);
        if (input.fingerId != fingerId)
            return false;

        if (input.inputType == VUIInputType.Moved && PtInControl(input.position))
            Drag(input.position);
        if (input.inputType != VUIInputType.Ended)
            return false;

        bool dragged = move;
        Release(fingerId);
        return dragged;
    }

    void Press(VUIInput input)
    {
        fingerId = input.fingerId;
        fingerPosition = lastPosition = input.position;
        touch = true;
        move = scroll = false;
        moveSpeed = Vector2.Zero;
    }

    void Drag(Vector2 point)
    {
        var step = point - fingerPosition;
        if (!move && Math.Abs(step.X) <= thresholdX && Math.Abs(step.Y) <= thresholdY)
            return;
        if (!move)
            Begin();
        move = true;

        var beyond = position - InRange(position);
        for (int axis = X; axis <= Y; axis++)
            if (step[axis] * beyond[axis] > 0)
                step[axis] *= RubberShare;
        position = InBorders(position + step);
        fingerPosition = point;
        Moved();
    }

    public override void Release(int finger)
    {
        if (finger != fingerId)
            return;

        fingerId = NoFinger;
        touch = move = false;
        StartScroll();
    }

    /// <summary>A flick along the axis that has the most room, or a turn of its pages.</summary>
    public override bool HandleWheel(Vector2 point, float notches)
    {
        if (touch || !PtInControl(point))
            return false;

        if (!scroll)
            Begin();
        var onward = rangeYMax - rangeYMin >= rangeXMax - rangeXMin ? Vector2.UnitY : -Vector2.UnitX;
        var flick = -onward * notches * SpeedPerNotch;
        moveSpeed = scroll && Vector2.Dot(moveSpeed, flick) > 0 ? moveSpeed + flick : flick;
        StartScroll();
        return true;
    }

    public void StartScroll()
    {
        scroll = true;
        for (int axis = X; axis <= Y; axis++)
            if (Pages(axis).Length > 0)
                pagePosition[axis] = ChoosePage(Pages(axis), position[axis], moveSpeed[axis]);
    }

    static float ChoosePage(float[] pages, float place, float speed)
    {
        int nearest = Array.IndexOf(pages, pages.MinBy(page => Math.Abs(page - place)));
        int flick = Math.Abs(speed) > FlickSpeed ? Math.Sign(speed) : 0;
        return pages[Math.Clamp(nearest + flick, 0, pages.Length - 1)];
    }

    public void UpdateScroll(float dt)
    {
        scroll = Glide(X, dt) | Glide(Y, dt);
        Moved();
        if (scroll)
            return;

        Post(CommandEnd);
        ScrollObjectEnd();
    }

    /// <summary>One step of one axis; false once it has settled.</summary>
    bool Glide(int axis, float dt)
    {
        if (Pages(axis).Length > 0)
            return Ease(axis, pagePosition[axis], dt);
        if (Math.Abs(moveSpeed[axis]) <= Tolerance)
            return Ease(axis, InRange(position)[axis], dt);

        moveSpeed[axis] *= 1 - Math.Clamp(CoastingDecay * dt, 0.01f, 0.9f);
        position[axis] += moveSpeed[axis] * dt;
        if (InBorders(position)[axis] != position[axis] || Math.Abs(moveSpeed[axis]) < SlowestSpeed)
            moveSpeed[axis] = 0;
        position = InBorders(position);
        return true;
    }

    bool Ease(int axis, float goal, float dt)
    {
        bool isFar = Math.Abs(goal - position[axis]) > Tolerance;
        position[axis] = isFar ? Maths.Lerp(position[axis], goal, EasingRate * dt) : goal;
        return isFar;
    }

    void Begin()
    {
        Post(CommandBegin);
        ScrollObjectBegin();
    }

    void Moved()
    {
        Post(CommandMove, position.X, position.Y);
        ScrollObjectMove();
    }

    /// <summary>Releases the buttons of the content without a click.</summary>
    public void ScrollObjectBegin() => scrollObject?.Get<VUIControl>()?.ResetChild();

    public void ScrollObjectMove() => PlaceContent(position);

    /// <summary>Leaves the content on whole units.</summary>
    public void ScrollObjectEnd() => PlaceContent(Vector2.Truncate(position));

    void PlaceContent(Vector2 place) => scrollObject?.LocalPosition = new(place, scrollObject.LocalPosition.Z);
}
