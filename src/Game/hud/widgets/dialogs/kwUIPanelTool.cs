namespace Zelko;

/// <summary>A bar of cells that slides in, and out again when it has not been clicked for a while.</summary>
public class kwUIPanelTool : kwUICellPanel
{
    const float SlideTime = 0.5f;

    static readonly Vector3 Inside = new(0, 27, 0);
    static readonly Vector3 Outside = new(0, -10, 0);

    public float fRemainTime = 2;
    bool m_bMoveIn;
    float m_fTimeCount;
    HitBox?[] m_arrCollider = [];

    public bool IsMoveIn => m_bMoveIn;

    protected override void OnWake()
    {
        base.OnWake();
        m_arrCollider = [.. m_arrCell.Select(cell => cell.Node.Get<HitBox>())];
        SetMovedIn(false);
        RegisterOnClickCell(RemainTime);
    }

    protected override void OnStart() => MoveOut();

    protected override void OnFrame()
    {
        if (!m_bMoveIn)
            return;

        m_fTimeCount += Clock.Delta;
        if (m_fTimeCount >= fRemainTime)
            MoveOut();
    }

    public void MoveIn()
    {
        SetMovedIn(true);
        Tween.Position(Node, SlideTime, Inside, ease: Ease.BounceIn);
    }

    public void MoveOut()
    {
        SetMovedIn(false);
        Tween.Position(Node, SlideTime, Outside, ease: Ease.Out);
    }

    /// <summary>Keeps the bar in for another while.</summary>
    public void RemainTime(int cellIndex) => m_fTimeCount = 0;

    void SetMovedIn(bool movedIn)
    {
        m_bMoveIn = movedIn;
        m_fTimeCount = 0;
        foreach (var hitBox in m_arrCollider)
            hitBox?.Enabled = movedIn;
    }
}
