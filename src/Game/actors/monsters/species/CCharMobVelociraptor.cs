using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The quick pack hunter that leaps and sidesteps.</summary>
public sealed class CCharMobVelociraptor : CCharMob
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "idle"),
        new(MoveForward, "run"),
        new(BigHurtFront, "damage"),
        new(BigHurtBehind, "damage"),
        new(Mob_Attack, "attack01"),
        new(Mob_Hurt, "damage"),
        new(Mob_Dead, "death01"),
        new(Mob_DeadHitFly, "death02"),
        new(Mob_DeadHeadShoot, "death01"),
        new(Mob_ShowTime, "Appearance"),
        new(Mob_Roar, "Roar"),
        new(Mob_Rush, "run"),
        new(Skill_Action_1, "attack03_1"),
        new(Skill_Action_2, "attack03_2"),
        new(Skill_Action_3, "attack03_3"),
        new(Skill_Action_4, "Ready"),
        new(Skill_Action_5, "left jump"),
        new(Skill_Action_6, "right jump"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override void InitAudioData() => m_AudioData[kAudioEnum.HitBody] = BodyImpactSound;
}
