namespace Zelko;

/// <summary>The focus camera: it flies up to a target and frames it from just above the ground.</summary>
public class iCameraFocus : iCamera
{
    const float ProbeHeight = 5;
    const float ProbeLength = 10;
    const float HeightOverGround = 1;

    public float fDistance;
    public float fTime;

    SceneNode? m_FocusTarget;
    float m_fRate;
    float m_fSpeed;
    Vector3 m_v3DstForward;
    Vector3 m_v3DstPosition;

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        if (m_FocusTarget is { Alive: true })
            Frame(m_FocusTarget.Position);

        m_fRate = Math.Min(m_fRate + m_fSpeed * Clock.Delta, 1);
        var rotation = Maths.Slerp(m_CameraController.Rotation, Maths.Look(m_v3DstForward), m_fRate);
        var position = Vector3.Lerp(m_CameraController.Position, m_v3DstPosition, m_fRate);
        SetPose(position, rotation);
    }

    void Frame(Vector3 target)
    {
        m_v3DstForward = Maths.Normal(target - m_CameraController.Position);
        m_v3DstPosition = target - m_v3DstForward * fDistance;
        if (Ground.Find(m_v3DstPosition, ProbeHeight, ProbeLength, out var ground))
            m_v3DstPosition = ground + Vector3.UnitY * HeightOverGround;

        // A fallen monster's head lies on the ground, so the view is kept free from a little above it.
        m_v3DstPosition = KeepClear(target + Vector3.UnitY * HeightOverGround, m_v3DstPosition);
    }

    public void Go(SceneNode target, float fDistance, float fTime)
    {
        m_bActive = true;
        m_FocusTarget = target;
        this.fDistance = fDistance;
        this.fTime = fTime;
        m_fSpeed = fTime > 0 ? 1 / fTime : 0;
        m_fRate = fTime > 0 ? 0 : 1;
        Frame(target.Position);
    }

    public void Stop() => m_bActive = false;
}
