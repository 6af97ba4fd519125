namespace Zelko;

/// <summary>A whirlwind that passes through characters and hits again while they stay in it; walls and the floor end it.</summary>
public sealed class iSpawnBullet_Wind : iSpawnBullet
{
    public float m_fInterval = 0.5f;

    float m_fIntervalCount;

    protected override void OnWake()
    {
        base.OnWake();
        m_bHitDestroy = false;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        m_fIntervalCount += Clock.Delta;
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (m_fIntervalCount >= m_fInterval)
            OnTrigger(other);
    }

    protected override void OnTrigger(Collider other)
    {
        base.OnTrigger(other);
        m_fIntervalCount = 0;
    }

    protected override void OnHitScene(CCharBase actor, Vector3 v3HitPos) => Burst(Node.Position, nEffHit);

    protected override void OnHitGround(CCharBase actor, Vector3 v3HitPos)
    {
        Burst(Node.Position, nEffHitGround);
        MarkGround(v3HitPos);
    }
}
