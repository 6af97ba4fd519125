namespace Zelko.Content.EffectLayers;

using static CreatureLayers;
using static EffectPalettes;
using static FlightLayers;
using static GroundLayers;
using static HunterLayers;
using static ImpactLayers;
using static MuzzleLayers;
using static ParticleBodies;
using static PrefabPath;

/// <summary>Every effect of the battle: which layers play in which colours at which size. All look along +z.</summary>
/// <remarks>The elements differ in shape as well as in colour (star, tongues, crystals, zigzags), so that anyone can tell them.</remarks>
static class EffectTable
{
    public static readonly ParticleEffect LootGlow = LootRing.In(Gold);
    public static readonly ParticleEffect Wading = Ripple.In(Water);
    public static readonly ParticleEffect LavaVent = Vent.In(Lava);
    public static readonly ParticleEffect DarkFog = Murk.In(Dark, 1.3f);

    /// <summary>The effects that are asked for by their path below the folder of effects.</summary>
    public static readonly Dictionary<string, ParticleEffect> WithoutId = new()
    {
        ["Skill/halo/guanghuan_1"] = Halo(PlusSign).In(Health),
        ["Skill/halo/guanghuan_2"] = Halo(Gem).In(Ice),
        ["Skill/halo/guanghuan_3"] = Halo(ChevronSign).In(Thunder),
        ["Skill/halo/guanghuan_4"] = Halo(SwordSign).In(Fire),
        ["Skill/halo/guanghuan_5"] = Halo(StarSign).In(Gold),
        ["Custom/lava_vent"] = LavaVent,
        ["Weapon/swing"] = Swing.In(Amber, 1.3f),
        ["Weapon/swing_fire"] = Swing.In(Fire, 1.3f),
        ["Weapon/swing_flash"] = Swing.In(Thunder, 1.3f),
        ["Weapon/swing_ice"] = Swing.In(Ice, 1.3f),
    };

    static readonly Dictionary<int, ParticleEffect> Weapons = new()
    {
        [fire_normal] = Rifle.In(Amber),
        [fire_fire] = Rifle.In(Fire) + Flames.In(Fire, 0.5f),
        [fire_flash] = Rifle.In(Thunder) + Lightning.In(Thunder, 0.8f),
        [fire_ice] = Rifle.In(Ice) + IceBloom.In(Ice, 0.5f),
        [fire_normal_shotgun] = Shotgun.In(Amber),
        [fire_shotgun_fire] = Shotgun.In(Fire) + Flames.In(Fire, 0.8f),
        [fire_shotgun_flash] = Shotgun.In(Thunder) + Lightning.In(Thunder, 1.2f),
        [fire_shotgun_ice] = Shotgun.In(Ice) + IceBloom.In(Ice, 0.8f),
        [fire_normal_crossbow] = Bowstring.In(Amber),
        [fire_rocket_001] = Launch.In(Amber),
        [fire_rocket_002] = Launch.In(Nova),
        [fire_rocket_001_back] = Backblast.In(Amber),
        [fire_hellfire] = FlameStream.In(Fire),
        [fire_hellice] = FrostStream.In(Ice),
        [fire_weapon030] = Pulse.In(Storm),
        [fire_weapon031] = Pulse.In(Nova, 1.1f),
        [fire_tyrant] = Rifle.In(Power, 1.15f) + Shout.In(Power),
        [fire_shotgun_tyrant] = Shotgun.In(Power, 1.2f) + Shout.In(Power, 1.5f),
        [fire_volcano] = FlameStream.In(Rage) + LavaClots.In(Lava),
        [weapon_008_effect] = BurningBlade.In(Fire),
        [weapon_010_effect] = CracklingBlade.In(Thunder),

        [bullet_normal] = Tracer.In(Amber),
        [bullet_fire] = Tracer.In(Fire) + FireWake.In(Fire),
        [bullet_flash] = Tracer.In(Thunder) + LightningWake.In(Thunder),
        [bullet_ice] = Tracer.In(Ice) + IceWake.In(Ice),
        [bullet_normal_crossbow] = Quarrel.In(Amber),
        [bullet_fire_crossbow] = Quarrel.In(Fire) + FireWake.In(Fire, 1.2f),
        [bullet_flash_crossbow] = Quarrel.In(Thunder) + LightningWake.In(Thunder),
        [bullet_ice_crossbow] = Quarrel.In(Ice) + IceWake.In(Ice, 1.2f),
        [bullet_fire_crossbow_small] = Quarrel.In(Fire, 0.7f) + FireWake.In(Fire, 0.8f),
        [bullet_weapon031] = Orb.In(Nova, 0.7f),
        [bullet_tyrant] = Tracer.In(Power, 1.2f) + ShoutWake.In(Power),
        [bullet_rocket_sharp] = Missile.In(Amber),
        [bullet_rocket_ball] = Orb.In(Thunder),
        [bullet_rocket_bird] = Phoenix.In(Fire),
    };

    static readonly Dictionary<int, ParticleEffect> Impacts = new()
    {
        [hit_normal] = Hit.In(Amber) + Chips.In(Earth, 0.7f),
        [hit_fire] = Hit.In(Fire) + Flames.In(Fire),
        [hit_flash] = Hit.In(Thunder) + Lightning.In(Thunder),
        [hit_ice] = Hit.In(Ice) + IceBloom.In(Ice),
        [hit_normal_shotgun] = Hit.In(Amber, 1.3f) + Chips.In(Earth),
        [hit_shotgun_fire] = Hit.In(Fire, 1.3f) + Flames.In(Fire, 1.3f) + Chips.In(Earth),
        [hit_shotgun_flash] = Hit.In(Thunder, 1.3f) + Lightning.In(Thunder, 1.3f) + Chips.In(Earth),
        [hit_shotgun_ice] = Hit.In(Ice, 1.3f) + IceBloom.In(Ice, 1.3f) + Chips.In(Earth),
        [hit_tyrant] = Hit.In(Power, 1.3f) + Fangs.In(Power),
        [hit_shotgun_tyrant] = Hit.In(Power, 1.6f) + Fangs.In(Power, 1.3f) + Chips.In(Earth),
        [hit_staff] = Smash.In(Amber),
        [hit_staff_fire] = Smash.In(Fire) + Flames.In(Fire, 1.4f),
        [hit_staff_flash] = Smash.In(Thunder) + Lightning.In(Thunder, 1.5f),
        [hit_weapon030] = Smash.In(Storm) + Lightning.In(Storm, 1.5f),
        [hit_rocket_001] = Explosion.In(Fire),
        [hit_rocket_002] = Explosion.In(Nova) + Lightning.In(Nova, 2),
        [hit_weapon031] = Explosion.In(Nova, 0.5f),
        [hit_blood] = Blood.In(Palette.OfBody, 1.25f),
        [hit_blood_big] = MuchBlood.In(Palette.OfBody, 1.25f),
        [black_hit] = Clang.In(Dark),
        [rock_hit] = Rubble.In(Earth),
        [rock_hit_ground] = Rubble.In(Earth) + DustRing.In(Earth),
        [rock_hit_mask] = Crater.In(Earth),
        [venom_yellow_hit] = Splash.In(YellowVenom),
        [venom_green_hit] = Splash.In(GreenVenom),
        [venom_yellow_hit_ground] = Splash.In(YellowVenom) + SplashCrown.In(YellowVenom),
        [venom_green_hit_ground] = Splash.In(GreenVenom) + SplashCrown.In(GreenVenom),
    };

    static readonly Dictionary<int, ParticleEffect> Hunters = new()
    {
        [buff_hp_add] = Gain(PlusSign).In(Health),
        [buff_hp_hold] = Keep(PlusSign).In(Health),
        [buff_power_add] = Gain(SwordSign).In(Power),
        [buff_power_hold] = Keep(SwordSign).In(Power),
        [buff_def_add] = Gain(CrestSign).In(Guard),
        [buff_def_hold] = Shield(CrestSign).In(Guard),
        [buff_speed_add] = Gain(ChevronSign).In(Speed),
        [buff_speed_hold] = Keep(ChevronSign).In(Speed),
        [buff_stealth_add] = Vanish.In(Dusk),
        [player_levelup] = LevelUp.In(Gold),
        [player_eatitem] = PickUp.In(Gold),
        [player_rush] = Rush.In(Speed, 0.7f),
        [player_stun] = Dizzy.In(Speed),
        [attention] = Alarm.In(Power),
        [trail_gas] = Exhaust.In(Amber),
        [snow_walker_step] = Step.In(Snow, 0.7f) + Flakes.In(Snow, 0.7f) + Footprint.In(TroddenSnow, 0.7f),
        [gold_emitter] = LootGlints.In(Gold, 1.5f),
    };

    static readonly Dictionary<int, ParticleEffect> Creatures = new()
    {
        [monster_roar] = Roar.In(Cream, 1.4f),
        [anger_eye] = BurningEye.In(Rage, 1.5f),
        [anger_body_tyrannosaurus] = Fury.In(Rage, 1.4f),
        [pterodactyl_rush] = Charge.In(Wind),
        [dragon_car] = Charge.In(Earth, 1.8f),
        [triceratops_rush] = Charge.In(Earth, 1.3f),
        [pterodactylboos_rush01] = Charge.In(Wind, 1.5f),
        [pterodactylboos_rush02] = Charge.In(Thunder, 1.7f),
        [velociraptor_blink] = BlinkTrail.In(Dark),
        [velociraptor_blink_disappear] = Blink.In(Dark),
        [venom_yellow_fire] = Spit.In(YellowVenom),
        [venom_green_fire] = Spit.In(GreenVenom),
        [dilophosaurus_pee] = Drip.In(YellowVenom),
        [sigh] = Breath.In(Snow, 1.6f),
        [boomwormboom] = Explosion.In(Goo, 0.92f) + Splash.In(Goo, 1.2f),

        [walk_dust] = Step.In(Earth, 1.7f),
        [snow_monster_step] = Step.In(Snow, 1.7f) + Flakes.In(Snow, 1.5f) + Footprint.In(TroddenSnow, 2),
        [goldendragon_step] = Step.In(Gold, 1.3f) + Glints.In(Gold, 1.4f),
        [crystaldragon_step] = Step.In(Crystal) + Sprouts.In(Crystal, 1.4f),
        [death_dust_mob] = Fall.In(Earth),
        [death_dust_boss] = Fall.In(Earth, 2.2f) + DustRing.In(Earth, 1.8f),

        [throw_rock] = Tear.In(Earth),
        [slash_tail] = TailSweep.In(Cream) + TailDust.In(Earth),
        [headhitground] = Slam.In(Earth),
        [dig_attack01] = Dig.In(Earth),
        [dig_attack02] = Furrow.In(Earth),
        [dig_attack03] = BurstOut.In(Earth),
        [stegosaurus_attack01] = Slam.In(Earth, 0.9f),
        [stegosaurus_attack02] = Ridge(degrees: 30).In(Lava),
        [stegosaurus_attack03] = Slam.In(Lava, 1.3f) + Ridge(degrees: 45).In(Lava),
        [stegosaurus_attackback] = TailSweep.In(Fire, 1.3f) + TailDust.In(Lava, 1.3f),
        [stegosaurus_breath] = FireBreath.In(Fire, 1.5f),
        [pterodactylboos_attck01] = Gust.In(Wind),
        [pterodactylboos_attck01ex] = Gust.In(Thunder, 1.3f),
        [pterodactylboos_attck02] = Downwash.In(Earth),
        [pterodactylboos_attck03] = Slam.In(Earth, 1.2f) + Downwash.In(Earth),
        [ballstate1] = Mend.In(Health),
        [ballstate2] = Shatter.In(Earth),
        [ballstate3] = Revive.In(Health),
        [black_begin] = GatherDarkness.In(Dark, 1.2f),
        [black_end] = ShedDarkness.In(Dark, 1.3f),
    };

    static readonly Dictionary<int, ParticleEffect> Projectiles = new()
    {
        [spawn_rocket_sharp_model] = Missile.In(Amber),
        [spawn_rocket_ball_model] = Orb.In(Thunder),
        [spawn_rocket_bird_model] = Phoenix.In(Fire),
        [spawn_rocket_sharp2_model] = Missile.In(Nova),
        [spawn_bullet_007_model] = Orb.In(Nova, 0.7f),
        [spawn_rock_large] = FlyingBoulder.In(Earth, 1.4f),
        [spawn_rock_normal] = FlyingBoulder.In(Earth),
        [spawn_venom_green] = Glob.In(GreenVenom, 1.4f),
        [spawn_venom_yellow] = Glob.In(YellowVenom, 1.4f),
        [spawn_venom_ground_green] = Puddle.In(GreenVenom, 1.4f),
        [spawn_venom_ground_yellow] = Puddle.In(YellowVenom, 1.4f),
        [spawn_wind_normal] = Twister.In(Wind, 1.3f),
    };

    /// <summary>The effects by their resource ids.</summary>
    public static IReadOnlyDictionary<int, ParticleEffect> All { get; } =
        new[] { Weapons, Impacts, Hunters, Creatures, Projectiles }.SelectMany(table => table).ToDictionary();

    static ParticleEffect In(this ParticleLayer[] layers, Palette palette, float size = 1) => new(layers, palette, size);
}
