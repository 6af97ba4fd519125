using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The armoured walker that rolls into a ball instead of dying at once.</summary>
public sealed class CCharMobAnkylosaur : CCharMob
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "Idle"),
        new(MoveForward, "Run"),
        new(BigHurtFront, "Damage_body"),
        new(BigHurtBehind, "Damage_body"),
        new(Moribund, "Changeball"),
        new(Moribunding, "Changeball_Idle"),
        new(MoribundBack, "Changeball_back"),
        new(MoribundDeath, "Changeball_death"),
        new(Mob_Attack, "Attack01"),
        new(Mob_Hurt, "Damage_body"),
        new(Mob_Dead, "Death01"),
        new(Mob_DeadHitFly, "Death02"),
        new(Mob_DeadHeadShoot, "Death01"),
        new(Mob_Roar, "Roar"),
        new(Mob_Rush, "Run"),
        new(Skill_Action_1, "Attack01"),
        new(Skill_Action_2, "Attack02"),
        new(Skill_Action_3, "Attack03"),
        new(Skill_Action_4, "Under"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override void InitAudioData() => m_AudioData[kAudioEnum.HitBody] = BodyImpactSound;
}
