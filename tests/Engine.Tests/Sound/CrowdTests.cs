namespace Zelko.Tests;

/// <summary>Common sounds make room for the rare ones.</summary>
public class CrowdTests : EngineTest
{
    static float[] Gains => [.. Single<SoundStage>.Instance.Voices.Select(voice => voice.Gain)];

    static void Play(bool stepsBack, float distance = 0)
    {
        var source = new SceneNode("source").Add(new SoundSource { StepsBack = stepsBack, Positional = true, FullDistance = 5 });
        source.Node.Position = new(0, 0, distance);
        source.PlayOneShot(new("clip", 1));
    }

    [Fact]
    public void ACommonSoundBeginsSofterTheMoreOfThemAreHeardAndKeepsItsVolume()
    {
        for (int i = 0; i < 8; i++)
        {
            Play(stepsBack: true);
            Step(i % 2);
        }
        float[] gains = Gains;
        Assert.Equal([1, 1], gains[..2]);
        Assert.All(gains[1..].Zip(gains[2..]), pair => Assert.True(pair.Second < pair.First, $"{pair.Second} after {pair.First}"));
        Assert.InRange(gains[^1], 0.3f, 0.7f);

        StepSeconds(0.5f);
        Assert.Equal(gains, Gains);
        StepSeconds(1);
        Play(stepsBack: true);
        Step();
        Assert.Equal([1], Gains);
    }

    [Fact]
    public void RareSoundsNeitherStepBackNorPushAndFarOnesHardlyPush()
    {
        new SceneNode("ears").Add<Listener>();
        for (int i = 0; i < 6; i++)
        {
            Play(stepsBack: false);
            Play(stepsBack: true, distance: 40);
        }
        Play(stepsBack: true);
        Step();

        Assert.All(Gains.Where((_, i) => i % 2 == 0), gain => Assert.Equal(1, gain));
    }
}
