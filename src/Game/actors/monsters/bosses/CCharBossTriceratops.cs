using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The boss of the horned chargers.</summary>
public sealed class CCharBossTriceratops : CCharBoss
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "Idle01"),
        new(MoveForward, "Run01"),
        new(BigHurtFront, "Damage_body01"),
        new(BigHurtBehind, "Damage_body01"),
        new(TurnLeft, "Left_Rotation01"),
        new(TurnRight, "Right_Rotation01"),
        new(Mob_Attack, "Attack02"),
        new(Mob_Hurt, "Damage_body01"),
        new(Mob_Dead, "Death01"),
        new(Mob_DeadHeadShoot, "Death01"),
        new(Mob_ShowTime, "Roar01"),
        new(Mob_Roar, "Roar01"),
        new(Skill_Action_1, "Attack01"),
        new(Skill_Action_2, "Attack00_1"),
        new(Skill_Action_3, "Attack00_2"),
        new(Skill_Action_4, "Attack00_3"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override IReadOnlyDictionary<string, int> m_dictPartID => BodyPartMaps.FourLegged;
}
