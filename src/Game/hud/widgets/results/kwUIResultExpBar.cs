namespace Zelko;

/// <summary>An experience bar that runs through as many levels as were gained or lost.</summary>
public class kwUIResultExpBar : Component
{
    /// <summary>More levels than these take no longer. A hunter who catches up may gain thirty, and a party waits for the bars.</summary>
    const float UnhurriedLevels = 4;

    /// <summary>Lengths of the bar per second.</summary>
    public float m_fAnimationSpeed = 1;

    public FilledSprite m_ExpBar;
    public Label m_Label;
    bool m_bInAnimation;
    bool m_bIncrease;
    int m_nAnimationCount;
    float m_fHurry = 1;
    float m_fCurValue;
    float m_fDstValue;
    int m_nLevel;

    public float BarValue
    {
        get => m_fCurValue;
        set
        {
            m_fCurValue = value;
            m_ExpBar.Fill = value;
        }
    }

    public int Level
    {
        get => m_nLevel;
        set
        {
            m_nLevel = value;
            m_Label.Write($"{value}");
        }
    }

    protected override void OnFrame()
    {
        if (!m_bInAnimation)
            return;

        int direction = m_bIncrease ? 1 : -1;
        float end = m_bIncrease ? 1 : 0;
        float goal = m_nAnimationCount > 0 ? end : m_fDstValue;
        BarValue += direction * m_fAnimationSpeed * m_fHurry * Clock.Delta;
        if ((goal - BarValue) * direction > 0)
            return;

        if (m_nAnimationCount == 0)
        {
            BarValue = m_fDstValue;
            m_bInAnimation = false;
            return;
        }

        m_nAnimationCount--;
        BarValue = 1 - end;
        Level += direction;
    }

    public void SetAnimation(float fraction, int level)
    {
        m_bInAnimation = true;
        m_bIncrease = level == m_nLevel ? fraction >= m_fCurValue : level > m_nLevel;
        m_nAnimationCount = Math.Abs(level - m_nLevel);
        m_fHurry = Math.Max(m_nAnimationCount / UnhurriedLevels, 1);
        m_fDstValue = fraction;
    }

    /// <summary>Shows the standing before the battle and runs to the one after it.</summary>
    public void Play(int oldLevel, float oldFraction, int newLevel, float newFraction)
    {
        m_bInAnimation = false;
        BarValue = oldFraction;
        Level = oldLevel;
        if (oldLevel != newLevel || oldFraction != newFraction)
            SetAnimation(newFraction, newLevel);
    }

    public bool IsAnim() => m_bInAnimation;

    public void Show(bool show) => Node.SetActiveWithChildren(show);
}
