using static Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

// What the village pays: achievements, daily missions and the login bonus.
public sealed partial class VUIDataServer
{
    /// <summary>Whose gold the daily missions go by while the newest level has no row.</summary>
    const int FallbackLevel = 1;

    static bool IsLoginBonusDue => m_DataCenter.DailyRewardCount != m_DataCenter.DailyRewardHasGot;

    void TellAchievements()
    {
        var all = new VUIAchievementInfo();
        foreach (var achievement in m_GameData.m_AchievementCenter.GetData().Values.Where(achievement => !achievement.isDaily))
            all.AddAchievementInfo(DescribeAchievement(achievement));

        Answer(VUIEvent_HadAchievementReward, App.CheckAchieveReward());
        Answer(VUIEvent_AcheviementInfo, new VUIGameInfo { achievement_info = all });
    }

    static VUIOneAchievementInfo DescribeAchievement(CAchievementInfo achievement)
    {
        var row = new VUIOneAchievementInfo(achievement.nID);
        var progress = m_DataCenter.GetAchiData(achievement.nID) ?? new CAchievementData();
        foreach (var (index, step) in achievement.ltStep.Index())
        {
            int star = index + 1;
            row.name_list[star] = achievement.sName;
            row.introduce_list[star] = VUITool.StringFormat(achievement.sDesc, step.nStepPurpose);
            row.reward_list[star] = ShowReward(RewardOf(step));
            row.progress_list[star] = Percent(progress.nCurValue, step.nStepPurpose);
            row.progress_text_list[star] = $"{progress.nCurValue}/{step.nStepPurpose}";
            row.take_reward_list[star] = progress.IsGotReward(index);
        }

        return row;
    }

    static int Percent(int value, int goal) => value >= goal ? 100 : (int)(Math.Max(value, 0) * 100L / Math.Max(goal, 1));

    static VUIPriceInfo RewardOf(CAchievementStep step, int goldFactor = 1) => step.nRewardType switch
    {
        kAchievementRewardType.Gold => new VUIPriceInfo(step.nRewardNumber, UnitType.Gold).Times(goldFactor),
        kAchievementRewardType.Crystal => new VUIPriceInfo(step.nRewardNumber, UnitType.Crystal),
        _ => new VUIPriceInfo(),
    };

    static VUIAchievementRewardInfo ShowReward(VUIPriceInfo reward)
    {
        var shown = new VUIAchievementRewardInfo();
        shown.SetRewardInfo01(reward.price, reward.unit_type);
        return shown;
    }

    void TakeAchievement(int id, int star)
    {
        bool isTaken = m_GameData.GetAchievementInfo(id) is { isDaily: false } achievement
            && achievement.GetStep(star - 1) is { } step
            && Claim(id, star - 1, step, RewardOf(step));
        if (isTaken)
        {
            m_DataCenter.Save();
            Answer(VUIEvent_HadAchievementReward, App.CheckAchieveReward());
        }

        Answer(VUIEvent_TakeAchievement, isTaken);
    }

    /// <summary>Pays a step that has been reached and not been paid yet.</summary>
    static bool Claim(int id, int index, CAchievementStep step, VUIPriceInfo reward)
    {
        if (m_DataCenter.GetAchiData(id) is not { } progress || progress.IsGotReward(index) || progress.nCurValue < step.nStepPurpose)
            return false;

        progress.SetGotReward(index, true);
        Till.Credit(reward);
        return true;
    }

    void TellDailyMissions()
    {
        var missions = new VUIDailyMissionsInfo();
        foreach (var mission in m_DataCenter.GetDailyTask().Select(DescribeMission).OfType<VUIOneDailyMissionsInfo>())
            missions.AddDailyMissionsInfo(mission);

        Answer(VUIEvent_DailyMissionsInfo, new VUIGameInfo { daily_missions_info = missions });
        Answer(VUIEvent_HadDailyMissionsReward, App.CheckDailyAchieveReward());
    }

    static VUIOneDailyMissionsInfo? DescribeMission(int id)
    {
        if (m_GameData.GetAchievementInfo(id) is not { ltStep: [var step, ..] } mission || MissionReward(step) is not { } reward)
            return null;

        // A mission gets its record only with the first deed after it was drawn.
        var progress = m_DataCenter.GetAchiData(id) ?? new CAchievementData();
        return new VUIOneDailyMissionsInfo
        {
            id = id,
            name = mission.sName,
            introduce = VUITool.StringFormat(mission.sDesc, step.nStepPurpose),
            reward_info = ShowReward(reward),
            take_reward = progress.IsGotReward(0),
            progress = Percent(progress.nCurValue, step.nStepPurpose),
            progress_text = $"{Math.Max(0, Math.Min(progress.nCurValue, step.nStepPurpose))}/{step.nStepPurpose}",
        };
    }

    /// <summary>A mission's gold grows with the campaign: it is a multiple of what the newest level pays.</summary>
    static VUIPriceInfo? MissionReward(CAchievementStep step)
    {
        if (step.nRewardType != kAchievementRewardType.Gold)
            return RewardOf(step);

        var level = m_GameData.GetGameLevelInfo(m_DataCenter.LatestLevel) ?? m_GameData.GetGameLevelInfo(FallbackLevel);
        return level == null ? null : RewardOf(step, level.nRewardGold);
    }

    void TakeMissionReward(int id)
    {
        bool isTaken = m_DataCenter.GetDailyTask().Contains(id)
            && m_GameData.GetAchievementInfo(id)?.GetStep(0) is { nRewardType: not kAchievementRewardType.None } step
            && MissionReward(step) is { } reward
            && Claim(id, 0, step, reward);
        if (isTaken)
        {
            Log.Info($"take reward {id}");
            App.SaveData();
            Answer(VUIEvent_HadDailyMissionsReward, App.CheckDailyAchieveReward());
        }

        Answer(VUIEvent_TakeDailyMissionsReward, isTaken);
    }

    void TellLoginBonus()
    {
        if (!IsLoginBonusDue)
        {
            Answer(VUIEvent_DailyLoginBonusInfo, false);
            return;
        }

        var week = new VUIDailyLoginBonusInfo();
        for (int day = 1; day <= iDataCenter.StreakDays; day++)
            week.AddItem(LoginBonusOf(day) ?? new VUIPriceInfo());
        week.SetDay(m_DataCenter.DailyRewardCount);
        SetPopWindow(PopWindow.LoginBonus);
        Answer(VUIEvent_DailyLoginBonusInfo, new VUIGameInfo { daily_bonus_info = week });
    }

    static VUIPriceInfo? LoginBonusOf(int day) =>
        m_GameData.m_DailyRewardCenter.Get(day) is { } row ? new(row.nValue, row.isCrystal) : null;

    void TakeLoginBonus()
    {
        // A second click must neither pay again nor push the next popup aside.
        if (!IsLoginBonusDue)
        {
            Answer(VUIEvent_ClickDailyLoginBonus, false);
            return;
        }

        // A day that a server's table leaves out pays nothing. Its popup must close all the same, or the village stays locked.
        if (LoginBonusOf(m_DataCenter.DailyRewardCount) is { } bonus)
            Till.Credit(bonus);
        m_DataCenter.DailyRewardHasGot = m_DataCenter.DailyRewardCount;
        App.SaveData();
        Answer(VUIEvent_ClickDailyLoginBonus, true);
        ShowPopWindow();
    }
}
