namespace Zelko;

/// <summary>Turns the village's camera by drags, lets it spring back into its limits, and flies it toward a clicked house.</summary>
public sealed class Camera_Village : Component
{
    /// <summary>A drag of so many menu units in one event turns by half a circle.</summary>
    const float LongestDrag = 400;

    const float DampingRate = 8;

    /// <summary>The share of a drag that counts beyond the soft limits.</summary>
    const float Resistance = 0.25f;

    const float closer_move_speed = 0.8f;
    const float closer_angle_speed = 2;

    /// <summary>The camera that draws the village, on this node or below it.</summary>
    public Camera lens;

    public float rotation_damping = 0.5f;

    /// <summary>The soft limits of the yaw, into which it springs back.</summary>
    public float angle_min = 125, angle_max = 195;

    /// <summary>The hard limits, which no drag passes.</summary>
    public float border_min = 120, border_max = 200;

    float target_angle;
    bool open_closer;
    Vector3 target_position;
    float closer_angle;
    bool open_scroll = true;

    float Yaw
    {
        get => Node.EulerAngles.Y;
        set => Node.EulerAngles = Node.EulerAngles with { Y = value };
    }

    // A camera that springs back never quite arrives, and must not count as outside for that.
    bool IsBeyondLimits => IsOutside(Yaw) && IsOutside(target_angle);

    bool IsOutside(float yaw) => yaw < angle_min || yaw > angle_max;

    protected override void OnStart() => target_angle = closer_angle = Yaw;

    protected override void OnLate()
    {
        if (open_scroll && IsBeyondLimits)
            target_angle = Math.Clamp(Yaw, angle_min, angle_max);
        Yaw = Maths.LerpAngle(Yaw, target_angle, rotation_damping * DampingRate * Clock.Delta);
        if (!open_closer)
            return;

        Node.Position = Maths.Lerp(Node.Position, target_position, closer_move_speed * Clock.Delta);
        Yaw = Maths.Lerp(Yaw, closer_angle, closer_angle_speed * Clock.Delta);
    }

    /// <summary>A finger touched the village: the camera stays where it is.</summary>
    public void DoBegin() => (target_angle, open_scroll) = (Yaw, false);

    public void DoMoveBegin() => open_scroll = false;

    /// <param name="dx">How far the finger went to the right since the last call, in menu units.</param>
    public void DoMove(float dx)
    {
        float turn = 2 * MathF.Asin(Math.Clamp(dx / LongestDrag, -1, 1)) * Maths.ToDegrees;
        target_angle = Math.Clamp(target_angle - turn * (IsBeyondLimits ? Resistance : 1), border_min, border_max);
    }

    public void DoMoveEnd() => open_scroll = true;

    /// <summary>Starts the flight toward a house, which only the change of scene ends. The first target stays.</summary>
    public void SetCloser(SceneNode target)
    {
        if (open_closer)
            return;

        (open_closer, target_position) = (true, target.Position);
        closer_angle = YawToward(target);
    }

    /// <summary>The yaw at which the camera faces a node, the shorter way round from where it looks now.</summary>
    public float YawToward(SceneNode target) => Yaw + Maths.DeltaAngle(Yaw, Maths.Yaw(target.Position - Node.Position));

    /// <summary>Puts the camera at these angles, with the yaw held to the soft limits.</summary>
    public void SetCurrentAngle(float x, float y, float z)
    {
        Node.EulerAngles = new(x, y, z);
        Yaw = target_angle = Math.Clamp(Yaw, angle_min, angle_max);
    }

    public Vector3 GetCurrentAngle() => Node.EulerAngles;

    /// <summary>0 at the left soft limit and 1 at the right one.</summary>
    public float GetPersentAngle()
    {
        if (angle_min != angle_max)
            return (Yaw - angle_min) / (angle_max - angle_min);

        Log.Error($"error! {Node.Name} has no room to turn");
        return 0;
    }
}
