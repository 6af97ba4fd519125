using System.Globalization;

namespace Zelko;

/// <summary>The platform that the game behaves as; it decides between keyboard and touch controls.</summary>
public enum PlatformEnum
{
    Windows,
    IOS,
    Android,
}

/// <summary>Helpers used all over the game: ids, the platform, texts and scene lookups.</summary>
public static partial class MyUtils
{
    /// <summary>Every monster count of the tables is multiplied by this.</summary>
    public const int MobNumExpand = 4;

    /// <summary>Every spawn interval of the tables is multiplied by this.</summary>
    public const float OneofMobNumExpand = 1f / MobNumExpand;

    public const int MaxUID = 99999999;
    const string DeviceIdSetting = "DeviceId";
    const string GameCenterPrefix = "G:";
    const string ControlContainer = "VUIControls";

    sealed class State
    {
        public int m_nUIDCount;
        public PlatformEnum m_SimulatePlatform = PlatformEnum.Windows;
        public string g_sWindowsAccount = "";
    }

    /// <summary>The last unique id handed out.</summary>
    public static ref int UIDCount => ref Single<State>.Instance.m_nUIDCount;

    public static ref PlatformEnum SimulatePlatform => ref Single<State>.Instance.m_SimulatePlatform;

    /// <summary>An account name that stands in for the device id, so that two players can share one machine; empty for none.</summary>
    public static ref string g_sWindowsAccount => ref Single<State>.Instance.g_sWindowsAccount;

    public static bool isWindows => SimulatePlatform == PlatformEnum.Windows;

    public static bool isIOS => SimulatePlatform == PlatformEnum.IOS;

    public static bool isAndroid => SimulatePlatform == PlatformEnum.Android;

    /// <summary>Whether touch controls get the tablet's layout: a desktop window always has the room, whatever its width.</summary>
    public static bool isPad => !isWindows;

    public static bool IsRetina() => Screen.Width is 2048 or 960;

    /// <summary>The next unique id of a battle object, never 0.</summary>
    public static int GetUID() => UIDCount = UIDCount >= MaxUID ? 1 : UIDCount + 1;

    /// <summary>The device id: a desktop has none, so a random one is made at the first run and kept in the settings.</summary>
    public static string GetUUID()
    {
        if (g_sWindowsAccount.Length > 0)
            return g_sWindowsAccount;

        if (Settings.Text(DeviceIdSetting).Length == 0)
            Settings.Set(DeviceIdSetting, Guid.NewGuid().ToString("N"));
        return Settings.Text(DeviceIdSetting);
    }

    public static string GetMacAddr() => "00-00-00-00-00-00";

    /// <summary>A game-centre account with its prefix (<paramref name="illegal"/>) or without.</summary>
    public static string? TranslateGCAccount(string? account, bool illegal)
    {
        if (account is not { Length: > 1 })
            return account;

        string bare = account.StartsWith(GameCenterPrefix, StringComparison.Ordinal) ? account[GameCenterPrefix.Length..] : account;
        return illegal ? GameCenterPrefix + bare : bare;
    }

    /// <summary>hh:mm:ss, or mm:ss with the hours left out; dashes for no time at all.</summary>
    public static string TimeToString(float fTime, bool bIgnoreHour = false)
    {
        if (fTime == 0)
            return bIgnoreHour ? "--:--" : "--:--:--";

        int seconds = (int)MathF.Floor(fTime);
        string minutesAndSeconds = $"{seconds / 60 % 60:00}:{seconds % 60:00}";
        return bIgnoreHour ? minutesAndSeconds : $"{seconds / 3600:00}:{minutesAndSeconds}";
    }

    /// <summary>A price with whole millions shortened to M and whole thousands to K.</summary>
    public static string PriceToString(int nPrice) => nPrice switch
    {
        0 => "0",
        _ when nPrice % 1_000_000 == 0 => $"{nPrice / 1_000_000}M",
        _ when nPrice % 1000 == 0 => $"{nPrice / 1000}K",
        _ => nPrice.ToString(CultureInfo.InvariantCulture),
    };

    public static string CombinateStr(params string?[]? texts) => string.Join(',', texts ?? []);

    /// <summary>A new copy of the template at a path.</summary>
    public static SceneNode? LoadResources(string sPath) => Resources.Template(sPath)?.Copy();

    /// <summary>The component on the node at a path below a root.</summary>
    public static T? GetControl<T>(SceneNode? root, string sPath) where T : class => root?.Find(sPath)?.Get<T>();

    /// <summary>The position of a control within its menu's container.</summary>
    public static Vector3 GetControlPos(SceneNode control)
    {
        var position = Vector3.Zero;
        for (var node = control; node.Parent != null && node.Name != ControlContainer; node = node.Parent)
            position += node.LocalPosition;
        return position;
    }

    /// <summary>Whether the last such day of the month before a date fell on a weekday; true unless both are given.</summary>
    public static bool FindStartDate(DateTime start, DateTime today, int day, int hour, int weekday)
    {
        if (day <= 0 || weekday <= 0)
            return true;

        var month = start.Day < day ? start.AddMonths(-1) : start;
        var date = new DateTime(month.Year, month.Month, day).AddDays(hour > 0 ? -1 : 0);
        return (int)date.DayOfWeek == weekday;
    }
}
