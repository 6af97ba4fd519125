namespace Zelko;

/// <summary>How full the stash is; its capacity turns red when nothing more fits.</summary>
public class kwUIStash : Component
{
    const float PopTime = 0.5f;
    const float PopScale = 2;

    static readonly Vector4 Yellow = new(1, 235f / 255, 4f / 255, 1);
    static readonly Vector4 Red = new(1, 0, 0, 1);

    public Sprite? mIcon;
    public Label? mValueCur;
    public Label? mValueMax;
    Vector3 m_v3ValueCurScale;
    int m_nCur;
    int m_nMax;

    protected override void OnWake() => m_v3ValueCurScale = mValueCur?.Node.LocalScale ?? Vector3.One;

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

    void ShowCount(Label? label, int count, bool animate)
    {
        if (label is null)
            return;

        label.Write($"{count}");
        mValueCur?.Color = Yellow;
        mValueMax?.Color = m_nCur < m_nMax ? Yellow : Red;
        if (animate)
            Tween.Scale(label.Node, PopTime, m_v3ValueCurScale, m_v3ValueCurScale * PopScale, Ease.BounceIn);
    }
}
