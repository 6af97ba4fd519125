namespace Zelko;

/// <summary>The warning that an armoured monster must be fought with the blade, whose picture it shows.</summary>
public class kwUIBlackWarning : Component
{
    public Label[] m_arrLabel = [];
    public Sprite m_Icon;

    protected override void OnWake() => Show(false);

    public void Show(bool show) => Node.SetActiveWithChildren(show);

    public void SetIcon(string icon) => m_Icon.ShowIcon(IconAtlas.Weapon, icon);
}
