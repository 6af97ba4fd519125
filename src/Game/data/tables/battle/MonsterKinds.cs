namespace Zelko;

/// <summary>Whether a monster is a boss.</summary>
public static class kMobRareType
{
    public const int Normal = 1;
    public const int Boss = 2;
}

/// <summary>The species of monster.</summary>
public static class kMobType
{
    public const int None = 0;
    public const int Pterodactyl = 1;
    public const int Tyrannosaurus = 2;
    public const int Velociraptor = 3;
    public const int Dilophosaurus = 4;
    public const int Triceratops = 5;
    public const int RidgebackDragon = 6;
    public const int Ankylosaur = 7;
    public const int Bombworm = 8;
    public const int Stegosaurus = 9;
    public const int Pterodactyl_B = 10;
}

/// <summary>The behaviours that decide where a monster moves.</summary>
public static class kBehaviorEnum
{
    public const int Ground = 1;
    public const int Sky = 2;
}

/// <summary>What a boss watches to change its AI.</summary>
public static class kBossAITriggerEnum
{
    public const int None = 0;
    public const int Time = 1;
    public const int Life = 2;
}

/// <summary>How a watched value is compared with its threshold: as it is, or in percent of its maximum.</summary>
public static class kBossAITriggerOperateEnum
{
    public const int BiggerAbs = 1;
    public const int SmallerAbs = 2;
    public const int BiggerPrecent = 3;
    public const int SmallerPrecent = 4;
}
