namespace Zelko;

/// <summary>A menu in which things are paid for: its top bar, and what it says when a balance falls short.</summary>
public abstract class ShopScene<TKind, TAnswer> : MenuScene<TKind, TAnswer> where TKind : struct, Enum where TAnswer : ShopAnswer<TKind>
{
    const string WhereCrystalsAre = "Missions and trophies pay in crystals.";

    public Top_Bar top_bar;
    public PopupCrystalNoEnough popup_crystal_no_enough;

    /// <summary>Takes a price that has been paid off the top bar, with the sound of its unit.</summary>
    public void Pay(VUIPriceInfo price)
    {
        top_bar.Pay(price);
        PlayTill(price.unit_type);
    }

    protected void PlayTill(UnitType unit) => PlaySound(unit == UnitType.Crystal ? "UI_Crystal" : "UI_Trade");

    /// <summary>Whether a deal was made; of a refusal the player is told.</summary>
    protected bool IsGranted(TAnswer answer)
    {
        if (!answer.control_success)
            OnRefused(answer.false_type, answer.wparam);
        return answer.control_success;
    }

    /// <summary>Opens the popup that fits the reason of a refusal, if there is one.</summary>
    protected virtual void OnRefused(BackEventFalseType reason, int missing)
    {
        if (reason == BackEventFalseType.NoCrystalEnough)
            ShowPopupCrystalNoEnough(missing);
    }

    public void ShowPopupCrystalNoEnough(int count)
    {
        Open(popup_crystal_no_enough, VUIEvent_CloseCrystalNoEnough);
        popup_crystal_no_enough.SetInfo($"you're {count} crystals short", $"Get more now?\n{WhereCrystalsAre}", count, "OK");
    }

    public void HidePopupCrystalNoEnough() => Close(popup_crystal_no_enough, VUIEvent_CloseCrystalNoEnough);

    public int GetCrystalNoEnoughCount() => popup_crystal_no_enough.GetCrystalNoEnoughCount();

    public void VUIEvent_CloseCrystalNoEnough(VUIControl? control, int eventType) =>
        OnClick(eventType, HidePopupCrystalNoEnough, CancelSound);
}
