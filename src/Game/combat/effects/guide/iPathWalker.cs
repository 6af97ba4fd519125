namespace Zelko;

/// <summary>A streak of light that flies along a route, high above it.</summary>
public sealed class iPathWalker : Component
{
    enum kState
    {
        None = 0,
        Normal = 1,
        WaitEnd = 2,
    }

    public float fOffSetY = 5;
    public float fMoveSpeedMin = 50;
    public float fMoveSpeedMax = 60;
    public bool isLoop;

    kState m_State;
    List<Vector3> m_ltPath = [];
    int m_nPathIndex;
    Trail? m_TrailRenderer;
    Vector3 m_v3SrcPosition;
    float m_fTimeCount;
    float m_fMoveSpeed;

    protected override void OnWake()
    {
        m_TrailRenderer = Node.Get<Trail>();
        ShowTrail(false);
    }

    protected override void OnFrame()
    {
        switch (m_State)
        {
            case kState.Normal: Fly(); break;
            case kState.WaitEnd: LetTrailFade(); break;
        }
    }

    public void Initialize(List<Vector3> ltPath) => m_ltPath = [.. ltPath];

    public void Go()
    {
        if (m_ltPath.Count == 0)
            return;

        m_State = kState.Normal;
        m_nPathIndex = 0;
        m_fMoveSpeed = Chance.Float(fMoveSpeedMin, fMoveSpeedMax);
        MoveTo(m_ltPath[0]);
        ShowTrail(true);
    }

    public void Stop()
    {
        m_State = kState.WaitEnd;
        m_fTimeCount = 0;
    }

    void Fly()
    {
        var next = m_ltPath[m_nPathIndex];
        MoveTo(Maths.MoveToward(m_v3SrcPosition, next, m_fMoveSpeed * Clock.Delta));
        if (m_v3SrcPosition == next && ++m_nPathIndex == m_ltPath.Count)
            Stop();
    }

    void LetTrailFade()
    {
        m_fTimeCount += Clock.Delta;
        if (m_fTimeCount < m_TrailRenderer?.Time)
            return;

        ShowTrail(false);
        if (isLoop)
            Go();
        else
            Node.Destroy();
    }

    void MoveTo(Vector3 point)
    {
        m_v3SrcPosition = point;
        Node.Position = point + Vector3.UnitY * fOffSetY;
    }

    void ShowTrail(bool show) => m_TrailRenderer?.Enabled = show;
}
