using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>One kind of thing to bring home: how many are there, and the life of the one being carried.</summary>
public class iGameTaskUICollect : iGameTaskUIBase
{
    public Sprite mBackground;
    public FilledSprite mSpritePrecents;
    public Sprite m_TargetIcon;
    public Label m_CurNum;
    public Label m_MaxNum;
    public Label m_Slash;
    public int m_nIndex;
    CTaskCollection? m_TaskCollect;

    protected override void OnWake()
    {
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

    public void SetPrecents(float fraction) => mSpritePrecents.Fill = fraction;

    public void SetIcon(string frame) => m_TargetIcon.Frame = frame;

    public void ShowLifeBar(bool show)
    {
        mBackground.Node.SetActiveWithChildren(show);
        mSpritePrecents.Node.SetActiveWithChildren(show);
    }

    public bool IsLifeBarShow() => mBackground is { Node.Active: true };
}
