namespace Zelko.Tests;

public class SoundEventTests : AudioTest
{
    [Fact]
    public void AnEventInAFolderIsMadeOnceAndStopsByTheSameName()
    {
        Define("music/drums", Looping(isSfx: false));
        Play("music/drums", times: 2);
        Assert.True(SourceOf("drums").IsPlaying);

        Speaker.StopAudio("music/drums");
        Assert.False(SourceOf("drums").IsPlaying);
        Assert.Empty(Warnings);
    }

    [Fact]
    public void AnUnknownEventWarns()
    {
        Play("nothing");
        Assert.Contains("nothing is null", Warnings);
    }

    [Fact]
    public void ARandomEventUsesAllClipsAndNeverTheSameTwice()
    {
        Define("hit", new VAudioEffectRandom { audioClips = [A, B, C] });
        Play("hit", times: 60);

        string heard = Heard("hit");
        Assert.Equal("abc", string.Concat(heard.Distinct().Order()));
        Assert.DoesNotMatch(@"(.)\1", heard);
    }

    [Theory]
    [InlineData(0.5f, 400, 400)]
    [InlineData(0.1f, 50, 95)]
    public void WhatTheWeightsLackOfOneIsSilence(float weight, int leastPlays, int mostPlays)
    {
        Define("hit", new VAudioEffectRandom { audioClips = [A, B], probability = [weight, weight] });
        Play("hit", times: 400);
        Assert.InRange(Heard("hit").Length, leastPlays, mostPlays);
    }

    [Fact]
    public void ADelayCountsRealTimeWhileTheGameStandsStill()
    {
        Define("echo", new VAudioEffectRandom { audioClips = [A], delayTime = 500 });
        Clock.Scale = 0;
        Play("echo");
        StepSeconds(0.45f);
        Assert.Equal("", Heard("echo"));
        StepSeconds(0.1f);
        Assert.Equal("a", Heard("echo"));
    }

    [Fact]
    public void RapidTriggersAreSpacedAndThinned()
    {
        Define("coin", new VAudioEffectRandom { audioClips = [A], maxIntervalTime = 2, intervalRangeMin = 100, intervalRangeMax = 200 });
        Play("coin", times: 3);
        StepSeconds(0.08f);
        Assert.Equal("a", Heard("coin"));
        StepSeconds(1);
        Assert.Equal("aa", Heard("coin"));
    }

    [Fact]
    public void AMultiLoopChainsItsClipsUntilStopped()
    {
        Define("birds", new VAudioEffectRandom { audioClips = [A, B], loopMode = VAudioEffectRandom.LoopMode.MultiLoop });
        Play("birds");
        StepSeconds(5);
        Speaker.StopAudio("birds");
        StepSeconds(5);
        Assert.Matches("^(aba|bab)$", Heard("birds"));
    }

    [Fact]
    public void AnEventThatDestroysItselfIsMadeAgain()
    {
        Define("bang", new VAudioEffectRandom { audioClips = [A], autoDestroy = true });
        Play("bang");
        var first = SourceOf("bang");
        StepSeconds(2.1f);
        Assert.False(first.Alive);

        Play("bang");
        Assert.Equal("a", Heard("bang"));
    }

    [Fact]
    public void ASequenceStaysOnItsLastClipUntilAPauseAndKeepsItsVolume()
    {
        Define("combo", new VAudioEffectSequence { audioClips = [A, B, C] });
        Manager.soundVolume = 0.5f;
        foreach (float pause in new[] { 0.1f, 0.1f, 0.1f, 0.3f, 0 })
        {
            Play("combo");
            StepSeconds(pause);
        }

        Assert.Equal("abcca", Heard("combo"));
        Assert.Equal(0.4f, SourceOf("combo").Volume);
    }

    [Fact]
    public void ASpreadEventTriggersItsPartsInTheOrderOfTheirTimes()
    {
        SceneNode[] parts = [Define("late", Once()), Define("early", Once())];
        Define("both", new VAudioEffectTogether
        {
            audioEffectRefs = parts, useDelayPlay = true, maxDelayTime = 1000, delayTimeArray = [1, 0.5f],
        });
        Play("both");
        StepSeconds(0.6f);
        Assert.Equal(("a", ""), (Heard("early(Copy)"), Heard("late(Copy)")));
        StepSeconds(0.5f);
        Assert.Equal(("a", "a"), (Heard("early(Copy)"), Heard("late(Copy)")));
    }
}
