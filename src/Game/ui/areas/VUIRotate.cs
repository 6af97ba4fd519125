namespace Zelko;

/// <summary>Reports how a finger turns about the area's centre, in steps of radians.</summary>
public class VUIRotate : VUIControlImpl
{
    public const int CommandBegin = 1;
    public const int CommandRotate = 2;
    public const int CommandEnd = 3;

    public float minRotate;

    int fingerId = NoFinger;
    float direction;
    bool rotate;

    public override bool HandleInput(VUIInput input)
    {
        if (!PtInControl(input.position))
            return false;

        float angle = VUIMath.DirectionOf(input.position - Node.Position.AsVector2());
        switch (input.inputType)
        {
            case VUIInputType.Began:
                Release(fingerId);
                (fingerId, direction) = (input.fingerId, angle);
                return false;
            case VUIInputType.Moved when input.fingerId == fingerId:
                return Turn(angle);
            case VUIInputType.Ended when input.fingerId == fingerId:
                bool turned = rotate;
                Release(fingerId);
                return turned;
            default:
                return false;
        }
    }

    bool Turn(float angle)
    {
        float step = MathF.IEEERemainder(angle - direction, MathF.Tau);
        if (!rotate && MathF.Abs(step) <= minRotate)
            return false;

        direction = angle;
        if (!rotate)
        {
            rotate = true;
            Post(CommandBegin);
        }
        Post(CommandRotate, step);
        return true;
    }

    public override void Release(int finger)
    {
        if (finger != fingerId)
            return;

        bool turned = rotate;
        (fingerId, rotate) = (NoFinger, false);
        if (turned)
            Post(CommandEnd);
    }
}
