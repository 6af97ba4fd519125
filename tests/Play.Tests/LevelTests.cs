namespace Zelko.Tests;

public class LevelTests : PlayTest
{
    const int FirstLevel = 1001;

    public static TheoryData<int> Campaign => [.. Enumerable.Range(1001, 10), .. Enumerable.Range(2001, 10)];

    [Theory, MemberData(nameof(Campaign))]
    public void EveryLevelIsWonWithinAFewTriesAndNeitherRushesNorDrags(int level)
    {
        var win = Enumerable.Range(1, 4).Select(seed => Play(level, seed)).FirstOrDefault(battle => battle.Outcome == BattleOutcome.Won);

        Assert.NotNull(win);
        Assert.InRange(win.Seconds, 35, 200);
    }

    [Fact]
    public void TheFirstLevelIsAlmostAlwaysWonButLeavesItsMarks()
    {
        var battles = Enumerable.Range(1, 10).Select(seed => Play(FirstLevel, seed)).ToList();

        Assert.InRange(battles.Count(battle => battle.Outcome == BattleOutcome.Won), 9, 10);
        Assert.InRange(battles.Average(battle => battle.LowestLife), 0.65, 0.97);
    }

    [Theory]
    [InlineData(FirstLevel)]
    [InlineData(1005)]
    public void AHunterWhoOnlyRunsIsCaughtAgainAndAgainAndLoses(int level)
    {
        var battle = Play(level, seed: 1, shoots: false);

        Assert.Equal(BattleOutcome.Lost, battle.Outcome);
        Assert.InRange(battle.LowestLife, 0, 0.75);
    }

    [Theory]
    [InlineData(2, 4)]
    [InlineData(7, 2)]
    [InlineData(1, 4)]
    [InlineData(4, 4)]
    [InlineData(3, 3)]
    [InlineData(6, 3)]
    [InlineData(5, 2)]
    public void EachKindOfWeaponAloneBringsDownATyrant(int weapon, int weaponLevel)
    {
        Enter(1010, equip: () =>
        {
            Save.SetWeaponLevel(weapon, weaponLevel);
            for (int slot = 0; slot < iMacroDefine.CarryWeaponMax; slot++)
                Save.SetSelectWeapon(slot, slot == 0 ? weapon : iDataCenter.EmptySlot);
        });
        var hunt = (kwTaskSystem.CTaskHunter)Battle.m_TaskManager.GetTask()!;
        Bot.Start().Enabled = true;

        PlayUntil(() => hunt.m_ltHunter[0].nCurCount > 0, 60);

        Assert.Equal(weapon, User.CurWeaponID);
    }

    BattleRecord Play(int level, int seed, bool shoots = true)
    {
        StartAfresh(seed);
        Enter(level);
        return LetBotFinish(shoots ? BotHabit.Skilled : BotHabit.Runs);
    }
}
