namespace Zelko;

/// <summary>A wheel that turns with the finger; its events tell each step in radians.</summary>
public class VUIButtonWheel : VUIButton
{
    public const int CommandDown = 1;
    public const int CommandRotate = 2;
    public const int CommandUp = 3;
    public const string DownMethod = "OnDown";
    public const string UpMethod = "OnUp";
    public const string RotateMethod = "OnUp";

    float m_fLastAngle;

    public override bool HandleInput(VUIInput input)
    {
        if (!Follows(input))
            return false;

        var way = input.position - Node.Position.AsVector2();
        float angle = MathF.Atan2(way.Y, way.X);
        switch (input.inputType)
        {
            case VUIInputType.Began:
                m_fLastAngle = angle;
                Press(true);
                Post(CommandDown);
                return true;
            case VUIInputType.Moved:
                float step = angle - m_fLastAngle;
                m_fLastAngle = angle;
                Node.LocalEulerAngles += Vector3.UnitZ * float.RadiansToDegrees(step);
                Post(CommandRotate, step);
                break;
            case VUIInputType.Ended:
                Release(input.fingerId);
                break;
        }
        return false;
    }

    protected override void OnLetGo()
    {
        Press(false);
        Post(CommandUp);
    }

    public override void PostEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        if (eventType == CommandRotate)
            PostMessage(RotateMethod, wparam);
        else
            Announce(control, eventType, DownMethod, RotateMethod, UpMethod);
        base.PostEvent(control, eventType, wparam, lparam, data);
    }
}
