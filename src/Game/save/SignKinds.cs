namespace Zelko;

/// <summary>What an unlock prompt announces.</summary>
public static class kUnLockType
{
    public const int None = 0;
    public const int Character = 1;
    public const int Skill = 2;
    public const int Weapon = 3;
    public const int Avatar = 4;
    public const int Title = 5;
}

/// <summary>Whether the player has looked at a thing since it was unlocked or bought.</summary>
public static class kSignState
{
    public const int None = 0;
    public const int NeverLookWhenUnlock = 1;
    public const int LookedWhenUnlock = 2;
    public const int NeverLookWhenPurchase = 3;
    public const int LookedWhenPurchase = 4;
}
