namespace Zelko;

/// <summary>A fallen team mate's choice, without a time limit: revive or leave.</summary>
public class kwUIPanelReviveMutiply : HudPanel
{
    public kwUIButton m_Back;
    public kwUIButton m_Revive;

    public override void Show(bool show)
    {
        base.Show(show);
        if (!show)
            return;

        m_Back.Enable = true;
        m_Revive.Enable = true;
    }
}
