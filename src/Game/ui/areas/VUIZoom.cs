namespace Zelko;

/// <summary>Reports how the distance between two fingers changes.</summary>
public class VUIZoom : VUIControlImpl
{
    public record struct TouchInfo(int fingerId, Vector2 position);

    public const int CommandBegin = 1;
    public const int CommandZoom = 2;
    public const int CommandEnd = 3;

    /// <summary>The change of distance that one notch of the wheel stands for, since a mouse has no second finger.</summary>
    const float WheelStep = 10;

    static readonly TouchInfo Empty = new(NoFinger, default);

    readonly TouchInfo[] touchInfo = [Empty, Empty];
    int fingerIndex;
    float distance;
    bool zoom;

    float Spread => Vector2.Distance(touchInfo[0].position, touchInfo[1].position);

    public override void Reset()
    {
        base.Reset();
        Array.Fill(touchInfo, Empty);
        (fingerIndex, distance, zoom) = (0, 0, false);
    }

    public override bool HandleInput(VUIInput input)
    {
        int slot = SlotOf(input.fingerId);
        switch (input.inputType)
        {
            case VUIInputType.Began when PtInControl(input.position):
                Touch(input);
                return false;
            case VUIInputType.Moved when zoom && slot >= 0 && PtInControl(input.position):
                touchInfo[slot].position = input.position;
                Post(CommandZoom, Spread - distance);
                distance = Spread;
                return true;
            case VUIInputType.Ended when slot >= 0:
                bool zoomed = zoom;
                Release(input.fingerId);
                return zoomed;
            default:
                return false;
        }
    }

    int SlotOf(int finger) => touchInfo[0].fingerId == finger ? 0 : touchInfo[1].fingerId == finger ? 1 : -1;

    void Touch(VUIInput input)
    {
        touchInfo[fingerIndex] = new(input.fingerId, input.position);
        fingerIndex = 1 - fingerIndex;
        if (SlotOf(NoFinger) >= 0)
            return;

        EndZoom();
        (distance, zoom) = (Spread, true);
        Post(CommandBegin);
    }

    public override void Release(int finger)
    {
        if (SlotOf(finger) is not (>= 0 and var slot))
            return;

        touchInfo[slot] = Empty;
        fingerIndex = slot;
        EndZoom();
    }

    void EndZoom()
    {
        if (!zoom)
            return;

        zoom = false;
        Post(CommandEnd);
    }

    public override bool HandleWheel(Vector2 point, float notches)
    {
        if (zoom || !PtInControl(point))
            return false;

        Post(CommandBegin);
        Post(CommandZoom, notches * WheelStep);
        Post(CommandEnd);
        return true;
    }
}
