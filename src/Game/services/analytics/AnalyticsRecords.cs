namespace Zelko;

// What the analytics events tell. The ids and levels are texts that the caller chooses.

/// <summary>What gold or crystals were spent on.</summary>
public enum kConsumeType { Weapon, Skill, Char, Stone, Material, StashSize, Revive, Bullet, Gold, Avatar }

/// <summary>The character that the player had chosen when the event happened.</summary>
public abstract class CCharEventInfo
{
    public string? sCharID;
    public string? sCharLevel;
}

/// <summary>A level, and what the player took into it.</summary>
public class CReviveInfo : CCharEventInfo
{
    public string[]? arrWeaponID;
    public string[]? arrSkillID;
    public string? sEquipStoneID;
    public string? sLevelID;
    public int nLevelProccess;
}

public sealed class CEnterStageInfo : CReviveInfo
{
    public int nLastStageArrive;
}

public class CPurchaseSkillInfo : CCharEventInfo
{
    public string? sSkillID;
}

public sealed class CUpgradeSkillInfo : CPurchaseSkillInfo
{
    public string? sSkillLevel;
}

public class CPurchaseWeaponInfo : CCharEventInfo
{
    public string? sWeaponID;
    public int nLevelProccess;
}

public sealed class CUpgradeWeaponInfo : CPurchaseWeaponInfo
{
    public string? sWeaponLevel;
}

public class CPurchaseStoneInfo : CCharEventInfo
{
    public string? sStoneID;
    public int nLevelProccess;
}

public sealed class CUpgradeStoneInfo : CPurchaseStoneInfo
{
    public string? sStoneLevel;
}

public sealed class CPurchaseCharInfo
{
    public string? sCharID;
    public int nLevelProccess;
}

public sealed class CPurchaseBulletInfo : CCharEventInfo
{
    public string? sLevelID;
}

public sealed class CAchiInfo : CCharEventInfo
{
    public string? sAchiID;
    public string? sAchiLevel;
}
