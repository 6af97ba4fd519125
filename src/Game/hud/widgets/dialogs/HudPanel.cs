namespace Zelko;

/// <summary>A panel or dialog that starts hidden and appears in the middle of its anchor.</summary>
public abstract class HudPanel : Component
{
    public bool m_bShow { get; private set; }

    protected override void OnWake() => Show(false);

    public virtual void Show(bool show)
    {
        m_bShow = show;
        Node.ShowPanel(show);
    }
}
