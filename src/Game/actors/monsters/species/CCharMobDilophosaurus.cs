using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The crested spitter.</summary>
public sealed class CCharMobDilophosaurus : CCharMob
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "Idle01"),
        new(MoveForward, "Run01"),
        new(BigHurtFront, "Dagame_body01"),
        new(BigHurtBehind, "Dagame_body01"),
        new(Mob_Attack, "Attack01"),
        new(Mob_Hurt, "Dagame_body01"),
        new(Mob_Dead, "Death01"),
        new(Mob_DeadHitFly, "Death02"),
        new(Mob_DeadHeadShoot, "Death01"),
        new(Mob_Roar, "Roar01"),
        new(Skill_Action_1, "Attack00"),
        new(Skill_Action_2, "Attack00_1"),
        new(Skill_Action_3, "Attack01_left"),
        new(Skill_Action_4, "Attack01_right"),
        new(Skill_Action_5, "Attack01"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override void InitAudioData() => m_AudioData[kAudioEnum.HitBody] = BodyImpactSound;
}
