/*
 * Starts the village, hands out the answers to its requests and names the scene to which each way
 * out leads. OnStart sends the first requests in a fixed order. OnAnswer passes an answer with
 * data to OnInfo, which fills the popups, the top bar and the signs, and one without data to
 * OnResult, which acts on success or refusal. The camera's angle outlives the scene in Mapping:
 * SwitchScene stores it and OnWake restores it.
 */
using Event = Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

/// <summary>The village, from which every other menu is reached.</summary>
public partial class Scene_MainMenu : MenuScene<Event, BackEvent_SceneMainMenu>
{
    const string Ambience = "Amb_Village";

    /// <summary>In this order: the last one's answer opens the first of the notices that the others have queued.</summary>
    static readonly Event[] s_arrFirstRequests =
    [
        Event.VUIEvent_TopBar,
        Event.VUIEvent_OptionInfo,
        Event.VUIEvent_AcheviementInfo,
        Event.VUIEvent_SaleInfo,
        Event.VUIEvent_DailyLoginBonusInfo,
        Event.VUIEvent_DailyMissionsInfo,
        Event.VUIEvent_EnterInfo,
    ];

    /// <summary>How far the campaign has come, and what that is counted in.</summary>
    public VUILabel label_finished, label_finished_unit;

    /// <summary>What the village puts up when no hunt is left.</summary>
    public SceneNode go_crown;

    public VUIButtonClick btn_coop;

    /// <summary>The glows behind the two ways to a hunt.</summary>
    public VUIMeshSprite img_map_bg, img_coop_bg;

    /// <summary>Tells why a way out is closed.</summary>
    public PopupMessage popup_message;

    /// <summary>The day whose missions, bonus and offers the village has been told.</summary>
    DateTime m_today;

    protected override void OnWake()
    {
        base.OnWake();
        var angle = Mapping.GetCurrentAngle();
        // The stored yaw may lie outside the soft limits, and this call clamps it: with limits of
        // 125 and 195, a yaw of 198 comes back as 195.
        camera_village.SetCurrentAngle(angle.X, angle.Y, angle.Z);
    }

    protected override void OnStart()
    {
        // Taken before the requests go out, so that a midnight passing while they are answered is
        // still noticed by OnFrame.
        m_today = Clock.Now.Date;
        CSoundScene.GetInstance().PlayAmbience(Ambience);
        foreach (var request in s_arrFirstRequests)
            Send(request);
        OpenMapBlink(true);
        OfferCoop();
        DoNewHelp();
        // A step that leads into a house overrides the restored angle, so that the house is in
        // view; for other steps StopOf gives null and the view stays.
        if (StopOf(HelpStep) is { } stop)
            SetCurrentAngle(stop);
    }

    /// <summary>
    /// Hides the way to coop during the tutorial. It runs at the start and again after the answer
    /// to a skip, when IsInTutorial may have changed.
    /// </summary>
    void OfferCoop()
    {
        OpenCoopBlink(!IsInTutorial);
        btn_coop.SetShown(!IsInTutorial);
    }

    protected override void OnFrame()
    {
        // Done each frame, because the camera goes on turning after a drag has ended.
        UpdateArrowControl();
        base.OnFrame();

        // All that is on show is yesterday's. The next scene is the village itself, unless a door has been opened.
        if (m_today != Clock.Now.Date)
            BeginFadeOut();
    }

    protected override void SwitchScene()
    {
        // Stored before the base class changes the scene, for the next village to read in OnWake.
        Mapping.SetCurrentAngle(camera_village.GetCurrentAngle());
        base.SwitchScene();
    }

    /// <summary>
    /// What the two numbers mean depends on the type: an achievement's id and level, a mission's
    /// id, or a sale's type and offer id. Other requests leave them at 0.
    /// </summary>
    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneMainMenu(type, wparam, lparam));

    /// <summary>
    /// Requests that are answered within the village, such as VUIEvent_ChangeMusic, fall to None.
    /// VUIEvent_EnterSale leads to the forge as VUIEvent_EnterForge does, but carries an offer with
    /// it.
    /// </summary>
    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        Event.VUIEvent_EnterEquip => VUISceneType.Scene_Equip,
        Event.VUIEvent_EnterForge or Event.VUIEvent_EnterSale => VUISceneType.Scene_Forge,
        Event.VUIEvent_EnterTavern => VUISceneType.Scene_Tavern,
        Event.VUIEvent_EnterSkill => VUISceneType.Scene_Skill,
        Event.VUIEvent_EnterStash => VUISceneType.Scene_Stash,
        Event.VUIEvent_EnterBlackMarket => VUISceneType.Scene_BlackMarket,
        Event.VUIEvent_EnterMap => VUISceneType.Scene_Map,
        Event.VUIEvent_EnterCoop => VUISceneType.Scene_CoopInputName,
        _ => VUISceneType.None,
    };

    protected override void OnExitRefused(BackEvent_SceneMainMenu answer) => Open(popup_message, answer.str, VUIEvent_HidePopup);

    protected override void OnAnswer(BackEvent_SceneMainMenu answer)
    {
        // The presence of data decides the path, and control_success is not looked at when there
        // is some.
        if (answer.info is { } info)
            OnInfo(answer.name, info);
        else
            OnResult(answer.name, answer.control_success);
    }

    void OnInfo(Event type, VUIGameInfo info)
    {
        // A case with a guard needs its own part of the info: if that is null, no case matches and
        // the answer is dropped. The achievements and daily missions have no guard, so their
        // popups are handed whatever came, null included.
        switch (type)
        {
            case Event.VUIEvent_TopBar when info.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_OptionInfo when info.option_info is { } options: SetOptions(options); break;
            case Event.VUIEvent_AcheviementInfo: popup_achievement.DoCreateAchievement(info.achievement_info, Node); break;
            case Event.VUIEvent_DailyMissionsInfo: popup_daily_missions.DoCreateDailyMissions(info.daily_missions_info, Node); break;
            case Event.VUIEvent_DailyLoginBonusInfo when info.daily_bonus_info is { } bonus: popup_daily_bonus.SetInfo(bonus); break;
            case Event.VUIEvent_SaleInfo when info.all_sale_info is { } sale: SetSale(sale); break;
            case Event.VUIEvent_EnterInfo when info.villiage_enter_info is { } news:
                m_Notices.Take(info);
                SetNews(news);
                break;
        }
    }

    void OnResult(Event type, bool success)
    {
        // The order of the cases counts. Those guarded by success stand before the plain ones of
        // the same type, so a plain case sees just the opposite outcome. A claim that was refused
        // matches nothing and leaves the village as it is.
        switch (type)
        {
            case Event.VUIEvent_SkipTutorial:
                // Comes before OfferCoop, which has to see the state of the tutorial that the
                // answer leaves behind.
                OnSkipAnswer(success);
                OfferCoop();
                break;
            // Catches the refusals of both switches, so the two cases below run on success alone.
            case Event.VUIEvent_ChangeMusic or Event.VUIEvent_ChangeSFX when !success: popup_option.RestoreOption(); break;
            case Event.VUIEvent_ChangeMusic: OnMusicChanged(); break;
            case Event.VUIEvent_ChangeSFX: OnSFXChanged(); break;
            // Here success means that a reward is waiting, so false is a normal answer and
            // switches the mark off.
            case Event.VUIEvent_HadAchievementReward: OpenAchievementBlink(success); break;
            case Event.VUIEvent_HadDailyMissionsReward: OpenDailyMissionsBlink(success); break;
            case Event.VUIEvent_TakeAchievement when success: OnAchievementTaken(); break;
            case Event.VUIEvent_TakeDailyMissionsReward when success: OnMissionRewardTaken(); break;
            case Event.VUIEvent_ClickDailyLoginBonus when success: OnLoginBonusTaken(); break;
            // The handler given here is the one that claims the bonus. For this type and
            // VUIEvent_ShowSale, true opens the popup and false closes it.
            case Event.VUIEvent_ShowDailyLoginBonus when success: Open(popup_daily_bonus, VUIEvent_ClickDailyLoginBonus); break;
            case Event.VUIEvent_ShowDailyLoginBonus: Close(popup_daily_bonus, VUIEvent_ClickDailyLoginBonus); break;
            case Event.VUIEvent_ShowSale when success: Open(popup_sale, VUIEvent_CloseSale); break;
            case Event.VUIEvent_ShowSale: Close(popup_sale, VUIEvent_CloseSale); break;
            case Event.VUIEvent_ShowReview: Open(popup_review, VUIEvent_CloseReview); break;
            case Event.VUIEvent_ShowUnlockItem: ChangeUnlockItem(); break;
        }
    }

    void SetNews(VUIVilliageEnterInfo news)
    {
        (label_finished.Text, label_finished_unit.Text) = (news.finished_text, news.all_hunts_won ? "ALL HUNTS WON" : "EXPLORED");
        // Follows the same flag as the label's unit, so the crown and "ALL HUNTS WON" appear
        // together.
        go_crown.Active = news.all_hunts_won;
        // Each house in Doors gets its own sign; the gate has none.
        go_camp.SetSign(news.equip_sign);
        go_forge.SetSign(news.forge_sign);
        go_skill.SetSign(news.skill_sign);
        go_tavern.SetSign(news.tavern_sign);
        go_stash.SetSign(news.stash_sign);
        go_blackmarket.SetSign(news.blackmarket_sign);
    }

    public void OpenMapBlink(bool open) => img_map_bg.Node.Active = open;

    public void OpenCoopBlink(bool open) => img_coop_bg.Node.Active = open;

    /// <summary>
    /// Sends the same request as a click on the gate, but without the camera's flight toward it.
    /// </summary>
    public void VUIEvent_Map(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterMap, EnterSound);

    public void VUIEvent_Gold(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterGold);

    public void VUIEvent_ClickBtnCoop(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_EnterCoop);

    public void VUIEvent_HidePopup(VUIControl? control, int eventType) => CloseOnClick(eventType, popup_message, VUIEvent_HidePopup);
}
