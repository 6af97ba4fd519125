using Zelko.Mirex.Plugin;

namespace Zelko.Tests;

public class AdvertTests : EngineTest
{
    const string AllOn = """ "adsType": 1, "enableAd": 1, "enableRewardAd": 1, "useRewardGlobalAndroid": 1, "enableCheckApp": 1 """;

    /// <summary>A platform whose loads and adverts end when and how the test says.</summary>
    sealed class Puppet(string configuration, string language) : AdvertPlatform, IAdvert
    {
        public readonly Queue<(string Unit, Action<IAdvert> Succeed, Action<string> Fail)> Loading = [];
        public readonly List<string> Done = [];
        public readonly HashSet<string> Packages = [];
        public (Action Fail, Action Earn, Action Close) Showing;
        public bool IsReachable = true;

        public override string ResourceHost => "host";
        public override string Language => language;
        public override bool IsNetworkReachable => IsReachable;

        public override bool IsInstalled(string package) => Packages.Contains(package);
        public override void OpenInBrowser(string url) => Done.Add("open " + url);
        public override void WebViewLoad(string url) => MirexWebViewWrapper.Instance.OnFinishLoading(url);
        public override void WebViewShow() => Done.Add("page");

        public override IEnumerable<Wait> Download(string url, Action<string> onText, Action<string> onError)
        {
            yield return Wait.Seconds(1);
            onText(configuration);
        }

        public override void LoadAdvert(string unitId, bool isRewarded, Action<IAdvert> onLoaded, Action<string> onFailed) =>
            Loading.Enqueue((unitId, onLoaded, onFailed));

        public void Show(Action onFailedToShow, Action onEarned, Action onClosed) => Showing = (onFailedToShow, onEarned, onClosed);

        public string FinishLoading()
        {
            var (unit, succeed, _) = Loading.Dequeue();
            succeed(this);
            return unit;
        }
    }

    readonly List<bool> rewards = [];

    static AdvertHubEasy Hub => AdvertHubEasy.instance!;

    static Puppet Start(string members, string language = "English", bool autoShow = false)
    {
        var platform = new Puppet($"{{{members}}}", language);
        AdvertPlatform.Current = platform;
        new SceneNode("hub").Add(new AdvertHubEasy
        {
            auto_show = autoShow,
            Android_AdSdk_InterstitialUnitId = "between",
            Android_AdSdk_RewardedUnitIdArray = ["a", "b"],
        });
        StepSeconds(1.2f);
        return platform;
    }

    [Fact]
    public void ByDefaultNothingIsAskedForShownOrOffered()
    {
        new SceneNode("hub").Add<AdvertHubEasy>();
        Step();

        Hub.Show();
        Hub.ShowRewarded(1, rewards.Add);
        StepSeconds(5);

        Assert.Equal((false, false, false), (Assert.Single(rewards), Hub.OffersRewards(1), Dialog.IsOpen));
        Assert.DoesNotContain(Logged, line => line.Text.Contains("Url") || line.Text.Contains("加载"));
    }

    [Fact]
    public void RewardedAdvertsAreToppedUpOneAtATimeToTheirDepths()
    {
        var platform = Start(AllOn);
        StepSeconds(9);
        Assert.Single(platform.Loading);
        platform.Loading.Dequeue().Fail("no fill");

        List<string> loaded = [];
        while (StepUntil(() => platform.Loading.Count > 0, 2.1f))
            loaded.Add(platform.FinishLoading());

        Assert.Equal(["a", "b", "b", "b"], loaded);
    }

    [Theory]
    [InlineData("watched", new[] { true, false }, true)]
    [InlineData("closed early", new[] { false }, true)]
    [InlineData("not shown", new[] { false }, false)]
    [InlineData("not loaded", new[] { false }, false)]
    public void OnlyAWatchedAdvertRewardsAndOnlyAClosedOneStartsTheCoolDown(string fate, bool[] expected, bool coolsDown)
    {
        var platform = Start(AllOn + """, "rewardedAdCD": 60, "rewardedAdNum": 1""");

        Hub.ShowRewarded(1, rewards.Add);
        if (fate == "not loaded")
            platform.Loading.Dequeue().Fail("no fill");
        else
            platform.FinishLoading();
        var (fail, earn, close) = platform.Showing;
        (fate switch { "watched" => earn + close, "closed early" => close, _ => fail })?.Invoke();
        StepSeconds(0.5f);

        Assert.Equal(expected, rewards);
        Assert.Equal(coolsDown ? "00:59" : "--:--", AdvertHubEasy.TimeToString(Hub.GetRewardedCD()));
    }

    [Theory]
    [InlineData(AllOn, "English", 2, false)]
    [InlineData(AllOn, "ChineseTraditional", 1, true)]
    [InlineData(""" "enableRewardAd": 2 """, "English", 1, false)]
    [InlineData(""" "enableRewardAd": 1, "checkAppDatas": null """, "English", 1, false)]
    [InlineData("broken", "English", 1, false)]
    public void SomeRequestsAreAnsweredAtOnceWithoutAnAdvert(string members, string language, int slot, bool expected)
    {
        var platform = Start(members, language);

        Hub.ShowRewarded(slot, rewards.Add);

        Assert.Equal((expected, 0), (Assert.Single(rewards), platform.Loading.Count));
    }

    [Fact]
    public void WithoutANetworkATipSaysSoAndGoesByItself()
    {
        Start(AllOn).IsReachable = false;
        for (int time = 0; time < 2; time++)
        {
            Hub.ShowRewarded(1, rewards.Add);
            StepSeconds(2);
            Assert.Equal("No network connection.", Scenes.Any<MirexTextTip>()?.uiText.Text);
            StepSeconds(1);
            Assert.Null(Scenes.Any<MirexTextTip>());
        }
        Assert.Equal([false, false], rewards);
    }

    [Theory]
    [InlineData(""" "adsType": 1, "enableAd": 1 """, "between")]
    [InlineData(""" "adsType": 0, "enableAd": 1 """, "page")]
    [InlineData(""" "adsType": 1, "enableAd": 0 """, "")]
    public void AnInterstitialWaitsForTheConfigurationWhichSaysWhereItComesFrom(string members, string source)
    {
        var platform = Start(members, autoShow: true);

        Assert.Equal(source, string.Join(' ', platform.Loading.Select(load => load.Unit).Concat(platform.Done)));
    }

    [Fact]
    public void OneInterstitialRunsAtATimeAndOneThatFailsToShowBarsNoOther()
    {
        var platform = Start(AllOn, autoShow: true);

        Hub.Show();
        platform.FinishLoading();
        Hub.Show();
        Assert.Empty(platform.Loading);
        platform.Showing.Fail();
        Hub.Show();
        Assert.Single(platform.Loading);
    }

    [Fact]
    public void ThePagesLinkIsOpenedOnceHoweverOftenThePageWasLoaded()
    {
        var platform = Start("");
        MirexAds.Instance.LoadMirexAds();

        MirexWebViewWrapper.Instance.OnJsCallback("objc:objc:https://store.example");

        Assert.Equal(["open https://store.example"], platform.Done);
    }

    [Fact]
    public void AnInstallOfferGoesFromItsLinkToItsReward()
    {
        var platform = Start(AllOn + """
            , "checkAppDatas": [
              { "AppId": "x", "Android": 0 }, { "AppId": "x", "Android": 1, "China": 1 }, null, { "AppId": "", "Android": 1 },
              { "AppId": "x", "Android": 1, "packNameEndString": ".other" },
              { "AppId": "x", "Android": 1, "Global": 1, "checkPackName": "fossils", "downloadUrl": "link" }]
            """);
        string saved = "";
        Hub.EventHandlerSaveData += text => saved = text;
        Hub.Load("old,5,odd");

        var offer = Hub.GetCheckAppInfo()!;
        Hub.GoToDownload(offer);
        platform.Packages.Add("fossils");
        Assert.Equal(("open link", AdvertHubEasy.NotInstalled), (Assert.Single(platform.Done), Hub.GetInstallAppReward("x")));

        Loop.SetPaused(true);
        Loop.SetPaused(false);
        Assert.Equal(AdvertHubEasy.Installed, Hub.GetInstallAppReward("x"));

        Hub.GainInstallReward(offer);
        Assert.Equal(("old,5,x,1", AdvertHubEasy.Collected, null), (saved, Hub.GetInstallAppReward("x"), Hub.GetCheckAppInfo()));
    }

    [Fact]
    public void TheDialogLocksTheMenusUntilThirtyFramesAfterItsButton()
    {
        int confirmed = 0;
        var dialog = MirexDialog.Instance!;
        dialog.Show(MirexDialog.MsgName.GotoDownloadApp, () => confirmed = 100, "Stale");
        dialog.Show(MirexDialog.MsgName.GotoDownloadApp, () => confirmed++, "Fossils");
        Assert.Contains("Fossils", dialog.uiText.Text);

        dialog.uiButton.Node.Send("OnClick");
        Step(29);
        Assert.Equal((1, false, true), (confirmed, dialog.Node.Active, MirexGlobalUI.Instance.IsLimitInput));
        Step();
        Assert.False(MirexGlobalUI.Instance.IsLimitInput);
    }
}

public class VictoryAdvertTests : PlayTest
{
    [Theory]
    [InlineData(Key.Enter, 3)]
    [InlineData(Key.Escape, 1)]
    public void AWatchedAdvertTriplesTheGoldOfAWonHunt(Key answer, int factor)
    {
        new SceneNode("hub").Add(SimulatedAdverts.Install());
        Enter(1002);
        StepSeconds(5);
        int before = Save.Gold;
        Battle.FinishGame(true, -1);
        PlayUntil(() => Scenes.Any<RewardAdButton>()?.uiReady?.Active == true, 30);
        int won = Save.Gold - before;

        Scenes.Any<RewardAdButton>()!.Node.Send("OnClick");
        StepSeconds(0.5f);
        Input.Feed.Tap(answer);
        Step(3);

        Assert.True(won > 0);
        Assert.Equal((won * factor, null), (Save.Gold - before, Scenes.Any<RewardAdButton>()));
    }
}
