namespace Zelko.Tests;

/// <summary>The first hunts in the hands of someone who has never played.</summary>
public class NewPlayerTests : PlayTest
{
    const int FirstLevel = 1001;

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(9)]
    public void HoldingFireWithoutMovingOrTurningKillsTheRaptorsThatHaveGathered(int seed)
    {
        StartAfresh(seed);
        Enter(FirstLevel);
        StepSeconds(11);

        Input.Feed.Set(Key.MouseRight, true);
        Input.Feed.PointAt(Screen.Size / 2);
        Input.Feed.Set(Key.MouseLeft, true);
        StepSeconds(8);

        Assert.InRange(Battle.KillCount, 3, 10);
    }

    [Fact]
    public void WhoDoesNothingInTheFirstHuntLastsMostOfAMinute()
    {
        Enter(FirstLevel);

        Assert.InRange(Finish().Seconds, 45, 90);
    }

    [Fact]
    public void ANoviceAlmostAlwaysWinsTheFirstHuntButNotUnhurt()
    {
        var battles = Enumerable.Range(1, 10).Select(seed => PlayAsNovice(FirstLevel, seed)).ToList();

        Assert.InRange(battles.Count(battle => battle.Outcome == BattleOutcome.Won), 9, 10);
        Assert.InRange(battles.Average(battle => battle.LowestLife), 0.5, 0.97);
    }

    [Fact]
    public void ANoviceWinsMostHuntsOfTheFirstArea()
    {
        var battles = Enumerable.Range(FirstLevel, 10).Select(level => PlayAsNovice(level, seed: 1));

        Assert.InRange(battles.Count(battle => battle.Outcome == BattleOutcome.Won), 7, 10);
    }

    [Fact]
    public void ATipOnAWeaponWaitsUntilThePlayerOwnsItsLike()
    {
        int launcher = Data.m_WeaponCenter.GetData().Keys.Last(id => Data.GetWeaponInfo(id, 1)!.nType == kWeaponType.Rocket);
        static bool HasRocketTip() => iGameLoadUI.FittingTips(Data).Exists(tip => tip.sDesc.Contains("rocket"));
        Assert.False(HasRocketTip());

        Save.SetWeaponLevel(launcher, 1);

        Assert.True(HasRocketTip());
    }

    BattleRecord PlayAsNovice(int level, int seed)
    {
        StartAfresh(seed);
        Enter(level);
        return LetBotFinish(BotHabit.Novice);
    }
}
