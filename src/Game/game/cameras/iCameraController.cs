namespace Zelko;

/// <summary>Owns the pose of the battle camera, adds the shake to it and carries the ear that cut-scenes listen with.</summary>
[Order(StepOrder.Lens)]
public class iCameraController : Component
{
    Vector3 m_v3Position;
    Quaternion m_qtRotation = Quaternion.Identity;
    bool m_bShake;
    Vector3 m_v3ShakeOffset;
    float m_fShakeTime;
    float m_fShakeTimeCount;
    float m_fShakeRange;
    SceneNode? m_AudioLister;

    public Vector3 Position { get => m_v3Position; set => m_v3Position = value; }
    public Quaternion Rotation { get => m_qtRotation; set => m_qtRotation = value; }

    protected override void OnWake()
    {
        m_v3Position = Node.Position;
        m_qtRotation = Node.Rotation;
        m_AudioLister = new SceneNode("Main Camera Listener");
        m_AudioLister.Add<Listener>();
    }

    protected override void OnFrame()
    {
        if (!m_bShake)
            return;

        m_fShakeTimeCount += Clock.Delta;
        m_bShake = m_fShakeTimeCount <= m_fShakeTime;
        m_v3ShakeOffset = m_bShake ? Chance.OnSphere() * m_fShakeRange : Vector3.Zero;
    }

    protected override void OnLate()
    {
        if (m_AudioLister is { Alive: true, Active: true })
        {
            m_AudioLister.Position = m_v3Position;
            m_AudioLister.Rotation = m_qtRotation;
        }

        Node.Position = m_bShake ? iCamera.KeepOffSurfaces(m_v3Position + m_v3ShakeOffset) : m_v3Position;
        Node.Rotation = m_qtRotation;
    }

    public bool IsShake() => m_bShake;

    /// <summary>Starts a shake, in place of one under way.</summary>
    public void Shake(float fShakeTime, float fShakeRange)
    {
        m_bShake = true;
        m_fShakeTimeCount = 0;
        m_fShakeTime = fShakeTime;
        m_fShakeRange = fShakeRange;
    }

    public void ActiveListener(bool bActive)
    {
        if (m_AudioLister is { Alive: true })
            m_AudioLister.Active = bActive;
    }
}
