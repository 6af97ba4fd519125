/*
 * Shows the stored materials and handles selling, searching and buying room. Clicks send requests,
 * and VUIEvent_SetUIInfo acts on the answers: popup_stash changes its own contents and returns the
 * price or the takings, which the top bar then books with a matching sound. The chosen material is
 * kept in popup_stash and is cleared when the page moves. The dialog for more room closes before
 * its request is sent, so a refusal appears on the bare stash.
 */
namespace Zelko;

/// <summary>The stash, where materials are looked at, sold and searched for, and room for more is bought.</summary>
public partial class Scene_Stash : GoodsShopScene<BackEvent_SceneStash>
{
    public Popup_Stash popup_stash;

    protected override void OnStart()
    {
        Send(SceneStashEventType.VUIEvent_TopBar);
        Send(SceneStashEventType.VUIEvent_StashInfo);
    }

    void Send(SceneStashEventType type, int wparam = 0, int lparam = 0, int rparam = 0) =>
        Publish(new SendEvent_SceneStash(type, wparam, lparam, rparam));

    protected override void RequestGold(int gold) => Send(SceneStashEventType.VUIEvent_GoldToCrystal, gold);

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneStash answer)
    {
        switch (answer.name)
        {
            case SceneStashEventType.VUIEvent_TopBar when answer.info?.player_info is { } player:
                top_bar.SetAllValue(player);
                break;
            case SceneStashEventType.VUIEvent_StashInfo when answer.info?.stash_info is { } stash:
                popup_stash.SetInfo(stash, Node);
                break;
            // The condition covers both names, so the two cases for them below are reached only by
            // granted answers.
            case SceneStashEventType.VUIEvent_AddCapacity or SceneStashEventType.VUIEvent_GoldToCrystal when !answer.control_success:
                OnRefused(answer.false_type, answer.wparam);
                break;
            case SceneStashEventType.VUIEvent_AddCapacity:
                OnCapacityAdded(popup_stash.AddCapacity());
                break;
            case SceneStashEventType.VUIEvent_GoldToCrystal:
                DoGoldExchange();
                break;
            // A failed sale fits no case and leaves stash and bar as they are.
            case SceneStashEventType.VUIEvent_SellGoods when answer.control_success:
                OnSold(popup_stash.UpdateSellGoods());
                break;
            // Goes to DoSceneChange directly and not through OnSceneAnswer, so the check for a
            // running fade is made here. A second answer during the fade is ignored.
            case SceneStashEventType.VUIEvent_SearchGoodsDrop when !is_fade_out:
                DoSceneChange(0, "Scene_Map");
                break;
            case SceneStashEventType.VUIEvent_Back:
                OnSceneAnswer(answer.control_success, answer.wparam, Hub);
                break;
            case SceneStashEventType.VUIEvent_EnterGold:
                OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Gold");
                break;
        }
    }

    /// <summary>
    /// Takes the price that AddCapacity returned, so the bar is charged in the unit of that price.
    /// </summary>
    void OnCapacityAdded(VUIPriceInfo price)
    {
        top_bar.Pay(price);
        PlayTill(price);
    }

    void OnSold(VUIPriceInfo takings)
    {
        // The bar's own sound is switched off because PlayTill makes one right after.
        top_bar.AddGoldOrCrystal(takings, sfx_open_now: false);
        PlayTill(takings);
    }

    /// <summary>
    /// Gold, and any other unit that is not crystal, gets the sound of trade.
    /// </summary>
    void PlayTill(VUIPriceInfo price) => PlaySound(price.unit_type == UnitType.Crystal ? "UI_Crystal" : "UI_Trade");

    public void VUIEvent_ChooseGoods(VUIControl? control, int eventType)
    {
        if (eventType != VUIButtonSelect.CommandSelect)
            return;

        PlaySound("UI_Drag");
        // A control without a stash button gives null, which clears the choice just as a moving
        // page does.
        popup_stash.SetGoodsControl(control?.Node.Get<Btn_Select_Stash>());
    }

    public void VUIEvent_PageFrame(VUIControl? control, int eventType)
    {
        // The chosen material may be on the page that is moving away, so the choice is cleared and
        // a later search cannot use one that is out of sight.
        if (eventType == VUIPageFrameEx.CommandMove)
            popup_stash.SetGoodsControl(null);
    }

    public void VUIEvent_TurnPage(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            popup_stash.page_frame.Turn(control);
    }

    public void VUIEvent_SearchGoodsDrop(VUIControl? control, int eventType)
    {
        // Needs a chosen material. Its ID and quality go with the request, and the answer leads to
        // the map.
        if (Clicked(eventType) && popup_stash.ChosenGoods is { } goods)
            Send(SceneStashEventType.VUIEvent_SearchGoodsDrop, goods.id, (int)goods.quality);
    }

    public void VUIEvent_OpenCapacityAdd(VUIControl? control, int eventType)
    {
        // The close action is pushed only if the dialog really opened; otherwise there would be
        // one with nothing to close.
        if (Clicked(eventType) && popup_stash.ShowCapacityAdd())
            PushClose(VUIEvent_CloseCapacityAdd);
    }

    public void VUIEvent_CapacityAdd(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        // Close takes the dialog and its close action away together. The price is settled later,
        // in OnCapacityAdded, if the answer grants it.
        Close(popup_stash.go_capacity_add, VUIEvent_CloseCapacityAdd);
        Send(SceneStashEventType.VUIEvent_AddCapacity);
    }

    public void VUIEvent_CloseCapacityAdd(VUIControl? control, int eventType)
    {
        if (Clicked(eventType, CancelSound))
            Close(popup_stash.go_capacity_add, VUIEvent_CloseCapacityAdd);
    }

    public void VUIEvent_Back(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            Send(SceneStashEventType.VUIEvent_Back);
    }

    public void VUIEvent_Gold(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            Send(SceneStashEventType.VUIEvent_EnterGold);
    }
}
