namespace Zelko;

/// <summary>Where a server offers its files, below its base address. The names carry the version of the game that reads them.</summary>
public static class ServerFiles
{
    public const string GameVersion = "3.2.1";
    public const string Configuration = $"/Zelko_ServerConfig_{GameVersion}.txt";
    public const string DigestListName = "Zelko_ClientConfigMD5";
    public const string DigestList = $"/{DigestListName}_{GameVersion}.txt";
    public const string GameApi = "/gameapi/engine.do";
    public const int UsualPort = 7340;

    /// <summary>
    /// The characters of the largest save that a server keeps. A finished campaign has 7,000, or 20,000 with 200 friends and years of play.
    /// </summary>
    public const int LargestSave = 64 << 10;

    public static string Table(string name) => $"/Zelko_ClientConfig_{GameVersion}/{name}.txt";
}
