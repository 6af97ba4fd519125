namespace Zelko.Tests.Combat;

public sealed class SkillBenchTests : PlayTest
{
    [Theory]
    [InlineData(101, 20103)]
    [InlineData(102, 20204)]
    [InlineData(107, 20706)]
    [InlineData(107, 20712)]
    public void ALeapAThrowAChargeAndABreathRunToTheirEndOnTheBenchsFloor(int monster, int combo)
    {
        Scenes.LoadNow("Scene_SkillSimulate");
        Step(2);
        var bench = Scenes.Any<iSkillSimulate>()!;
        (bench.nMobID, bench.nSkillID) = (monster, combo);
        Input.Feed.Tap(Key.F1);
        Step(2);
        Input.Feed.Tap(Key.F2);
        StepSeconds(0.5f);

        var actor = Assert.Single(Scenes.All<CCharMob>(), mob => mob.m_pSkillComboInfo != null);
        Assert.True(StepUntil(() => actor.m_pSkillComboInfo == null, 10));
        Assert.Equal(iSkillSimulate.s_ActorPlace.Y, actor.Pos.Y, 0.1f);
    }
}
