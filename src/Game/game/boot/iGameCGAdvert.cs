namespace Zelko;

/// <summary>The boot scene that first asks the server for a video advert; whatever comes of that, it leads to the title.</summary>
public class iGameCGAdvert : Component
{
    const float TimeOut = 5;
    const string VideoExtension = ".mp4";

    /// <summary>Far above any real configuration.</summary>
    const int LongestFile = 1 << 16;

    /// <summary>The advertising configuration: the video to show with its link, and a link for each kind of promotion.</summary>
    public class CServerAdvertInfo
    {
        public string sVideo = "";
        public string sVideoUrl = "";
        public readonly Dictionary<int, string> dictAdvertUrl = [];

        /// <summary>Reads the adverts in order, later ones over earlier ones; after a damaged one no video is shown.</summary>
        public void LoadData(XmlRow document)
        {
            try
            {
                foreach (var advert in document.Rows("advert"))
                    ReadAdvert(advert);
            }
            catch (FormatException error)
            {
                Log.Warning($"advert configuration: {error.Message}");
                sVideo = "";
                sVideoUrl = "";
            }
        }

        // Both values are handed to the platform, so only a bare file name and a web address may pass.
        void ReadAdvert(XmlRow advert)
        {
            bool hasVideo = GetAttribute(advert, "video", out string video);
            if (video.AsSpan().ContainsAny(@"/\:"))
                throw advert.Bad("video", "a plain file name");

            if (hasVideo)
                sVideo = video.Contains(VideoExtension) ? video : video + VideoExtension;

            int promotion = advert.Int("popularizetype") ?? 0;
            if (!GetAttribute(advert, "url", out string url))
                return;

            if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
                throw advert.Bad("url", "a web address");

            dictAdvertUrl[promotion] = url;
            if (hasVideo)
                sVideoUrl = url;
        }

        public static bool GetAttribute(XmlRow node, string name, out string value)
        {
            value = node.Text(name) ?? "";
            return value != "";
        }
    }

    readonly string m_sUrl = iMacroDefine.CompanyAccountURL;
    readonly string m_sUrl_File = "Zelko_AdvertConfig";
    readonly string m_sServerInfoKey = BuildSettings.TableKey;

    protected override void OnStart()
    {
        if (AccountServer.IsChosen)
            iServerFile.Instance.Visit($"{m_sUrl}/{m_sUrl_File}_{iMacroDefine.sGameVersion}.txt", OnSuccess, OnFailed, TimeOut);
        else
            OnFailed();
    }

    public void OnSuccess(string sFileData)
    {
        XmlRow document;
        try
        {
            document = Unpack(sFileData);
        }
        catch (Exception error) when (XmlRow.IsBadInput(error))
        {
            Log.Error($"OnSuccess Error {error.Message}");
            OnFailed();
            return;
        }

        var info = iGameApp.GetInstance().m_GameState.m_ServerAdvertInfo ??= new CServerAdvertInfo();
        info.LoadData(document);
        OnResult(info.sVideo, info.sVideoUrl);
    }

    XmlRow Unpack(string file)
    {
        if (file.Length > LongestFile)
            throw new InvalidDataException($"the file is longer than {LongestFile} characters");

        Log.Info($"OnSuccess {file}");
        string xml = "";
        MyUtils.UnZipString(XXTEAUtils.Decrypt(file, m_sServerInfoKey), ref xml);
        return XmlRow.Parse(xml);
    }

    public void OnFailed() => OnResult("", "");

    public void OnResult(string filename, string url)
    {
        Log.Info($"start-up advert {filename} {url}");
        if (filename != "" && url != "")
        {
            XAdManagerWrapper.SetVideoAdFile(filename);
            XAdManagerWrapper.SetVideoAdUrl(url);
            XAdManagerWrapper.ShowVideoAdLocal();
        }

        Scenes.Load(iGameCGScene.TitleScene);
    }

    /// <summary>Makes the file for the server from a plain XML file, and gives its text; empty when there was nothing to read.</summary>
    public static string TransformXML2TXT(string srcpath, string dstpath, string key)
    {
        if (srcpath == "" || dstpath == "")
            return "";

        Log.Info($"encrypt {srcpath}");
        string packed = "";
        MyUtils.ZipString(ReadSource(srcpath), ref packed);
        string served = packed != "" ? XXTEAUtils.Encrypt(packed, key) : "";
        MyUtils.SaveFile(dstpath, served);
        return served;
    }

    static string ReadSource(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllText(path) : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"ERROR - Encrypt()!!! cannot read {path}: {error.Message}");
            return "";
        }
    }
}
