namespace Zelko;

/// <summary>Whether a skill is cast or always at work.</summary>
public static class kSkillType
{
    public const int Active = 0;
    public const int Passive = 1;
}

/// <summary>Whether a skill strikes one target or all in its range.</summary>
public static class kSkillRangeType
{
    public const int Single = 0;
    public const int Mutiply = 1;
}

/// <summary>Whom a skill may affect.</summary>
public static class kSkillTargetLimit
{
    public const int ALL = 0;
    public const int Friend = 1;
    public const int Enemy = 2;
    public const int Self = 3;
}

/// <summary>What may limit the use of a skill.</summary>
public static class kSkillLimit
{
    public const int None = 0;
    public const int Range = 1;
}

/// <summary>How a skill is cast.</summary>
public static class kSkillCastMode
{
    public const int None = 0;
    public const int Once = 1;
    public const int Hold = 2;
    public const int Lock = 3;
    public const int Rush = 4;
    public const int Spawn = 5;
    public const int Bump = 6;
    public const int Boom = 7;
    public const int Drift = 8;
    public const int BumpTrack = 9;
}

/// <summary>The effect functions of skills, weapons and items.</summary>
public static class kSkillFunc
{
    public const int None = 0;
    public const int Property = 1;
    public const int AtkDmg = 2;
    public const int AddBuff = 3;
    public const int BeatBack = 4;
    public const int DmgByAtk = 5;
    public const int Spawn = 6;
    public const int AtkDmgRange = 7;
    public const int DmgByAtkRange = 8;
    public const int Heal = 9;
    public const int Stealth = 10;
    public const int Stun = 11;
    public const int SkillPro = 12;
    public const int Black = 13;
    public const int AddGold = 100;
    public const int AddExp = 101;
    public const int AddMaterial = 102;
    public const int AddCrystal = 103;
    public const int ChangeAI = 104;
}

/// <summary>The kinds of buff.</summary>
public static class kBuffType
{
    public const int None = 0;
}

/// <summary>The effect functions of buffs.</summary>
public static class kBuffFunc
{
    public const int None = 0;
    public const int Property = 1;
}
