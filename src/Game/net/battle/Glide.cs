namespace Zelko;

/// <summary>
/// Lets a node be put somewhere at once for the rules, and get there smoothly for the eye: it stands at its true place during the
/// frame steps, and from the late steps on where it is shown.
/// </summary>
[Order(StepOrder.Glides)]
public sealed class Glide : Component
{
    // The speed is so many times the way that is left, within these bounds.
    const float Eagerness = 9;
    const float SlowestSpeed = 0.5f;
    const float FastestSpeed = 14;
    const float TurnSpeed = 540;

    Vector3 offset;
    float turn;
    bool isShown;

    protected override void OnFrame() => Show(false);

    protected override void OnLate()
    {
        Show(false);
        offset = Maths.MoveToward(offset, Vector3.Zero, Math.Clamp(offset.Length() * Eagerness, SlowestSpeed, FastestSpeed) * Clock.Delta);
        turn = Maths.MoveToward(turn, 0, TurnSpeed * Clock.Delta);
        Show(true);
    }

    public void MoveTo(Vector3 point)
    {
        Show(false);
        offset += Node.Position - point;
        Node.Position = point;
    }

    /// <summary>Turns about the vertical until the node faces along a direction.</summary>
    public void Face(Vector3 direction)
    {
        Show(false);
        float angle = Maths.DeltaAngle(Maths.Yaw(Node.Forward), Maths.Yaw(direction));
        turn = Maths.DeltaAngle(angle, turn);
        Turn(angle);
    }

    void Show(bool show)
    {
        if (show == isShown)
            return;

        isShown = show;
        if (offset != Vector3.Zero)
            Node.Position += show ? offset : -offset;
        if (turn != 0)
            Turn(show ? turn : -turn);
    }

    void Turn(float angle) => Node.Rotation = Quaternion.Normalize(Maths.AngleAxis(angle, Vector3.UnitY) * Node.Rotation);
}
