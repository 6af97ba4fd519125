namespace Zelko;

/// <summary>The kinds of action that an actor's clip table maps to the clips of its model.</summary>
public enum kAnimEnum
{
    // Generic actions. A hunter turns them into the block of the weapon in hand.
    None, Idle, Attack, Hurt, MoveForward, MoveBack, MoveLeft, MoveRight, BigHurtFront, BigHurtBehind, Death, DeathFly,
    TurnLeft, TurnRight, Skill, Skill_Rush, Stun, Victory, VictoryIdle, Fail, FailIdle, Moribund, Moribunding, MoribundBack,
    MoribundDeath, MutableCount,

    // One block per weapon family. HunterClips relies on the order within a block.
    Crossbow_Idle = 100, Crossbow_Forward, Crossbow_Back, Crossbow_Left, Crossbow_Right, Crossbow_Death, Crossbow_Stun,
    Crossbow_Victory, Crossbow_VictoryIdle, Crossbow_Fail, Crossbow_FailIdle, Crossbow_Attack, Crossbow_Attack_Forward,
    Crossbow_Attack_Back, Crossbow_Attack_Left, Crossbow_Attack_Right, Crossbow_Hurt, Crossbow_BigHurt_Front,
    Crossbow_BigHurt_Behind, Crossbow_Skill, Crossbow_Rush,

    ShootGun_Idle = 121, ShootGun_Forward, ShootGun_Back, ShootGun_Left, ShootGun_Right, ShootGun_Death, ShootGun_Stun,
    ShootGun_Victory, ShootGun_VictoryIdle, ShootGun_Fail, ShootGun_FailIdle, ShootGun_Attack, ShootGun_Attack_Forward,
    ShootGun_Attack_Back, ShootGun_Attack_Left, ShootGun_Attack_Right, ShootGun_Hurt, ShootGun_BigHurt_Front,
    ShootGun_BigHurt_Behind, ShootGun_Skill, ShootGun_Rush,

    AutoRifle_Idle = 142, AutoRifle_Forward, AutoRifle_Back, AutoRifle_Left, AutoRifle_Right, AutoRifle_Death,
    AutoRifle_Stun, AutoRifle_Victory, AutoRifle_VictoryIdle, AutoRifle_Fail, AutoRifle_FailIdle, AutoRifle_Attack,
    AutoRifle_Attack_Forward, AutoRifle_Attack_Back, AutoRifle_Attack_Left, AutoRifle_Attack_Right, AutoRifle_Hurt,
    AutoRifle_BigHurt_Front, AutoRifle_BigHurt_Behind, AutoRifle_Skill, AutoRifle_Rush,

    HoldGun_Idle = 163, HoldGun_Forward, HoldGun_Back, HoldGun_Left, HoldGun_Right, HoldGun_Death, HoldGun_Stun,
    HoldGun_Victory, HoldGun_VictoryIdle, HoldGun_Fail, HoldGun_FailIdle, HoldGun_Attack, HoldGun_Attack_Forward,
    HoldGun_Attack_Back, HoldGun_Attack_Left, HoldGun_Attack_Right, HoldGun_Hurt, HoldGun_BigHurt_Front,
    HoldGun_BigHurt_Behind, HoldGun_Skill, HoldGun_Rush,

    Rocket_Idle = 184, Rocket_Forward, Rocket_Back, Rocket_Left, Rocket_Right, Rocket_Death, Rocket_Stun, Rocket_Victory,
    Rocket_VictoryIdle, Rocket_Fail, Rocket_FailIdle, Rocket_Attack, Rocket_Attack_Forward, Rocket_Attack_Back,
    Rocket_Attack_Left, Rocket_Attack_Right, Rocket_Hurt, Rocket_BigHurt_Front, Rocket_BigHurt_Behind, Rocket_Skill,
    Rocket_Rush,

    Melee_Idle = 205, Melee_Forward, Melee_Back, Melee_Left, Melee_Right, Melee_Death, Melee_Stun, Melee_Victory,
    Melee_VictoryIdle, Melee_Fail, Melee_FailIdle, Melee_Attack1, Melee_Attack1_Forward, Melee_Attack1_Back,
    Melee_Attack1_Left, Melee_Attack1_Right, Melee_Attack2, Melee_Attack2_Forward, Melee_Attack2_Back, Melee_Attack2_Left,
    Melee_Attack2_Right, Melee_Hurt, Melee_BigHurt_Front, Melee_BigHurt_Behind, Melee_Skill, Melee_Rush,

    BackPack_Idle = 500, BackPack_Forward, BackPack_Left, BackPack_Right,

    Mob_Attack = 1000,
    Mob_Hurt = 1500, Mob_Hurt_Head, Mob_Hurt_Leg,
    Mob_Dead = 2000, Mob_DeadFly, Mob_DeadHitFly, Mob_DeadHeadShoot,
    Mob_Glide = 2500, Mob_ShowTime, Mob_Roar, Mob_MoveRoar, Mob_Rush,

    Skill_Action_1 = 10001, Skill_Action_2, Skill_Action_3, Skill_Action_4, Skill_Action_5, Skill_Action_6, Skill_Action_7,
    Skill_Action_8, Skill_Action_9, Skill_Action_10, Skill_Action_11, Skill_Action_12, Skill_Action_13, Skill_Action_14,
    Skill_Action_15, Skill_Action_16, Skill_Action_17, Skill_Action_18, Skill_Action_19, Skill_Action_20,
    AnimCount,
}
