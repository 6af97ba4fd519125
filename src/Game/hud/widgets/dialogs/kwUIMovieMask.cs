namespace Zelko;

/// <summary>The two cinema bars that slide in for a cut-scene.</summary>
public class kwUIMovieMask : Component
{
    public float fWidthRate;
    public float fHeightRate;
    public float fTime;

    /// <summary>The bar that comes up from below the screen.</summary>
    public Sprite mMaskUp;

    /// <summary>The bar that comes down from above it.</summary>
    public Sprite mMaskDown;

    Anchor? mAnchor;
    bool m_bInProcess;
    bool m_bFinishHide;
    Vector2 m_v2SrcUp;
    Vector2 m_v2DstUp;
    Vector2 m_v2SrcDown;
    Vector2 m_v2DstDown;
    float m_fSpeed;
    float m_fRate;

    protected override void OnWake()
    {
        mAnchor = Node.GetAbove<Anchor>();
        mMaskUp.Pivot = Pivot.Bottom;
        mMaskDown.Pivot = Pivot.Top;
        Node.SetActiveWithChildren(false);
    }

    protected override void OnFrame()
    {
        if (!m_bInProcess)
            return;

        m_fRate += m_fSpeed * Clock.Delta;
        PlaceBars();
        if (m_fRate < 1)
            return;

        m_bInProcess = false;
        if (m_bFinishHide)
            Node.SetActiveWithChildren(false);
    }

    public void MoveIn(bool hideAtEnd)
    {
        Log.Info($"movie bars {Screen.Width * fWidthRate} {Screen.Height * fHeightRate} {HudScreen.ScaleOf(mAnchor)}");
        Slide(inward: true, hideAtEnd);
    }

    public void MoveOut(bool hideAtEnd) => Slide(inward: false, hideAtEnd);

    void Slide(bool inward, bool hideAtEnd)
    {
        var screen = Screen.Size / HudScreen.ScaleOf(mAnchor);
        var bar = new Vector3(screen.X * fWidthRate, screen.Y * fHeightRate, 1);
        var inside = new Vector2(0, -screen.Y / 2);
        var outside = inside - new Vector2(0, bar.Y);
        mMaskUp.Node.LocalScale = bar;
        mMaskDown.Node.LocalScale = bar;
        (m_v2SrcUp, m_v2DstUp) = inward ? (outside, inside) : (inside, outside);
        (m_v2SrcDown, m_v2DstDown) = (-m_v2SrcUp, -m_v2DstUp);
        m_bInProcess = true;
        m_bFinishHide = hideAtEnd;
        m_fSpeed = 1 / fTime;
        m_fRate = 0;
        PlaceBars();
        Node.SetActiveWithChildren(true);
    }

    void PlaceBars()
    {
        mMaskUp.Node.PlaceAt(0, Maths.Lerp(m_v2SrcUp, m_v2DstUp, m_fRate).Y);
        mMaskDown.Node.PlaceAt(0, Maths.Lerp(m_v2SrcDown, m_v2DstDown, m_fRate).Y);
    }
}
