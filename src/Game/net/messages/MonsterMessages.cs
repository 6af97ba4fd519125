using static Zelko.kGameNetEnum;

namespace Zelko;

// What the room master tells of the monsters. Only a beat-back comes from the peer whose hit caused it.

public sealed record nmsg_mob_dead(int m_nMobUID) : nmsg_struct(MOB_DEAD);

public sealed record nmsg_mob_move(int m_nMobUID, Vector3 m_v3Src, Vector3 m_v3Dst) : nmsg_struct(MOB_MOVE);

public sealed record nmsg_mob_skill(int m_nMobUID, int m_nComboSkillID, int m_nComboSkillIndex, int m_nTargetUID) : nmsg_struct(MOB_SKILL);

public sealed record nmsg_mob_action(int m_nMobUID, int m_nAction) : nmsg_struct(MOB_ACTION);

public sealed record nmsg_mob_beatback(int m_nMobUID, Vector3 m_v3BeatBackPoint) : nmsg_struct(MOB_BEATBACK);

public sealed record nmsg_mob_hover(int m_nMobUID, Vector3 m_v3HoverPoint) : nmsg_struct(MOB_HOVER);

public sealed record nmsg_mgmanager_addmob(
    int m_nMobID, int m_nMobLvl, int m_nMobUID, int m_nWaveID, int m_nSequence, Vector3 m_v3Pos, Vector3 m_v3Dir)
    : nmsg_struct(MGMANAGER_ADDMOB);

/// <summary>A monster that comes outside the waves.</summary>
public sealed record nmsg_mgmanager_addmob_special(int m_nMobID, int m_nMobLvl, int m_nMobUID, Vector3 m_v3Pos, Vector3 m_v3Dir)
    : nmsg_struct(MGMANAGER_ADDMOB_SPECIAL);
