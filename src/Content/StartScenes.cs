namespace Zelko.Content;

/// <summary>The scene in which the program starts, and what stands where the menus will be.</summary>
public static class StartScenes
{
    public const string Boot = "SceneBoot";

    [Scene(Boot)]
    static void BootScene() => new SceneNode("Boot").Add<iGameCGScene>();

    [Scene(iGameCGScene.TitleScene), Scene("Scene_MainMenu")]
    static void BetweenHunts()
    {
        LoadingScene.Build().m_bIdle = true;
        new SceneNode("NextHunt").Add<NextHunt>();
    }
}
