namespace Zelko;

// What the list does by itself: coasting after a flick, springing back, and following the wheel.
public partial class VUIScrollList
{
    /// <summary>The share of its step that a flick loses in one <see cref="ReboundTime"/>.</summary>
    const float scrollDecelCoef = 0.4f;

    const float lowPassFilterFactor = 0.5533333f;
    const float ReboundTime = 0.166f;
    const float SmallestStep = 0.0001f;
    const float EndTolerance = 0.001f;

    bool scroll;
    float scrollDelta;
    float scrollInertia;
    float? wheelGoal;

    protected override void OnFrame()
    {
        if (needsLayout)
            PositionItems();

        if (wheelGoal is { } goal)
            FollowWheel(goal);
        else if (scroll && !touch)
            Coast(Clock.RealDelta / ReboundTime);
        else
            scrollInertia += (scrollDelta - scrollInertia) * lowPassFilterFactor;
    }

    /// <summary>Lets the list coast with the smoothed step of the last frames instead of the very last one.</summary>
    public void PointerReleased()
    {
        touch = false;
        if (scrollInertia != 0)
            scrollDelta = scrollInertia;
        scrollInertia = 0;
    }

    void FollowWheel(float goal)
    {
        float share = Gliding.Share(Math.Abs(goal - scrollPos) * Travel);
        if (share < 1)
            BaseScrollListTo(Maths.Lerp(scrollPos, goal, share));
        else
            ScrollListTo(goal);
    }

    void Coast(float share)
    {
        scrollDelta -= scrollDelta * scrollDecelCoef * share;
        scrollPos -= Overscroll(scrollPos) * share;
        scrollDelta *= Slack(scrollPos);
        if (Math.Abs(scrollDelta) < SmallestStep)
        {
            scrollDelta = 0;
            if (Math.Abs(scrollPos) < SmallestStep)
                scrollPos = Maths.Clamp01(scrollPos);
        }

        BaseScrollListTo(scrollPos + scrollDelta);
        scroll = scrollDelta != 0 || scrollPos < 0 || scrollPos > 1 + EndTolerance;
    }

    void StopGliding()
    {
        scrollInertia = scrollDelta = 0;
        wheelGoal = null;
    }

    /// <summary>The share of a step that is left at a position: all of it in range, nothing at the limit of the overscroll.</summary>
    float Slack(float pos) => Overscroll(pos) == 0 ? 1 : Maths.Rate(scrollMax, 0, Math.Abs(Overscroll(pos)));

    static float Overscroll(float pos) => pos - Maths.Clamp01(pos);
}
