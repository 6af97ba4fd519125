namespace Zelko;

/// <summary>The slots in which avatar parts are worn.</summary>
public static class kAvatarPart
{
    public const int Headup = 0;
    public const int Head = 1;
    public const int Neck = 2;
    public const int Upper = 3;
    public const int Wrist = 4;
    public const int Lower = 5;
    public const int Badge = 6;
    public const int Stone = 7;
}

/// <summary>The kinds of item.</summary>
public static class kItemType
{
    public const int None = 0;
    public const int Equip = 1;
    public const int Consume = 2;
    public const int Material = 3;
    public const int Task = 4;
}

/// <summary>The rarities of an item.</summary>
public static class kItemRare
{
    public const int None = 0;
    public const int Rare1 = 1;
    public const int Rare2 = 2;
    public const int Rare3 = 3;
    public const int Rare4 = 4;
    public const int Rare5 = 5;
    public const int Rare6 = 6;
}
