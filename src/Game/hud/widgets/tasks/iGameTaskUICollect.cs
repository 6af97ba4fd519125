using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>One kind of thing to bring home: how many are there, and the life of the one being carried.</summary>
public class iGameTaskUICollect : iGameTaskUIBase
{
    const float AlarmTime = 0.6f;
    const float AlarmScale = 1.5f;

    static readonly Vector4 SoundColor = new(0.42f, 0.85f, 0.25f, 1), HurtColor = new(1, 0.25f, 0.15f, 1);

    /// <summary>Where to bring it; the life bar and its caption take this line's place.</summary>
    public Label m_Errand;

    public Label m_LifeCaption;

    public Sprite mBackground;
    public FilledSprite mSpritePrecents;
    public Sprite m_TargetIcon;
    public Label m_CurNum;
    public Label m_MaxNum;
    public Label m_Slash;
    public int m_nIndex;
    CTaskCollection? m_TaskCollect;
    Vector3 m_v3IconScale;
    float m_fAlarm;

    protected override void OnWake()
    {
        m_v3IconScale = m_TargetIcon.Node.LocalScale;
        m_fHeight = HeightFor(m_TargetIcon, m_CurNum, m_MaxNum);
        ShowLifeBar(false);
    }

    public void Initialize(CTaskBase? task, int index)
    {
        m_nIndex = index;
        Initialize(task);
    }

    public override void InitTask(CTaskBase? task)
    {
        m_TaskCollect = task as CTaskCollection;
        if (m_TaskCollect?.m_ltCollections.ElementAtOrDefault(m_nIndex) is not { } entry)
            return;

        SetCurNum(entry.nCurCount);
        SetMaxNum(entry.nMaxCount);
    }

    public override void UpdateTask(float deltaTime)
    {
        base.UpdateTask(deltaTime);
        if (m_fAlarm <= 0)
            return;

        m_fAlarm -= deltaTime / AlarmTime;
        ColorLife(Maths.Lerp(SoundColor, HurtColor, m_fAlarm));
    }

    /// <summary>Showing leaves the life bar alone: it belongs to the carried thing.</summary>
    public override void Show(bool show)
    {
        Log.Info("collect ui " + show);
        foreach (var widget in (ReadOnlySpan<Widget?>)[m_TargetIcon, m_CurNum, m_Slash, m_MaxNum])
            widget?.Node.SetActiveWithChildren(show);
        if (!show)
            ShowLifeBar(false);
    }

    public void SetCurNum(int count) => m_CurNum.Write($"{count}");

    public void SetMaxNum(int count) => m_MaxNum.Write($"{count}");

    /// <summary>A loss flashes, and the thing's picture jumps.</summary>
    public void SetPrecents(float fraction)
    {
        if (fraction < mSpritePrecents.Fill)
        {
            m_fAlarm = 1;
            ColorLife(HurtColor);
            Tween.Scale(m_TargetIcon.Node, AlarmTime, to: m_v3IconScale, from: m_v3IconScale * AlarmScale, Ease.Out);
        }
        mSpritePrecents.Fill = fraction;
    }

    void ColorLife(Vector4 color) => mSpritePrecents.Color = color with { W = mSpritePrecents.Alpha };

    public void SetIcon(string frame) => m_TargetIcon.Frame = frame;

    public void ShowLifeBar(bool show)
    {
        mBackground.Node.SetActiveWithChildren(show);
        mSpritePrecents.Node.SetActiveWithChildren(show);
        m_LifeCaption.Node.SetActiveWithChildren(show);
        m_Errand.Node.SetActiveWithChildren(!show);
        if (show)
            ColorLife(SoundColor);
    }

    public bool IsLifeBarShow() => mBackground is { Node.Active: true };
}
