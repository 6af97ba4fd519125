using System.Text.Json;

namespace Zelko.Mirex.Plugin;

/// <summary>The in-house advertising service: the configuration that switches adverts on, and the advert page in the web view.</summary>
public sealed partial class MirexAds : Component
{
    const string Folder = "/static/mirex/";

    static readonly JsonSerializerOptions Fields = new() { IncludeFields = true, RespectNullableAnnotations = true };

    bool _isReady;
    bool _isError;

    public static MirexAds Instance => Singles.OnNode<MirexAds>(nameof(MirexAds));

    /// <summary>Null until one has come, and then everything is switched off.</summary>
    public Configure? Config { get; private set; }

    public bool EnableAd => Config?.enableAd == 1;
    public bool EnableRewardAd => Config?.enableRewardAd == 1;
    public bool EnableCheckApp => Config?.enableCheckApp == 1;

    static AdvertPlatform Platform => AdvertPlatform.Current;
    static MirexWebViewWrapper WebView => MirexWebViewWrapper.Instance;

    /// <summary>Fetches the configuration of a version, unless this build names no host for it.</summary>
    public void Initialize(string version)
    {
        _isReady = false;
        if (Platform.ResourceHost == "")
            return;

        string url = $"{Platform.ResourceHost}{Folder}MirexAds{version}.txt";
        Log.Info($"MirexAds::Url {url}");
        Run(Platform.Download(url, TakeConfiguration, Fail));
    }

    public bool IsConfigReady() => Config != null;

    public bool IsUseMirexAds() => Config?.adsType == 0;

    public bool IsAdsReady() => _isReady && !_isError;

    public bool IsOpenRewardedAds() => (Platform.IsChinese ? Config?.useRewardChinaAndroid : Config?.useRewardGlobalAndroid) == 1;

    /// <summary>The first entry of an offer that applies on this machine.</summary>
    public CheckAppInfo? GetCheckAppInfo(string appId) => Config?.dictCheckAppDatas[appId].FirstOrDefault(_CheckCondition);

    public void LoadMirexAds()
    {
        if (!IsUseMirexAds())
            return;

        // Heard twice, a click on the page would open its link twice.
        WebView.EventFinishLoading -= OnFinishLoading;
        WebView.EventFailLoading -= OnFailLoading;
        WebView.EventJsCallback -= OnJsCallback;
        WebView.EventFinishLoading += OnFinishLoading;
        WebView.EventFailLoading += OnFailLoading;
        WebView.EventJsCallback += OnJsCallback;

        string query = $"?lang={Platform.Language}&packet={iMacroDefine.BundleID}&screenW={Screen.Width}&screenH={Screen.Height}";
        WebView.Load($"{Platform.ResourceHost}{Folder}main.html{query}");
    }

    public void Show()
    {
        if (IsAdsReady())
            WebView.Show();
    }

    public void Hide() => WebView.Hide();

    public void OnFinishLoading() => _isReady = true;

    public void OnFailLoading()
    {
        _isError = true;
        Log.Warning("MirexAds Load Error!");
    }

    public void OnJsCallback(string text)
    {
        string url = text.Replace("objc:", "");
        Log.Info($"go to url {url}");
        Platform.OpenInBrowser(url);
    }

    void TakeConfiguration(string text)
    {
        Log.Info($"MirexAds::GetConfigure {text}");
        try
        {
            Config = JsonSerializer.Deserialize<Configure>(text, Fields) ?? throw new JsonException("it holds no object");
        }
        catch (JsonException error)
        {
            Fail(error.Message);
            return;
        }

        Config.Init();
        Log.Info($"MirexAds::Type:{Config.adsType}");
        LoadMirexAds();
    }

    void Fail(string reason)
    {
        Log.Warning($"MirexAds::GetConfigure::Error:{reason}");
        _isError = true;
    }

    static bool _CheckCondition(CheckAppInfo offer) =>
        (Platform.IsChinese ? offer.Global : offer.China) != 1
        && offer.Android == 1
        && iMacroDefine.BundleID.EndsWith(offer.packNameEndString, StringComparison.Ordinal);
}
