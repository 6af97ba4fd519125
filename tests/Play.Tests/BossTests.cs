namespace Zelko.Tests;

public class BossTests : PlayTest
{
    const int TyrantLevel = 1010;
    const int OldBullLevel = 2006;

    [Theory]
    [InlineData("skilled")]
    [InlineData("stands")]
    public void TheFirstTyrantLivesToShowItsAttacks(string habit)
    {
        Enter(TyrantLevel);
        (Bot.Start().Enabled, Bot.Start().Habit) = (true, BotHabit.Named(habit)!);
        var tyrant = AwaitBoss();
        float came = Battles[^1].Seconds;

        PlayUntil(() => tyrant.isDead, 90);

        Assert.InRange(Battles[^1].Seconds - came, 13, 60);
        Assert.InRange(tyrant.m_dictUseSkill.Count, 2, 5);
    }

    [Fact]
    public void TheBotGoesUpToABossInArmourAndBreaksIt()
    {
        Enter(OldBullLevel);
        var bull = (CCharBoss)AwaitBoss();
        PlayUntil(() => Battle.GameStatus == kGameStatus.Gameing, 10);
        bull.SetBlack(true, bull.MaxHP / 5);
        Bot.Start().Enabled = true;

        PlayUntil(() => !bull.isInBlack, 15);
    }

    [Fact]
    public void ABossIsSolidAsSoonAsItsEntranceShowsIt()
    {
        Enter(TyrantLevel);
        var boss = AwaitBoss();
        Step();

        Assert.Equal((kGameStatus.CutScene, 1), (Battle.GameStatus, boss.Node.GetBelow<SkinnedRenderer>()!.Material.Color.W));
    }

    [Fact]
    public void TheWideBarComesWithTheEntranceFollowsTheBossThatWasHurtLastAndGoesWithTheLast()
    {
        Enter(TyrantLevel);
        var caption = Scenes.All<BossBar>().Single(found => found.ForEntrance);
        var bar = Scenes.All<BossBar>().Single(found => !found.ForEntrance);
        (bool Caption, bool Bar) Shown() => (caption.Body.Active, bar.Body.Active);
        Assert.Equal((false, false), Shown());

        var first = AwaitBoss();
        Step();
        Assert.Equal((kGameStatus.CutScene, "TYRANT"), (Battle.GameStatus, caption.Name.Text));
        Assert.Equal((true, false), Shown());

        // Another's entrance would hold it up.
        first.SetActive(false);
        Step();
        Assert.Equal((false, false), Shown());
        first.SetActive(true);

        PlayUntil(() => Battle.GameStatus == kGameStatus.Gameing, 10);
        Assert.Equal((false, true), Shown());
        var second = Battle.AddMob(first.ID, 1, MyUtils.GetUID(), Vector3.Zero, Vector3.UnitZ)!;
        second.OnHit(-second.MaxHP / 4);
        Step();
        Assert.Equal(0.75f, bar.Life.LifeBarDeep!.Fill, 0.01f);
        Assert.False(second.m_LifeBar!.Node.Active);

        second.OnHit(-second.MaxHP);
        Step();
        Assert.Same(first, bar.Boss);

        first.OnHit(-first.MaxHP);
        Step();
        Assert.False(bar.Body.Active);
    }

    static CCharMob AwaitBoss()
    {
        PlayUntil(() => Battle.GetMobEnumerator().Any(mob => mob.IsBoss()), 10);
        return Battle.GetMobEnumerator().First(mob => mob.IsBoss());
    }
}
