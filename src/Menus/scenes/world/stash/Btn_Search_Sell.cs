namespace Zelko;

/// <summary>Lies on the button that sells or searches, which is grey while there is nothing for it to do.</summary>
public class Btn_Search_Sell : Component
{
    public void SetStateNormal() => SetEnabled(true);

    public void SetStateDisable() => SetEnabled(false);

    public void SetEnabled(bool enabled) => Node.Get<VUIButtonClick>()?.Disable(!enabled);
}
