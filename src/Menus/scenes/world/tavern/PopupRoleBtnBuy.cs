namespace Zelko;

/// <summary>The button that unlocks or buys the chosen hunter.</summary>
public class PopupRoleBtnBuy : ActionButton
{
    public enum PopupRoleBuyState { State_Unlock, State_Buy, State_Disable }

    PopupRoleBuyState btn_state;

    public PopupRoleBuyState GetState() => btn_state;

    public void SetStateUnlock() => Offer(PopupRoleBuyState.State_Unlock, "UNLOCK");

    public void SetStateBuy() => Offer(PopupRoleBuyState.State_Buy, "BUY");

    public void SetStateDisable()
    {
        btn_state = PopupRoleBuyState.State_Disable;
        Decline("IN YOUR CAMP");
    }

    void Offer(PopupRoleBuyState state, string caption)
    {
        btn_state = state;
        Offer(caption);
    }
}
