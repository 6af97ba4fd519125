/*
 * Sells the offers of a carousel: turning it changes the item shown, and the buy button sends that
 * item's ID. Answers return to VUIEvent_SetUIInfo, where a granted purchase shows an announcement
 * and pushes its close action. Closing the announcement brings up the offer to go and equip the
 * thing, and RequestCamp then reads the current item again to tell the camp which slot to open.
 * The current item in popup_blackmarket therefore has to stay the same from the purchase until
 * then.
 */
using Kind = Zelko.VUIEvent.SceneBlackMarketEventType;

namespace Zelko;

/// <summary>The black market, which sells a few things outright, each for a limited time.</summary>
public class Scene_BlackMarket : GoodsShopScene<BackEvent_SceneBlackMarket>
{
    public PopupBlackMarket popup_blackmarket;

    protected override void OnStart()
    {
        Send(Kind.VUIEvent_TopBar);
        Send(Kind.VUIEvent_GoodsInfo);
    }

    void Send(Kind kind, int wparam = 0) => Publish(new SendEvent_SceneBlackMarket(kind, wparam));

    /// <summary>
    /// The answer comes back under the same name, and DoGoldExchange carries the exchange out if it
    /// is granted.
    /// </summary>
    protected override void RequestGold(int gold) => Send(Kind.VUIEvent_GoldToCrystal, gold);

    protected override void RequestCamp()
    {
        // Sends nothing when there is no current item, or when its type belongs to no slot in the
        // camp.
        if (popup_blackmarket.GetNowItem()?.m_WeaponType.Slot() is { } slot and not PopupType.None)
            Send(Kind.VUIEvent_EnterGoEquip, (int)slot);
    }

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneBlackMarket answer)
    {
        switch (answer.name)
        {
            case Kind.VUIEvent_TopBar when answer.info?.player_info is { } player: popup_blackmarket.SetTopBarInfo(player); break;
            case Kind.VUIEvent_GoodsInfo when answer.info?.blackmarket_info is { } market: popup_blackmarket.SetGoodsInfo(market); break;
            // When IsGranted says no, the answer fits none of the cases below either, so no
            // announcement opens and no close action is pushed.
            case Kind.VUIEvent_ClickBtnBuy when IsGranted(answer):
                popup_blackmarket.OnBuyItem();
                PushClose(VUIEvent_HideUnlockBlink);
                break;
            case Kind.VUIEvent_GoldToCrystal when IsGranted(answer): DoGoldExchange(); break;
            case Kind.VUIEvent_Back: OnSceneAnswer(answer.control_success, answer.wparam, Hub); break;
            case Kind.VUIEvent_EnterGold: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Gold"); break;
            case Kind.VUIEvent_EnterGoEquip: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Equip"); break;
        }
    }

    public void VUIEvent_MoveScreen(VUIControl? control, int eventType, float wparam, float lparam)
    {
        // Other events of the control are ignored; the two values of a move go to the role as its
        // rotation.
        if (eventType == VUIMove.CommandMove)
            popup_blackmarket.SetRoleRotation(wparam, lparam);
    }

    public void VUIEvent_ChangeGoodsItem(VUIControl? control, int eventType)
    {
        // Goes on only for a change of the list that ends on a tile with an offer. A list without
        // a current item leaves the shown offer as it is.
        if (eventType != VUISnappingList.CommandChange
            || (control as VUISnappingList)?.GetNowItem()?.Get<BlackMarketItem>() is not { } tile)
            return;

        PlaySound("UI_Drag");
        popup_blackmarket.ChangeNowItemInfo(tile.GetInfo().m_nBlackMarketID);
    }

    public void VUIEvent_ClickBtnBuy(VUIControl? control, int eventType)
    {
        // Without a current offer there is nothing to buy. The ID is sent alone, and the result
        // comes back as an answer with the same name.
        if (!Clicked(eventType) || popup_blackmarket.GetNowItem() is not { } offer)
            return;

        // Else a carousel that is still gliding would send the player to the camp with another offer.
        popup_blackmarket.scrolllist_blackmarket.scrolllist.Settle();
        Send(Kind.VUIEvent_ClickBtnBuy, offer.m_nBlackMarketID);
    }

    public void VUIEvent_HideUnlockBlink(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType, CancelSound))
            return;

        // The announcement goes first, together with its close action, and only then does the way
        // to the camp appear in its place.
        DropClose(VUIEvent_HideUnlockBlink);
        popup_blackmarket.CloseUnlockBlink();
        ShowGoEquip();
    }

    public void VUIEvent_Back(VUIControl? control, int eventType) => OnClick(eventType, () => Send(Kind.VUIEvent_Back));

    public void VUIEvent_Gold(VUIControl? control, int eventType) => OnClick(eventType, () => Send(Kind.VUIEvent_EnterGold));
}
