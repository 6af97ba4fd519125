namespace Zelko;

/// <summary>The kinds of attribute. A <c>Split</c> value only marks the start of a block and is never registered.</summary>
public enum kProEnum
{
    None, HPMax, MoveSpeed, MoveSpeedAcc, Damage, Protect, Critical, CriticalDmg, ResistBeatBack, FreezeTimeMinuseRate,
    EquipStoneHpUp, Invincible, HPMaxUp, AntiStun,

    // The weapon blocks share one order, which the weapon formulas rely on.
    Split0 = 50,
    All_Dmg, All_Dmg_Rate, All_Speed, All_BeatBack, All_Critical, All_CriticalDmg, All_Protect, All_Capacity,

    Split1 = 100,
    Melee_Dmg, Melee_Dmg_Rate, Melee_Speed, Melee_BeatBack, Melee_Critical, Melee_CriticalDmg, Melee_Protect,

    Split2 = 200,
    Range_Dmg, Range_Dmg_Rate, Range_Speed, Range_BeatBack, Range_Critical, Range_CriticalDmg, Range_Protect,

    Split3 = 300,
    Crossbow_Dmg, Crossbow_Dmg_Rate, Crossbow_Speed, Crossbow_BeatBack, Crossbow_Critical, Crossbow_CriticalDmg,
    Crossbow_Protect,

    Split4 = 400,
    AutoRifle_Dmg, AutoRifle_Dmg_Rate, AutoRifle_Speed, AutoRifle_BeatBack, AutoRifle_Critical, AutoRifle_CriticalDmg,
    AutoRifle_Protect,

    Split5 = 500,
    ShotGun_Dmg, ShotGun_Dmg_Rate, ShotGun_Speed, ShotGun_BeatBack, ShotGun_Critical, ShotGun_CriticalDmg, ShotGun_Protect,

    Split6 = 600,
    HoldGun_Dmg, HoldGun_Dmg_Rate, HoldGun_Speed, HoldGun_BeatBack, HoldGun_Critical, HoldGun_CriticalDmg, HoldGun_Protect,

    Split7 = 700,
    Rocket_Dmg, Rocket_Dmg_Rate, Rocket_Speed, Rocket_BeatBack, Rocket_Critical, Rocket_CriticalDmg, Rocket_Protect,
    Rocket_AOE_Range,

    Split20 = 2000,
    Skill_CD_Faster, Skill_CD_Faster_Rate,

    Split30 = 3000,
    Char_MoveSpeedUp, Char_RecoverLife, Char_MSEquip_Off, Char_IncreaseGold, Char_IncreaseExp, Char_RecoverBullet,

    Split40 = 4000,
    Mob_Gold_Carry, Mob_Crystal_Carry,

    Split50 = 5000,
    Skill_MoribundTime, Skill_MoribundDefence, Skill_DeathBoomDmg, Skill_DeathBoomRng, Skill_DeathSplitID, Skill_DeathSplitCount,
}

/// <summary>What an attribute entry does to its source's contribution.</summary>
public static class kProOper
{
    public const int Addition = 0;
    public const int Minus = 1;
    public const int Mutiplication = 2;
    public const int Division = 3;
}

/// <summary>Whether an attribute entry's value is an amount or a percentage of the base value.</summary>
public static class kProValueType
{
    public const int Abs = 0;
    public const int Precent = 1;
}
