namespace Zelko;

/// <summary>How the bot fights. A skilled hunter lets nothing come close, and so never meets what the others have to live with.</summary>
public sealed record BotHabit(string Name)
{
    public static readonly BotHabit Skilled = new("skilled");
    public static readonly BotHabit Runs = new("runs") { Attacks = false, Casts = false };
    public static readonly BotHabit Stands = new("stands") { StillShare = 1 };
    public static readonly BotHabit Casual = new("casual") { Hesitation = 0.4f, AimError = 3, StillShare = 0.2f };
    public static readonly BotHabit Slack = new("slack") { Hesitation = 0.5f, AimError = 4, StillShare = 0.35f };
    public static readonly BotHabit Novice = new("novice") { Hesitation = 0.6f, AimError = 5, StillShare = 0.5f, Casts = false };

    public static readonly IReadOnlyList<BotHabit> All = [Skilled, Casual, Slack, Novice, Stands, Runs];

    public bool Attacks { get; private init; } = true;

    public bool Casts { get; private init; } = true;

    /// <summary>The seconds that pass before it turns to a new target, or steps out of an attack that it has seen begin.</summary>
    public float Hesitation { get; private init; }

    /// <summary>Up to so many degrees it aims beside its target, and does not know it.</summary>
    public float AimError { get; private init; }

    /// <summary>The share of the time in which it forgets its legs.</summary>
    public float StillShare { get; private init; }

    public static BotHabit? Named(string name) => All.FirstOrDefault(habit => habit.Name == name);
}
