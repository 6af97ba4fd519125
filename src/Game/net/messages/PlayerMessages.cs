using static Zelko.kGameNetEnum;

namespace Zelko;

// What each peer reports of its own hunter.

public sealed record nmsg_player_dead() : nmsg_struct(PLAYER_DEAD);

public sealed record nmsg_player_revive_request() : nmsg_struct(PLAYER_REVIVE_REQUEST);

/// <summary>The room master grants the revive of the member with that room id.</summary>
public sealed record nmsg_player_revive(int m_nPlayerId) : nmsg_struct(PLAYER_REVIVE);

public sealed record nmsg_player_move(float m_fTime, List<Vector3> m_ltPath) : nmsg_struct(PLAYER_MOVE);

public sealed record nmsg_player_stopmove(Vector3 m_v3StopPoint) : nmsg_struct(PLAYER_MOVESTOP);

public sealed record nmsg_player_aim(Vector3 m_v3AimPoint) : nmsg_struct(PLAYER_AIM);

public sealed record nmsg_player_shoot(bool m_bShoot) : nmsg_struct(PLAYER_SHOOT);

public sealed record nmsg_player_switchweapon(int m_nWeaponID, int m_nWeaponLvl) : nmsg_struct(PLAYER_SWITCHWEAPON);

public sealed record nmsg_player_useskill(int m_nSkillID, int m_nSkillLvl) : nmsg_struct(PLAYER_SKILL);

public sealed record nmsg_player_beatback(Vector3 m_v3BeatBackPoint) : nmsg_struct(PLAYER_BEATBACK);

public sealed record nmsg_player_levelup(int m_nLevel) : nmsg_struct(PLAYER_LEVELUP);
