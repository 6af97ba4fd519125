namespace Zelko;

/// <summary>The reveal camera: it rises to an elevation over a target and circles it.</summary>
public class iCameraReveal : iCamera
{
    const float OrbitSpeed = 30;
    const float LowestHeight = 0.1f;

    public float fPitch;
    public float fDistance;

    /// <summary>Kept as given; every orbit turns at the same speed.</summary>
    public float fRotateSpeed;

    SceneNode? m_FocusTarget;
    float m_fRate;
    Vector3 m_v3RealPos;

    protected override void OnFrame()
    {
        if (!m_bActive || m_FocusTarget is not { Alive: true })
            return;

        var target = m_FocusTarget.Position;
        m_v3RealPos = target + Vector3.Transform(m_v3RealPos - target, Maths.Euler(0, OrbitSpeed * Clock.Delta, 0));
        m_fRate = Math.Min(m_fRate + Clock.Delta, 1);

        // A fallen hunter's head lies on the ground, so the view is kept free from a little above it.
        var anchor = target + Vector3.UnitY * Clearance;
        var open = Vector3.Lerp(m_CameraController.Position, m_v3RealPos, m_fRate);
        var position = Glide(anchor, open, KeepClear(anchor, open));
        var rotation = Maths.Slerp(m_CameraController.Rotation, Maths.Look(target - position), m_fRate);
        SetPose(position, rotation);
    }

    public void Go(SceneNode target, float fPitch, float fDistance, float fRotateSpeed)
    {
        m_bActive = true;
        m_FocusTarget = target;
        this.fPitch = fPitch;
        this.fDistance = fDistance;
        this.fRotateSpeed = fRotateSpeed;
        m_fRate = 0;
        m_Glide.Begin(m_CameraController.Position);

        var away = Maths.Normal(m_CameraController.Position - target.Position) with { Y = MathF.Sin(fPitch * Maths.ToRadians) };
        m_v3RealPos = target.Position + away * fDistance;
        if (m_v3RealPos.Y <= 0)
            m_v3RealPos.Y = LowestHeight;
    }

    public void Stop() => m_bActive = false;
}
