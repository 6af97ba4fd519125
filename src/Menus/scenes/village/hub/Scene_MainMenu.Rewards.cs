/*
 * Lets the player claim achievements, daily missions and the login bonus, and adds what was paid
 * to the top bar. A click on a row's button notes that button in the popup and sends the row's id.
 * When the answer reports success, the popup hands out the reward, TakeAchievement shows it, and
 * the popup's own follow-up runs last. The login bonus has no rows: its amount was stored in the
 * popup by an earlier answer.
 */
using Event = Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

// Achievements, daily missions and the login bonus.
public partial class Scene_MainMenu
{
    const string CoinSound = "UI_Coin_get";

    public Popup_Achievement popup_achievement;
    public Popup_DailyMissions popup_daily_missions;
    public DailyLoginBonus popup_daily_bonus;

    /// <summary>The marks on the two buttons, shown while a reward waits behind them.</summary>
    public SceneNode effect_achievement_bg, effect_daily_missions_bg;

    public void OpenAchievementBlink(bool open) => effect_achievement_bg.Active = open;

    public void OpenDailyMissionsBlink(bool open) => effect_daily_missions_bg.Active = open;

    /// <summary>Opens the achievements ("Acheviement").</summary>
    public void VUIEvent_Acheviement(VUIControl? control, int eventType) =>
        OpenOnClick(eventType, popup_achievement, VUIEvent_CloseAchievement);

    public void VUIEvent_CloseAchievement(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, popup_achievement, VUIEvent_CloseAchievement);

    public void VUIEvent_TakeAchievement(VUIControl? control, int eventType)
    {
        // The row is the clicked control's parent; without one there is nothing to claim and no
        // request goes out.
        if (!Clicked(eventType) || control?.Node.Parent?.Get<AchievementItem>() is not { } row)
            return;

        PlaySound(CoinSound);
        // Noted before the request goes out: OnAchievementTaken is given no row, so the popup has
        // to know which one was claimed.
        popup_achievement.SetTakeAchievementBtn(control);
        // An achievement is claimed by id and level, a daily mission by its id alone.
        Send(Event.VUIEvent_TakeAchievement, row.GetID(), row.GetAchievementLevel());
    }

    void OnAchievementTaken()
    {
        PlaySound(LevelUpSound);
        TakeAchievement(popup_achievement.TakeAchievement());
        popup_achievement.AfterTakeAchievement();
    }

    public void VUIEvent_DailyMissions(VUIControl? control, int eventType) =>
        OpenOnClick(eventType, popup_daily_missions, VUIEvent_CloseDailyMissions);

    public void VUIEvent_CloseDailyMissions(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, popup_daily_missions, VUIEvent_CloseDailyMissions);

    public void VUIEvent_TakeDailyMissionsAward(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType) || control?.Node.Parent?.Get<DailyMissionsItem>() is not { } row)
            return;

        PlaySound(CoinSound);
        popup_daily_missions.SetClaimBtn(control);
        Send(Event.VUIEvent_TakeDailyMissionsReward, row.GetID());
    }

    void OnMissionRewardTaken()
    {
        // Works for the row whose button VUIEvent_TakeDailyMissionsAward noted; a null from the
        // popup is logged by TakeAchievement.
        TakeAchievement(popup_daily_missions.TakeReward());
        popup_daily_missions.AfterTakeReward();
    }

    /// <summary>Shows in the top bar what the save has been given already.</summary>
    void TakeAchievement(VUIAchievementRewardInfo? reward)
    {
        // No return is needed after this, as a null reward matches neither pattern below and the
        // bar stays as it is.
        if (reward == null)
            Log.Error("error! a reward was paid for no row");
        // The two halves are independent: with open_reward01 set and open_reward02 not, the first
        // amount alone is added.
        if (reward is { open_reward01: true })
            top_bar.AddGoldOrCrystal(reward.reward_unit01, reward.reward_value01, true);
        if (reward is { open_reward02: true })
            top_bar.AddGoldOrCrystal(reward.reward_unit02, reward.reward_value02, true);
    }

    public void VUIEvent_ClickDailyLoginBonus(VUIControl? control, int eventType) =>
        SendOnClick(eventType, Event.VUIEvent_ClickDailyLoginBonus);

    void OnLoginBonusTaken()
    {
        PlaySound(LevelUpSound);
        Close(popup_daily_bonus, VUIEvent_ClickDailyLoginBonus);
        // The bonus was put there by SetInfo when the VUIEvent_DailyLoginBonusInfo answer came;
        // without it the popup still closes, but nothing is added.
        if (popup_daily_bonus.GetDailyLoginBonusInfo() is { } bonus)
            top_bar.AddGoldOrCrystal(bonus, sfx_open_now);
    }
}
