using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The great biter, which flinches differently by head, body and leg.</summary>
public sealed class CCharBossTyrannosaurus : CCharBoss
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "idle"),
        new(MoveForward, "run"),
        new(BigHurtFront, "damage"),
        new(BigHurtBehind, "damage"),
        new(TurnLeft, "left"),
        new(TurnRight, "right"),
        new(Mob_Attack, "attack_bite01"),
        new(Mob_Hurt, "damage"),
        new(Mob_Hurt_Head, "damage_head"),
        new(Mob_Hurt_Leg, "damage_leg"),
        new(Mob_Dead, "death"),
        new(Mob_DeadFly, "death"),
        new(Mob_DeadHeadShoot, "death"),
        new(Mob_ShowTime, "roar"),
        new(Mob_Roar, "roar"),
        new(Mob_MoveRoar, "run_roar"),
        new(Mob_Rush, "run_rush"),
        new(Skill_Action_1, "attack01"),
        new(Skill_Action_2, "attack02"),
        new(Skill_Action_3, "attack03"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override IReadOnlyDictionary<string, int> m_dictPartID => BodyPartMaps.TwoLegged;
}
