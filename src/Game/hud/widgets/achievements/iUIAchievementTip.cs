namespace Zelko;

/// <summary>The card that unfolds with the name of an achievement and lights the star just earned.</summary>
public class iUIAchievementTip : Component
{
    enum kState
    {
        None,
        SlashIn,
        TextIn,
        StarIn,
        StarAnim,
        Hold,
        SlashOut,
        End,
    }

    const float Beat = 0.2f;
    const float HoldTime = 1;
    const float SlashOutTime = 0.5f;

    public iUIAchievementStar mUIAchievementStar;
    public Label mLabel;
    public Sprite mBackGround;
    kState m_State;
    float m_fTime;
    float m_fTimeCount;
    bool m_bActive;
    int m_nStarCount;
    int m_nStar;
    Vector3 m_v3CardScale;
    Vector3 m_v3LabelScale;

    public bool isActive => m_bActive;

    protected override void OnWake()
    {
        (m_v3CardScale, m_v3LabelScale) = (mBackGround.Node.LocalScale, mLabel.Node.LocalScale);
        Node.SetActiveWithChildren(false);
    }

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        m_fTimeCount += Clock.Delta;
        if (m_fTimeCount < m_fTime)
            return;

        switch (m_State)
        {
            case kState.SlashIn: BringText(); break;
            case kState.TextIn: BringStars(); break;
            case kState.StarIn: ChangeState(kState.StarAnim, Beat); break;
            case kState.StarAnim: LightNextStar(); break;
            case kState.Hold: ChangeState(kState.SlashOut, SlashOutTime); break;
            case kState.SlashOut: FoldBanner(); break;
            case kState.End: Finish(); break;
        }
    }

    /// <summary>Starts the toast, from the beginning if one is running.</summary>
    public void ShowTip(string text, int stars)
    {
        m_bActive = true;
        Node.SetActiveWithChildren(false);
        Node.Active = true;
        m_nStar = stars;
        m_nStarCount = Math.Max(0, stars - 1);
        mLabel.Text = text;
        Unfold(mBackGround.Node, m_v3CardScale);
        ChangeState(kState.SlashIn, Beat);
    }

    void BringText()
    {
        Unfold(mLabel.Node, m_v3LabelScale);
        ChangeState(kState.TextIn, Beat);
    }

    void BringStars()
    {
        Unfold(mUIAchievementStar.Node, Vector3.One);
        mUIAchievementStar.Initialize(m_nStarCount);
        ChangeState(kState.StarIn, Beat);
    }

    void LightNextStar()
    {
        if (m_nStarCount >= m_nStar)
        {
            ChangeState(kState.Hold, HoldTime);
            return;
        }

        mUIAchievementStar.SetStar(++m_nStarCount);
        CUISound.GetInstance().Play("UI_Levelup");
        ChangeState(kState.StarAnim, Beat);
    }

    void FoldBanner()
    {
        mUIAchievementStar.Node.SetActiveWithChildren(false);
        mLabel.Node.SetActiveWithChildren(false);
        Tween.Scale(mBackGround.Node, Beat, to: Vector3.Zero, from: m_v3CardScale, Ease.Out);
        ChangeState(kState.End, Beat);
    }

    void Finish()
    {
        Node.SetActiveWithChildren(false);
        m_bActive = false;
        ChangeState(kState.None, 0);
    }

    static void Unfold(SceneNode part, Vector3 scale)
    {
        part.SetActiveWithChildren(true);
        Tween.Scale(part, Beat, to: scale, from: Vector3.Zero, Ease.In);
    }

    void ChangeState(kState state, float seconds)
    {
        m_State = state;
        m_fTime = seconds;
        m_fTimeCount = 0;
    }
}
