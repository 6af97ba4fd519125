namespace Zelko;

/// <summary>The list of today's missions.</summary>
public class Popup_DailyMissions : MenuPopup
{
    public DailyMissionsScrollList daily_missions_scrolllist;

    /// <summary>Says why the list is empty, when it is.</summary>
    public VUILabel label_text;

    VUIControl? btn_claim;

    DailyMissionsItem? ClaimedRow => daily_missions_scrolllist.RowOf(btn_claim);

    public void DoCreateDailyMissions(VUIDailyMissionsInfo? info, SceneNode invokeObject)
    {
        var missions = info?.daily_missions_list ?? [];
        daily_missions_scrolllist.DoCreate(missions, invokeObject);
        label_text.Node.Active = missions.Count == 0;
    }

    /// <summary>Remembers whose button was clicked, for the two steps that follow a granted claim.</summary>
    public void SetClaimBtn(VUIControl control) => btn_claim = control;

    public VUIAchievementRewardInfo? TakeReward() => ClaimedRow?.TakeReward();

    public void AfterTakeReward() => ClaimedRow?.AfterTakeReward();
}
