namespace Zelko;

/// <summary>Lets a widget jump a short way and come back.</summary>
public class kwUIAnimationHop : ThereAndBack
{
    public float m_fHopDis = 1;
    public float m_fHopTime = 1;
    Vector3 m_v3Pos;
    Vector3 m_v3Dir;

    protected override float Duration => m_fHopTime;

    protected override void OnWake() => m_v3Pos = Moved.LocalPosition;

    /// <summary>Hops from where the widget stands now.</summary>
    public void Go(Vector3 direction)
    {
        m_v3Pos = Moved.LocalPosition;
        m_v3Dir = Maths.Normal(direction);
        BeginHalf(0);
    }

    protected override Tween Move(float seconds, bool outward) =>
        Tween.Position(Moved, seconds, outward ? m_v3Pos + m_v3Dir * m_fHopDis : m_v3Pos);

    protected override void Rest() => Moved.LocalPosition = m_v3Pos;
}
