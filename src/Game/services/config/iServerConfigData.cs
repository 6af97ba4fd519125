using System.Xml.Linq;

namespace Zelko;

/// <summary>Knows the definition tables, and replaces for this run those that differ from the server's.</summary>
public sealed class iServerConfigData : Component
{
    /// <summary>A table, the digest of the text it was read from, and what looks at another text and gives the way to take it.</summary>
    public sealed record CConfigInfo(string m_sFileName, string m_sMD5, Func<string, Action?> m_UnPack);

    /// <summary>A table that is to be downloaded, and the digest that the server has listed for it, or an empty one.</summary>
    sealed record CExpireConfig(string m_sFileName, string m_sMD5);

    /// <summary>The server's list of digests.</summary>
    public sealed class CServerConfigInfo
    {
        readonly Dictionary<string, string> m_dictServerInfo = [];

        public void Clear() => m_dictServerInfo.Clear();

        public void LoadData(XDocument doc)
        {
            foreach (var node in doc.Elements().SelectMany(root => new XmlRow(root).Rows("node")))
                if (node.Text("filename") is { } name && node.Text("md5") is { } digest)
                    m_dictServerInfo[name] = digest;
        }

        /// <summary>Empty for a table that is not listed.</summary>
        public string GetFileMD5(string sFileName) => m_dictServerInfo.GetValueOrDefault(sFileName, "");
    }

    /// <summary>The registered tables by file name, in the order of their registration.</summary>
    public readonly OrderedDictionary<string, CConfigInfo> m_dictConfigInfo = [];

    readonly CServerConfigInfo m_ServerConfigInfo = new();

    /// <summary>The tables still to come; the first is being downloaded.</summary>
    readonly Queue<CExpireConfig> m_ltExpireConfig = [];

    /// <summary>What takes over the tables that have come.</summary>
    readonly List<Action> m_ltTake = [];

    /// <summary>The last update failed although the server had answered.</summary>
    public bool IsRefused { get; private set; }

    Action? m_OnSuccess;
    Action? m_OnFailed;

    /// <summary>The key with which the tables and the server's documents are enciphered.</summary>
    public string m_sServerInfoKey => BuildSettings.TableKey;

    public static iServerConfigData GetInstance() => Singles.OnNode<iServerConfigData>("_ServerConfigData");

    /// <summary>Registers a table; a name that is known keeps its first entry.</summary>
    public void AddConfigInfo(string sFileName, string sMD5, Func<string, Action?> unpack) =>
        m_dictConfigInfo.TryAdd(sFileName, new CConfigInfo(sFileName, sMD5, unpack));

    public CConfigInfo? GetConfigInfo(string sFileName) => m_dictConfigInfo.GetValueOrDefault(sFileName);

    public void SetConfigMD5(string sFileName, string sMD5)
    {
        if (GetConfigInfo(sFileName) is { } table)
            m_dictConfigInfo[sFileName] = table with { m_sMD5 = sMD5 };
    }

    /// <summary>Starts an update, in place of any earlier one. Tables name each other's rows, so a failure changes none.</summary>
    public void Fetch(Action? onsuccess, Action? onfailed)
    {
        (m_OnSuccess, m_OnFailed, IsRefused) = (onsuccess, onfailed, false);
        Download(ServerFiles.DigestList, OnFetchMD5_S, OnFetchMD5_F);
    }

    /// <summary>For developers: writes the source of a digest list for the registered tables, below the save folder.</summary>
    public void GenerateMD5List()
    {
        var nodes = m_dictConfigInfo.Values.Select(table =>
            new XElement("node", new XAttribute("filename", table.m_sFileName), new XAttribute("md5", table.m_sMD5)));
        string list = $"{new XDeclaration("1.0", "UTF-8", "no")}\n{new XElement("root", nodes)}";
        MyUtils.SaveFile(Path.Combine(Folders.Save, "serverconfig", ServerFiles.DigestListName + ".xml"), list);
    }

    public static string TransformXML2TXT(string srcpath, string dstpath, string key) =>
        iGameCGAdvert.TransformXML2TXT(srcpath, dstpath, key);

    static void Download(string path, Action<string> onSuccess, Action onFailed) =>
        iServerFile.Instance.Visit(iMacroDefine.CompanyAccountURL + path, onSuccess, onFailed, HttpClient.UsualTimeOut);

    void OnFetchMD5_S(string body)
    {
        Log.Info($"OnFetchMD5_S {body.Length} characters");
        m_ServerConfigInfo.Clear();

        // Without the list no table could be checked.
        if (ServerDocument.Read(body, m_ServerConfigInfo.LoadData) == null)
        {
            IsRefused = true;
            OnFetchMD5_F();
            return;
        }

        m_ltExpireConfig.Clear();
        m_ltTake.Clear();
        foreach (var table in m_dictConfigInfo.Values.Where(IsExpired))
        {
            Log.Info($"expireconfig {table.m_sFileName} {table.m_sMD5}");
            m_ltExpireConfig.Enqueue(new(table.m_sFileName, m_ServerConfigInfo.GetFileMD5(table.m_sFileName)));
        }
        FetchNext();
    }

    bool IsExpired(CConfigInfo table) =>
        table.m_sFileName != "" && (table.m_sMD5 == "" || table.m_sMD5 != m_ServerConfigInfo.GetFileMD5(table.m_sFileName));

    void OnFetchMD5_F()
    {
        Log.Warning("OnFetchMD5_F ");
        m_OnFailed?.Invoke();
    }

    void FetchNext()
    {
        if (m_ltExpireConfig.TryPeek(out var table))
        {
            Download(ServerFiles.Table(table.m_sFileName), OnFetchConfig_S, OnFetchConfig_F);
            return;
        }

        m_ltTake.ForEach(take => take());
        m_ltTake.Clear();
        m_OnSuccess?.Invoke();
    }

    void OnFetchConfig_S(string body)
    {
        var (name, listed) = m_ltExpireConfig.Peek();
        string digest = MyUtils.GetMD5(body);
        if ((listed != "" && listed != digest) || m_dictConfigInfo[name].m_UnPack(body) is not { } take)
        {
            IsRefused = true;
            OnFetchConfig_F();
            return;
        }

        Log.Info($"fetch success {name}");
        m_ltTake.Add(take + (() => SetConfigMD5(name, digest)));
        m_ltExpireConfig.Dequeue();
        FetchNext();
    }

    void OnFetchConfig_F()
    {
        Log.Warning($"fetch failed {m_ltExpireConfig.Peek().m_sFileName}");
        m_ltExpireConfig.Clear();
        m_OnFailed?.Invoke();
    }
}
