namespace Zelko;

/// <summary>An arcing projectile that leaves a pool of poison where it meets the floor.</summary>
public sealed class iSpawnBullet_Venom : iSpawnBullet_Parabola
{
    /// <summary>The template of the pool, which lasts until it removes itself or the battle ends.</summary>
    public int nGroundVenom;

    protected override void OnHitGround(CCharBase actor, Vector3 v3HitPos)
    {
        base.OnHitGround(actor, v3HitPos);
        Scene.AddSceneGameObject(nGroundVenom, v3HitPos + Effects.GroundLift, Vector3.UnitZ, -1)?.Get<iSceneDamage>()?.SetActive(true);
    }
}
