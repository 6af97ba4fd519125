using Event = Zelko.VUIEvent.SceneStashEventType;

namespace Zelko;

/// <summary>The stash, where materials are looked at, sold and searched for, and room for more is bought.</summary>
public partial class Scene_Stash : MenuScene<Event, BackEvent_SceneStash>
{
    public Popup_Stash popup_stash;

    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_StashInfo);
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneStash(type, wparam, lparam));

    protected override void RequestGold(int gold) => Send(Event.VUIEvent_GoldToCrystal, gold);

    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneStash answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_StashInfo when answer.info?.stash_info is { } stash: popup_stash.SetInfo(stash, Node); break;
            case Event.VUIEvent_AddCapacity when answer.control_success: Pay(popup_stash.AddCapacity()); break;
            case Event.VUIEvent_GoldToCrystal when answer.control_success: DoGoldExchange(); break;
            case Event.VUIEvent_SellGoods when answer.control_success: OnSold(popup_stash.UpdateSellGoods()); break;
            case Event.VUIEvent_SearchGoodsDrop when !is_fade_out: DoSceneChange(0, nameof(VUISceneType.Scene_Map)); break;
        }
    }

    void OnSold(VUIPriceInfo takings)
    {
        top_bar.AddGoldOrCrystal(takings, sfx_open_now: false);
        PlayTill(takings.unit_type);
    }

    public void VUIEvent_ChooseGoods(VUIControl? control, int eventType)
    {
        if (Selected(eventType, ChoiceSound))
            popup_stash.SetGoodsControl(control?.Node.Get<Btn_Select_Stash>());
    }

    public void VUIEvent_PageFrame(VUIControl? control, int eventType)
    {
        if (eventType == VUIPageFrameEx.CommandMove)
            popup_stash.SetGoodsControl(null);
    }

    public void VUIEvent_TurnPage(VUIControl? control, int eventType)
    {
        if (Pressed(eventType))
            popup_stash.page_frame.Turn(control);
    }

    public void VUIEvent_SearchGoodsDrop(VUIControl? control, int eventType)
    {
        if (Clicked(eventType) && popup_stash.ChosenGoods is { } goods)
            Send(Event.VUIEvent_SearchGoodsDrop, goods.id, (int)goods.quality);
    }

    public void VUIEvent_OpenCapacityAdd(VUIControl? control, int eventType)
    {
        if (Clicked(eventType) && popup_stash.ShowCapacityAdd())
            PushClose(VUIEvent_CloseCapacityAdd);
    }

    public void VUIEvent_CapacityAdd(VUIControl? control, int eventType)
    {
        if (CloseOnClick(eventType, popup_stash.go_capacity_add, VUIEvent_CloseCapacityAdd, ButtonSound))
            Send(Event.VUIEvent_AddCapacity);
    }

    public void VUIEvent_CloseCapacityAdd(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, popup_stash.go_capacity_add, VUIEvent_CloseCapacityAdd);

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);
}
