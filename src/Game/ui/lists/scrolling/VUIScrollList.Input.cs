namespace Zelko;

// The finger and the wheel.
public partial class VUIScrollList
{
    /// <summary>A finger that has rested for so many seconds lets go without a flick.</summary>
    const float RestTime = 0.08f;

    const float UnitsPerNotch = 44;

    /// <summary>How far the wheel pushes the content past an end.</summary>
    const float WheelOverscroll = 8;

    VUIControl? currentControl;
    int fingerId = NoFinger;
    Vector2 fingerPosition;
    float lastMoveTime;
    bool touch;
    bool move;

    public override bool HandleInput(VUIInput input)
    {
        switch (input.inputType)
        {
            case VUIInputType.Began:
                Press(input);
                return false;
            case VUIInputType.Moved:
                base.HandleInput(input);
                return input.fingerId == fingerId && Drag(input);
            case VUIInputType.Ended:
                base.HandleInput(input);
                Release(input.fingerId);
                return false;
            default:
                return input.fingerId == fingerId;
        }
    }

    void Press(VUIInput input)
    {
        if (!PtInControl(input.position))
            return;

        currentControl = null;
        foreach (var control in GetVUIControlONListObjs(false))
            if (control.HandleInput(input))
                currentControl ??= control;

        fingerId = input.fingerId;
        fingerPosition = input.position;
        touch = true;
        move = scroll = false;
        StopGliding();
        Post(CommandDown, data: input);
    }

    bool Drag(VUIInput input)
    {
        if (!move && !PtInControl(input.position))
            return false;

        move |= LengthOf(input.position - fingerPosition) > threshold;
        if (move)
        {
            BaseScrollListTo(InputToScrollDelta(input.position, fingerPosition));
            scroll = true;
            fingerPosition = input.position;
            lastMoveTime = Clock.Real;
        }

        Post(CommandMove, data: input);
        if (move && resetCurrentControlWhenMove)
            ReleaseCurrentControl();
        return true;
    }

    /// <summary>Turns a step of the finger into a step of the list, and answers the position to which it leads.</summary>
    float InputToScrollDelta(Vector2 now, Vector2 prev)
    {
        float way = Vector2.Dot((prev - now) * Node.LocalScale.AsVector2(), Onward);
        scrollDelta = DragLength > 0 ? way / DragLength : 0;
        scrollDelta *= Slack(scrollPos + scrollDelta);
        return scrollPos + scrollDelta;
    }

    public override void Release(int finger)
    {
        if (finger != fingerId)
            return;

        fingerId = NoFinger;
        touch = move = false;
        if (Clock.Real - lastMoveTime > RestTime + Clock.RealDelta)
            StopGliding();
        // A press in the middle of a rebound must not leave the content hanging past its end.
        scroll |= Overscroll(scrollPos) != 0;
        Post(CommandUp, data: new VUIInput(finger, VUIInputType.Ended, fingerPosition));
    }

    void ReleaseCurrentControl()
    {
        // A reset would take the choice from a row that is only being dragged.
        if (currentControl is VUIButtonSelect)
            currentControl.Release(fingerId);
        else if (currentControl is { Alive: true })
            currentControl.Reset();
    }

    public override bool HandleWheel(Vector2 point, float notches)
    {
        if (!PtInControl(point))
            return false;
        if (touch || Travel == 0)
            return true;

        float from = wheelGoal ?? Maths.Clamp01(scrollPos);
        float goal = Maths.Clamp01(from - notches * UnitsPerNotch / Travel);
        if (goal != from)
        {
            StopGliding();
            scroll = false;
            wheelGoal = goal;
        }
        else if (wheelGoal == null && !scroll)
        {
            PullPastEnd(point, goal - Math.Sign(notches) * WheelOverscroll / Travel);
        }
        return true;
    }

    /// <summary>Tells the handler what a finger's pull would, because that is how a long list asks for its next page.</summary>
    void PullPastEnd(Vector2 point, float pos)
    {
        Post(CommandDown, data: new VUIInput(NoFinger, VUIInputType.Began, point));
        ScrollListTo(pos);
        scroll = true;
        Post(CommandMove, data: new VUIInput(NoFinger, VUIInputType.Moved, point));
        Post(CommandUp, data: new VUIInput(NoFinger, VUIInputType.Ended, point));
    }
}
