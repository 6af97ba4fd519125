namespace Zelko;

/// <summary>A knob that follows the finger within a circle. Its events tell how far out it is, from 0 to 1, and at what angle.</summary>
public class VUIButtonJoystick : VUIButton
{
    public const int CommandDown = 1;
    public const int CommandMove = 2;
    public const int CommandUp = 3;

    public SceneNode m_JoyStickObj;
    public float m_MinDistance;
    public float m_MaxDistance;

    float m_Direction;
    float m_Distance;

    public override bool HandleInput(VUIInput input)
    {
        if (!Follows(input))
            return false;

        if (input.inputType is VUIInputType.Began or VUIInputType.Moved)
        {
            var way = input.position - Node.Position.AsVector2();
            (m_Direction, m_Distance) = (VUIMath.DirectionOf(way), MathF.Min(way.Length(), m_MaxDistance));
            Press(true);
            float share = (m_Distance - m_MinDistance) / (m_MaxDistance - m_MinDistance);
            Post(input.inputType == VUIInputType.Began ? CommandDown : CommandMove, share, m_Direction);
        }
        else if (input.inputType == VUIInputType.Ended)
            Release(input.fingerId);
        return input.inputType == VUIInputType.Began;
    }

    protected override void OnLetGo()
    {
        m_Direction = m_Distance = 0;
        Press(false);
        Post(CommandUp);
    }

    public override void Show()
    {
        base.Show();
        m_JoyStickObj.MoveTo(m_Distance * MathF.Cos(m_Direction), m_Distance * MathF.Sin(m_Direction));
    }
}
