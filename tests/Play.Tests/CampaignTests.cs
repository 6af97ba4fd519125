using Xunit.Abstractions;

namespace Zelko.Tests;

/// <summary>The game from its first second, with nothing but the bot's keys and mouse.</summary>
public class CampaignTests(ITestOutputHelper output) : PlayTest
{
    const float Minute = 60;
    const long Megabyte = 1 << 20;

    [Fact]
    public void ANewPlayerWinsIntoTheNextLevelsAndFindsAllThereAfterARestart()
    {
        Boot();
        Bot.Start();

        PlayUntil(() => Battles is [.., { Level: 1003 }], 6 * Minute);
        Assert.Equal([1001, 1002], Battles.Where(battle => battle.Outcome == BattleOutcome.Won).Select(battle => battle.Level));
        var earned = Belongings();
        Assert.True(earned is { HunterLevel: > 1, Gold: > 0, Materials: > 0, Weapons: > 2 }, earned.ToString());

        Restart();
        Boot();
        Bot.Start();
        PlayUntil(() => Battles.Count > 0, Minute);

        Assert.Equal(1003, Battles[0].Level);
        Assert.Equal(earned.HunterLevel, User.Level);
        Assert.True(Belongings() is var found && found.Weapons == earned.Weapons && found.Gold > 0, found.ToString());
    }

    [Fact]
    public void AFullStashDoesNotHoldThePlayerBack()
    {
        const int iron = 100021;
        Enter(1003);
        Save.AddMaterialNum(iron, Save.StashCountMax - Save.StashCount);
        Battle.m_TaskManager.OnAllTaskCompelete(isSuccess: true);
        Bot.Start().Enabled = true;

        PlayUntil(() => Battle.GetGameUI()!.IsMenuOpen, Minute);
        PlayUntil(() => Battles is [_, { Level: 1004 }], 3 * Minute);
        Assert.True(Save.StashCount < Save.StashCountMax);
    }

    [Fact]
    public void TheFirstRegionIsPlayedThroughInOneSittingThatKeepsItsMemory()
    {
        Boot();
        Bot.Start();
        List<(float Minutes, long Bytes)> memory = [];

        while (Clock.Real < 30 * Minute || Battles[^1].Level < 3001)
        {
            int played = Battles.Count;
            PlayUntil(() => Battles.Count > played, LongestBattle + Minute);
            Logged.RemoveAll(line => line.Level == LogLevel.Info);
            memory.Add(((float)Clock.Real / Minute, GC.GetTotalMemory(forceFullCollection: true)));
            output.WriteLine($"{memory[^1].Bytes / Megabyte} MB after {Battles.ElementAtOrDefault(played - 1)}");
            Assert.True(Clock.Real < 70 * Minute, $"the bot is stuck at level {Battles[^1].Level}");
        }

        long early = memory.Where(sample => sample.Minutes < 15).Max(sample => sample.Bytes);
        Assert.InRange(memory[^1].Bytes, 0, early + 12 * Megabyte);
    }

    static (int HunterLevel, int Gold, int Materials, int Weapons) Belongings() =>
        (Save.GetCharacter(Save.CurCharID)!.nLevel, Save.Gold, Save.StashCount, Save.GetWeaponData().Count(weapon => weapon.Value > 0));
}
