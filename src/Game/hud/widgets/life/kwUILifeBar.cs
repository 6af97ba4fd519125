namespace Zelko;

/// <summary>A bar of two layers: a loss leaves a pale trail that shrinks, a gain shows its goal and grows into it.</summary>
public class kwUILifeBar : Component
{
    public float fProcessSpeed = 10;

    /// <summary>A loss shows at once, without a trail.</summary>
    public bool isMinusOffProc;

    public FilledSprite LifeBarDeep;
    public FilledSprite LifeBarShallow;
    bool m_bInProcess;
    float m_fSrcValue;
    float m_fDstValue;
    float m_fCurValue;
    bool m_bInit;

    bool IsFalling => m_fSrcValue > m_fDstValue;

    protected override void OnWake()
    {
        m_fDstValue = LifeBarDeep.Fill;
        Settle();
    }

    protected override void OnFrame()
    {
        if (!m_bInProcess)
            return;

        float step = fProcessSpeed * Clock.Delta;
        if (step >= MathF.Abs(m_fDstValue - m_fCurValue))
        {
            Settle();
            return;
        }

        m_fCurValue += IsFalling ? -step : step;
        ShowProcess();
    }

    public void InitValue(float fraction)
    {
        m_bInit = true;
        m_fDstValue = fraction;
        LifeBarShallow.Fill = fraction;
        Settle();
    }

    /// <summary>Moves to a new value in one second.</summary>
    public void SetValue(float fraction)
    {
        if (!Node.Active || (m_bInit && fraction == m_fDstValue))
            return;
        if (!m_bInit || (isMinusOffProc && fraction < m_fCurValue))
        {
            InitValue(fraction);
            return;
        }

        m_fSrcValue = m_fCurValue;
        m_fDstValue = fraction;
        fProcessSpeed = MathF.Abs(fraction - m_fSrcValue);
        m_bInProcess = true;
        ShowProcess();
    }

    public float GetValue() => m_fCurValue;

    public void SetColor(Vector4 color) => LifeBarDeep.Color = color;

    public void SetColorShallow(Vector4 color) => LifeBarShallow.Color = color;

    public void SetColorBK(Vector4 color) => SetColorShallow(color);

    public void Show(bool show) => Node.SetActiveWithChildren(show);

    void ShowProcess()
    {
        LifeBarDeep.Fill = MathF.Min(m_fCurValue, m_fDstValue);
        LifeBarShallow.Fill = MathF.Max(m_fCurValue, m_fDstValue);
        LifeBarShallow.Enabled = true;
    }

    void Settle()
    {
        m_bInProcess = false;
        m_fCurValue = m_fDstValue;
        LifeBarDeep.Fill = m_fDstValue;
        LifeBarShallow.Enabled = false;
    }
}
