namespace Zelko;

// What turns with the day: the login streak and the daily missions; and the progress of all achievements.
public partial class iDataCenter
{
    /// <summary>After so many days in a row, the login bonus starts over.</summary>
    public const int StreakDays = 7;

    static readonly DateTime NeverLoggedIn = new(1970, 1, 1);

    readonly Dictionary<int, CAchievementData> m_dictAchievementData = [];
    readonly List<int> m_ltDailyTask = [];
    DateTime m_lastLoginTime;
    int m_nDailyRewardCount;
    int m_nDailyRewardHasGot;

    /// <summary>Tells, at each refresh, the days since the one before and today's weekday.</summary>
    public event Action<int, DayOfWeek>? DateRefreshed;

    public ref DateTime LastLoginTime => ref m_lastLoginTime;

    /// <summary>The day of the login streak, 1 to 7.</summary>
    public ref int DailyRewardCount => ref m_nDailyRewardCount;

    /// <summary>The day of the streak whose bonus was collected last.</summary>
    public ref int DailyRewardHasGot => ref m_nDailyRewardHasGot;

    /// <summary>The achievement ids of today's missions.</summary>
    public List<int> GetDailyTask() => m_ltDailyTask;

    public Dictionary<int, CAchievementData> GetAchiDataData() => m_dictAchievementData;

    public CAchievementData? GetAchiData(int nID) => m_dictAchievementData.GetValueOrDefault(nID);

    public void AddAchiData(int nID, CAchievementData data) => m_dictAchievementData.TryAdd(nID, data);

    /// <summary>Notes a login; on a new day it moves the streak, draws missions and forgets yesterday's world monsters.</summary>
    public void RefreshServerDateTime(DateTime now)
    {
        Log.Info($"lastday is {m_lastLoginTime} today is {now}");
        int days = CalcPassedDays(m_lastLoginTime, now);
        DateRefreshed?.Invoke(days, now.DayOfWeek);
        m_lastLoginTime = now;
        if (days < 1)
            return;

        RefreshDailyRewardCount(days);
        RefreshDailyTask((int)now.DayOfWeek);
        m_dictWorldMonsterKill.Clear();
    }

    /// <summary>How many midnights lie between two times.</summary>
    public int CalcPassedDays(DateTime earlier, DateTime later) => (later.Date - earlier.Date).Days;

    public void RefreshDailyRewardCount(int nDays)
    {
        Log.Info($"days from lastlogin = {nDays}");
        if (nDays < 1)
            return;

        bool streakGoesOn = nDays == 1 && m_nDailyRewardCount is not 0 and < StreakDays;
        if (streakGoesOn)
            m_nDailyRewardCount++;
        else
            RestartStreak();
    }

    /// <summary>Drops yesterday's missions with their progress and draws those of a weekday, none of them twice.</summary>
    public void RefreshDailyTask(int nWeekDay)
    {
        Log.Info($"today is {(DayOfWeek)nWeekDay}");
        foreach (int id in m_ltDailyTask)
            if (m_dictAchievementData.Remove(id, out var progress))
                progress.Reset();
        m_ltDailyTask.Clear();
        if (m_GameData?.m_DailyTaskCenter.Get(nWeekDay) is not { } today)
            return;

        var undrawn = m_GameData.m_AchievementCenter.GetDailyAchievementList(iAchievementCenter.AnyType);
        foreach (int type in today.ltTask)
        {
            if (undrawn.FindAll(candidate => candidate.nType == type).DrawAny() is not { } mission)
                continue;

            undrawn.Remove(mission);
            m_ltDailyTask.Add(mission.nID);
            GetAchiData(mission.nID)?.Reset();
        }
    }

    void RestartStreak()
    {
        m_nDailyRewardCount = 1;
        m_nDailyRewardHasGot = 0;
    }

    void ClearDaily()
    {
        m_dictAchievementData.Clear();
        m_ltDailyTask.Clear();
        m_lastLoginTime = NeverLoggedIn;
        RestartStreak();
    }
}
