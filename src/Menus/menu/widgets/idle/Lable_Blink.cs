namespace Zelko;

/// <summary>Lets the label of its node pulse without ever quite vanishing.</summary>
public class Lable_Blink : Component
{
    const float Pace = 5;

    float blink_time;
    VUILabel? m_label;

    protected override void OnWake() => m_label = Node.Get<VUILabel>();

    protected override void OnFrame()
    {
        if (m_label == null)
            return;

        blink_time += Clock.Delta;
        float alpha = MathF.Max(MathF.Sin(Pace * blink_time) + 1, 0.2f) / 2;
        m_label.color = m_label.color with { W = alpha };
        m_label.colorBK = m_label.colorBK with { W = alpha };
    }
}
