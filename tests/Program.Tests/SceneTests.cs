namespace Zelko.Tests;

/// <summary>Opens each scene there is as <c>--scene</c> does, so that none can be added that no test enters.</summary>
public class SceneTests : EngineTest
{
    public static TheoryData<string> All()
    {
        Content.GameContent.Register();
        DeveloperScenes.Register();
        return [.. Scenes.Names.Order()];
    }

    [Theory]
    [MemberData(nameof(All))]
    public void ASceneOpensByItsNameAndRunsWithoutAComplaint(string scene)
    {
        // Opened by itself, the screen between two scenes has nowhere to lead.
        if (scene == "SceneLoad")
            ExpectError("no scene was asked for");
        Developer.Mode = true;

        Launch.OpenFirstScene(new() { Scene = scene, Developer = true });
        StepSeconds(2);

        Assert.Equal(scene, Scenes.Entered[0]);
        Assert.Empty(Warnings);
    }
}
