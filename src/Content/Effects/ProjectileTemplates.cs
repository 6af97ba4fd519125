/*
 * Answers requests for templates in two folders, with Spawn for what flies or lies on the ground
 * and Head for what sits in a launcher. Both turn folder and name into an id, look it up in a
 * table and return null for a name they don't hold. The tables keep functions rather than finished
 * objects, so each projectile node gets a behaviour of its own. A venom projectile carries the id
 * of its pool, which is one of the ids that Spawn builds.
 */
using Zelko.Content.EffectLayers;
using static Zelko.PrefabPath;

namespace Zelko.Content;

/// <summary>What weapons launch and monsters throw, the pools that venom leaves, and the heads that wait in a launcher's muzzle.</summary>
static class ProjectileTemplates
{
    /// <summary>
    /// Both folders serve twice, in the Template attribute and as the start of the path that IdOf
    /// looks up, so they must agree with the paths of the ids.
    /// </summary>
    const string SpawnFolder = "Artist/Model/Spawn/";
    const string HeadFolder = "Artist/Model/Bullet/";
    const string BlastSound = "Fx_Explosion_RPG";
    const string BodySound = "Fx_Impact_body";

    const float BlastRadius = 5;
    const float PoolRadius = 1.5f;
    const float PoolSeconds = 5;
    const float PoolDamagePercent = 5;

    /// <summary>
    /// Wheeling asks for the clip by this name and Wheel creates it under the same one; they must
    /// stay equal.
    /// </summary>
    const string WheelClip = "wheel";

    /// <summary>The radius of each projectile's trigger, and its behaviour.</summary>
    static readonly Dictionary<int, (float Radius, Func<iSpawnBullet> Make)> Projectiles = new()
    {
        [spawn_rocket_sharp_model] = (0.3f, () => Rocket(hit_rocket_001, BlastRadius)),
        [spawn_rocket_ball_model] = (0.4f, () => Armed(Weaving(), hit_rocket_002, BlastRadius)),
        [spawn_rocket_bird_model] = (0.5f, () => Armed(Wheeling(), hit_rocket_001, BlastRadius)),
        [spawn_rocket_sharp2_model] = (0.3f, () => Rocket(hit_rocket_002, BlastRadius)),
        [spawn_bullet_007_model] = (0.3f, () => Rocket(hit_weapon031, BlastRadius / 2)),
        [spawn_rock_large] = (0.8f, () => Rock(blastRadius: 2.5f)),
        [spawn_rock_normal] = (0.55f, () => Rock(blastRadius: 1.8f)),
        [spawn_venom_green] = (0.35f, () => Venom(venom_green_hit, venom_green_hit_ground, spawn_venom_ground_green)),
        [spawn_venom_yellow] = (0.35f, () => Venom(venom_yellow_hit, venom_yellow_hit_ground, spawn_venom_ground_yellow)),
        [spawn_wind_normal] = (1.1f, () => new iSpawnBullet_Wind { nEffHit = death_dust_mob, nEffHitGround = death_dust_mob }),
    };

    /// <summary>The size of each head and its shape.</summary>
    static readonly Dictionary<int, (float Size, Action<Sculpture> Build)> Heads = new()
    {
        [rocket_sharp_model] = (0.27f, Missiles.Rocket),
        [rocket_ball_model] = (0.14f, head => Missiles.Orb(head, 0xb07cff)),
        [rocket_bird_model] = (0.22f, Missiles.Bird),
        [rocket_sharp2_model] = (0.27f, head => Missiles.Rocket(head, 0xb02ad0)),
        [bullet_007_model] = (0.11f, head => Missiles.Orb(head, 0xff6ac0)),
    };

    /// <summary>
    /// The order matters for the pools: they are not in Projectiles, so they have to be caught
    /// before the lookup turns them away.
    /// </summary>
    [Template(SpawnFolder)]
    static SceneNode? Spawn(string name)
    {
        int id = EffectTemplates.IdOf(SpawnFolder + name);
        if (id is spawn_venom_ground_green or spawn_venom_ground_yellow)
            return Pool(id);
        if (!Projectiles.TryGetValue(id, out var projectile))
            return null;

        var node = Trigger(id, projectile.Radius);
        // Make is declared to return the base type, so the kind is tested on the finished object.
        // Only the behaviour from Wheeling plays a clip, and it needs an Animation on the same
        // node.
        if (node.Add(projectile.Make()) is iSpawnBullet_Anim)
            node.Add<Animation>().Add(Wheel());
        return node;
    }

    [Template(HeadFolder)]
    static SceneNode? Head(string name)
    {
        if (!Heads.TryGetValue(EffectTemplates.IdOf(HeadFolder + name), out var head))
            return null;

        var node = new SceneNode(name);
        // The model sits on a child, so its scale and offset leave the root alone. At size 0.27 it
        // is moved forward by 0.108, which puts the tip of a nose at z 1 at 0.378.
        var model = new SceneNode("Model", node) { LocalScale = new(head.Size), LocalPosition = Vector3.UnitZ * head.Size * 0.4f };
        model.Add(new MeshRenderer { Mesh = ParticleBodies.Shape(head.Build), SharedMaterial = new(Shaders.Actor) });
        return node;
    }

    /// <summary>
    /// Projectiles and pools both start here: the playing effect of the id, on the spawn layer,
    /// with a sphere that reports contact without blocking.
    /// </summary>
    static SceneNode Trigger(int id, float radius)
    {
        var node = EffectTemplates.Playing(id);
        node.Layer = PhysicLayer.LayerSpawn;
        node.Add(new SphereCollider { Radius = radius, IsTrigger = true });
        return node;
    }

    static SceneNode Pool(int id)
    {
        // The effect must be in the node before GetAllBelow gathers its particles further down.
        var node = Trigger(id, PoolRadius);
        node.Add(new iSceneDamage { m_Mode = iSceneDamage.kMode.Continue, m_fInvertal = 1, m_fDamageRate = PoolDamagePercent });

        // It hurts until it is destroyed, so that must come as soon as it has dwindled.
        node.Add(new iDisappear { fTime = PoolSeconds, fDisappearTime = 0.2f, arrParticleSystem = node.GetAllBelow<Particles>() });
        return node;
    }

    static iSpawnBullet Rocket(int burst, float radius) => Armed(new iSpawnBullet(), burst, radius);

    /// <summary>
    /// Fills in the very object it was given and returns it, so a Twist or Anim behaviour keeps its
    /// kind. The same burst serves for a body and for the ground.
    /// </summary>
    static iSpawnBullet Armed(iSpawnBullet rocket, int burst, float radius)
    {
        (rocket.fAtkRange, rocket.nEffHit, rocket.nEffHitGround, rocket.sAudioHit) = (radius, burst, burst, BlastSound);
        return rocket;
    }

    // It strays from its line by no more than its own radius, so what it was aimed at is still hit.
    static iSpawnBullet_Twist Weaving() => new() { fTwistWidth = 0.8f, fTwistSpeed = 9 };

    /// <summary>
    /// The clip lasts only 0.45 seconds, so it has to loop for as long as the projectile flies.
    /// </summary>
    static iSpawnBullet_Anim Wheeling() => new() { sAnimName = WheelClip, wrapmode = WrapMode.Loop };

    /// <summary>What is seen of a projectile circles its line of flight, while its trigger flies straight.</summary>
    static Clip Wheel()
    {
        const float Seconds = 0.45f, Radius = 0.35f;
        // A turn of 0 gives (0, 0), a quarter (0.35, 0.35) and a half (0, 0.7). The circle thus
        // starts and ends on the node's own position, and the loop closes without a jump.
        static Vector3 At(float turn) => new Vector3(MathF.Sin(turn * MathF.Tau), 1 - MathF.Cos(turn * MathF.Tau), 0) * Radius;

        // The track moves the particles' node alone; the collider sits on the root.
        return new(WheelClip, Seconds, new ClipTrack(EffectTemplates.ParticlesNode, ClipTrack.Keys(16, At)));
    }

    /// <summary>
    /// Armed is not used here, since a rock has one effect for a body, another for the ground and a
    /// hit mask besides.
    /// </summary>
    static iSpawnBullet_Parabola Rock(float blastRadius) => new()
    {
        fAtkRange = blastRadius,
        nEffHit = rock_hit,
        nEffHitGround = rock_hit_ground,
        nHitMask = rock_hit_mask,
        sAudioHit = BodySound,
    };

    /// <summary>
    /// The pool must be an id that Spawn knows, or no pool can be made from it.
    /// </summary>
    static iSpawnBullet_Venom Venom(int splash, int groundSplash, int pool) =>
        new() { nEffHit = splash, nEffHitGround = groundSplash, nGroundVenom = pool, sAudioHit = BodySound };
}
