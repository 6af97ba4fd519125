namespace Zelko;

/// <summary>How many stars of an achievement are lit.</summary>
public enum AchievementLevelType { Level0, Level1, Level2, Level3 }

public sealed class VUIAchievementInfo(List<VUIOneAchievementInfo>? list = null)
{
    public List<VUIOneAchievementInfo>? achievement_list = list;

    public void AddAchievementInfo(VUIOneAchievementInfo info) => (achievement_list ??= []).Add(info);
}

/// <summary>An achievement; each map has an entry for each of its stars, 1 to 3.</summary>
public sealed class VUIOneAchievementInfo(int id = 0)
{
    public int id = id;
    public Dictionary<int, string> name_list = [];
    public Dictionary<int, string> introduce_list = [];
    public Dictionary<int, VUIAchievementRewardInfo> reward_list = [];

    /// <summary>In percent.</summary>
    public Dictionary<int, int> progress_list = [];

    /// <summary>Whether the reward has been taken.</summary>
    public Dictionary<int, bool> take_reward_list = [];
    public Dictionary<int, string> progress_text_list = [];
    public int progress;
}

/// <summary>A reward of up to two lines.</summary>
public sealed class VUIAchievementRewardInfo
{
    public bool open_reward01;
    public int reward_value01;
    public UnitType reward_unit01;
    public bool open_reward02;
    public int reward_value02;
    public UnitType reward_unit02;

    public void SetRewardInfo01(int value, UnitType unit) => (open_reward01, reward_value01, reward_unit01) = (true, value, unit);

    public void SetRewardInfo02(int value, UnitType unit) => (open_reward02, reward_value02, reward_unit02) = (true, value, unit);
}

public sealed class VUIDailyMissionsInfo(List<VUIOneDailyMissionsInfo>? list = null)
{
    public List<VUIOneDailyMissionsInfo>? daily_missions_list = list;

    public void AddDailyMissionsInfo(VUIOneDailyMissionsInfo info) => (daily_missions_list ??= []).Add(info);
}

public sealed class VUIOneDailyMissionsInfo
{
    public int id;
    public string name = "";
    public string introduce = "";
    public VUIAchievementRewardInfo reward_info = new();

    /// <summary>Whether the reward has been taken.</summary>
    public bool take_reward;

    /// <summary>In percent.</summary>
    public int progress;
    public string progress_text = "";
}
