namespace Zelko.Tests.Flow;

public class WaveTests : FlowTest
{
    static int CountOf(int wave) => Scene.GetWaveMobNumber(wave);

    [Fact]
    public void EntriesAlternateInWholeBatchesAtAQuarterOfTheInterval()
    {
        Play(waves: Wave(1, "delay='2' interval='2' number='3'", $"{Raptor},{Flier}"));

        List<int> counts = [];
        foreach (float seconds in new[] { 1.9f, 0.3f, 0.5f, 0.5f, 2 })
        {
            StepSeconds(seconds);
            counts.Add(CountOf(1));
        }

        Assert.Equal([0, 3, 6, 9, 9], counts);
        Assert.Equal(Enumerable.Range(0, 9).Select(n => (n, n % 2 == 0 ? Raptor : Flier)),
            Living.Select(mob => (mob.GenerateSequence, mob.ID)));
        Assert.True(Scene.m_MGManager.IsWaveCompleted());
    }

    [Fact]
    public void FliersComeFromTheSkyPointsAndTheOthersStandOnTheGround()
    {
        Play(waves: Wave(1, "number='2' interval='99'", $"{Raptor},{Flier}"));
        StepUntil(() => CountOf(1) > 0, 1);

        Assert.Equal([0, 30], Living.Select(mob => MathF.Round(mob.Pos.Y)));
    }

    [Fact]
    public void AWaveChainsIntoItsSuccessorWithNoGapInWhichAllWouldSeemOver()
    {
        Play(waves: Wave(1, "loop='2'") + Wave(2, "trigger='9' delay='1'"));
        StepUntil(() => CountOf(1) > 0, 1);

        Assert.True(StepUntil(Scene.m_MGManager.IsWaveCompleted, 3));
        Assert.Equal((4, 4), (CountOf(1), CountOf(2)));
    }

    [Theory]
    [InlineData("loop='0' interval='1'", 12)]
    [InlineData("trigger='0' triggervalue='1' triggerloop='true' interval='0'", 8)]
    [InlineData("trigger='0' triggervalue='1,2'", 0)]
    [InlineData("israndom='true' mobcount='2'", 8)]
    public void HowManyMonstersComeInThreeSeconds(string attributes, int count)
    {
        Play(waves: Wave(1, attributes));
        StepSeconds(2.98f);

        Assert.Equal(count, CountOf(1));
    }

    [Theory]
    [InlineData("trigger='1' triggervalue='1,1,1,0'", 2)]
    [InlineData("trigger='2' triggervalue='9101,1,0'", 1)]
    [InlineData("trigger='4' triggervalue='1,2'", 3)]
    public void DeathsStartTheWaveThatWaitsForThemOnce(string trigger, int deaths)
    {
        Play(waves: Wave(1) + Wave(2, trigger));
        StepSeconds(1);

        foreach (var (index, mob) in Living.Index())
        {
            Kill(mob);
            StepSeconds(0.5f);
            Assert.Equal(index + 1 >= deaths ? 4 : 0, CountOf(2));
        }
    }

    [Fact]
    public void AFullLimitHoldsAWaveBackUntilAMonsterDiesButNeverABoss()
    {
        Play(waves: Wave(1, monsters: $"{Raptor},{Raptor}"), inLevel: "<MonsterNumLimit><limit type='1' maxnumber='1'/></MonsterNumLimit>");
        StepSeconds(1);
        Assert.Equal(4, Living.Count);

        Kill(Living[0]);
        StepSeconds(1);

        Assert.Equal([1, 2, 3, 4], Living.Select(mob => mob.GenerateSequence).Order());
        Assert.NotNull(Spawn(Vector3.Zero, Boss));
    }

    [Theory]
    [InlineData("<limit type='1' maxnumber='2'/><limit type='2' value='9101' maxnumber='1'/>", 8)]
    [InlineData("<limit type='2' value='9101' maxnumber='1'/><limit type='1' maxnumber='2'/>", 4)]
    [InlineData("<limit type='3' value='3' maxnumber='1'/>", 4)]
    [InlineData("<limit type='0' value='2' maxnumber='1'/>", 10)]
    public void LimitsAreAskedInTheirOrder(string limits, int allowed)
    {
        Play(inLevel: $"<MonsterNumLimit>{limits}</MonsterNumLimit>");

        for (int attempt = 0; attempt < 10; attempt++)
            Spawn(Vector3.Zero);

        Assert.Equal(allowed, Living.Count);
    }

    [Fact]
    public void AUniqueIdThatIsTakenCreatesNothing()
    {
        Play();
        var first = Spawn(Vector3.Zero);

        Assert.Null(Scene.AddMob(Raptor, 1, first.UID, Vector3.Zero, Vector3.UnitZ));
        Assert.Same(first, Assert.Single(Living));
    }

    [Fact]
    public void AWaveWithoutEntriesIsAPauseBeforeItsSuccessor()
    {
        Play(waves: "<gamewave id='1' trigger='0' triggervalue='0' delay='2' loop='2'/>" + Wave(2, "trigger='9'"));
        StepSeconds(1.5f);
        Assert.Empty(Living);

        StepSeconds(1.5f);
        Assert.Equal(4, Living.Count);
    }

    [Fact]
    public void UnknownWavesAndMonstersNeitherWinNorBlockAButcherMission()
    {
        ExpectError("wave 77 is not in the wave table");
        ExpectError("wave 2 is dropped");
        Play("type='5'", Wave(1, "loop='2'") + Wave(2, "trigger='9' delay='30'", monsters: "404"));
        Scene.m_MGManager.MGStart(77);
        StepSeconds(1);
        Assert.Equal(kGameStatus.Gameing, Scene.GameStatus);

        KillAll();

        AssertReaches(kGameStatus.GameOver_Process, 1);
        Assert.True(Scene.isMissionSuccess);
    }
}
