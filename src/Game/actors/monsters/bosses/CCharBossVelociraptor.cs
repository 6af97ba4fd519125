using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The leader of the pack hunters.</summary>
public sealed class CCharBossVelociraptor : CCharBoss
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "idle"),
        new(MoveForward, "run"),
        new(BigHurtFront, "damage"),
        new(BigHurtBehind, "damage"),
        new(TurnLeft, "left"),
        new(TurnRight, "right"),
        new(Mob_Attack, "attack01"),
        new(Mob_Hurt, "damage"),
        new(Mob_Dead, "death01"),
        new(Mob_DeadHeadShoot, "death01"),
        new(Mob_ShowTime, "Roar"),
        new(Mob_Roar, "Roar"),
        new(Mob_Rush, "rush"),
        new(Skill_Action_1, "attack03_1"),
        new(Skill_Action_2, "attack03_2"),
        new(Skill_Action_3, "attack03_3"),
        new(Skill_Action_4, "Ready"),
        new(Skill_Action_5, "left jump"),
        new(Skill_Action_6, "right jump"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override IReadOnlyDictionary<string, int> m_dictPartID => BodyPartMaps.TwoLegged;
}
