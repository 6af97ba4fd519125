using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>An advert network, its host and a web view that exist only in this process. Each advert is a message box.</summary>
public sealed class SimulatedAdverts : AdvertPlatform
{
    public const string Host = "simulated://adverts";
    public const string StoreLinks = Host + "/links";

    const float LoadingSeconds = 0.5f;
    const string StorePage = "https://store.example/fossils";

    sealed class Advert(bool isRewarded) : IAdvert
    {
        public void Show(Action onFailedToShow, Action onEarned, Action onClosed) => Dialog.Show(
            "Simulated advert",
            isRewarded ? "A rewarded advert would play here." : "An interstitial would stand here.",
            isRewarded ? ["WATCH TO THE END", "CLOSE EARLY"] : ["CLOSE"],
            button =>
            {
                if (isRewarded && button == 0)
                    onEarned();
                onClosed();
            });
    }

    /// <summary>Whether the next configuration takes interstitials from the in-house page.</summary>
    public bool UsesOwnPage { get; set; }

    public bool IsUnplugged { get; set; }

    /// <summary>The links that would have gone to the browser. An application counts as installed once its page is among them.</summary>
    public List<string> Opened { get; } = [];

    public override string ResourceHost => Host;
    public override bool IsNetworkReachable => !IsUnplugged;

    string Configuration => $$"""
        {
          "adsType": {{(UsesOwnPage ? 0 : 1)}}, "enableAd": 1, "enableRewardAd": 1, "enableCheckApp": 1,
          "useRewardGlobalAndroid": 1, "useRewardChinaAndroid": 1, "rewardedAdCD": 60, "rewardedAdNum": 3,
          "checkAppDatas": [{ "AppId": "fossils", "Android": 1, "checkAppName": "Fossils", "downloadUrl": "{{StorePage}}" }]
        }
        """;

    /// <summary>Takes the platform's place, and gives a hub that has a unit for each kind of advert.</summary>
    public static AdvertHubEasy Install()
    {
        Current = new SimulatedAdverts();
        return new() { Android_AdSdk_InterstitialUnitId = "interstitial", Android_AdSdk_RewardedUnitIdArray = ["offer", "victory"] };
    }

    public override bool IsInstalled(string package) => Opened.Contains(StorePage);

    public override void OpenInBrowser(string url) => Opened.Add(url);

    public override IEnumerable<Wait> Download(string url, Action<string> onText, Action<string> onError) =>
        Later(() => onText(url == StoreLinks ? $$"""{ "google": "{{StorePage}}" }""" : Configuration));

    public override void StartNetwork(Action<IEnumerable<(string, string)>> onStarted) => onStarted([("simulation", "ready")]);

    public override void LoadAdvert(string unitId, bool isRewarded, Action<IAdvert> onLoaded, Action<string> onFailed) =>
        MirexAds.Instance.Run(Later(IsUnplugged ? () => onFailed("no network") : () => onLoaded(new Advert(isRewarded))));

    public override void WebViewLoad(string url) => MirexAds.Instance.Run(Later(() => MirexWebViewWrapper.Instance.OnFinishLoading(url)));

    public override void WebViewShow() =>
        Dialog.Show("Simulated web view", "The in-house advert page would stand here.", ["FOLLOW ITS LINK", "CLOSE"], button =>
        {
            if (button == 0)
                MirexWebViewWrapper.Instance.OnJsCallback("objc:" + StorePage);
        });

    static IEnumerable<Wait> Later(Action answer)
    {
        yield return Wait.RealSeconds(LoadingSeconds);
        answer();
    }
}
