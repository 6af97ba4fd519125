namespace Zelko;

/// <summary>The button that unlocks, teaches or raises the chosen skill.</summary>
public class Btn_BuySkill : ActionButton
{
    public enum StateButtonSkill { State_Unlock, State_Learn, State_Update, State_Disable }

    StateButtonSkill state_btnskill;

    public StateButtonSkill GetStateBtnSkill() => state_btnskill;

    public void SetStateUnlock() => Offer(StateButtonSkill.State_Unlock, "UNLOCK");

    public void SetStateBuy() => Offer(StateButtonSkill.State_Learn, "LEARN");

    public void SetStateUpdate() => Offer(StateButtonSkill.State_Update, "UPGRADE");

    public void SetStateDisable() => SetStateDisable("MASTERED");

    public void SetStateDisable(string reason)
    {
        state_btnskill = StateButtonSkill.State_Disable;
        Decline(reason);
    }

    void Offer(StateButtonSkill state, string caption)
    {
        state_btnskill = state;
        Offer(caption);
    }
}
