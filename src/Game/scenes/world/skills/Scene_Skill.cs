/*
 * Lets the player unlock, learn and raise skills, each through a dialog of its own. OpenDialog
 * picks the dialog from the state of the skill button, and Buy closes it and sends the list index
 * and the skill ID. The answer goes to OnPurchase, which shows the result and pushes the close
 * action of the announcement. Closing that leads on to the camp. The choice itself is kept in
 * popup_skill, so the dialogs, the requests and the tutorial all work on the same tile.
 */
using static Zelko.Btn_BuySkill;
using static Zelko.NewHelpState;
using Kind = Zelko.VUIEvent.SceneSkillEventType;

namespace Zelko;

/// <summary>The skill shop, where each hunter's skills are unlocked, learnt and raised.</summary>
public class Scene_Skill : GoodsShopScene<BackEvent_SceneSkill>
{
    public PopupSkill popup_skill;

    protected override void OnStart()
    {
        Send(Kind.VUIEvent_TopBar);
        // Asked for before OpenDialog may run below, since a dialog needs a chosen tile and the
        // tiles come from this answer.
        Send(Kind.VUIEvent_SkillInfo);

        // A player who could not pay, and has left in between, comes back to a step that points into the dialog.
        if (HelpStep == Help13_ClickSkillBuy)
            OpenDialog();
        DoNewHelp();
    }

    void Send(Kind kind, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneSkill(kind, wparam, lparam));

    protected override void RequestGold(int gold) => Send(Kind.VUIEvent_GoldToCrystal, gold);

    protected override void RequestCamp() => Send(Kind.VUIEvent_EnterGoEquip);

    protected override void RequestSkip() => Send(Kind.VUIEvent_SkipTutorial);

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneSkill answer)
    {
        switch (answer.name)
        {
            case Kind.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Kind.VUIEvent_SkillInfo when answer.info?.all_skill_info is { } skills: Fill(skills); break;
            // Carries the same kind of data as SkillInfo, but only the marks are renewed: the
            // lists are not filled again.
            case Kind.VUIEvent_NewMarkInfo when answer.info?.all_skill_info is { } marks: popup_skill.UpdateNewMark(marks); break;
            // Each of the three purchases hands over the method that shows its result, and
            // OnPurchase runs it if the answer is granted.
            case Kind.VUIEvent_SkillUnlcok: OnPurchase(answer, popup_skill.SkillUnlock); break;
            case Kind.VUIEvent_SkillBuy: OnPurchase(answer, popup_skill.SkillBuy); break;
            case Kind.VUIEvent_SkillUpdate: OnPurchase(answer, popup_skill.SkillUpdate); break;
            // Buy closed the dialog before the lack of gold was known, so it is opened again for
            // the player to confirm the purchase.
            case Kind.VUIEvent_GoldToCrystal when IsGranted(answer):
                DoGoldExchange();
                OpenDialog();
                break;
            case Kind.VUIEvent_Back: OnSceneAnswer(answer.control_success, answer.wparam, Hub); break;
            case Kind.VUIEvent_EnterGold: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Gold"); break;
            case Kind.VUIEvent_EnterGoEquip: OnSceneAnswer(answer.control_success, answer.wparam, "Scene_Equip"); break;
            case Kind.VUIEvent_SkipTutorial: OnSkipAnswer(answer.control_success); break;
        }
    }

    /// <summary>
    /// The lists are filled before the choice is checked, because a chosen tile can only come from
    /// them.
    /// </summary>
    void Fill(VUIAllSkillInfo skills)
    {
        popup_skill.AddScrollList(skills, Node);
        popup_skill.SetLinkItem(skills);
        popup_skill.CheckScrollChoose();
    }

    /// <summary>
    /// Finishes a purchase of any of the three kinds. A refusal stops before the result is shown,
    /// so the tutorial stays at its step. Of the granted ones only learning a skill moves the
    /// tutorial on; unlocking or raising one does not.
    /// </summary>
    void OnPurchase(BackEvent_SceneSkill answer, Action show)
    {
        if (!IsGranted(answer))
            return;

        show();
        PushClose(VUIEvent_HideUnlockBlink);

        // The step is done now, and not when the announcement is closed: a player who quits there has the skill already.
        if (HelpStep == Help13_ClickSkillBuy && answer.name == Kind.VUIEvent_SkillBuy)
            Mapping.NextNewHelpState();
    }

    void OpenDialog()
    {
        // No tile, no dialog: the three dialogs are filled from the tile that is held here.
        if (popup_skill.HoldChoice() is not { } tile)
            return;

        // The button's state decides which dialog fits: a locked skill is unlocked, an unlocked
        // one learnt, a learnt one raised. In another state nothing opens.
        switch (popup_skill.GetStateBtnSkill())
        {
            case StateButtonSkill.State_Unlock:
                Open(popup_skill.popup_skill_unlock, VUIEvent_CloseSkillUnlock);
                popup_skill.popup_skill_unlock.SetInfo(tile);
                break;
            case StateButtonSkill.State_Learn:
                Open(popup_skill.popup_skill_buy, VUIEvent_CloseSkillBuy);
                popup_skill.popup_skill_buy.SetInfo(tile);
                break;
            case StateButtonSkill.State_Update:
                Open(popup_skill.popup_skill_update, VUIEvent_CloseSkillUpdate);
                popup_skill.popup_skill_update.SetInfo(tile);
                break;
        }
    }

    /// <summary>
    /// OpenDialog opens one of the three at most. All are closed here, so that Buy and the cancel
    /// buttons need not know which one it was.
    /// </summary>
    void CloseDialogs()
    {
        Close(popup_skill.popup_skill_unlock, VUIEvent_CloseSkillUnlock);
        Close(popup_skill.popup_skill_buy, VUIEvent_CloseSkillBuy);
        Close(popup_skill.popup_skill_update, VUIEvent_CloseSkillUpdate);
    }

    void Buy(Kind kind)
    {
        // Closed before the request goes out, so that the announcement, or a dialog opened after a
        // gold exchange, meets no old dialog on the screen.
        CloseDialogs();
        Send(kind, popup_skill.GetScrollListIndex(), popup_skill.GetSkillID());
    }

    protected override void DoHelpStep(NewHelpState step)
    {
        switch (step)
        {
            case Help12_ClickOpenSkillBuy:
                OpenDialog();
                NextHelpStep();
                break;
            case Help13_ClickSkillBuy:
                // The step is not moved on here, as the purchase may still be refused. OnPurchase
                // does that once it is granted.
                HideHelp();
                Buy(Kind.VUIEvent_SkillBuy);
                break;
            case Help14_ClickJumpToCamp:
                // The request goes out first, then the offer to equip is hidden, as the help has
                // answered it for the player.
                RequestCamp();
                HideGoEquip();
                NextHelpStep();
                break;
        }
    }

    public void VUIEvent_BtnRole(VUIControl control, int eventType)
    {
        // Only the selecting of a role button counts; its other events change nothing.
        if (eventType == VUIButtonSelect.CommandSelect)
            popup_skill.ScrollListChoose(control, -1);
    }

    public void VUIEvent_OpenSkillUpdate(VUIControl? control, int eventType) => OnClick(eventType, OpenDialog);

    public void VUIEvent_SkillUnlock(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Kind.VUIEvent_SkillUnlcok));

    public void VUIEvent_SkillBuy(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Kind.VUIEvent_SkillBuy));

    public void VUIEvent_SkillUpdate(VUIControl? control, int eventType) => OnClick(eventType, () => Buy(Kind.VUIEvent_SkillUpdate));

    public void VUIEvent_CloseSkillUnlock(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_CloseSkillBuy(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_CloseSkillUpdate(VUIControl? control, int eventType) => OnClick(eventType, CloseDialogs, CancelSound);

    public void VUIEvent_Back(VUIControl? control, int eventType) => OnClick(eventType, () => Send(Kind.VUIEvent_Back));

    public void VUIEvent_Gold(VUIControl? control, int eventType) => OnClick(eventType, () => Send(Kind.VUIEvent_EnterGold));

    public void VUIEvent_HideUnlockBlink(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType, CancelSound))
            return;

        // The close action is dropped along with the announcement. The stars and the way to the
        // camp follow once it is gone.
        DropClose(VUIEvent_HideUnlockBlink);
        popup_skill.CloseBlink();
        popup_skill.StarsBlink();
        popup_skill.ShowGoEquipAfterBuy();
        // OnPurchase has already moved the tutorial on, but its help waits until now so as not to
        // point at the camp button while the announcement is up.
        if (HelpStep == Help14_ClickJumpToCamp)
            DoNewHelp();
    }
}
