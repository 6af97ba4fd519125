using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The flying grub that blows itself up.</summary>
public sealed class CCharMobBombworm : CCharMob
{
    static readonly CAnimInfo[] Clips =
    [
        new(Idle, "Idle"),
        new(MoveForward, "Fly"),
        new(BigHurtFront, "Idle"),
        new(BigHurtBehind, "Idle"),
        new(Mob_Attack, "Attack"),
        new(Mob_Hurt, "Idle"),
        new(Mob_Dead, "Death"),
        new(Mob_DeadFly, "Death"),
        new(Mob_DeadHitFly, "Death"),
        new(Mob_DeadHeadShoot, "Death"),
        new(Mob_Roar, "Idle"),
        new(Mob_Rush, "Fly"),
    ];

    public override IReadOnlyList<CAnimInfo> ClipTable => Clips;

    public override void InitAudioData() => m_AudioData[kAudioEnum.HitBody] = BodyImpactSound;
}
