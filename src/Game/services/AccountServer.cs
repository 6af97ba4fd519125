using System.Security.Cryptography;
using System.Text;

namespace Zelko;

/// <summary>The server that the player has chosen, and who the player is to it.</summary>
public static class AccountServer
{
    const string AddressSetting = "server";
    const string SecretSetting = "secret";
    const int SecretBytes = 32;

    /// <summary>The base address, without a closing slash; empty when there is no server, and then nothing is ever requested.</summary>
    public static string Address => Settings.Text(AddressSetting) is { Length: > 0 } chosen ? chosen : BuildSettings.AccountServer;

    public static bool IsChosen => Address != "";

    /// <summary>What tells this server from others: its name if a certificate proves that, else what it calls itself.</summary>
    public static string Realm => IsSecure(Address)
        ? $"https://{new Uri(Address).IdnHost}"
        : $"realm:{iServerVerify.GetInstance().GetServerConfigInfo().m_sRealm}";

    /// <summary>What proves the player to this server and is worthless to any other.</summary>
    public static string Secret => Convert.ToHexStringLower(HMACSHA256.HashData(OwnKey(), Encoding.UTF8.GetBytes(Realm)));

    /// <summary>Stores that proof. Whoever cannot would be a stranger to the account at the next start, and must make none.</summary>
    public static bool KeepIdentity() => Settings.Set(SecretSetting, Convert.ToHexStringLower(OwnKey()));

    /// <summary>The base address for "[https://]HOST[:PORT]", empty for "off", and null for a text that is neither.</summary>
    public static string? Parse(string text)
    {
        if (text == "off")
            return "";

        string address = text.Contains("://") ? text : "http://" + text;
        if (!Browser.IsWebAddress(address) || new Uri(address) is not { PathAndQuery: "/", UserInfo: "", Fragment: "", Port: > 0 } uri)
            return null;

        bool namesPort = address.TrimEnd('/').EndsWith($":{uri.Port}", StringComparison.Ordinal);
        return $"{uri.Scheme}://{uri.Host}:{(namesPort ? uri.Port : ServerFiles.UsualPort)}";
    }

    /// <summary>Keeps a base address for this and later visits; an empty one forgets it.</summary>
    public static void Choose(string address) => Settings.Set(AddressSetting, address);

    /// <summary>Whether requests may go to an address. A server that was reached safely cannot send the player somewhere unsafe.</summary>
    public static bool Allows(string url) => Browser.IsWebAddress(url) && (IsSecure(url) || !IsSecure(Address));

    static bool IsSecure(string url) => Browser.IsWebAddress(url) && new Uri(url).Scheme == Uri.UriSchemeHttps;

    static byte[] OwnKey()
    {
        if (Settings.Text(SecretSetting) is not { Length: SecretBytes * 2 } kept || !kept.All(char.IsAsciiHexDigit))
            Settings.Set(SecretSetting, Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes)));
        return Convert.FromHexString(Settings.Text(SecretSetting));
    }
}
