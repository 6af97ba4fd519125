/*
 * Alternates the shown hunter between standing and firing. OnFrame runs StepPoses while he is not
 * walking; it flips the phase by one clock and calls Shoot by another. Shoot restarts the clip of
 * the held weapon and has PlayFireEffect hang a flash on its muzzle, while PlayIdle loops a clip
 * on a lower layer. Clips and timing come from WeaponKind, so they change with the weapon.
 */
namespace Zelko;

// Standing and firing in turns.
public sealed partial class Role_Control
{
    const float PhaseSeconds = 3, FireEffectSeconds = 1;

    /// <summary>Below the shots, which cover the idle clip while they last.</summary>
    const int IdleLayer = -1;

    static readonly string[] MuzzlePaths = ["Dummy01/texiao", "Dummy01/texiao01", "Dummy01/danyao"];

    /// <summary>Whether this is the firing phase ("wepaon" is "weapon").</summary>
    bool play_wepaon_animation;

    /// <summary>
    /// Starts at 0, so the first step already turns to firing; from then on it is PhaseSeconds.
    /// </summary>
    float ani_time_gap;
    float ani_time;
    /// <summary>
    /// Grows only in firing phases, and what is left over counts towards the next one.
    /// </summary>
    float m_fShootRateCount;
    bool open_random_weapon;
    List<int> random_weapon_list = [];

    /// <summary>
    /// Seconds from shot to shot, so a smaller number fires faster: 0.5 for the machine gun, 1
    /// without a weapon.
    /// </summary>
    float m_fShootRate => WeaponKind?.ShootRate ?? 1;

    Animation? RoleAnimation => Role?.GetBelow<Animation>(inactiveToo: true);

    /// <summary>While it is on, each firing phase begins with any one of the weapons.</summary>
    public void SetRandomWeapon(bool on, List<int>? ids)
    {
        (open_random_weapon, random_weapon_list) = (on, ids ?? []);
        Log.Info($"preview's weapons: {string.Join(", ", random_weapon_list)}");
    }

    public void PlayFireEffect()
    {
        if (Role == null || IsEmptyWeapon() || VUIMappingInfo.Instance().GetFireEffect()?.Invoke(weapon_id) is not { } effect)
            return;

        if (MuzzlePaths.Select(path => weapon_now!.Find(path)).FirstOrDefault(point => point != null) is not { } muzzle)
        {
            // The effect exists before a muzzle is looked for, so it must be removed when none of
            // the paths is found.
            effect.Destroy();
            return;
        }

        Attachments.Hang(effect, muzzle);
        effect.Forward = Role.Forward;
        effect.LocalScale *= WeaponKind!.FireSize;
        effect.Destroy(FireEffectSeconds);
    }

    void StepPoses(float deltaTime)
    {
        ani_time += deltaTime;
        m_fShootRateCount += play_wepaon_animation ? deltaTime : 0;
        // Stands before the phase check, so a shot due in the last frame of a phase is still
        // fired.
        if (play_wepaon_animation && m_fShootRateCount >= m_fShootRate)
            Shoot();
        if (ani_time < ani_time_gap)
            return;

        (ani_time, ani_time_gap, play_wepaon_animation) = (0, PhaseSeconds, !play_wepaon_animation);
        if (play_wepaon_animation && open_random_weapon && random_weapon_list.Count > 0)
            ChangeWeapon(random_weapon_list[Chance.Index(random_weapon_list.Count)]);
    }

    void Shoot()
    {
        m_fShootRateCount = 0;
        if (RoleAnimation is not { } animation || WeaponKind is not { Shot: var name } || !animation.Has(name))
            return;

        // At 0.5 seconds a shot the clip runs at speed 2; time 0 starts it over even if the last
        // shot is still playing.
        var shot = animation[name];
        (shot.Wrap, shot.Speed, shot.Time) = (WrapMode.Once, 1 / m_fShootRate, 0);
        animation.Play(name);
        animation.Sample();
        PlayFireEffect();
    }

    void PlayIdle()
    {
        if (RoleAnimation is not { } animation || WeaponKind is not { Idle: var name } || !animation.Has(name))
            return;

        // The clip with which a model starts by itself would cover the idle one.
        if (animation.DefaultClip is { } own && own != name)
            animation.Stop(own);
        (animation[name].Wrap, animation[name].Layer) = (WrapMode.Loop, IdleLayer);
        animation.CrossFade(name);
    }
}
