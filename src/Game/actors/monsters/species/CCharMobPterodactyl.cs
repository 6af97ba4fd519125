using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The flier that circles and dives.</summary>
public sealed class CCharMobPterodactyl : CCharMob
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "idle"),
        new(MoveForward, "fly"),
        new(BigHurtFront, "damage"),
        new(BigHurtBehind, "damage"),
        new(Mob_Attack, "attack01"),
        new(Mob_Hurt, "damage"),
        new(Mob_Dead, "death01"),
        new(Mob_DeadFly, "fly_death"),
        new(Mob_DeadHitFly, "fly_death"),
        new(Mob_DeadHeadShoot, "death02"),
        new(Mob_Glide, "fly_circle"),
        new(Skill_Action_1, "attack02_01"),
        new(Skill_Action_2, "attack02_02"),
        new(Skill_Action_3, "attack05"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override void InitAudioData() => m_AudioData[kAudioEnum.HitBody] = BodyImpactSound;
}
