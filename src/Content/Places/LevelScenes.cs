namespace Zelko.Content;

/// <summary>The scenes in which levels are played: a place, and what a battle needs on it.</summary>
static class LevelScenes
{
    [Scene("SceneForest")]
    static void Forest() => LayOut<Forest>();

    [Scene("SceneLava")]
    static void Lava() => LayOut<LavaField>();

    [Scene("SceneLava2")]
    static void Crater() => LayOut<Crater>();

    [Scene("SceneIce")]
    static void Ice() => LayOut<FrozenLake>();

    [Scene("SceneSnow")]
    static void Snow() => LayOut<SnowyPass>();

    [Scene("SceneSky")]
    static void Sky() => LayOut<SkyIslands>();

    static void LayOut<T>() where T : Place, new()
    {
        PlaceScenery.Build(new T());
        var camera = new SceneNode("Main Camera") { Position = Arena.Birth + new Vector3(1.1f, 2.1f, -3.6f) };
        camera.Add(new Camera { FieldOfView = 58, Near = 0.15f });
    }
}
