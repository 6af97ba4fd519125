/*
 * Stands between AdvertHubEasy and whatever can show an interstitial. The base class reports
 * nothing visible or ready, so the hub can hold one before its OnStart and call it without a null
 * check. The Android class chooses the source anew at each call, so a changed configuration takes
 * effect at once.
 */
using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>A provider of interstitials. This one has none, and only logs what it is asked.</summary>
public class AdvertHubWrapper
{
    public enum ENUM_REQUEST_TYPE
    {
        BANNER_BOTTOM,
        INTERSTITIAL,
        BANNER_TOP,
        ICON_TOP_LEFT,
        ICON_TOP_RIGHT,
        ICON_BOTTOM_LEFT,
        ICON_BOTTOM_RIGHT,
    }

    public virtual void Init(string key) => Log.Info($"adverthub init {key}");

    /// <summary>
    /// Goes through the virtual overload once per enum value, so an override there receives them
    /// all.
    /// </summary>
    public void Request() => Array.ForEach(Enum.GetValues<ENUM_REQUEST_TYPE>(), Request);

    public virtual void Request(ENUM_REQUEST_TYPE type) => Log.Info($"adverthub request {type} {(int)type}");

    public virtual void Show(ENUM_REQUEST_TYPE type) => Log.Info($"adverthub show {type} {(int)type}");

    public virtual void Hide() => Log.Info("adverthub hide");

    public virtual bool IsVisible() => false;

    public virtual bool IsAdReady() => false;

    public virtual void Update(float deltaTime) { }
}

/// <summary>Serves interstitials from the in-house page or from the advert network, as the configuration says.</summary>
public sealed class AdvertHubWrapperAndroid(MirexAdSdkWrapper m_adsdk, string m_interstitialUnitId) : AdvertHubWrapper
{
    static MirexAds Ads => MirexAds.Instance;

    public override void Init(string key)
    {
        base.Init(key);
        Ads.LoadMirexAds();
    }

    public override void Request(ENUM_REQUEST_TYPE type) { }

    /// <summary>
    /// The type is only logged. With neither source available, the call ends after that log line.
    /// </summary>
    public override void Show(ENUM_REQUEST_TYPE type)
    {
        base.Show(type);
        if (Ads.IsUseMirexAds())
            Ads.Show();
        else if (Ads.IsConfigReady())
            m_adsdk.ShowInterstitial(m_interstitialUnitId);
    }

    /// <summary>
    /// For the network, a ready configuration is enough, because ShowInterstitial loads the advert
    /// itself.
    /// </summary>
    public override bool IsAdReady() => Ads.IsUseMirexAds() ? Ads.IsAdsReady() : Ads.IsConfigReady();
}
