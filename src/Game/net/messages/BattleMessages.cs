using static Zelko.kGameNetEnum;

namespace Zelko;

// The start, the damage, the end and the results of a shared battle.

/// <summary>The sender has loaded the battle.</summary>
public sealed record nmsg_game_start_request() : nmsg_struct(GAME_START_REQUEST);

public sealed record nmsg_game_start() : nmsg_struct(GAME_START);

public sealed record nmsg_game_over(bool m_bWin) : nmsg_struct(GAME_OVER)
{
    public static nmsg_game_over UnPack(BodyReader body) => new(body.Bool("win"));

    protected override void Write(BodyWriter body) => body.Put("win", m_bWin);
}

/// <summary>A hit of the sender on a monster, or with <c>m_bBlack</c> on its armour. The yaw is from the sender to the monster.</summary>
public sealed record nmsg_battle_damage_mob(int m_nMobUID, bool m_bBlack, float m_fDamage, float m_fYaw = 0)
    : nmsg_struct(BATTLE_DAMAGE_MOB), IMonsterMessage
{
    public static nmsg_battle_damage_mob UnPack(BodyReader body) =>
        new(body.Int("uid"), body.Bool("black"), body.Float("damage"), body.Float("yaw"));

    protected override void Write(BodyWriter body) => body
        .Put("uid", m_nMobUID).Put("black", m_bBlack).Put("damage", m_fDamage).Put("yaw", m_fYaw);
}

/// <summary>
/// The life of the sender's own hunter, who is up, how long they stay hidden, and whether fingers play them; repeated also without a
/// change.
/// </summary>
public sealed record nmsg_battle_damage_player(
    int m_nPlayerUID, float m_fCurHP, float m_fMaxHP, float m_fStealth = 0, bool m_bByFinger = false)
    : nmsg_struct(BATTLE_DAMAGE_PLAYER)
{
    public static nmsg_battle_damage_player UnPack(BodyReader body) =>
        new(body.Int("uid"), body.Float("curhp"), body.Float("maxhp"), body.Float("stealth"), body.Bool("finger"));

    protected override void Write(BodyWriter body) => body
        .Put("uid", m_nPlayerUID).Put("curhp", m_fCurHP).Put("maxhp", m_fMaxHP).Put("stealth", m_fStealth).Put("finger", m_bByFinger);
}

public sealed record nmsg_battle_result_playerrewards(
    int m_nTitle, int m_nCombatRatings, int m_nGainCrystalInGame, int m_nGainGoldInGame, int m_nBeadmireCount,
    int m_nCharLvlResult, int m_nCharExpResult, int m_nHunterLvlResult, int m_nHunterExpResult)
    : nmsg_struct(BATTLE_RESULT_PLAYERREWARDS)
{
    public static nmsg_battle_result_playerrewards UnPack(BodyReader body) => new(
        body.Int("title"), body.Int("combatratings"), body.Int("gaincrystalingame"), body.Int("gaingoldingame"),
        body.Int("beadmirecount"), body.Int("charlvl"), body.Int("charexp"), body.Int("hunterlvl"), body.Int("hunterexp"));

    protected override void Write(BodyWriter body) => body
        .Put("title", m_nTitle).Put("combatratings", m_nCombatRatings).Put("gaincrystalingame", m_nGainCrystalInGame)
        .Put("gaingoldingame", m_nGainGoldInGame).Put("beadmirecount", m_nBeadmireCount).Put("charlvl", m_nCharLvlResult)
        .Put("charexp", m_nCharExpResult).Put("hunterlvl", m_nHunterLvlResult).Put("hunterexp", m_nHunterExpResult);
}

/// <summary>The sender admires the member with that room id.</summary>
public sealed record nmsg_battle_result_admire(int m_nId) : nmsg_struct(BATTLE_RESULT_ADMIRE)
{
    public static nmsg_battle_result_admire UnPack(BodyReader body) => new(body.Int("id"));

    protected override void Write(BodyWriter body) => body.Put("id", m_nId);
}
