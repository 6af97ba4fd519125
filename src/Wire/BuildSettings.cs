using System.Reflection;

namespace Zelko;

/// <summary>The keys and addresses that BuildSettings.props gives this build.</summary>
public static class BuildSettings
{
    public static string TableKey { get; } = Read(nameof(TableKey));
    public static string SaveKey { get; } = Read(nameof(SaveKey));
    public static string RequestKey { get; } = Read(nameof(RequestKey));
    public static string AnalyticsKey { get; } = Read(nameof(AnalyticsKey));
    public static string BundleID { get; } = Read(nameof(BundleID));
    public static string StorePage { get; } = Read(nameof(StorePage));
    public static string ForumPage { get; } = Read(nameof(ForumPage));
    public static string SupportPage { get; } = Read(nameof(SupportPage));
    public static string AccountServer { get; } = Read(nameof(AccountServer));
    public static string AdvertHost { get; } = Read(nameof(AdvertHost));

    static string Read(string name) =>
        typeof(BuildSettings).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(setting => setting.Key == name).Value ?? "";
}
