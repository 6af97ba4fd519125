using Xunit.Abstractions;
using static Zelko.Tests.Likeness;

namespace Zelko.Tests;

/// <summary>Three bots fight with 100 ms between each of them and the server, in either direction.</summary>
public sealed class SameBattleTests(ITestOutputHelper output) : CoopTest
{
    const float FightTime = 45;

    /// <summary>A run, a glide and a crowd's shove together; a jump of a metre and a half in a frame is faster.</summary>
    const float FastestGlide = 45;

    public enum Foes { Any, WithBrood, WhoCurlUp, WithWings }

    [Theory]
    [InlineData(Foes.Any)]
    [InlineData(Foes.WithBrood)]
    [InlineData(Foes.WhoCurlUp)]
    [InlineData(Foes.WithWings)]
    public void EveryPeerSeesTheMastersBattle(Foes foes)
    {
        Hunt((data, level) => new LevelYield(data, data.GetGameLevelInfo(level)!).Monsters.Any(row => IsOf(foes, data, row)));
        var likeness = new Likeness(Master, Peers[1..], SlowFrame);

        AfterFrame = likeness.Look;
        Play(FightTime);
        AfterFrame = null;
        Play(RoundTrip);
        likeness.CountLateAttacks();

        output.WriteLine($"level {Master.Battles[0].Level}: {likeness}");
        Assert.True(likeness.Attacks > 0 && Peers.All(peer => peer.Battle.m_fCombatRatingData_DamageMy > 0), "no real fight");
        Assert.InRange(Percentile(likeness.Walkers, 50), 0, 0.5f);
        Assert.InRange(Percentile(likeness.Walkers, 90), 0, 2.5f);
        Assert.InRange(Percentile(likeness.Flyers, 90), 0, 2.5f);
        Assert.InRange(likeness.MissedAttacks, 0, Math.Max(likeness.Attacks / 100, 1));
        Assert.InRange(likeness.LongestAlone, 0, 1);
        Assert.InRange(likeness.TopSpeed, 0, FastestGlide);
    }

    [Fact]
    public void ARareVisitorComesOnceAndToAll()
    {
        const int goldenRunner = 4;
        CWorldMonsterInfo surely = new(goldenRunner, m_fRate: 100, m_nDailyMax: 1, m_ltTaskTypeLimit: [], m_arrRefreshTime: null);
        foreach (var peer in (Peer[])[AddPeer(), AddPeer()])
            peer.Do(() => iServerVerify.GetInstance().GetServerConfigInfo().m_ltWorldMonsterInfo.Add(surely));

        Stand();
        Play(RoundTrip);

        Assert.All(Peers, peer => Assert.Single(peer.Monsters, mob => mob.ID == goldenRunner));
    }

    [Fact]
    public void WhoeverWasHeldUpStillReadsThePartysTime()
    {
        const float standstill = 12;
        Stand();

        Second.IsHung = true;
        Play(standstill);
        Second.IsHung = false;
        Second.Step(standstill);

        Assert.InRange(TimeLeft(Master), 1, float.MaxValue);
        Assert.Equal(TimeLeft(Master), TimeLeft(Second), 0.5f);

        static float TimeLeft(Peer peer) => peer.Battle.m_TaskManager.GetTask()!.TaskTime;
    }

    [Fact]
    public void TheHuntGoesOnForOneForWhomAllBeastsHadFallenWhenMoreCome()
    {
        Stand(suits: (data, level) => data.GetTaskInfo(data.GetGameLevelInfo(level)!.nTaskID)!.nType == kTaskType.Butcher);
        Second.Save.AddCrystal(iGameSceneBase.RevivePrice);

        // A game that stood still hears of all at once, and has not begun the wave that still goes on.
        Master.Do(() => Master.Battle.m_MGManager.MGStart(Master.Battle.CurGameLevelInfo!.ltGameWave[1]));
        PlayUntil(Second.Monsters.Any, 5);
        Master.Do(() => Master.Monsters.ToList().ForEach(mob => mob.OnHit(-mob.MaxHP)));
        PlayUntil(() => Second.Battle.m_TaskManager.IsWon, RoundTrip);

        PlayUntil(Second.Monsters.Any, 20);
        Assert.True(Second.Ask(() => Second.Battle.SellsRevive));
    }

    static bool IsOf(Foes foes, iGameData data, CMobInfoLevel row) => foes switch
    {
        Foes.WithBrood => Has(data, row, kProEnum.Skill_DeathSplitID),
        Foes.WhoCurlUp => Has(data, row, kProEnum.Skill_MoribundTime),
        Foes.WithWings => row.nAIManagerID == kBehaviorEnum.Sky,
        _ => true,
    };
}
