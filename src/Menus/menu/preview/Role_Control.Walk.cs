namespace Zelko;

// Walking into and out of a place of the co-op room. The whole stage moves, in its parent's space.
public sealed partial class Role_Control
{
    public enum MoveType { None, Enter, Exit }

    const float move_speed = 5;
    const float TurnRate = 10;

    Vector3 move_target_pos;
    MoveType open_move;
    bool stop_event;
    bool exit_event;

    public void SetPosMove(float startX, float startY, float startZ, float targetX, float targetY, float targetZ, MoveType type)
    {
        (Node.LocalPosition, move_target_pos, open_move) = (new(startX, startY, startZ), new(targetX, targetY, targetZ), type);
        exit_event |= type == MoveType.Exit;
        if (RoleAnimation is not { } animation || WeaponKind is not { Walk: var name })
            return;

        animation[name].Wrap = WrapMode.Loop;
        animation.Play(name);
    }

    /// <summary>True once after a walk in has arrived.</summary>
    public bool PosMoveStopEvent() => Consume(ref stop_event);

    /// <summary>True once after a walk out has begun.</summary>
    public bool PosMoveExitEvent() => Consume(ref exit_event);

    static bool Consume(ref bool notice)
    {
        bool wasSet = notice;
        notice = false;
        return wasSet;
    }

    void StepWalk(float deltaTime)
    {
        FaceTheWay(deltaTime);
        if (open_move == MoveType.None)
            return;

        Node.LocalPosition = Maths.MoveToward(Node.LocalPosition, move_target_pos, move_speed * deltaTime);
        if (Maths.Near(Node.LocalPosition, move_target_pos))
            Arrive();
    }

    // The stage turns and not the hunter, who so keeps the angles that his owner gave him.
    void FaceTheWay(float deltaTime)
    {
        float yaw = open_move == MoveType.None || Role == null
            ? 0
            : Maths.Yaw(move_target_pos - Node.LocalPosition) - Role.LocalEulerAngles.Y;
        Node.LocalRotation = Maths.Slerp(Node.LocalRotation, Maths.Euler(0, yaw, 0), TurnRate * deltaTime);
    }

    // One who has left stays out, and poses no more. His footsteps end, though.
    void Arrive()
    {
        RoleAnimation?.Stop();
        if (open_move == MoveType.Exit)
            return;

        (open_move, stop_event) = (MoveType.None, Role != null);
        PlayIdle();
    }
}
