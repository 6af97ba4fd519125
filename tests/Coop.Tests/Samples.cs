using Member = Zelko.CGameNetManager.CNetUserInfo;

namespace Zelko.Tests;

/// <summary>One message of every kind that travels, with its keys on the wire. No two fields of a record hold the same value.</summary>
static class Samples
{
    const string ProfileKeys = "deviceid# name# hunterlvl# hunterexp# charid# charlvl# charexp# weaponid# weaponlvl# titleid# "
        + "combatpower# signature# weaponlist# avatarhead# avatarupper# avatarlower# avatarheadup# avatarneck# "
        + "avatarbracelet# avatarbadge# avatarstone#";

    static readonly Vector3 Here = new(1, 2, 3), There = new(-4, 0.5f, 6);

    /// <summary>Those about a monster or a hunter name the one given.</summary>
    public static (nmsg_struct Message, string Keys)[] All(int mob = 7, int hunter = 8) =>
    [
        (new nmsg_lobby_other_to_player(new() { [5] = Profile() }), "count id0 " + ProfileKeys.Replace("#", "0")),
        (new nmsg_lobby_player_to_other(Profile()), ProfileKeys.Replace("#", "")),
        (new nmsg_game_enter(1, 2, [new(3, 4, "Ayla", Here, There)]),
            "gamelevel hunterlevel playercount playerid0 playeruid0 playername0 playerpos0 playerdir0"),
        (new nmsg_game_start_request(), ""),
        (new nmsg_game_start(), ""),
        (new nmsg_game_over(true), "win"),
        (new nmsg_player_dead(), ""),
        (new nmsg_player_revive_request(), ""),
        (new nmsg_player_revive(2), "netid"),
        (new nmsg_player_move(0.2f, [Here, There]), "time pointcount point0 point1"),
        (new nmsg_player_stopmove(Here), "stoppoint"),
        (new nmsg_player_aim(Here), "aimpoint"),
        (new nmsg_player_shoot(true), "isShoot"),
        (new nmsg_player_switchweapon(2, 1), "weaponid weaponlvl"),
        (new nmsg_player_useskill(2, 1), "skillid skilllvl"),
        (new nmsg_player_beatback(Here), "beatback"),
        (new nmsg_player_levelup(9), "level"),
        (new nmsg_mob_hurt(mob, (int)kAnimEnum.Mob_Hurt), "uid action"),
        (new nmsg_mob_dead(mob, kMobEnd.Thrown, 90), "uid end yaw"),
        (new nmsg_mob_move(mob, Here, There), "uid src dst"),
        (new nmsg_mob_skill(mob, 9000, 1, hunter), "uid comboskillid comboskillindex target"),
        (new nmsg_mob_action(mob, (int)kAnimEnum.Mob_Roar), "uid action"),
        (new nmsg_mob_beatback(mob, Here), "uid beatback"),
        (new nmsg_mob_hover(mob, Here), "uid hover"),
        (new nmsg_mob_state(mob, 1, true, 2, 3, 4), "uid ai moribund life armour maxarmour"),
        (new nmsg_mob_stun(mob, 1.5f), "uid time"),
        (new nmsg_mgmanager_addmob(1, 2, mob + 1, 3, 4, Here, There), "mobid moblvl mobuid waveid sequence pos dir"),
        (new nmsg_mgmanager_addmob_special(1, 2, mob + 1, Here, There), "mobid moblvl mobuid pos dir"),
        (new nmsg_battle_damage_mob(mob, true, 1.5f, 90), "uid black damage yaw"),
        (new nmsg_battle_damage_player(hunter, 10, 20, 5, true), "uid curhp maxhp stealth finger"),
        (new nmsg_battle_result_playerrewards(1, 2, 3, 4, 5, 6, 7, 8, 9),
            "title combatratings gaincrystalingame gaingoldingame beadmirecount charlvl charexp hunterlvl hunterexp"),
        (new nmsg_battle_result_admire(2), "id"),
        (new nmsg_social_addfriend("abc"), "id"),
    ];

    static Member Profile()
    {
        var profile = new Member { m_sDeivceId = "abc", m_sName = "Ayla", m_sSignature = "Grüße", m_arrWeapon = [1, 2, 3] };
        var numbers = typeof(CGameNetManager.CNetUserInfoBase).GetFields().Where(field => field.FieldType == typeof(int));
        foreach (var (index, field) in numbers.Where(field => field.Name != nameof(profile.m_nId)).Index())
            field.SetValue(profile, index + 1);
        return profile;
    }
}
