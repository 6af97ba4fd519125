/*
 * Builds a studio whose camera takes in both monsters, and a bench node that carries the panel,
 * the game and the simulation.
 */
namespace Zelko;

/// <summary>Monsters' combos without a level, for developers: <c>./play --scene Scene_SkillSimulate</c>.</summary>
static class SkillBenchScene
{
    static readonly Bounds BothMonsters = new(new(-3, 0, -9), new(3, 8, 29));

    [Scene("Scene_SkillSimulate")]
    static void Build()
    {
        var camera = StudioSet.Build();
        camera.FieldOfView = 60;
        camera.Near = 1;
        StudioSet.Aim(camera, BothMonsters, yaw: 90, pitch: 15);
        camera.Node.Parent!.Get<Atmosphere>()!.ShadowReach = BothMonsters.Size.Z;
        // Moving the parent after aiming carries the camera along, so its view keeps its offset
        // from the parent.
        camera.Node.Parent.Position = iSkillSimulate.s_ActorPlace;

        var bench = new SceneNode("Bench");
        bench.Add<SkillBenchPanel>();
        bench.Add<iGame>();
        bench.Add<iSkillSimulate>();
    }
}
