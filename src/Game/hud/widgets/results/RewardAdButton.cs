namespace Zelko;

/// <summary>The victory panel's offer of more gold for watching an advert. It spins while the advert loads.</summary>
public sealed class RewardAdButton : Component
{
    const int VictorySlot = 1;
    const float SpinDegreesPerSecond = 360;

    public SceneNode uiWait;
    public SceneNode uiReady;
    public SceneNode uiWaitAnim;
    public kwUIEventRegister uiRegister;
    public kwUIButton uiButton;

    bool m_wait;
    Action<bool>? m_OnComplete;

    static bool IsReady => AdvertHubEasy.instance?.IsRewardedReady(VictorySlot) == true;

    /// <summary>Makes the offer, unless there is no advert service that could ever keep it.</summary>
    public void Show(Action<bool>? onComplete)
    {
        Node.Active = AdvertHubEasy.instance?.OffersRewards(VictorySlot) == true;
        UpdateUI();
        m_OnComplete = onComplete;
        uiRegister.Clear();
        uiRegister.RegisterOnClick(ShowAdvert);
    }

    public void Hide() => Node.Active = false;

    protected override void OnFrame()
    {
        if (!m_wait)
            return;

        uiWaitAnim.Turn(Vector3.UnitZ, SpinDegreesPerSecond * Clock.Delta);
        UpdateUI();
    }

    void ShowAdvert()
    {
        if (IsReady)
            AdvertHubEasy.instance?.ShowRewarded(VictorySlot, isEarned => m_OnComplete?.Invoke(isEarned));
    }

    void UpdateUI()
    {
        m_wait = !IsReady;
        uiReady.Active = !m_wait;
        uiWait.Active = m_wait;
        uiWaitAnim.Active = m_wait;
        uiButton.Enable = !m_wait;
    }
}
