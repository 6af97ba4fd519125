using Zelko.Content;

namespace Zelko.Tests;

public sealed class MoodTests : PlayTest
{
    const int ForestLevel = 1003;

    static bool ShowsStars => Scenes.Find(nameof(Stratum.Stars)) != null;

    static Motes? Rain => Scenes.All<Motes>().Find(motes => motes.Shape == MoteShape.Rain);

    static void EnterIn(int mood)
    {
        Data.GetGameLevelInfo(ForestLevel)!.nMood = mood;
        Enter(ForestLevel);
    }

    [Fact]
    public void ALevelsMoodIsLaidOverItsPlaceAndLeavesNothingBehindForTheNext()
    {
        var day = Place.Named("Forest")!.MakeAtmosphere();
        EnterIn(kLevelMood.Night);
        Assert.True(ShowsStars);
        Assert.True(Atmosphere.Current!.SunLight.X < day.SunLight.X / 2);

        EnterIn(kLevelMood.Day);

        Assert.Equal((false, day.SunLight, day.FogEnd), (ShowsStars, Atmosphere.Current.SunLight, Atmosphere.Current.FogEnd));
        Assert.Equal(Vector4.One, Scenes.Find(nameof(Stratum.Backdrop))!.Get<MeshRenderer>()!.SharedMaterial!.Color);
    }

    [Fact]
    public void AStormsRainFallsRoundTheCamera()
    {
        EnterIn(kLevelMood.Storm);

        float floor = Rain!.Node.Position.Y + Rain.Floor;

        Assert.InRange(Camera.Main!.Node.Position.Y, floor + 2, floor + Rain.Box.Y - 2);
    }
}
