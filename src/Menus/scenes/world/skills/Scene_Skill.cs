using static Zelko.Btn_BuySkill;
using static Zelko.NewHelpState;
using Event = Zelko.VUIEvent.SceneSkillEventType;

namespace Zelko;

/// <summary>The skill shop, where each hunter's skills are unlocked, learnt and raised.</summary>
public partial class Scene_Skill : MenuScene<Event, BackEvent_SceneSkill>
{
    public PopupSkill popup_skill;

    protected override void OnStart()
    {
        RewindTutorial();
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_SkillInfo);
        PassOverPurchase();
        DoNewHelp();
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneSkill(type, wparam, lparam));

    protected override void RequestGold(int gold) => Send(Event.VUIEvent_GoldToCrystal, gold);

    protected override void RequestCamp() => Send(Event.VUIEvent_EnterGoEquip);

    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        Event.VUIEvent_EnterGoEquip => VUISceneType.Scene_Equip,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneSkill answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_SkillInfo when answer.info?.all_skill_info is { } skills: Fill(skills); break;
            case Event.VUIEvent_NewMarkInfo when answer.info?.all_skill_info is { } marks: popup_skill.UpdateNewMark(marks); break;
            case Event.VUIEvent_SkillUnlcok when answer.control_success: OnPurchase(popup_skill.SkillUnlock); break;
            case Event.VUIEvent_SkillBuy when answer.control_success: OnPurchase(popup_skill.SkillBuy, Help13_ClickSkillBuy); break;
            case Event.VUIEvent_SkillUpdate when answer.control_success: OnPurchase(popup_skill.SkillUpdate); break;
            case Event.VUIEvent_GoldToCrystal when answer.control_success:
                DoGoldExchange();
                OpenDialog();
                break;
            case Event.VUIEvent_SkipTutorial: OnSkipAnswer(answer.control_success); break;
        }
    }

    void Fill(VUIAllSkillInfo skills)
    {
        popup_skill.AddScrollList(skills, Node);
        popup_skill.SetLinkItem(skills);
        popup_skill.CheckScrollChoose();
    }

    protected override void CloseAnnouncement()
    {
        popup_skill.CloseBlink();
        popup_skill.StarsBlink();
        popup_skill.ShowGoEquipAfterBuy();
        if (HelpStep == Help14_ClickJumpToCamp)
            DoNewHelp();
    }

    void OpenDialog()
    {
        if (popup_skill.HoldChoice() is not { } tile)
            return;

        switch (popup_skill.GetStateBtnSkill())
        {
            case StateButtonSkill.State_Unlock: ShowSkillUnlock(tile); break;
            case StateButtonSkill.State_Learn: ShowSkillBuy(tile); break;
            case StateButtonSkill.State_Update: ShowSkillUpdate(tile); break;
        }
    }

    void ShowSkillUnlock(ScrollList_SkillItem tile)
    {
        Open(popup_skill.popup_skill_unlock, VUIEvent_CloseSkillUnlock);
        popup_skill.popup_skill_unlock.SetInfo(tile);
    }

    void ShowSkillBuy(ScrollList_SkillItem tile)
    {
        Open(popup_skill.popup_skill_buy, VUIEvent_CloseSkillBuy);
        popup_skill.popup_skill_buy.SetInfo(tile);
    }

    void ShowSkillUpdate(ScrollList_SkillItem tile)
    {
        Open(popup_skill.popup_skill_update, VUIEvent_CloseSkillUpdate);
        popup_skill.popup_skill_update.SetInfo(tile);
    }

    void CloseDialogs()
    {
        Close(popup_skill.popup_skill_unlock, VUIEvent_CloseSkillUnlock);
        Close(popup_skill.popup_skill_buy, VUIEvent_CloseSkillBuy);
        Close(popup_skill.popup_skill_update, VUIEvent_CloseSkillUpdate);
    }

    void Buy(Event type)
    {
        CloseDialogs();
        Send(type, popup_skill.GetScrollListIndex(), popup_skill.GetSkillID());
    }

    public void VUIEvent_BtnRole(VUIControl control, int eventType)
    {
        if (eventType == VUIButtonSelect.CommandSelect)
            popup_skill.ScrollListChoose(control, -1);
    }

    public void VUIEvent_OpenSkillUpdate(VUIControl? control, int eventType) => OnClick(eventType, OpenDialog);

    public void VUIEvent_SkillUnlock(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Event.VUIEvent_SkillUnlcok));

    public void VUIEvent_SkillBuy(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Event.VUIEvent_SkillBuy));

    public void VUIEvent_SkillUpdate(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Event.VUIEvent_SkillUpdate));

    public void VUIEvent_CloseSkillUnlock(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_CloseSkillBuy(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_CloseSkillUpdate(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);
}
