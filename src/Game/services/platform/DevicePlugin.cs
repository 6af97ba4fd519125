using System.Runtime.InteropServices;

namespace Zelko;

/// <summary>What the game may know of the machine it runs on. Hardware and advertising ids are never read.</summary>
public static class DevicePlugin
{
    /// <summary>The pieces of a name such as "de_AT.UTF-8". The runtime knows only the invariant culture here.</summary>
    static string[] Locale => (Environment.GetEnvironmentVariable("LANG") ?? "").Split('_', '.');

    public static string GetDeviceModel() => RuntimeInformation.RuntimeIdentifier;

    public static string GetDeviceModelDetail() => RuntimeInformation.OSDescription;

    public static string GetUUID() => MyUtils.GetUUID();

    public static string GetCountryCode() => Locale is [_, { Length: 2 } country, ..] ? country : "US";

    public static string GetLanguageCode() => Locale is [{ Length: 2 } language, ..] ? language : "en";

    /// <summary>The language by its English name, as far as the game tells languages apart.</summary>
    public static string GetLanguageName() => (GetLanguageCode(), GetCountryCode()) switch
    {
        ("zh", "TW" or "HK") => "ChineseTraditional",
        ("zh", _) => "ChineseSimplified",
        ("en", _) => "English",
        _ => "Unknown",
    };

    public static string GetSysName() => OperatingSystem.IsWindows() ? "WINDOWS" : OperatingSystem.IsMacOS() ? "MACOS" : "LINUX";

    public static string GetSysVersion() => Environment.OSVersion.Version.ToString(2);

    public static string GetAppVersion() => iMacroDefine.sGameVersion;

    public static string GetAppBundleId() => iMacroDefine.BundleID;

    public static string GetMacAddr() => MyUtils.GetMacAddr();

    public static string GetAdvertisingId() => "0000-0000-0000";
}

public static class MiscPlugin
{
    public static string GetMacAddr() => MyUtils.GetMacAddr();
}

/// <summary>Other applications by their bundle id. A desktop keeps no such list, so none is ever found.</summary>
public static class InstalledAppPlugin
{
    public static bool Check(string? bundleId) => false;

    public static bool Run(string bundleId, string parameter) => false;
}
