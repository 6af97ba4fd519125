using Zelko.Content;
using static Zelko.PrefabPath;

namespace Zelko.Tests;

/// <summary>Film strips of all effects, by groups; the words choose among the groups.</summary>
sealed class EffectsSheet : Sheet
{
    const int Columns = 12;

    /// <summary>How some effects are filmed: how high they play, how much is seen, how fast they move, and when they are shot.</summary>
    sealed record Take(int[] Ids, float Height, float Reach, float[] Moments, float Speed = 0);

    static readonly float[] Flash = [0.02f, 0.05f, 0.12f, 0.3f];
    static readonly float[] Blow = [0.07f, 0.2f, 0.45f, 0.9f];
    static readonly float[] Lasting = [0.15f, 0.4f, 0.8f, 1.3f];

    static readonly Dictionary<string, Take[]> Groups = new()
    {
        ["weapons"] =
        [
            new([.. Ids(fire_fire, fire_normal_shotgun), .. Ids(fire_weapon030, fire_shotgun_tyrant)], 1.2f, 1.1f, Flash),
            new([fire_hellfire, fire_hellice, fire_volcano], 1.2f, 4, Lasting),
            new([weapon_008_effect, weapon_010_effect], 1.2f, 0.9f, Lasting),
            new(Ids(bullet_fire, bullet_tyrant), 1.2f, 2.2f, [0.1f, 0.15f, 0.2f, 0.25f], Speed: 22),
        ],
        ["impacts"] =
        [
            new([.. Ids(hit_fire, hit_shotgun_ice), .. Ids(hit_staff, hit_staff_flash), hit_weapon030], 1, 1.1f, Flash),
            new([.. Ids(hit_blood, hit_shotgun_tyrant), black_hit], 1, 1.1f, Flash),
            new([venom_yellow_fire, venom_yellow_hit, venom_green_fire, venom_green_hit], 1, 1.5f, Flash),
            new([hit_rocket_001, hit_rocket_002, hit_weapon031, boomwormboom], 0, 4, Blow),
            new([.. Ids(rock_hit, rock_hit_mask), venom_yellow_hit_ground, venom_green_hit_ground], 0, 2.2f, Blow),
        ],
        ["hunters"] =
        [
            new([.. Ids(buff_hp_add, player_eatitem), snow_walker_step, gold_emitter], 0, 1.7f, [0.1f, 0.3f, 0.55f, 0.9f]),
            new([player_stun, attention, trail_gas], 1, 1.2f, Lasting),
            new([player_rush, .. Ids(spawn_rocket_sharp_model, spawn_venom_green)], 1, 2.2f, Lasting, Speed: 12),
            new([spawn_venom_yellow, spawn_rock_normal], 1, 2.2f, Lasting, Speed: 12),
            new([spawn_wind_normal, spawn_venom_ground_green, spawn_venom_ground_yellow], 0, 2.5f, Lasting),
        ],
        ["creatures"] =
        [
            new([monster_roar, anger_eye, anger_body_tyrannosaurus, sigh], 2, 2.8f, Blow),
            new([pterodactylboos_attck01, pterodactylboos_attck01ex], 2, 3.5f, Blow),
            new([pterodactyl_rush, .. Ids(dragon_car, velociraptor_blink)], 1.3f, 3.5f, Lasting, Speed: 9),
            new([pterodactylboos_rush01, pterodactylboos_rush02], 1.3f, 3.5f, Lasting, Speed: 9),
            new([walk_dust, snow_monster_step, dilophosaurus_pee, .. Ids(goldendragon_step, crystaldragon_step)], 0, 1.6f, Blow),
            new([throw_rock, slash_tail, headhitground, velociraptor_blink_disappear, death_dust_boss, death_dust_mob], 0, 4, Blow),
            new([dig_attack02], 0, 3, Lasting, Speed: 5),
            new([dig_attack01, dig_attack03, .. Ids(stegosaurus_attack01, stegosaurus_attackback)], 0, 4.5f, Blow),
            new([pterodactylboos_attck02, pterodactylboos_attck03, .. Ids(ballstate1, ballstate3)], 0, 3.5f, Blow),
            new([black_begin], 2, 4.5f, [0.5f, 1.2f, 1.95f, 2.15f]),
            new([black_end], 2, 4.5f, Blow),
        ],
    };

    public override void Draw(Studio studio)
    {
        foreach (var (name, takes) in Groups.Where(group => studio.Arguments is [] || studio.Arguments.Contains(group.Key)))
        {
            foreach (var (id, take) in takes.SelectMany(take => take.Ids, (take, id) => (id, take)))
                Film(studio, id, take);
            studio.Save($"effects-{name}", Columns);
        }
    }

    static int[] Ids(int first, int last) => [.. EffectBook.All.Keys.Where(id => id >= first && id <= last).Order()];

    static void Film(Studio studio, int id, Take take)
    {
        studio.Begin(132, 100);
        var effect = new SceneNode("Effect") { Position = Vector3.UnitY * take.Height };
        effect.Add(new Particles { Effect = EffectBook.Of(id) });
        float distance = MathF.Max(take.Reach * 2.2f, 5);
        float lead = id is fire_hellfire or fire_hellice or fire_volcano ? take.Reach : take.Speed > 0 ? -take.Reach / 2 : 0;
        foreach (float moment in take.Moments)
        {
            while (Clock.Time < moment - Studio.FrameTime / 2)
            {
                effect.Position += effect.Forward * take.Speed * Studio.FrameTime;
                var middle = effect.Position + new Vector3(0, take.Height == 0 ? take.Reach / 2.5f : 0, lead);
                studio.Look(middle + new Vector3(1, 0.35f, -0.3f) * distance, middle, fieldOfView: 100 * take.Reach / distance);
                studio.Step();
            }
            studio.Shoot(moment == take.Moments[0] ? $"{id} {Path.GetFileName(PrefabPathTable.All[id])}" : "");
        }
    }
}
