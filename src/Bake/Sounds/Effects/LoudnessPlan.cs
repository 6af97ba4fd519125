using Zelko.Content;

namespace Zelko.Bake;

/// <summary>The balance of all sounds, in LUFS. What repeats, as automatic fire and its hits do, is planned by its sum.</summary>
static class LoudnessPlan
{
    public const double Place = -35;
    public const double Crowd = -24;
    public const double Shot = -21;
    public const double AutomaticShot = -27;
    public const double Rocket = -24;
    public const double Jet = -25;
    public const double Hum = -31;
    public const double Explosion = -18;
    public const double Hit = -25;
    public const double Crash = -21;
    public const double Swing = -25;
    public const double Handling = -27;
    public const double HunterStep = -33;
    public const double Speech = -20;
    public const double Magic = -22;
    public const double Smith = -32;
    public const double Tap = -29;
    public const double Answer = -23;
    public const double Coin = -29;
    public const double Fanfare = -19;

    static readonly Dictionary<Enum, (double Small, double Large, double Giant)> Creatures = new()
    {
        [CryKind.Roar] = (-19, -17, -15),
        [CryKind.Growl] = (-22, -22, -19),
        [CryKind.Attack] = (-20, -18, -16),
        [CryKind.Hurt] = (-21, -20, -16),
        [CryKind.Death] = (-17, -18, -16),
        [BodyNoise.Step] = (-31, -26, -20),
        [BodyNoise.Slam] = (-22, -18, -15),
        [BodyNoise.Fall] = (-23, -21, -17),
        [BodyNoise.Dig] = (-25, -22, -20),
        [BodyNoise.Swing] = (-27, -24, -21),
        [BodyNoise.Wing] = (-31, -26, -22),
        [BodyNoise.Spit] = (-23, -21, -19),
    };

    /// <summary>The level of a creature's cry or of a noise of its body.</summary>
    public static double Of(Enum kind, Heft heft) => heft switch
    {
        Heft.Small => Creatures[kind].Small,
        Heft.Large => Creatures[kind].Large,
        _ => Creatures[kind].Giant,
    };
}
