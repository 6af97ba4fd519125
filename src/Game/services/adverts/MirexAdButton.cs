using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>A button that leads to a store. It shows itself only when its links have been fetched.</summary>
public sealed class MirexAdButton : Component
{
    sealed record URLConfig(string? apple, string? google, string? thirdstore);

    /// <summary>A build whose bundle id ends so belongs to the third store.</summary>
    public string thirdstoreKeyword = "";

    public string confUrl = "";

    /// <summary>On a node of its own, since that is hidden.</summary>
    public required kwUIEventRegister uiButton;

    URLConfig? _URLConfig;

    protected override void OnStart()
    {
        Log.Info($"MirxAd准备连接 {confUrl}");
        uiButton.Node.Active = false;
        if (confUrl != "")
            Run(AdvertPlatform.Current.Download(confUrl, TakeLinks, Fail));
    }

    void TakeLinks(string text)
    {
        Log.Info($"MirxAd links: {text}");
        if (JsonReply.Parse(text) is not { IsObject: true } links)
        {
            Fail("the answer is no JSON object");
            return;
        }

        _URLConfig = new(links["apple"].Text, links["google"].Text, links["thirdstore"].Text);
        uiButton.Node.Active = true;
        uiButton.Clear();
        uiButton.RegisterOnClick(_OnClick);
        Log.Info("MirxAd连接成功！！ ");
    }

    static void Fail(string reason) => Log.Info($"MirxAd连接失败 {reason}");

    void _OnClick()
    {
        bool isThirdStore = thirdstoreKeyword != "" && iMacroDefine.BundleID.EndsWith(thirdstoreKeyword, StringComparison.Ordinal);
        if ((isThirdStore ? _URLConfig?.thirdstore : _URLConfig?.google) is not { Length: > 0 } link)
            return;

        Log.Info($"go to url {link}");
        AdvertPlatform.Current.OpenInBrowser(link);
    }
}
