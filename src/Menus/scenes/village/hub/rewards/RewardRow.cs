using State = Zelko.Btn_Achievement.BtnAchievementState;

namespace Zelko;

/// <summary>A goal with its progress, its reward and the button that claims it, which is the row's child.</summary>
public abstract class RewardRow<TInfo> : Component
{
    /// <summary>The progress, in percent, at which a reward can be claimed.</summary>
    protected const int Done = 100;

    public VUILabel label_name;
    public VUILabel label_introduce;
    public AchievementBar achievement_bar;
    public AchievementRewardText achievement_reward_text_right;
    public VUIButtonClick btn_achievement;

    /// <summary>Fills the row; its button calls the controller on the given node.</summary>
    public void DoCreate(TInfo info, SceneNode invokeObject)
    {
        btn_achievement.invokeObject = invokeObject;
        Fill(info);
    }

    protected abstract void Fill(TInfo info);

    protected void Draw(string name, string introduce, (int Percent, string Text) progress, VUIAchievementRewardInfo? reward, bool taken)
    {
        if (reward is not { open_reward01: true })
        {
            Log.Warning($"no reward? {name}");
            return;
        }

        (label_name.Text, label_introduce.Text) = (name, introduce);
        achievement_bar.Show(progress.Percent, progress.Text);
        if (reward.open_reward02)
            achievement_reward_text_right.Show(reward.reward_value01, reward.reward_unit01, reward.reward_value02, reward.reward_unit02);
        else
            achievement_reward_text_right.Show(reward.reward_value01, reward.reward_unit01);

        var state = taken ? State.State_Finish : progress.Percent == Done ? State.State_Normal : State.State_Disable;
        btn_achievement.Disable(state != State.State_Normal);
        btn_achievement.Node.Get<Btn_Achievement>()?.SetStateText(state);
    }
}
