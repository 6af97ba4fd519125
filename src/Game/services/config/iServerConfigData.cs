namespace Zelko;

/// <summary>Knows the definition tables that the server may replace with newer ones.</summary>
public sealed class iServerConfigData : Component
{
    /// <summary>A table, the digest of the text it was read from, and what takes a newer text.</summary>
    public sealed record CConfigInfo(string m_sFileName, string m_sMD5, Action<string> m_UnPack);

    /// <summary>The registered tables by file name, in the order of their registration.</summary>
    public readonly OrderedDictionary<string, CConfigInfo> m_dictConfigInfo = [];

    /// <summary>The key with which the tables and the server's documents are enciphered.</summary>
    public string m_sServerInfoKey => BuildSettings.TableKey;

    public static iServerConfigData GetInstance() => Singles.OnNode<iServerConfigData>("_ServerConfigData");

    /// <summary>Registers a table; a name that is known keeps its first entry.</summary>
    public void AddConfigInfo(string sFileName, string sMD5, Action<string> unpack) =>
        m_dictConfigInfo.TryAdd(sFileName, new CConfigInfo(sFileName, sMD5, unpack));
}
