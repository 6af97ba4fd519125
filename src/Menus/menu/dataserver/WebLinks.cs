namespace Zelko;

/// <summary>The pages that the menus lead to, none by default. The settings file may name one in place of the build's.</summary>
public sealed class WebLinks
{
    public const string ForumSetting = "forum";
    public const string SupportSetting = "support";
    public const string StoreSetting = "store";

    const string ProductName = "Zelko";

    /// <summary>What shows a page.</summary>
    public Func<string, bool> Viewer = Browser.Open;

    public static string? Forum => WebOnly(Settings.Text(ForumSetting, BuildSettings.ForumPage));

    /// <summary>Where the game is rated and updated.</summary>
    public static string? Store => WebOnly(Settings.Text(StoreSetting, iMacroDefine.AddressForItunes));

    /// <summary>The support page, which is told what the game runs on.</summary>
    public static string? Support
    {
        get
        {
            if (WebOnly(Settings.Text(SupportSetting, BuildSettings.SupportPage)) is not { } page)
                return null;

            (string Name, string Value)[] facts =
            [
                ("country", DevicePlugin.GetCountryCode()),
                ("device", DevicePlugin.GetDeviceModelDetail()),
                ("os", DevicePlugin.GetSysVersion()),
                ("game", ProductName),
                ("gamever", iMacroDefine.sGameVersion),
            ];
            string query = string.Join('&', facts.Select(fact => $"{fact.Name}={Uri.EscapeDataString(fact.Value)}"));
            return page + (page.Contains('?') ? '&' : '?') + query;
        }
    }

    /// <summary>The page of another game, as the advertising configuration names it.</summary>
    public static string? Promotion(PopularizeType title) =>
        WebOnly(iGameApp.GetInstance().m_GameState.m_ServerAdvertInfo?.dictAdvertUrl.GetValueOrDefault((int)title));

    public static void Open(string? address)
    {
        if (address != null)
            Single<WebLinks>.Instance.Viewer(address);
    }

    // Any other kind of address could start a program.
    static string? WebOnly(string? address) => address != null && Browser.IsWebAddress(address) ? address : null;
}
