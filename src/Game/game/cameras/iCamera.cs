namespace Zelko;

public enum kCameraMode
{
    None,
    Trail,
}

/// <summary>A way to move the battle camera: while it is active it writes a pose into the controller on its node.</summary>
[Order(StepOrder.BattleCameras)]
public class iCamera : Component
{
    /// <summary>How far the lens stays from walls and ground.</summary>
    public const float Clearance = 0.3f;

    /// <summary>The farthest near plane whose corners stay within the clearance.</summary>
    const float NearPlane = 0.15f;

    protected readonly LensGlide m_Glide = new();
    protected bool m_bActive;
    protected kCameraMode m_Mode;
    protected iCameraController m_CameraController = null!;
    protected float m_fYaw, m_fPitch;
    protected float m_fPitchMin, m_fPitchMax, m_fYawMin, m_fYawMax;

    public bool Active { get => m_bActive; set => m_bActive = value; }

    protected override void OnWake()
    {
        m_CameraController = Node.GetOrAdd<iCameraController>();
        if (Node.Get<Camera>() is { } lens)
            lens.Near = Math.Min(lens.Near, NearPlane);
    }

    public iCameraController GetCameraController() => m_CameraController;

    /// <summary>Sets the turning limits in degrees; a pair of zeros means no limit.</summary>
    public void SetRotateLimit(float pitchmin, float pitchmax, float yawmin, float yawmax) =>
        (m_fPitchMin, m_fPitchMax, m_fYawMin, m_fYawMax) = (pitchmin, pitchmax, yawmin, yawmax);

    /// <summary>The ray through a pixel; it is the same at every depth.</summary>
    public Ray ScreenPointToRay(Vector2 v2Point, float dis = 0) =>
        Node.Get<Camera>()?.ScreenRay(v2Point) ?? new(Node.Position, Node.Forward);

    /// <summary>Writes a pose, kept off walls and ground; the node turns at once, for whoever aims before the late step.</summary>
    protected void SetPose(Vector3 position, Quaternion rotation)
    {
        m_CameraController.Position = KeepOffSurfaces(position);
        m_CameraController.Rotation = rotation;
        Node.Rotation = rotation;
    }

    /// <summary>
    /// Lets leaves and monsters, which do not stop the lens, give way where they come before a subject. It stays so while the picture
    /// holds still.
    /// </summary>
    protected void ClearView(Vector3 subject) => Node.Get<Camera>()?.Subject = subject;

    /// <summary>This frame's step toward a goal that obstacles have moved from where it would be in the open.</summary>
    protected Vector3 Glide(Vector3 anchor, Vector3 open, Vector3 goal) =>
        m_Glide.Step(m_CameraController.Position, anchor, open, KeepOffSurfaces(goal), Clock.Delta);

    /// <summary>The wanted position, or the nearest one on the way there that has its clearance and a free view of the anchor.</summary>
    protected static Vector3 KeepClear(Vector3 anchor, Vector3 wanted)
    {
        var direction = Maths.Normal(wanted - anchor);
        return anchor + direction * FreeDistance(anchor, direction, Vector3.Distance(anchor, wanted));
    }

    /// <summary>How far, up to the length, the lens can go from a point before it comes too near to an obstacle.</summary>
    protected static float FreeDistance(Vector3 from, Vector3 direction, float length) =>
        Physics.Ray(from, direction, length + Clearance, RayMask.Opaque, out var hit)
            ? Math.Max(Vector3.Distance(from, hit.Point) - Clearance, 0)
            : length;

    /// <summary>A line of sight that grazes a wall is free, yet would leave the edge of the picture inside that wall.</summary>
    public static Vector3 KeepOffSurfaces(Vector3 position) => Physics.PushOut(position, Clearance, RayMask.Opaque);
}
