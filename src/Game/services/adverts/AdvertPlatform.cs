using System.Net.NetworkInformation;

namespace Zelko.Mirex.Plugin;

/// <summary>An advert that has been loaded, and can be shown once.</summary>
public interface IAdvert
{
    /// <summary>Calls either the first, or the last, and before that the second if a reward was earned.</summary>
    void Show(Action onFailedToShow, Action onEarned, Action onClosed);
}

/// <summary>
/// What adverts need of the machine: an advert network, a web view, and other applications. A desktop has none of them, so here
/// nothing ever loads. Callbacks come on the main thread.
/// </summary>
public class AdvertPlatform
{
    public static AdvertPlatform Current
    {
        get => Single<AdvertPlatform>.Instance;
        set => Single<AdvertPlatform>.Current = value;
    }

    /// <summary>Where the advertising configuration and the in-house page lie; empty for nowhere.</summary>
    public virtual string ResourceHost => BuildSettings.AdvertHost;

    /// <summary>The system's language by its English name.</summary>
    public virtual string Language => DevicePlugin.GetLanguageName();

    public bool IsChinese => Language.StartsWith("Chinese", StringComparison.Ordinal);

    public virtual bool IsNetworkReachable => NetworkInterface.GetIsNetworkAvailable();

    public virtual bool IsInstalled(string package) => InstalledAppPlugin.Check(package);

    /// <summary>Only web addresses are opened: the links come from servers and pages.</summary>
    public virtual void OpenInBrowser(string url) => Browser.Open(url);

    /// <summary>The steps that fetch a text; they end in one of the callbacks.</summary>
    public virtual IEnumerable<Wait> Download(string url, Action<string> onText, Action<string> onError) =>
        WebRequest.Get(url).Finish(onText, onError);

    /// <summary>Starts the advert network, and tells the state of each of its adapters.</summary>
    public virtual void StartNetwork(Action<IEnumerable<(string Adapter, string Status)>> onStarted) => onStarted([]);

    public virtual void LoadAdvert(string unitId, bool isRewarded, Action<IAdvert> onLoaded, Action<string> onFailed) =>
        onFailed("there is no advert network");

    // A web view answers to the methods of the MirexWebViewWrapper.
    public virtual void WebViewLoad(string url) => MirexWebViewWrapper.Instance.OnFailLoading(url);

    public virtual void WebViewShow() { }

    public virtual void WebViewHide() { }

    public virtual void WebViewClose() { }
}
