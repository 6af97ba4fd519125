namespace Zelko;

/// <summary>A pooled tracer: flies from the muzzle to where the shot has already landed, fades, and returns to its pool.</summary>
public sealed class iBulletTrack : Component
{
    const float StartAhead = 0.5f;
    const float FadeTime = 2;
    const float ShortestTrail = 0.01f;
    const float LongestTrail = 0.2f;
    const float DistanceOfLongestTrail = 20;

    bool m_bActive;
    Vector3 m_v3Dst;
    float m_fSpeed;
    List<Particles> m_arrParicleSystem = [];
    Trail? m_TrailRender;
    float m_fWaitTakeBack;

    protected override void OnWake()
    {
        m_arrParicleSystem = Effects.Quench(Node);
        m_TrailRender = Node.Get<Trail>();
    }

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        if (m_fWaitTakeBack > 0)
            Fade();
        else
            Fly();
    }

    public void Initialize(Vector3 start, Vector3 end, float speed)
    {
        m_bActive = true;
        m_v3Dst = end;
        m_fSpeed = speed;
        m_fWaitTakeBack = 0;
        Node.Forward = end - start;
        Node.Position = start + Node.Forward * StartAhead;
        if (m_TrailRender != null)
        {
            m_TrailRender.Enabled = true;
            m_TrailRender.Time = MyUtils.Lerp(ShortestTrail, LongestTrail, Vector3.Distance(start, end) / DistanceOfLongestTrail);
        }
        Emit(true);
    }

    public void Emit(bool on) => Effects.Emit(m_arrParicleSystem, on);

    void Fly()
    {
        Node.Position = Maths.MoveToward(Node.Position, m_v3Dst, m_fSpeed * Clock.Delta);
        if (Node.Position != m_v3Dst)
            return;

        Emit(false);
        m_fWaitTakeBack = FadeTime;
    }

    void Fade()
    {
        m_fWaitTakeBack -= Clock.Delta;
        if (m_fWaitTakeBack > 0)
            return;

        m_bActive = false;
        m_TrailRender?.Enabled = false;
        Node.Get<kwUIPoolObject>()?.TakeBack(0);
    }
}
