namespace Zelko;

/// <summary>What an actor is: a common monster, a boss, a remote hunter or the local hunter.</summary>
public enum kCharType { None, Mob, Boss, Player, User }

/// <summary>The side an actor fights on.</summary>
public enum kCampType { Monster = 1, Player = 2 }

/// <summary>How an actor died, which decides the death it plays.</summary>
public enum kDeadMode { None, Normal, Broken, FlyDead, HeadShoot, HitFly, MoribundDead }

/// <summary>Kinds of actor sounds; each species maps them to sound events.</summary>
public enum kAudioEnum { None, Hurt, Dead, Roar, HitBody }

/// <summary>Attachment points on an actor's model, as table rows number them.</summary>
public static class kBonePart
{
    public const int HeadUp = 0;
    public const int Head = 1;
    public const int Body = 2;
    public const int Bottom = 3;
    public const int BodyDown = 4;
    public const int Back = 5;

    /// <summary>The mouth.</summary>
    public const int Mouse = 6;

    public const int Tail = 7;
    public const int EyeLeft = 8;
    public const int EyeRight = 9;
}
