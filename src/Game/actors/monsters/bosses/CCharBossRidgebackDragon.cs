using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The sail-backed boss, which flinches differently by head, body and leg.</summary>
public sealed class CCharBossRidgebackDragon : CCharBoss
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "Idle01"),
        new(MoveForward, "Run01"),
        new(BigHurtFront, "Head_Damage01"),
        new(BigHurtBehind, "Head_Damage01"),
        new(TurnLeft, "Left_Ratation01"),
        new(TurnRight, "Right_Ratation01"),
        new(Mob_Attack, "Attack00"),
        new(Mob_Hurt, "Damage_body01"),
        new(Mob_Hurt_Head, "Head_Damage01"),
        new(Mob_Hurt_Leg, "Damage_foot01"),
        new(Mob_Dead, "Death01"),
        new(Mob_DeadFly, "Death01"),
        new(Mob_DeadHeadShoot, "Death01"),
        new(Mob_ShowTime, "Roar01"),
        new(Mob_Rush, "Run01"),
        new(Skill_Action_1, "Attack01"),
        new(Skill_Action_2, "Attack02"),
        new(Skill_Action_3, "Attack03"),
        new(Skill_Action_4, "Attack03_1"),
        new(Skill_Action_5, "Attack03_3"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override IReadOnlyDictionary<string, int> m_dictPartID => BodyPartMaps.TwoLegged;
}
