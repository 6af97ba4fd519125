/*
 * Sells packs of gold: a click on a pack puts up a waiting message and sends the pack's ID, and
 * OnResult takes the message down when the answer comes. A success updates the top bar, a lack of
 * crystals opens its own popup, and another failure shows a message that the player closes.
 * popup_message serves both for waiting and for failure, so it is hidden before it is used again.
 */
namespace Zelko;

/// <summary>The gold shop, which gives packs of gold for crystals.</summary>
public class Scene_Gold : ShopScene<BackEvent_SceneGold>
{
    public PopupMessage popup_message;

    protected override void OnStart()
    {
        Send(SceneGoldEventType.VUIEvent_TopBar);
        top_bar.SetBtnGoldShow(false);
    }

    void Send(SceneGoldEventType type, int wparam = 0) => Publish(new SendEvent_SceneGold(type, wparam, 0));

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneGold answer)
    {
        switch (answer.GetEventName())
        {
            case SceneGoldEventType.VUIEvent_TopBar when answer.GetEventInfo()?.player_info is { } player:
                top_bar.SetAllValue(player);
                break;
            case SceneGoldEventType.VUIEvent_GoldResult:
                OnResult(answer);
                break;
            case SceneGoldEventType.VUIEvent_Back:
                OnSceneAnswer(answer.GetControlSuccess(), answer.GetWparam(), Hub);
                break;
        }
    }

    void OnResult(BackEvent_SceneGold answer)
    {
        // The waiting message from VUIEvent_GoldBuy is still up, and must go whichever way the
        // purchase went.
        HideMessage();
        if (answer.GetControlSuccess() && answer.GetEventInfo()?.player_info is { } player)
        {
            // The answer carries the new total while the bar wants the gain: with 500 on the bar
            // and 1700 in the answer, 1200 is added. Crystals are set to their total directly.
            top_bar.AddGoldOrCrystal(UnitType.Gold, player.gold - top_bar.GetGoldValue(), sfx_open_now);
            top_bar.SetCrystalValue(player.crystal);
        }
        else if (answer.GetFalseType() == BackEventFalseType.NoCrystalEnough)
            ShowPopupCrystalNoEnough(answer.GetWparam());
        else
        {
            popup_message.ShowPopupYes("");
            PlaySound(ButtonSound);
            PushClose(VUIEvent_HidePopup);
        }
    }

    public void VUIEvent_GoldBuy(VUIControl? control, int eventType)
    {
        // The button sits directly under its pack, so the pack is looked up on the button's
        // parent.
        if (!Clicked(eventType) || control?.Node.Parent?.Get<GoldItem>() is not { } pack)
            return;

        // Unlike the failure message, this one pushes no close action. It stays until OnResult
        // hides it.
        popup_message.ShowPopupWaiting("");
        Send(SceneGoldEventType.VUIEvent_GoldBuy, pack.GetID());
    }

    public void VUIEvent_HidePopup(VUIControl? control, int eventType)
    {
        if (Clicked(eventType, CancelSound))
            HideMessage();
    }

    public void VUIEvent_Back(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            Send(SceneGoldEventType.VUIEvent_Back);
    }

    void HideMessage()
    {
        popup_message.Hide();
        DropClose(VUIEvent_HidePopup);
    }
}
