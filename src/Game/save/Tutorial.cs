namespace Zelko;

/// <summary>The hunts that the village tutorial leads into, and the things that it has the player make and pack.</summary>
public static class Tutorial
{
    public const int FirstHunt = iDataCenter.FirstLevel, SecondHunt = 1002, ThirdHunt = 1003;
    public const int Rifle = 4, Crossbow = iDataCenter.FirstRangedWeapon, Skill = 1001;
    public const int RifleSlot = 2;

    /// <summary>The hunt to which a step leads the player on the map, if it does.</summary>
    public static int? HuntOf(NewHelpState step) => step switch
    {
        NewHelpState.Help09_ClickLevel02 => SecondHunt,
        NewHelpState.Help19_ClickLevel03 => ThirdHunt,
        _ => null,
    };
}
