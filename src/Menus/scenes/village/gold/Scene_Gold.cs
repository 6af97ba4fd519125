/*
 * Sells gold packs through requests and answers. A click on a pack's button puts up the waiting
 * popup and sends the pack's id. The answer comes through OnAnswer to OnResult, which closes that
 * popup and then either brings the top bar up to date or opens the popup again for a failure.
 */
using Event = Zelko.VUIEvent.SceneGoldEventType;

namespace Zelko;

/// <summary>The gold shop, which gives packs of gold for crystals.</summary>
public class Scene_Gold : MenuScene<Event, BackEvent_SceneGold>
{
    public PopupMessage popup_message;

    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        top_bar.SetBtnGoldShow(false);
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneGold(type, wparam, lparam));

    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneGold answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_GoldResult: OnResult(answer); break;
        }
    }

    void OnResult(BackEvent_SceneGold answer)
    {
        // Comes first whatever the outcome, since the waiting popup of VUIEvent_GoldBuy is still
        // up.
        Close(popup_message, VUIEvent_HidePopup);
        if (answer.control_success && answer.info?.player_info is { } player)
        {
            // The bar takes an amount to add, so the new total is turned into a difference: with
            // 500 shown and 1500 in the answer, 1000 is added.
            top_bar.AddGoldOrCrystal(UnitType.Gold, player.gold - top_bar.GetGoldValue(), sfx_open_now);
            top_bar.SetCrystalValue(player.crystal);
        }
        else if (answer.false_type != BackEventFalseType.NoCrystalEnough)
        {
            // A lack of crystals does not get here; for it the waiting popup is just closed.
            PlaySound(ButtonSound);
            Open(popup_message, "", VUIEvent_HidePopup);
        }
    }

    public void VUIEvent_GoldBuy(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType) || control?.Node.Parent?.Get<GoldItem>() is not { } pack)
            return;

        popup_message.ShowPopupWaiting("");
        Send(Event.VUIEvent_GoldBuy, pack.GetID());
    }

    public void VUIEvent_HidePopup(VUIControl? control, int eventType) => CloseOnClick(eventType, popup_message, VUIEvent_HidePopup);

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);
}
