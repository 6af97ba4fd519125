namespace Zelko;

/// <summary>The six avatar parts that can be seen on a hunter; below 1 is none.</summary>
public readonly record struct Outfit(int Head, int Upper, int Lower, int Headup, int Neck, int Bracelet)
{
    const int NoPart = -1;

    /// <summary>What the player wears, with whichever hunter.</summary>
    public static Outfit Of(iDataCenter save) =>
        new(save.AvatarHead, save.AvatarUpper, save.AvatarLower, save.AvatarHeadup, save.AvatarNeck, save.AvatarWrist);

    /// <summary>The outfit as a hunter shows it: where it has no head, body or legs, the hunter's own stand in.</summary>
    public Outfit On(CCharacterInfoLevel? hunter) => new(
        Or(Head, hunter?.nAvatarHead), Or(Upper, hunter?.nAvatarUpper), Or(Lower, hunter?.nAvatarLower),
        Or(Headup), Or(Neck), Or(Bracelet));

    static int Or(int part, int? own = null) => part >= 1 ? part : own ?? NoPart;
}
