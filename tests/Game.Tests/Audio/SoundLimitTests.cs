using static Zelko.VAudioRuleMaxTime;

namespace Zelko.Tests;

public class SoundLimitTests : AudioTest
{
    /// <summary>Puts two events, each two seconds long, under the rule.</summary>
    static void Govern(VAudioRuleMaxTime rule)
    {
        rule.evtRefs = [Define("first", Once()), Define("second", Once())];
        new SceneNode("rule").Add(rule);
        Step();
    }

    static string Playing =>
        string.Join(' ', Scenes.All<SoundSource>().Where(source => source.IsPlaying).Select(source => source.Node.Name));

    [Fact]
    public void ACountLimitHoldsOverAllSpeakersUntilItsWindowHasPassed()
    {
        Define("hit", Once(), new VAudioLimitTimeAndCount { maxCount = 3 });
        var other = new SceneNode("other").Add<VAudioController>();
        other.PlayAudio("hit");
        other.Node.Destroy();

        Play("hit", times: 5);
        Assert.Equal("aa", Heard("hit"));
        StepSeconds(0.25f);
        Play("hit");
        Assert.Equal("aaa", Heard("hit"));
    }

    [Fact]
    public void AFadeRisesToTheVolumeAndSinksBeforeTheClipEnds()
    {
        Define("swell", Once(), new VAudioAuxFade { fadeInTime = 500, fadeOutTime = 1000, autoFadeout = true });
        Play("swell");
        foreach (var (seconds, volume) in new[] { (0.25f, 0.4f), (0.5f, 0.8f), (0.75f, 0.4f), (0.6f, 0) })
        {
            StepSeconds(seconds);
            Assert.Equal(volume, SourceOf("swell").Volume, 0.03f);
        }
    }

    [Theory]
    [InlineData(Mode.Default, false, "first", 1.0f, "first", "")]
    [InlineData(Mode.Default, false, "first", 2.1f, "second", "second")]
    [InlineData(Mode.Cutoff, false, "first", 1.6f, "first", "")]
    [InlineData(Mode.Cutoff, false, "first", 1.8f, "second", "second")]
    [InlineData(Mode.Cutoff, true, "first", 1.8f, "first", "")]
    [InlineData(Mode.Cutoff, true, "second", 1.8f, "first", "first")]
    [InlineData(Mode.Upon, false, "first", 1.6f, "first", "")]
    [InlineData(Mode.Upon, false, "first", 1.8f, "first", "second")]
    public void ARuleDecidesBetweenAPlayAndALaterOne(Mode mode, bool usePrior, string opener, float gap, string atOnce, string later)
    {
        Govern(new VAudioRuleMaxTime { mode = mode, usePrior = usePrior, judgeTime = 300 });
        Play(opener);
        StepSeconds(gap);
        Play(opener == "first" ? "second" : "first");
        Assert.Equal(atOnce, Playing);
        StepSeconds(2.5f - gap);
        Assert.Equal(later, Playing);
    }

    [Fact]
    public void AStoppedPlayGivesItsSlotBack()
    {
        Govern(new VAudioRuleMaxTime());
        Play("first");
        Speaker.StopAudio("first");
        Play("second");
        Assert.Equal("second", Playing);
    }

    [Fact]
    public void AFollowerIsDroppedWithThePlayItWaitsFor()
    {
        Govern(new VAudioRuleMaxTime { mode = Mode.Upon, judgeTime = 300 });
        Play("first");
        StepSeconds(1.8f);
        Play("second");
        Speaker.StopAudio("first");
        StepSeconds(0.5f);
        Assert.Equal("", Playing);
    }

    [Fact]
    public void ARuleGoesWithItsScene()
    {
        Govern(new VAudioRuleMaxTime());
        Scenes.Find("rule")!.Destroy();
        Play("first");
        Play("second");
        Assert.Equal("first second", Playing);
    }
}
