namespace Zelko.Content;

/// <summary>A call to one of the model's components at a time of a move.</summary>
public sealed record Cue(float Time, string Method, object? Argument = null)
{
    public const string SoundMethod = nameof(iGrendakAudioController.PlayAudioByMobType);

    /// <summary>True for a cue that only bosses give, false for one that only common monsters give.</summary>
    public bool? ForBosses { get; init; }

    /// <summary>A sound in the creature's own voice and weight, such as "Roar" or "Step".</summary>
    public static Cue Sound(float time, string kind) => new(time, SoundMethod, kind);

    /// <summary>An effect, shown and placed by a component of this class.</summary>
    public static Cue Effect<T>(float time, int? effect = null) where T : _iAnimEventBase =>
        new(time, typeof(T).Name + "_PlayEffect", effect);

    public static Cue[] Roar(float time) =>
    [
        Sound(time - 0.15f, "Roar"),
        Effect<iRoar>(time, PrefabPath.monster_roar) with { ForBosses = true },
        new(time, nameof(iRoar.iRoar_PlayShakeCamera)) { ForBosses = true },
    ];

    /// <summary>A body hits the ground.</summary>
    public static Cue[] Fall(float time) =>
    [
        Sound(time, "Fall"),
        Effect<iDeath>(time, PrefabPath.death_dust_mob) with { ForBosses = false },
        Effect<iDeath>(time, PrefabPath.death_dust_boss) with { ForBosses = true },
        Quake(time),
    ];

    /// <summary>A blow on the ground.</summary>
    public static Cue[] Slam(float time) => [Sound(time, "Slam"), Quake(time)];

    /// <summary>Both feet come down.</summary>
    public static Cue[] Landing(float time) =>
    [
        Sound(time, "Step"),
        Effect<iWalkDustLeft>(time, PrefabPath.walk_dust),
        Effect<iWalkDustRight>(time, PrefabPath.walk_dust) with { ForBosses = true },
        Quake(time),
    ];

    /// <summary>A dodge too quick for the eye: a likeness stays behind, and smoke marks the way.</summary>
    public static Cue[] Blink(float time) =>
        [Effect<iBlink>(time, PrefabPath.velociraptor_afterimage), Effect<iBlinkTrail>(time, PrefabPath.velociraptor_blink)];

    /// <summary>A boss's weight shakes the camera.</summary>
    static Cue Quake(float time) => new(time, nameof(iWalkDustLeft.iWalkDustLeft_Shake)) { ForBosses = true };
}
