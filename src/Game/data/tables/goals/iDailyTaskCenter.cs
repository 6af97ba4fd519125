namespace Zelko;

/// <summary>The kinds of daily mission that are drawn on a weekday (Sunday is 0).</summary>
public class CDailyTaskInfo
{
    public int nWeekDay;

    /// <summary>One <see cref="kAchievementType"/> for each mission.</summary>
    public List<int> ltTask = [];
}

/// <summary>The table of daily missions by weekday.</summary>
public class iDailyTaskCenter : iBaseCenter
{
    readonly Dictionary<int, CDailyTaskInfo> m_dictDailyTaskInfo = [];

    public CDailyTaskInfo? Get(int nWeekDay) => m_dictDailyTaskInfo.GetValueOrDefault(nWeekDay);

    public override void Read(XmlRow table)
    {
        m_dictDailyTaskInfo.Clear();
        foreach (var (weekday, row) in table.Keyed("node", "weekday"))
        {
            var info = m_dictDailyTaskInfo.AddOnce(weekday, new CDailyTaskInfo { nWeekDay = weekday });
            row.Read("tasktype", ref info.ltTask);
        }
    }
}
