/*
 * Makes a row for each goal by copying a template into the scroll list, and finds a row again from
 * its claim button, which has to be a direct child of the row's node.
 */
namespace Zelko;

/// <summary>A scrolling list with a row for each goal.</summary>
public abstract class RewardList<TRow, TInfo> : Component where TRow : RewardRow<TInfo>
{
    public VUIScrollList scrollist;
    public TRow template_item;

    public void DoCreate(IEnumerable<TInfo> goals, SceneNode invokeObject)
    {
        foreach (var goal in goals)
        {
            var row = template_item.Copy(parent: scrollist.Node);
            row.DoCreate(goal, invokeObject);
            // The template needs a VUIControl on the row's own node, since that is what the list
            // takes.
            scrollist.Add(row.Node.Get<VUIControl>()!);
        }
    }

    /// <summary>The row of a claim button.</summary>
    public TRow? RowOf(VUIControl? button) => button?.Node.Parent?.Get<TRow>();
}

public class AchievementScrollList : RewardList<AchievementItem, VUIOneAchievementInfo>;

public class DailyMissionsScrollList : RewardList<DailyMissionsItem, VUIOneDailyMissionsInfo>;
