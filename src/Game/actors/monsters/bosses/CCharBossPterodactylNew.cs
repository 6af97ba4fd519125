using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The boss that both walks and flies, and swaps its clip table as its AI changes between the two.</summary>
public sealed class CCharBossPterodactylNew : CCharBoss
{
    static readonly CAnimInfo[] GroundClips =
    [
        new(Idle, "Ground_Idle"),
        new(MoveForward, "Ground_Walk"),
        new(BigHurtFront, "Ground_Body_Damage"),
        new(BigHurtBehind, "Ground_Body_Damage"),
        new(TurnLeft, "Ground_Turn_left"),
        new(TurnRight, "Ground_Turn_right"),
        new(Mob_Attack, "Ground_Attack01"),
        new(Mob_Hurt, "Ground_Body_Damage"),
        new(Mob_Dead, "Ground_Die"),
        new(Mob_DeadHeadShoot, "Ground_Die"),
        new(Mob_ShowTime, "Ground_Roar"),
        new(Mob_Roar, "Ground_Roar"),
        new(Mob_Rush, "Ground_Rush"),
    ];

    static readonly CAnimInfo[] SkyClips =
    [
        new(Idle, "Sky_Idle"),
        new(MoveForward, "Sky_Fly"),
        new(BigHurtFront, "Sky_Damage"),
        new(BigHurtBehind, "Sky_Damage"),
        new(Mob_Attack, "Sky_Attack01"),
        new(Mob_Hurt, "Sky_Damage"),
        new(Mob_Dead, "Sky_Die"),
        new(Mob_DeadHeadShoot, "Sky_Die"),
        new(Mob_Glide, "Sky_Fly"),
        new(Mob_ShowTime, "Sky_Roar"),
        new(Mob_Roar, "Sky_Roar"),
    ];

    static readonly CAnimInfo[] SkillClips =
    [
        new(Skill_Action_1, "Ground_Attack01"),
        new(Skill_Action_2, "Ground_Attack02"),
        new(Skill_Action_3, "Ground_Attack03"),
        new(Skill_Action_4, "Ground_Attack04_01"),
        new(Skill_Action_5, "Ground_Attack04_02"),
        new(Skill_Action_6, "Ground_Attack04_03"),
        new(Skill_Action_7, "Ground_Take_off"),
        new(Skill_Action_11, "Sky_Attack01"),
        new(Skill_Action_12, "Sky_Attack02"),
        new(Skill_Action_13, "Sky_Attack0301"),
        new(Skill_Action_14, "Sky_Attack0302"),
        new(Skill_Action_15, "Sky_Attack0303"),
        new(Skill_Action_16, "Sky_Attack0401"),
        new(Skill_Action_17, "Sky_Attack0402"),
        new(Skill_Action_18, "Sky_Attack0403"),
        new(Skill_Action_19, "Ground_Idle"),
        new(Skill_Action_20, "Sky_Idle"),
    ];

    /// <summary>Every clip the model needs, on the ground and in the sky.</summary>
    public override IReadOnlyList<CAnimInfo> ClipTable => [.. GroundClips, .. SkyClips, .. SkillClips];

    public override IReadOnlyDictionary<string, int> m_dictPartID => BodyPartMaps.FourLegged;

    /// <summary>Adds nothing: the first AI has chosen the table before the monster is initialised.</summary>
    public override void InitAnimData() { }

    public override void InitAnimData_Ground() => UseClips(GroundClips);

    public override void InitAnimData_Sky() => UseClips(SkyClips);

    void UseClips(CAnimInfo[] clips)
    {
        m_AnimData.Cleanup();
        m_AnimData.AddRange(clips);
        m_AnimData.AddRange(SkillClips);
    }
}
