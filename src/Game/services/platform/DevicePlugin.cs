using System.Globalization;
using System.Runtime.InteropServices;

namespace Zelko;

/// <summary>What the game may know of the machine it runs on. Hardware and advertising ids are never read.</summary>
public static class DevicePlugin
{
    public static string GetDeviceModel() => RuntimeInformation.RuntimeIdentifier;

    public static string GetDeviceModelDetail() => RuntimeInformation.OSDescription;

    public static string GetUUID() => MyUtils.GetUUID();

    public static string GetCountryCode() => RegionInfo.CurrentRegion.TwoLetterISORegionName;

    public static string GetSysVersion() => Environment.OSVersion.Version.ToString(2);

    public static string GetAppVersion() => iMacroDefine.sGameVersion;

    public static string GetAppBundleId() => iMacroDefine.BundleID;
}
