namespace Zelko;

/// <summary>Tells why a hunt was lost. In the village's tour it stands alone, as such a hunt begins anew without a result.</summary>
public class DefeatNotice : HudPanel
{
    public Label m_Reason;
    public Label m_Advice;

    public void Tell(Defeat defeat) => (m_Reason.Text, m_Advice.Text) = (defeat.Reason, defeat.Advice);
}
