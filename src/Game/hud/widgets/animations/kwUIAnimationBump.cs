namespace Zelko;

/// <summary>Swells a widget and lets it shrink back.</summary>
public class kwUIAnimationBump : ThereAndBack
{
    /// <summary>Added to the rest scale at the peak.</summary>
    public Vector3 m_v3BumpScale = Vector3.One;

    public float m_fBumpTime = 1;
    Vector3 m_v3Scale;

    protected override float Duration => m_fBumpTime;

    protected override void OnWake() => m_v3Scale = Moved.LocalScale;

    public void Go() => BeginHalf(0);

    protected override Tween Move(float seconds, bool outward) =>
        Tween.Scale(Moved, seconds, outward ? m_v3Scale + m_v3BumpScale : m_v3Scale);

    protected override void Rest() => Moved.LocalScale = m_v3Scale;
}
