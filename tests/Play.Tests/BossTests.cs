namespace Zelko.Tests;

public class BossTests : PlayTest
{
    const int TyrantLevel = 1010;

    [Theory]
    [InlineData("skilled", 2)]
    [InlineData("stands", 3)]
    public void TheFirstTyrantLivesToShowItsAttacks(string habit, int attacks)
    {
        Enter(TyrantLevel);
        (Bot.Start().Enabled, Bot.Start().Habit) = (true, BotHabit.Named(habit)!);
        var tyrant = AwaitBoss();
        float came = Battles[^1].Seconds;

        PlayUntil(() => tyrant.isDead, 90);

        Assert.InRange(Battles[^1].Seconds - came, 13, 60);
        Assert.InRange(tyrant.m_dictUseSkill.Count, attacks, 5);
    }

    static CCharMob AwaitBoss()
    {
        PlayUntil(() => Battle.GetMobEnumerator().Any(mob => mob.IsBoss()), 10);
        return Battle.GetMobEnumerator().First(mob => mob.IsBoss());
    }
}
