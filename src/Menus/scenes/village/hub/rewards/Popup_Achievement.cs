namespace Zelko;

/// <summary>The list of achievements.</summary>
public class Popup_Achievement : MenuPopup
{
    /// <summary>The list ("chievement" is "achievement").</summary>
    public AchievementScrollList chievement_scrolllist;

    VUIControl? btn_take_achievement;

    AchievementItem? ClaimedRow => chievement_scrolllist.RowOf(btn_take_achievement);

    /// <summary>Those with a reward waiting stand first.</summary>
    public void DoCreateAchievement(VUIAchievementInfo? info, SceneNode invokeObject) =>
        chievement_scrolllist.DoCreate((info?.achievement_list ?? []).OrderByDescending(AchievementItem.IsDue), invokeObject);

    /// <summary>Remembers whose button was clicked, for the two steps that follow a granted claim.</summary>
    public void SetTakeAchievementBtn(VUIControl control) => btn_take_achievement = control;

    public VUIAchievementRewardInfo? TakeAchievement() => ClaimedRow?.TakeAchievement();

    public void AfterTakeAchievement() => ClaimedRow?.AfterTakeAchievement();
}
