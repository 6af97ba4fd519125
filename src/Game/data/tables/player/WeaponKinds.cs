namespace Zelko;

/// <summary>The kinds of weapon a hunter can carry.</summary>
public static class kWeaponType
{
    public const int Crossbow = 0;
    public const int Melee = 1;
    public const int AutoRifle = 2;
    public const int ShotGun = 3;
    public const int HoldGun = 4;
    public const int Rocket = 5;
}

/// <summary>The element of a weapon, which colours its flash and chooses its impact sound.</summary>
public static class kWeaponElementType
{
    public const int Normal = 0;
    public const int Fire = 1;
    public const int Thunder = 2;
    public const int Ice = 3;
}

/// <summary>The fire modes; each has its own weapon class.</summary>
public static class kWeaponMode
{
    public const int None = 0;
    public const int Melee = 1;
    public const int Shoot = 2;
    public const int Spawn = 3;
    public const int SpawnWithHead = 4;
    public const int Holdy = 5;
    public const int ShotGun = 6;
}

/// <summary>The set of clips with which a hunter holds a weapon.</summary>
public static class kWeaponActionType
{
    public const int Crossbow = 0;
    public const int Melee = 1;
    public const int AutoRifle = 2;
    public const int ShotGun = 3;
    public const int HoldGun = 4;
    public const int Rocket = 5;
}
