namespace Zelko.Tests.Combat;

/// <summary>Whatever befalls the hunter, the player's hand is obeyed as soon as can be: what is held goes on, and a single press counts once.</summary>
public sealed class HandTests : DuelTest
{
    /// <summary>Longer than any press is remembered.</summary>
    const float Long = 2;

    /// <summary>Each runs its interruption and calls back shortly before the hunter can act again.</summary>
    static readonly Dictionary<string, Action<Action>> Interruptions = new()
    {
        ["the start of a hunt"] = press =>
        {
            Battle.RestartGame();
            Battle.m_MGManager.Clear();
            PlayUntil(() => Battle.GameStatus == kGameStatus.GameBegin, 20);
            StepSeconds(0.6f);
            press();
        },
        ["another weapon"] = press =>
        {
            Input.Feed.Tap(CControlWindows.NextWeaponKey);
            press();
        },
        ["a flinch"] = press =>
        {
            User.OnHit(-1);
            Step();
            press();
        },
        ["a knock-back"] = press =>
        {
            User.BeatBack(-User.Dir2D, 1);
            StepSeconds(0.6f);
            press();
        },
        ["a stun"] = press =>
        {
            User.SetStun(true, 1);
            StepSeconds(0.6f);
            press();
        },
        ["a beast's entrance"] = press =>
        {
            Battle.StartMobCG();
            StepSeconds(1);
            Battle.FinishMobCG();
            StepSeconds(0.6f);
            press();
        },
        ["a pause"] = press =>
        {
            Battle.SetGamePause(true);
            StepSeconds(1);
            Battle.SetGamePause(false);
            press();
        },
        ["a revival"] = press =>
        {
            SetPurse(0, 100);
            User.OnHit(-User.MaxHP);
            PlayUntil(() => Battle.m_bWaitingRevive, 5);
            Battle.GetGameUI()!.Event_Revive();
            press();
        },
    };

    public static TheoryData<string> Names => [.. Interruptions.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void AHeldTriggerGoesOnAndAPressCountsOnceAfter(string interruption)
    {
        Begin();
        Trigger(true);
        StepSeconds(1);
        Interruptions[interruption](() => { });
        Assert.True(StepUntil(() => User.IsCanAttack() && Battle.GameStatus == kGameStatus.Gameing, 3));
        Assert.True(Shots(() => { }) > 2, "the trigger is dead");
        Trigger(false);
        Step();
        Assert.Equal(0, Shots(() => { }));

        Interruptions[interruption](() => Assert.Equal(1, Shots(Click)));

        User.ResetSkillCD();
        Interruptions[interruption](() => Input.Feed.Tap(CControlWindows.SkillKey));
        Assert.True(StepUntil(User.IsSkillCD, Long), "the skill is not cast");
        User.ResetSkillCD();
        Assert.False(StepUntil(User.IsSkillCD, Long), "the skill is cast twice");
    }

    static void Click()
    {
        Trigger(true);
        Trigger(false);
    }

    static int Shots(Action press)
    {
        int shots = 0;
        press();
        for (float last = User.m_fShotTime, waited = 0; waited < Long; waited += FrameTime)
        {
            Step();
            shots += User.m_fShotTime > last ? 1 : 0;
            last = User.m_fShotTime;
        }
        return shots;
    }
}
