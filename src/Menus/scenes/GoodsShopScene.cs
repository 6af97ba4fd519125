namespace Zelko;

/// <summary>A shop that takes gold as well: it offers what is missing for crystals, and the way to the camp with what was bought.</summary>
public abstract class GoodsShopScene<TKind, TAnswer> : ShopScene<TKind, TAnswer>
    where TKind : struct, Enum where TAnswer : ShopAnswer<TKind>
{
    public PopupGoldToCrystal popup_gold_to_crystal;

    /// <summary>The stash sells nothing that could be worn.</summary>
    public PopupGoEquip? popup_go_equip;

    protected override void OnRefused(BackEventFalseType reason, int missing)
    {
        if (reason == BackEventFalseType.NoGoldEnough)
            ShowPopupGoldToCrystal(missing, Mapping.GetGoldToCrystalFunc()?.Invoke(missing) ?? 0);
        else
            base.OnRefused(reason, missing);
    }

    /// <summary>Asks for gold in exchange for crystals; when it is granted, the scene calls <see cref="DoGoldExchange"/>.</summary>
    protected abstract void RequestGold(int gold);

    /// <summary>Asks for the way to the camp.</summary>
    protected virtual void RequestCamp() { }

    public void ShowPopupGoldToCrystal(int gold, int crystals)
    {
        Open(popup_gold_to_crystal, VUIEvent_CloseGoldToCrystal);
        popup_gold_to_crystal.SetInfo("You need more gold", $"Buy the missing {gold} Gold?", gold, crystals, UnitType.Crystal);
    }

    public void HidePopupGoldToCrystal() => Close(popup_gold_to_crystal, VUIEvent_CloseGoldToCrystal);

    /// <summary>Books the exchange that was offered last on the top bar.</summary>
    public void DoGoldExchange()
    {
        top_bar.SetCrystalValue(top_bar.GetCrystalValue() - popup_gold_to_crystal.GetCrystalExchangeCount());
        top_bar.AddGoldOrCrystal(UnitType.Gold, popup_gold_to_crystal.GetGoldExchangeCount(), sfx_open_now);
    }

    /// <summary>Lets the shop's view book and announce a purchase, if it was granted.</summary>
    /// <param name="steps">The steps of the tutorial that wait for this purchase.</param>
    protected void OnPurchase(TAnswer answer, Action book, params ReadOnlySpan<NewHelpState> steps)
    {
        if (!IsGranted(answer))
            return;

        book();
        OnAnnounced();

        // The step is done now, and not when the announcement is closed: a player who quits there must not pay twice.
        if (steps.Contains(HelpStep))
            Mapping.NextNewHelpState();
    }

    public void ShowGoEquip()
    {
        if (popup_go_equip != null)
            Open(popup_go_equip, VUIEvent_CloseGoEquip);
    }

    public void HideGoEquip()
    {
        if (popup_go_equip != null)
            Close(popup_go_equip, VUIEvent_CloseGoEquip);
    }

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
