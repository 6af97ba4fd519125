namespace Zelko;

/// <summary>Three buttons for trying adverts: an interstitial, and a rewarded advert of each slot.</summary>
public sealed class AdvertHub3to1Sample : Component
{
    public required kwUIEventRegister button1;
    public required kwUIEventRegister button2;
    public required kwUIEventRegister button3;

    protected override void OnEnable()
    {
        button1.RegisterOnClick(() => AdvertHubEasy.instance?.Show());
        button2.RegisterOnClick(() => ShowRewarded(0));
        button3.RegisterOnClick(() => ShowRewarded(1));
    }

    protected override void OnDisable()
    {
        foreach (var button in new[] { button1, button2, button3 })
            button.Clear();
    }

    static void ShowRewarded(int slot) => AdvertHubEasy.instance?.ShowRewarded(slot, isEarned => Log.Info($"视频奖励{slot} {isEarned}"));
}
