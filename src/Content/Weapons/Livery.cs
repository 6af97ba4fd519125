namespace Zelko.Content;

/// <summary>The paints that tell what a weapon is made of.</summary>
sealed record Livery(Paint Body, Paint Metal, Paint Trim, Paint Light)
{
    public static readonly Livery Field = new(0x96592c, 0x6a737d, 0xd9a83a, 0x6ad0ff);
    public static readonly Livery Hunter = new(0x5e4636, 0x59626e, 0xe2523a, 0xff7a3a);
    public static readonly Livery Bone = new(0xefe0ba, 0x7a5a40, 0xd8452e, 0xffd27a);
    public static readonly Livery Raptor = new(0x2f8f84, 0x3a4650, 0xff8a2a, 0x5ff0d8);
    public static readonly Livery Lava = new(0x3a3438, 0x5c5460, 0xff6a1f, 0xffb02a);
    public static readonly Livery Glacier = new(0xdfeef6, 0x7fa6bf, 0x3f9bdc, 0x8fe0ff);
    public static readonly Livery Mutant = new(0x5a3f8c, 0x8f86a8, 0xf2b632, 0xe07aff);
    public static readonly Livery Tyrant = new(0xc23a2c, 0x3a3c44, 0xf6c84a, 0xffe890);
}
