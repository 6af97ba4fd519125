using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>Works the simulated adverts' switches, and the widgets and offers that no screen of the game uses.</summary>
public sealed class AdvertSwitchboard : Component
{
    static readonly Rect Area = new(16, 16, 330, GuiCursor.WindowHeight(5));

    protected override void OnGui()
    {
        if (AdvertPlatform.Current is not SimulatedAdverts platform || AdvertHubEasy.instance is not { } hub || Dialog.IsOpen)
            return;

        var lines = GuiCursor.Window(Area, $"Adverts; cool-down {AdvertHubEasy.TimeToString(hub.GetRewardedCD())}");
        if (Gui.Button(lines.Next(), platform.IsUnplugged ? "Network: unplugged" : "Network: there"))
            platform.IsUnplugged = !platform.IsUnplugged;
        if (Gui.Button(lines.Next(), platform.UsesOwnPage ? "Interstitials: own page" : "Interstitials: network"))
        {
            platform.UsesOwnPage = !platform.UsesOwnPage;
            MirexAds.Instance.Initialize("001");
        }

        if (Gui.Button(lines.Next(), "Show a tip"))
            MirexTextTip.Instance?.Show(MirexTextTip.MsgName.RewardedAdNotReady);
        if (Gui.Button(lines.Next(), "Take up the install offer"))
            TakeUpOffer(hub);
        Gui.Label(lines.Next(), $"Links opened: {platform.Opened.Count}");
    }

    static void TakeUpOffer(AdvertHubEasy hub)
    {
        CheckAppInstalled.ClearInstallApp();
        if (hub.GetCheckAppInfo() is not { } offer)
        {
            Log.Info("no offer is left");
        }
        else if (hub.GetInstallAppReward(offer.AppId) == AdvertHubEasy.Installed)
        {
            hub.GainInstallReward(offer);
            Log.Info($"the reward for {offer.checkAppName} is collected");
        }
        else
        {
            MirexDialog.Instance?.Show(MirexDialog.MsgName.GotoDownloadApp, () => hub.GoToDownload(offer), offer.checkAppName);
        }
    }
}
