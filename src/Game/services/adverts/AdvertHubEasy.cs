namespace Zelko;

/// <summary>A source of adverts that the player is rewarded for watching.</summary>
public interface IRewardedAdverts
{
    bool IsRewardedReady(int slot);

    /// <summary>Shows a loaded advert; the callback hears whether it was watched to its end.</summary>
    void ShowRewarded(int slot, Action<bool>? onComplete);
}

/// <summary>Where the game asks for adverts.</summary>
public sealed class AdvertHubEasy
{
    public static AdvertHubEasy instance => Single<AdvertHubEasy>.Instance;

    /// <summary>None while no advert service is set up.</summary>
    public IRewardedAdverts? Rewarded { get; set; }

    /// <summary>Shows an advert between two scenes; none while no advert service is set up.</summary>
    public Action? Interstitial { get; set; }

    public void Show() => Interstitial?.Invoke();

    public bool IsRewardedReady(int slot) => Rewarded?.IsRewardedReady(slot) ?? false;

    public void ShowRewarded(int slot, Action<bool>? onComplete)
    {
        if (IsRewardedReady(slot))
            Rewarded?.ShowRewarded(slot, onComplete);
    }
}
