using static Zelko.kProEnum;

namespace Zelko;

/// <summary>The attributes of a monster or a boss.</summary>
public sealed class CProMob() : CProBase(MonsterKinds)
{
    static readonly kProEnum[] MonsterKinds =
    [
        FreezeTimeMinuseRate, Mob_Gold_Carry, Mob_Crystal_Carry, Skill_MoribundTime, Skill_MoribundDefence,
        Skill_DeathBoomDmg, Skill_DeathBoomRng, Skill_DeathSplitID, Skill_DeathSplitCount,
    ];

    public override void Initialize(int nID, int nLevel, bool bnetwork = false)
    {
        if (m_GameData.GetMobInfo(nID, nLevel) is not { } row)
            return;

        SetValueBase(HPMax, bnetwork ? MyUtils.formula_monsterlife(row.fLife, nLevel) : row.fLife);
        SetValueBase(Damage, bnetwork ? MyUtils.formula_monsterdamage(row.fDamage, nLevel) : row.fDamage);
        SetValueBase(MoveSpeed, row.fMoveSpeed);
        SetValueBase(ResistBeatBack, 0);
        SetValueBase(FreezeTimeMinuseRate, 0);
    }

    public override void UpdateSkill(CCharBase actor)
    {
        if (actor is not CCharMob)
            return;

        ClearSource(kProSource.Skill);
        foreach (int id in CollectPassiveSkills(actor))
            if (PassiveEntries(id, 1) is { } entries)
                ApplyEntries(kProSource.Skill, entries);
    }
}
