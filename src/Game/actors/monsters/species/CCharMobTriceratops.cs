using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The horned charger.</summary>
public sealed class CCharMobTriceratops : CCharMob
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "Idle01"),
        new(MoveForward, "Run01"),
        new(BigHurtFront, "Damage_body01"),
        new(BigHurtBehind, "Damage_body01"),
        new(Mob_Attack, "Attack02"),
        new(Mob_Hurt, "Damage_body01"),
        new(Mob_Dead, "Death01"),
        new(Mob_DeadHitFly, "Death02"),
        new(Mob_DeadHeadShoot, "Death01"),
        new(Mob_Roar, "Roar01"),
        new(Skill_Action_1, "Attack01"),
        new(Skill_Action_2, "Attack00_1"),
        new(Skill_Action_3, "Attack00_2"),
        new(Skill_Action_4, "Attack00_3"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override void InitAudioData() => m_AudioData[kAudioEnum.HitBody] = BodyImpactSound;
}
