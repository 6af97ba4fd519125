namespace Zelko;

/// <summary>The opening and closing that all crosshairs share; each kind only draws the spread in its own way.</summary>
public abstract class AimSpread : Component
{
    public float Min = 7;
    public float Max = 20;
    float m_fDisBase;
    float m_fCurDis;
    float m_fRate = 1;
    float m_fRecoverSpeed;

    protected abstract float SpreadPerShot { get; }

    protected override void OnFrame()
    {
        if (m_fRate >= 1)
            return;

        // The rate closes a growing share of what is left, so the cross lingers first and then snaps shut.
        m_fRate = MathF.Min(1, m_fRate + Clock.Delta * m_fRecoverSpeed);
        m_fCurDis = Lerp(m_fCurDis, m_fDisBase, m_fRate);
        SetArrow(m_fCurDis);
    }

    /// <summary>Puts the cross at rest for a weapon of a precision from 0 to 1.</summary>
    public void Initialize(float precision)
    {
        m_fDisBase = Min;
        m_fCurDis = Min;
        m_fRecoverSpeed = RecoverSpeed(Math.Clamp(precision, 0, 1));
        m_fRate = 1;
        SetArrow(Min);
    }

    public void Expand()
    {
        m_fCurDis = MathF.Min(m_fCurDis + SpreadPerShot, Max);
        m_fRate = 0;
    }

    public virtual void SetArrow(float spread)
    {
    }

    public static float Lerp(float source, float destination, float rate) => MyUtils.Lerp(source, destination, rate);

    /// <summary>Progress of the closing per second.</summary>
    protected abstract float RecoverSpeed(float precision);
}
