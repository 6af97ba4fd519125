namespace Zelko.Mirex.Plugin;

/// <summary>Keeps rewarded adverts of the advert network loaded ahead, and shows them and one interstitial at a time.</summary>
public sealed class MirexAdSdkWrapper
{
    const string Tag = "AdSdk-RewardedAd";

    /// <summary>The seconds between two looks at what needs topping up.</summary>
    const float m_wait = 2;

    /// <summary>The loaded adverts of each unit. "Rewareded" is "rewarded".</summary>
    readonly Dictionary<string, Queue<IAdvert>> m_rewarededs = [];

    readonly OrderedDictionary<string, int> m_rewardedCacheNums = [];
    bool m_showing_interstitial;
    int m_loading_rewarded;
    float m_wait_counter;

    public void Init()
    {
        m_loading_rewarded = 0;
        AdvertPlatform.Current.StartNetwork(adapters =>
        {
            Note("===初始化状态信息===");
            foreach (var (adapter, status) in adapters)
                Note($"{adapter}:{status}");
        });
    }

    /// <summary>Tops up in the background, with one load at a time.</summary>
    public void Tick(float deltaTime)
    {
        if (m_loading_rewarded > 0 || (m_wait_counter += deltaTime) < m_wait)
            return;

        m_wait_counter = 0;
        foreach (var (unitId, wanted) in m_rewardedCacheNums)
        {
            if (m_rewarededs.GetValueOrDefault(unitId)?.Count >= wanted)
                continue;

            LoadRewarded(unitId);
            return;
        }
    }

    public void CacheRewarded(string unitId, int count) => m_rewardedCacheNums[unitId] = count;

    /// <summary>Ends the topping up; what is loaded stays.</summary>
    public void ResetCacheRewarded() => m_rewardedCacheNums.Clear();

    public bool IsRewardedReady(string unitId) => m_rewarededs.GetValueOrDefault(unitId)?.Count > 0;

    public void LoadRewarded(string unitId, Action<bool>? onLoad = null)
    {
        var loaded = m_rewarededs.GetOrAdd(unitId, _ => []);
        Note($"加载激励广告... {unitId}");
        m_loading_rewarded++;
        AdvertPlatform.Current.LoadAdvert(unitId, isRewarded: true, Succeed, Fail);

        void Succeed(IAdvert advert)
        {
            Note($"激励广告加载成功 {unitId}");
            loaded.Enqueue(advert);
            m_loading_rewarded--;
            onLoad?.Invoke(true);
        }

        void Fail(string reason)
        {
            Note($"激励广告加载失败 {unitId} {reason}");
            m_loading_rewarded--;
            onLoad?.Invoke(false);
        }
    }

    /// <summary>The first callback hears true when the reward is earned, and always false in the end.</summary>
    public void ShowRewarded(string unitId, Action<bool>? onReward, Action? onClosed)
    {
        if (IsRewardedReady(unitId))
            ShowOldest(isLoaded: true);
        else
            LoadRewarded(unitId, ShowOldest);

        void ShowOldest(bool isLoaded)
        {
            if (isLoaded)
                m_rewarededs[unitId].Dequeue().Show(() => Tell("激励广告显示失败", false), () => Tell("领取激励广告奖励", true), Close);
            else
                onReward?.Invoke(false);
        }

        void Close()
        {
            Tell("关闭激励广告", false);
            onClosed?.Invoke();
        }

        void Tell(string what, bool isEarned)
        {
            Note($"{what} {unitId}");
            onReward?.Invoke(isEarned);
        }
    }

    public void ShowInterstitial(string unitId)
    {
        if (m_showing_interstitial)
            return;

        m_showing_interstitial = true;
        Note($"加载插页广告... {unitId}");
        AdvertPlatform.Current.LoadAdvert(unitId, isRewarded: false, Show, reason => End($"插页广告加载失败 {unitId} {reason}"));

        // One that fails to show ends too, or no other could ever follow it.
        void Show(IAdvert advert)
        {
            Note($"插页广告加载成功 {unitId}");
            advert.Show(onFailedToShow: Close, onEarned: () => { }, onClosed: Close);
        }

        void Close() => End($"关闭插页广告 {unitId}");

        void End(string line)
        {
            Note(line);
            m_showing_interstitial = false;
        }
    }

    static void Note(string message) => Log.Info($"[{Tag}]{message}");
}
