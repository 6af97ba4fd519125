namespace Zelko.Mirex.Plugin;

// The advertising configuration, as its JSON has it. A switch is on only when it is 1.
public sealed partial class MirexAds
{
    public sealed class Configure
    {
        public string apple = "", google = "", thirdstore = "";

        /// <summary>0: full-screen adverts are the in-house page; else they come from the advert network.</summary>
        public int adsType;

        public int useRewardChinaiOS, useRewardGlobaliOS, useRewardChinaAndroid, useRewardGlobalAndroid;
        public string adsdkTestDeviceIds = "";
        public int enableAd, enableRewardAd, enableCheckApp;

        /// <summary>The seconds of rest after so many rewarded adverts.</summary>
        public int rewardedAdCD, rewardedAdNum;

        public List<CheckAppInfo?> checkAppDatas = [];

        /// <summary>The offers by id, in the order in which the ids first occur. Entries with one id are alternatives.</summary>
        internal ILookup<string, CheckAppInfo> dictCheckAppDatas { get; private set; } = null!;

        public void Init() =>
            dictCheckAppDatas = checkAppDatas.OfType<CheckAppInfo>().Where(offer => offer.AppId != "").ToLookup(offer => offer.AppId);
    }

    /// <summary>The offer of a reward for installing another application.</summary>
    public sealed class CheckAppInfo
    {
        public string AppId = "";
        public int China, Global, iOS, Android;

        /// <summary>When it is not empty, the offer is only for builds whose own bundle id ends so.</summary>
        public string packNameEndString = "";

        public string checkAppName = "", checkPackName = "", downloadUrl = "";
    }
}
