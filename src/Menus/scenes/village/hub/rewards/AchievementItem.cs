namespace Zelko;

/// <summary>An achievement of up to three steps; it shows the first whose reward has not been taken.</summary>
public class AchievementItem : RewardRow<VUIOneAchievementInfo>
{
    const int MostSteps = (int)AchievementLevelType.Level3;

    public AchievementStars achievement_stars;
    public SceneNode effect_stars_template;

    VUIOneAchievementInfo chievement_info = new();

    int StepCount => Math.Clamp(chievement_info.take_reward_list.Count, 1, MostSteps);

    int StepsTaken => Enumerable.Range(1, StepCount).TakeWhile(step => chievement_info.take_reward_list.GetValueOrDefault(step)).Count();

    public static bool IsDue(VUIOneAchievementInfo info) =>
        info.progress_list.Any(step => step.Value == Done && !info.take_reward_list.GetValueOrDefault(step.Key));

    public int GetID() => chievement_info.id;

    public AchievementLevelType GetStarLevel() => (AchievementLevelType)StepsTaken;

    /// <summary>The step to claim next, from 1; the last one when all are taken.</summary>
    public int GetAchievementLevel() => Math.Min(StepsTaken + 1, StepCount);

    public VUIAchievementRewardInfo? TakeAchievement() => chievement_info.reward_list.GetValueOrDefault(GetAchievementLevel());

    /// <summary>Lights the star of the step just claimed, and goes on to the next.</summary>
    public void AfterTakeAchievement()
    {
        chievement_info.take_reward_list[GetAchievementLevel()] = true;
        Fill(chievement_info);

        achievement_stars.Node.Flash(effect_stars_template, achievement_stars.GetStarPos(GetStarLevel()));
    }

    protected override void Fill(VUIOneAchievementInfo info)
    {
        chievement_info = info;
        int step = GetAchievementLevel();
        achievement_stars.SetInfo(GetStarLevel());
        Draw(
            info.name_list.GetValueOrDefault(step, ""),
            info.introduce_list.GetValueOrDefault(step, ""),
            (info.progress_list.GetValueOrDefault(step), info.progress_text_list.GetValueOrDefault(step, "")),
            TakeAchievement(),
            taken: StepsTaken == StepCount);
    }
}
