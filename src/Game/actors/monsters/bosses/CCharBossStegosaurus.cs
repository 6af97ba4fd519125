using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The plated boss.</summary>
public sealed class CCharBossStegosaurus : CCharBoss
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "Idle01"),
        new(MoveForward, "Forward01"),
        new(BigHurtFront, "Damage_body01"),
        new(BigHurtBehind, "Damage_body01"),
        new(TurnLeft, "TurnLeft01"),
        new(TurnRight, "TurnRight01"),
        new(Mob_Attack, "Attack01"),
        new(Mob_Hurt, "Damage_body01"),
        new(Mob_Dead, "Death01"),
        new(Mob_DeadHeadShoot, "Death01"),
        new(Mob_ShowTime, "Roar01"),
        new(Mob_Roar, "Roar01"),
        new(Mob_Rush, "Rush01"),
        new(Skill_Action_1, "Attack02"),
        new(Skill_Action_2, "Attack01_01"),
        new(Skill_Action_3, "Attack01_02"),
        new(Skill_Action_4, "Attack01_03"),
        new(Skill_Action_5, "Attack03_01"),
        new(Skill_Action_6, "Attack03_02"),
        new(Skill_Action_7, "Attack03_03"),
        new(Skill_Action_8, "Backward01"),
        new(Skill_Action_9, "Breath01"),
        new(Skill_Action_10, "Breath02"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override IReadOnlyDictionary<string, int> m_dictPartID => BodyPartMaps.Plated;
}
