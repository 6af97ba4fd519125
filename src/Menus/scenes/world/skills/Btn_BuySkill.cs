namespace Zelko;

/// <summary>The button that unlocks, teaches or raises the chosen skill.</summary>
public class Btn_BuySkill : ActionButton
{
    public enum StateButtonSkill { State_Unlock, State_Learn, State_Update, State_Disable }

    StateButtonSkill state_btnskill;

    public StateButtonSkill GetStateBtnSkill() => state_btnskill;

    public void SetStateUnlock() => SetState(StateButtonSkill.State_Unlock, "UNLOCK");

    public void SetStateBuy() => SetState(StateButtonSkill.State_Learn, "LEARN");

    public void SetStateUpdate() => SetState(StateButtonSkill.State_Update, "UPGRADE");

    public void SetStateDisable() => SetState(StateButtonSkill.State_Disable, "");

    void SetState(StateButtonSkill state, string caption)
    {
        state_btnskill = state;
        Offer(caption);
    }
}
