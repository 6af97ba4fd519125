namespace Zelko.Tests;

/// <summary>One battle to be played, or a whole campaign.</summary>
/// <param name="Habit">The name of the bot's habit; null for a hunter who does nothing at all.</param>
/// <param name="AreasBehind">The hunter comes with the level and the kit of so many areas before.</param>
/// <param name="Gun">The <see cref="kWeaponType"/> of the only gun that the hunter takes along; null for the whole kit.</param>
/// <param name="IsJourney">It begins with a new save in the village, and ends when the level has been won.</param>
/// <param name="Rung">The hunter rank for which a room plays the level; 0 for the campaign.</param>
sealed record Bout(
    string Series, int Level, int Seed, string? Habit = "skilled", int Hunter = 1, int AreasBehind = 0, int? Gun = null,
    bool IsJourney = false, int Rung = 0, int Players = 1)
{
    public const int IdsOfArea = 1000;

    public int Area => Level / IdsOfArea;
}

/// <summary>What the player owned when a battle began.</summary>
/// <param name="Purchases">The levels of weapons, wearables and skills that they had bought.</param>
sealed record Purse(int Gold, int Crystals, int Purchases)
{
    public static Purse Of(iDataCenter save) => new(
        save.Gold,
        save.Crystal,
        new[] { save.GetWeaponData(), save.GetAvatarData(), save.GetPassiveSkillData() }
            .SelectMany(levels => levels.Values).Sum(level => Math.Max(level, 0)));
}

/// <summary>How a battle went.</summary>
/// <param name="MostAlive">The most beasts of waves that lived at once, bosses apart.</param>
/// <param name="Complaints">The errors and warnings that were logged.</param>
sealed record Result(Bout Bout, bool IsWon, bool IsTimedOut, float Seconds, float LowestLife, float HeaviestLoss, int MostAlive,
    Purse Purse, string[] Complaints);
