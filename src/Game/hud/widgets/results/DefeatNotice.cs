namespace Zelko;

/// <summary>Tells why a hunt was lost. In the village's tour it stands alone, as such a hunt begins anew without a result.</summary>
public class DefeatNotice : HudPanel
{
    public Label Reason;
    public Label Advice;

    public void Tell(Defeat defeat) => (Reason.Text, Advice.Text) = (defeat.Reason, defeat.Advice);
}
