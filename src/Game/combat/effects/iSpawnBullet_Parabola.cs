namespace Zelko;

/// <summary>A projectile that flies in an arc and meets the floor only on its way down.</summary>
public class iSpawnBullet_Parabola : iSpawnBullet
{
    /// <summary>Below this speed over the ground an arc would take all but for ever.</summary>
    const float SlowestArc = 0.01f;

    Vector3 m_v3Src;
    Vector3 m_v3VelocityCur = Vector3.UnitZ;
    float m_fTime;
    bool m_bFalling;

    /// <summary>The velocity, with its vertical part chosen so that it has risen by so much after that distance over the ground.</summary>
    public Vector3 ArcOver(Vector3 velocity, float distance, float rise)
    {
        float groundSpeed = Maths.Flat(velocity).Length();
        if (groundSpeed < SlowestArc || distance <= 0)
            return velocity;

        float time = distance / groundSpeed;
        return velocity with { Y = rise / time + time * fGravity / 2 };
    }

    public override void SetForce(Vector3 v3Force)
    {
        base.SetForce(v3Force);
        m_v3VelocityCur = v3Force;
        m_bFalling = v3Force.Y <= 0 || fGravity == 0;
    }

    public override bool IsCanHitFloor() => m_bFalling;

    protected override void OnInit()
    {
        m_v3Src = Node.Position;
        m_fTime = 0;
    }

    /// <summary>Worked out from the launch point every time, so the frame rate has no say in where it lands.</summary>
    protected override void OnUpdate(float deltaTime)
    {
        m_fTime += deltaTime;
        m_v3VelocityCur.Y = m_v3VelocityBase.Y - fGravity * m_fTime;
        m_bFalling |= m_v3VelocityCur.Y <= 0;
        var position = m_v3Src + (m_v3VelocityBase + m_v3VelocityCur) / 2 * m_fTime;
        if (v3RotateSpeed == Vector3.Zero)
            Node.LookAt(position);
        Node.Position = position;
    }
}
