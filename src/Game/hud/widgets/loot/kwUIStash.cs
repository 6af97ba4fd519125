namespace Zelko;

/// <summary>How full the stash is; its capacity turns red when nothing more fits.</summary>
public class kwUIStash : Component
{
    const float PopTime = 0.5f;
    const float PopScale = 2;

    public Sprite mIcon;
    public Label mValueCur;
    public Label mValueMax;
    Vector3 m_v3ValueCurScale;
    int m_nCur;
    int m_nMax;

    protected override void OnWake() => m_v3ValueCurScale = mValueCur.Node.LocalScale;

    public void SetCur(int count, bool animate)
    {
        m_nCur = count;
        ShowCount(mValueCur, count, animate);
    }

    public void SetMax(int count, bool animate)
    {
        m_nMax = count;
        ShowCount(mValueMax, count, animate);
    }

    void ShowCount(Label label, int count, bool animate)
    {
        label.Write($"{count}");
        mValueCur.Color = Colors.Yellow;
        mValueMax.Color = m_nCur < m_nMax ? Colors.Yellow : Colors.Red;
        if (animate)
            Tween.Scale(label.Node, PopTime, m_v3ValueCurScale, m_v3ValueCurScale * PopScale, Ease.BounceIn);
    }
}
