using static Zelko.kGameNetEnum;

namespace Zelko;

// The start, the damage, the end and the results of a shared battle.

/// <summary>The sender has loaded the battle.</summary>
public sealed record nmsg_game_start_request() : nmsg_struct(GAME_START_REQUEST);

public sealed record nmsg_game_start() : nmsg_struct(GAME_START);

public sealed record nmsg_game_over(bool m_bWin) : nmsg_struct(GAME_OVER);

/// <summary>A hit of the sender on a monster, or with <c>m_bBlack</c> on its armour.</summary>
public sealed record nmsg_battle_damage_mob(int m_nMobUID, bool m_bBlack, float m_fDamage) : nmsg_struct(BATTLE_DAMAGE_MOB);

public sealed record nmsg_battle_damage_player(int m_nPlayerUID, float m_fCurHP, float m_fMaxHP) : nmsg_struct(BATTLE_DAMAGE_PLAYER);

public sealed record nmsg_battle_result_playerrewards(
    int m_nTitle, int m_nCombatRatings, int m_nGainCrystalInGame, int m_nGainGoldInGame, int m_nBeadmireCount,
    int m_nCharLvlResult, int m_nCharExpResult, int m_nHunterLvlResult, int m_nHunterExpResult)
    : nmsg_struct(BATTLE_RESULT_PLAYERREWARDS);

/// <summary>The sender admires the member with that room id.</summary>
public sealed record nmsg_battle_result_admire(int m_nId) : nmsg_struct(BATTLE_RESULT_ADMIRE);
