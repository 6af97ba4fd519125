namespace Zelko;

/// <summary>The lone hunter's victory: the title falls in while experience, gold and crystals count up.</summary>
public class kwUIPanelMissionSuccess : CelebrationPanel
{
    const float EntranceTime = 0.5f;
    const float FallHeight = 260;
    const float LongestCountTime = 5;
    const float LongestCount = 300;

    public static readonly Vector3 TitlePlace = new(3, 79, 0);
    public static readonly Vector3 MedalPlace = new(-120, 83, 0);

    public kwUIResultExpBar m_CharExp;

    /// <summary>The crystals.</summary>
    public kwUIHopNumber mContext1;

    /// <summary>The gold.</summary>
    public kwUIHopNumber mContext2;

    public RewardAdButton btnRewardAd;

    protected override int StepCount => 2;

    /// <summary>The callback hears whether the advert that the panel offers was watched to its end.</summary>
    public void Show(bool show, Action<bool>? onAdvertEnd)
    {
        Show(show);
        if (!show)
            return;

        mLightAnim.SetActiveWithChildren(false);
        mTitleText.SetActiveWithChildren(false);
        mTitleIcon.SetActiveWithChildren(false);
        Tween.Scale(mLightBase, EntranceTime, to: Vector3.One, from: Vector3.Zero, Ease.In);
        BeginSteps();
        btnRewardAd.Show(watched =>
        {
            btnRewardAd.Hide();
            onAdvertEnd?.Invoke(watched);
        });
    }

    public void SetTitle(string title) => mTitleText.GetBelow<Label>(inactiveToo: true)?.Text = title;

    public void SetCharExp(int oldLevel, float oldFraction, int newLevel, float newFraction) =>
        m_CharExp.Play(oldLevel, oldFraction, newLevel, newFraction);

    public void SetGainCrystal(int crystals) => CountUp(mContext1, crystals);

    public void SetGainGold(int gold) => CountUp(mContext2, gold);

    /// <summary>Whether both counters are still counting.</summary>
    public bool IsContextHop() => mContext1 is { Node.Active: true, isHop: true } && mContext2 is { Node.Active: true, isHop: true };

    public void StopContextHop()
    {
        mContext1.Stop();
        mContext2.Stop();
    }

    protected override void Reveal(int step)
    {
        if (step == 0)
        {
            mLightAnim.SetActiveWithChildren(true);
            DropIn(mTitleText, TitlePlace, Ease.BounceIn);
        }
        else
        {
            DropIn(mTitleIcon, MedalPlace, Ease.In);
        }
    }

    static void DropIn(SceneNode part, Vector3 place, Ease ease)
    {
        part.SetActiveWithChildren(true);
        Tween.Position(part, EntranceTime, to: place, from: place with { Y = FallHeight }, ease);
    }

    static void CountUp(kwUIHopNumber counter, int amount) =>
        counter.Go(0, amount, Math.Clamp(amount / LongestCount, 0, 1) * LongestCountTime);
}
