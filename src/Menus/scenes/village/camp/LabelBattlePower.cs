namespace Zelko;

/// <summary>Shows the hunter's power on the label of its node, with a bounce when it changes.</summary>
public class LabelBattlePower : Component
{
    const float BounceTime = 0.5f;
    const float BounceSize = 2;

    int m_nDelayValue;

    public int m_nValue { get; private set; }

    public void Set(int value, bool animate, float delay)
    {
        CancelAfter(nameof(ShowDelayed));
        m_nDelayValue = value;
        if (delay > 0)
            After(delay, nameof(ShowDelayed));
        else
            Go(value);
    }

    public void ShowDelayed() => Go(m_nDelayValue);

    public void Go(int value)
    {
        m_nValue = value;
        Node.Get<VUILabel>()!.Text = $"{value}";
        Tween.Scale(Node, BounceTime, Vector3.One, new(BounceSize), Ease.BounceIn);
    }
}
