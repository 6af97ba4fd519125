namespace Zelko;

/// <summary>Counts a label from one number to another, with a tick whenever the figure changes.</summary>
public class kwUIHopNumber : Component
{
    Label? mLabel;
    float m_fFrom;
    float m_fTo;
    float m_fRateSpeed;
    float m_fRate;
    bool m_bHop;
    int m_nLastNumber;

    public bool isHop => m_bHop;

    protected override void OnWake() => mLabel = Node.GetBelow<Label>(inactiveToo: true);

    protected override void OnFrame()
    {
        if (mLabel == null || !m_bHop)
            return;

        m_fRate = float.IsFinite(m_fRateSpeed) ? m_fRate + m_fRateSpeed * Clock.Delta : 1;
        m_bHop = m_fRate < 1;
        int number = (int)MyUtils.Lerp(m_fFrom, m_fTo, m_fRate);
        mLabel.Write($"{number}");
        if (number == m_nLastNumber)
            return;

        m_nLastNumber = number;
        CUISound.GetInstance().Play("UI_Count_oneshot");
    }

    public void Go(float from, float to, float seconds)
    {
        m_fFrom = from;
        m_fTo = to;
        m_fRateSpeed = 1 / seconds;
        m_fRate = 0;
        m_bHop = true;
        m_nLastNumber = (int)from;
        mLabel?.Write($"{from}");
    }

    /// <summary>Jumps to the last number.</summary>
    public void Stop()
    {
        m_bHop = false;
        mLabel?.Write($"{m_fTo}");
    }
}
