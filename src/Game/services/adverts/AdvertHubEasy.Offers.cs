using System.Globalization;
using Zelko.Mirex.Plugin;
using Offer = Zelko.Mirex.Plugin.MirexAds.CheckAppInfo;

namespace Zelko;

// Rewards for installing other applications.
public sealed partial class AdvertHubEasy
{
    // What GetInstallAppReward answers.
    public const int NoOffer = -1;
    public const int NotInstalled = 0;
    public const int Installed = 1;
    public const int Collected = 2;

    /// <summary>For screens that list offers under keys of their own.</summary>
    public readonly Dictionary<string, Offer> dictAdDatas = [];

    /// <summary>By offer id; anything but 0 means that its reward was collected.</summary>
    readonly OrderedDictionary<string, int> m_SaveData = [];

    /// <summary>Hands out the text that <see cref="Load"/> takes back.</summary>
    public event Action<string>? EventHandlerSaveData;

    protected override void OnPause(bool paused)
    {
        Log.Info($"AdvertHubEasy OnApplicationPause {paused}");
        if (!paused)
            _OnOpenAppComplete();
    }

    public int GetInstallAppReward(string appId)
    {
        if (!Ads.EnableCheckApp || Ads.GetCheckAppInfo(appId) is not { } offer)
            return NoOffer;
        if (GetSaveData(appId) != 0)
            return Collected;

        return CheckAppInstalled.IsInstallApp(offer.checkPackName) ? Installed : NotInstalled;
    }

    /// <summary>The first offer whose reward is still to be had.</summary>
    public Offer? GetCheckAppInfo() => Ads.Config?.dictCheckAppDatas
        .Where(offers => GetInstallAppReward(offers.Key) is NotInstalled or Installed)
        .Select(offers => Ads.GetCheckAppInfo(offers.Key))
        .FirstOrDefault();

    public void GoToDownload(Offer offer)
    {
        if (!CheckAppInstalled.OpenAppInStore(offer.downloadUrl, _OnOpenAppComplete))
            AdvertPlatform.Current.OpenInBrowser(offer.downloadUrl);
    }

    public void GainInstallReward(Offer offer)
    {
        m_refresh = true;
        SetSaveData(offer.AppId, 1);
        Save();
    }

    public int GetSaveData(string appId) => m_SaveData.GetValueOrDefault(appId);

    public void SetSaveData(string appId, int state) => m_SaveData[appId] = state;

    public void Save() => EventHandlerSaveData?.Invoke(string.Join(',', m_SaveData.Select(entry => $"{entry.Key},{entry.Value}")));

    /// <summary>Replaces the states by those of a text; a bad pair ends the reading and keeps those before it.</summary>
    public void Load(string text)
    {
        m_SaveData.Clear();
        foreach (string[] pair in text.Split(',').Chunk(2).Where(pair => pair.Length == 2))
        {
            if (int.TryParse(pair[1], CultureInfo.InvariantCulture, out int state) && m_SaveData.TryAdd(pair[0], state))
                continue;

            Log.Error($"install rewards: the offer {pair[0]} is named twice, or its state is no number");
            return;
        }
    }

    /// <summary>The player may have installed something meanwhile.</summary>
    void _OnOpenAppComplete()
    {
        Log.Info("刷新安装检测");
        CheckAppInstalled.ClearInstallApp();
        m_refresh = true;
    }
}
