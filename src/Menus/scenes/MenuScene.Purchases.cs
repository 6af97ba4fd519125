using System.Diagnostics.CodeAnalysis;

namespace Zelko;

// Paying: the balances on show, what is offered when one falls short, and what follows a purchase. Of the parts that may be null,
// a layout builds those that its menu uses.
public abstract partial class MenuScene
{
    const string WhereCrystalsAre = "Missions and trophies pay in crystals.";

    /// <summary>Only the title has none, since it knows no player yet.</summary>
    [AllowNull]
    public Top_Bar top_bar;

    /// <summary>For a menu that takes crystals.</summary>
    [AllowNull]
    public PopupCrystalNoEnough popup_crystal_no_enough;

    /// <summary>For a menu that takes gold; what it offers may need more crystals than there are.</summary>
    [AllowNull]
    public PopupGoldToCrystal popup_gold_to_crystal;

    /// <summary>For a menu that sells what must be packed.</summary>
    [AllowNull]
    public PopupGoEquip popup_go_equip;

    /// <summary>Takes a price that has been paid off the top bar, with the sound of its unit.</summary>
    public void Pay(VUIPriceInfo price)
    {
        top_bar.Pay(price);
        PlayTill(price.unit_type);
    }

    protected void PlayTill(UnitType unit) => PlaySound(Till.SoundOf(unit));

    /// <summary>Lets the menu's view book and announce a purchase that was granted.</summary>
    /// <param name="steps">The steps of the tutorial that wait for this purchase.</param>
    protected void OnPurchase(Action book, params ReadOnlySpan<NewHelpState> steps)
    {
        book();
        OnAnnounced();

        // The step is done now, and not when the announcement is closed: a player who quits there must not pay twice.
        if (steps.Contains(HelpStep))
            Mapping.NextNewHelpState();
    }

    /// <summary>When a balance fell short, the player hears it and is offered what is missing.</summary>
    protected void OnRefused(BackEventFalseType reason, int missing)
    {
        if (reason is not (BackEventFalseType.NoCrystalEnough or BackEventFalseType.NoGoldEnough))
            return;

        PlaySound(Till.RefusalSound);
        if (reason == BackEventFalseType.NoCrystalEnough)
            ShowPopupCrystalNoEnough(missing);
        else
            ShowPopupGoldToCrystal(missing, Mapping.GetGoldToCrystalFunc()?.Invoke(missing) ?? 0);
    }

    public void ShowPopupCrystalNoEnough(int count)
    {
        Open(popup_crystal_no_enough, VUIEvent_CloseCrystalNoEnough);
        popup_crystal_no_enough.SetInfo($"you're {count} crystals short", $"Get more now?\n{WhereCrystalsAre}", count, "OK");
    }

    public void HidePopupCrystalNoEnough() => Close(popup_crystal_no_enough, VUIEvent_CloseCrystalNoEnough);

    public int GetCrystalNoEnoughCount() => popup_crystal_no_enough.GetCrystalNoEnoughCount();

    public void ShowPopupGoldToCrystal(int gold, int crystals)
    {
        Open(popup_gold_to_crystal, VUIEvent_CloseGoldToCrystal);
        popup_gold_to_crystal.SetInfo("You need more gold", $"Buy the missing {gold} Gold?", gold, crystals, UnitType.Crystal);
    }

    public void HidePopupGoldToCrystal() => Close(popup_gold_to_crystal, VUIEvent_CloseGoldToCrystal);

    /// <summary>Asks for gold in exchange for crystals; when it is granted, the scene calls <see cref="DoGoldExchange"/>.</summary>
    protected virtual void RequestGold(int gold) { }

    /// <summary>Books the exchange that was offered last on the top bar.</summary>
    public void DoGoldExchange()
    {
        top_bar.SetCrystalValue(top_bar.GetCrystalValue() - popup_gold_to_crystal.GetCrystalExchangeCount());
        top_bar.AddGoldOrCrystal(UnitType.Gold, popup_gold_to_crystal.GetGoldExchangeCount(), sfx_open_now);
    }

    /// <summary>Offers the way to the camp with what was bought.</summary>
    public void ShowGoEquip() => Open(popup_go_equip, VUIEvent_CloseGoEquip);

    public void HideGoEquip() => Close(popup_go_equip, VUIEvent_CloseGoEquip);

    /// <summary>Asks for the way to the camp.</summary>
    protected virtual void RequestCamp() { }

    public void VUIEvent_CloseCrystalNoEnough(VUIControl? control, int eventType) =>
        OnClick(eventType, HidePopupCrystalNoEnough, CancelSound);

    public void VUIEvent_BtnGoldToCrystal(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        RequestGold(popup_gold_to_crystal.GetGoldExchangeCount());
        HidePopupGoldToCrystal();
    }

    public void VUIEvent_CloseGoldToCrystal(VUIControl? control, int eventType) => OnClick(eventType, HidePopupGoldToCrystal, CancelSound);

    public void VUIEvent_ClickGoEquip(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        RequestCamp();
        HideGoEquip();
    }

    public void VUIEvent_CloseGoEquip(VUIControl? control, int eventType) => OnClick(eventType, HideGoEquip, CancelSound);
}
