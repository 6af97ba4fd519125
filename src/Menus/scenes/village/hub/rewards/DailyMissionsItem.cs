namespace Zelko;

/// <summary>One of today's missions.</summary>
public class DailyMissionsItem : RewardRow<VUIOneDailyMissionsInfo>
{
    public VUIMeshSprite img_texture;

    /// <summary>The tick of a mission whose reward has been taken.</summary>
    public VUIMeshSprite img_arrow;

    VUIOneDailyMissionsInfo daily_missions_info = new();

    public int GetID() => daily_missions_info.id;

    public VUIAchievementRewardInfo TakeReward() => daily_missions_info.reward_info;

    public void AfterTakeReward()
    {
        daily_missions_info.take_reward = true;
        Fill(daily_missions_info);
    }

    protected override void Fill(VUIOneDailyMissionsInfo info)
    {
        daily_missions_info = info;
        img_arrow.Node.Active = info.take_reward;
        Draw(info.name, info.introduce, (info.progress, info.progress_text), info.reward_info, info.take_reward);

        // The reward grows with the campaign, so it may be more by now than what was paid.
        if (info.take_reward)
            achievement_reward_text_right.Hide();
    }
}
