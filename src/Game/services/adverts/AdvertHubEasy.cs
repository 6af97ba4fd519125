using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>The one place where the game asks for adverts. Until a configuration switches them on, it shows none.</summary>
public sealed partial class AdvertHubEasy : Component
{
    /// <summary>How many rewarded adverts are kept loaded, by slot.</summary>
    static readonly int[] PreloadDepths = [1, 3];

    /// <summary>Ask for an interstitial at the start.</summary>
    public bool auto_show;

    public string iOSAdvertHub3to1Key = "";
    public string Android_AdSdk_InterstitialUnitId = "";
    public string[] Android_AdSdk_RewardedUnitIdArray = [];
    public string[] IOS_AdSdk_RewardedUnitIdArray = [];

    readonly MirexAdSdkWrapper m_adsdkWrapper = new();
    AdvertHubWrapper m_advertHubWrapper = new();
    string[] m_AdSdk_RewardedUnitIdArray = [];
    bool m_wait_to_show;
    bool m_refresh;

    /// <summary>The seconds since the last cool-down began.</summary>
    float m_rewardedAdCDCounter = 999;

    /// <summary>The rewarded adverts that were closed since the last cool-down ended.</summary>
    int m_rewardedAdNumCounter;

    /// <summary>Raised in the frame after the state of the offers has changed.</summary>
    public event Action? OnRefreshHandle;

    /// <summary>Null where no node carries one.</summary>
    public static AdvertHubEasy? instance => Single<AdvertHubEasy>.Current is { Alive: true } hub ? hub : null;

    static MirexAds Ads => MirexAds.Instance;

    protected override void OnWake()
    {
        if (instance != null)
        {
            Log.Error("不允许同时存在多个AdvertHubEasy！");
            Node.Destroy();
            return;
        }

        Single<AdvertHubEasy>.Current = this;
        Node.KeepAcrossScenes();
    }

    protected override void OnStart()
    {
        Ads.Initialize("001");
        m_adsdkWrapper.Init();
        m_advertHubWrapper = new AdvertHubWrapperAndroid(m_adsdkWrapper, Android_AdSdk_InterstitialUnitId);
        m_advertHubWrapper.Init("");
        m_AdSdk_RewardedUnitIdArray = Android_AdSdk_RewardedUnitIdArray;
        m_wait_to_show = false;
        if (auto_show)
            Show();

        m_adsdkWrapper.ResetCacheRewarded();
        foreach (var (slot, depth) in PreloadDepths.Index())
            if (_GetRewardedUnitId(slot) is not "" and var unitId)
                m_adsdkWrapper.CacheRewarded(unitId, depth);
        AnalyticsPlugin.logEvent("AdvertHubInitialize");
    }

    protected override void OnFrame()
    {
        m_advertHubWrapper.Update(Clock.Delta);
        m_adsdkWrapper.Tick(Clock.Delta);
        if (m_wait_to_show && m_advertHubWrapper.IsAdReady())
        {
            // With adverts switched off, the request is dropped.
            Show();
            m_wait_to_show = false;
        }

        if (m_refresh)
        {
            m_refresh = false;
            OnRefreshHandle?.Invoke();
        }

        if (GetRewardedCD() > 0 && (m_rewardedAdCDCounter += Clock.Delta) >= Ads.Config?.rewardedAdCD)
            m_rewardedAdNumCounter = 0;
    }

    /// <summary>Shows an interstitial now, or as soon as one can be shown.</summary>
    public void Show()
    {
        m_wait_to_show = !(m_advertHubWrapper.IsAdReady() && Ads.EnableAd);
        if (!m_wait_to_show)
            m_advertHubWrapper.Show(AdvertHubWrapper.ENUM_REQUEST_TYPE.INTERSTITIAL);
    }

    public void Hide()
    {
        if (m_advertHubWrapper.IsVisible())
            m_advertHubWrapper.Hide();
        m_wait_to_show = false;
    }

    /// <summary>Whether a slot could ever bring a reward; no screen should offer one that cannot.</summary>
    public bool OffersRewards(int slot) => _GetRewardedUnitId(slot) != "" && Ads.EnableRewardAd;

    public bool IsRewardedReady(int slot) => m_adsdkWrapper.IsRewardedReady(_GetRewardedUnitId(slot));

    /// <summary>Give the reward on true alone: a watched advert calls back with true, and then with false as it closes.</summary>
    public void ShowRewarded(int slot, Action<bool> onComplete)
    {
        if (!OffersRewards(slot))
        {
            onComplete(false);
        }
        else if (!AdvertPlatform.Current.IsNetworkReachable)
        {
            MirexTextTip.Instance?.Show(MirexTextTip.MsgName.NotInternet);
            onComplete(false);
        }
        else if (Ads.IsOpenRewardedAds())
        {
            m_adsdkWrapper.ShowRewarded(_GetRewardedUnitId(slot), onComplete, _OnRewardedAdClosed);
        }
        else
        {
            // Where no adverts are played, the reward is free.
            onComplete(true);
            _OnRewardedAdClosed();
        }
    }

    /// <summary>The seconds of cool-down that are left. It is only told: nothing here refuses an advert for it.</summary>
    public float GetRewardedCD() => Math.Max((Ads.Config?.rewardedAdCD ?? 0) - m_rewardedAdCDCounter, 0);

    public static string TimeToString(float seconds) => seconds > 0 ? $"{(int)seconds / 60:00}:{(int)seconds % 60:00}" : "--:--";

    string _GetRewardedUnitId(int slot) => m_AdSdk_RewardedUnitIdArray.ElementAtOrDefault(slot) ?? "";

    void _OnRewardedAdClosed()
    {
        if (++m_rewardedAdNumCounter >= Ads.Config?.rewardedAdNum)
            m_rewardedAdCDCounter = 0;
        m_refresh = true;
    }
}
