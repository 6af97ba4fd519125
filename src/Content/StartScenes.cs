namespace Zelko.Content;

/// <summary>The scene in which the program starts.</summary>
public static class StartScenes
{
    public const string Boot = "SceneBoot";

    [Scene(Boot)]
    static void BootScene() => new SceneNode("Boot").Add<iGameCGScene>();
}
