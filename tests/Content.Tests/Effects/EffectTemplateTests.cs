using static Zelko.PrefabPath;

namespace Zelko.Tests;

public class EffectTemplateTests : EngineTest
{
    static IEnumerable<int> Ids(int first, int last) => PrefabPathTable.All.Keys.Where(id => id >= first && id <= last);

    static SceneNode Template(int id) => Assert.IsType<SceneNode>(Resources.Template(PrefabPathTable.All[id]));

    [Fact]
    public void EveryIdOfAnEffectLeadsToSomethingThatShows() => Assert.All(
        [.. Ids(rocket_sharp_model, spawn_wind_normal), .. Ids(fire_fire, black_hit), gold_emitter],
        id => Assert.True(Template(id).GetBelow<Renderer>() is Particles { Effect: not null } or MeshRenderer { Mesh: not null }));

    [Fact]
    public void EveryProjectileCanTouchAndNamesOnlyEffectsThatExist()
    {
        var projectiles = Ids(spawn_rocket_sharp_model, spawn_wind_normal).SelectMany(id => Template(id).Components)
            .OfType<iSpawnBullet>();

        Assert.NotEmpty(projectiles);
        Assert.All(projectiles, projectile =>
        {
            Assert.True(projectile.Node.Get<Collider>() is { IsTrigger: true, Layer: PhysicLayer.LayerSpawn });
            int pool = (projectile as iSpawnBullet_Venom)?.nGroundVenom ?? -1;
            int[] named = [projectile.nEffHit, projectile.nEffHitGround, projectile.nHitMask, pool];
            Assert.All(named.Where(id => id != -1), id => Template(id));
        });
    }

    [Fact]
    public void APoolOfVenomDriesUp()
    {
        var pool = Template(spawn_venom_ground_green).Copy();
        var bubbles = pool.GetBelow<Particles>()!;

        Assert.True(StepUntil(() => !bubbles.Emitting, seconds: 6));
        Assert.True(StepUntil(() => !pool.Alive, seconds: 0.5f));
    }
}
