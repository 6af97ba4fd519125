namespace Zelko.Tests;

public class SoundSwitchTests : AudioTest
{
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void TheSwitchesSurviveARestart(bool music, bool sound)
    {
        (Manager.isMusicOn, Manager.isSoundOn) = (music, sound);
        Restart();
        Assert.Equal((music, sound), (Manager.isMusicOn, Manager.isSoundOn));
    }

    [Fact]
    public void SwitchingSoundOnStartsTheLoopsButNotTheMissedSingles()
    {
        Define("engine", Looping(isSfx: true));
        Define("bang", Once());
        Manager.isSoundOn = false;
        Play("engine");
        Play("bang");
        Step();
        Assert.False(SourceOf("engine").IsPlaying);

        Manager.isSoundOn = true;
        Assert.Equal((true, false), (SourceOf("engine").IsPlaying, SourceOf("bang").IsPlaying));
    }

    [Fact]
    public void MusicWaitsWhileSwitchedOff()
    {
        Define("theme", Looping(isSfx: false));
        Play("theme");
        StepSeconds(0.5f);
        Manager.isMusicOn = false;
        StepSeconds(1);
        Manager.isMusicOn = true;
        Assert.True(SourceOf("theme").IsPlaying);
        Assert.Equal(0.5f, SourceOf("theme").Time, 0.02f);
    }

    [Fact]
    public void TheThemeGoesOnAcrossScenesThatAskForItAgain()
    {
        Define("theme", Looping(isSfx: false));
        Scenes.Add("menu", () => { });
        CUISound.GetInstance().Play("theme");
        StepSeconds(0.5f);

        Scenes.LoadNow("menu");
        CUISound.GetInstance().Play("theme");
        Assert.Equal(0.5f, SourceOf("theme").Time, 0.02f);
    }

    [Fact]
    public void BattleMusicReplacesTheLastAndResumesWithoutAName()
    {
        Define("fight", Looping(isSfx: false));
        Define("victory", Looping(isSfx: false));
        var music = CSoundScene.GetInstance();
        music.PlayBGM("fight");
        music.PlayBGM("victory");
        music.StopBGM();
        Assert.False(SourceOf("victory").IsPlaying);

        music.PlayBGM("");
        Assert.Equal((false, true), (SourceOf("fight").IsPlaying, SourceOf("victory").IsPlaying));
    }
}
