namespace Zelko.Content;

/// <summary>The scenes in which levels are played: a place, and what a battle needs on it.</summary>
static class LevelScenes
{
    [Scene("SceneForest")]
    static void Forest() => LayOut<Forest>();

    [Scene("SceneLava")]
    static void Lava() => LayOut<LavaField>();

    [Scene("SceneLava2")]
    static void Caldera() => LayOut<Caldera>();

    [Scene("SceneIce")]
    static void Ice() => LayOut<FrozenLake>();

    [Scene("SceneSnow")]
    static void Snow() => LayOut<SnowyPass>();

    [Scene("SceneSky")]
    static void Sky() => LayOut<SkyIslands>();

    [Scene("SceneSwamp")]
    static void Swamp() => LayOut<Swamp>();

    [Scene("SceneRuin")]
    static void Ruin() => LayOut<Ruin>();

    [Scene("SceneCanyon")]
    static void Canyon() => LayOut<Canyon>();

    static void LayOut<T>() where T : Place, new()
    {
        var place = new T();
        PlaceScenery.Build(place).Add(new LevelMood { Climate = place.Climate });
        DamageZones.Build(place);
        BattleRig.Build();
    }
}
