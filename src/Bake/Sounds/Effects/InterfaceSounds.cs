using static Zelko.Bake.Contour;
using static Zelko.Bake.Drums;
using static Zelko.Bake.Instruments;
using static Zelko.Bake.Jingle;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>The interface: wood, thumb piano and coins.</summary>
static class InterfaceSounds
{
    const double TailDb = -45;
    const double HalfToneDown = 0.944;

    static readonly Dictionary<string, Func<Dice, Signal>> Taps = new()
    {
        ["UI_Button"] = dice => Tock(dice, 1, 5).Add(Damped(Kalimba(dice, Hertz(5, 5), 0.1, 0.5), 0.07), -9, 0.004),
        ["UI_Cancle"] = dice => Tock(dice, 5, 4).Add(Tock(dice, 1, 4), -1, 0.07),
        ["UI_Click"] = dice => Damped(Tock(dice, 5, 5), 0.02),
        ["UI_Drag"] = dice => Tock(dice, 1, 4).Add(dice.Air(0.12, 700, 1600), -14),
        ["UI_Bump"] = dice => HandEdge(dice, 0.8).Add(Tock(dice, 1, 4), -3).Add(HandPalm(dice, 0.8), -12),
        ["UI_Count_oneshot"] = dice => Tick(dice, 8),
    };

    static readonly Dictionary<string, Func<Dice, Signal>> Answers = new()
    {
        ["UI_Error"] = dice => Knock(dice, 2, 0.05).Add(Knock(dice, 1, 0.09).Speed(HalfToneDown), 0, 0.12).Drive(2),
        ["UI_Use"] = dice => Tune(dice, Kalimba, 0.1, 5, 5).Add(dice.Air(0.16, 600, 2200), -6, 0.02),
        ["UI_Equip"] = dice => dice.Click(1250, 0.012).Add(dice.Click(620, 0.02), -2, 0.015).Add(dice.Air(0.1, 2600, 900), -9, 0.02),
        ["UI_Crystal"] = dice => Tune(dice, Bell, 0.055, 6, 1, 5, 7, 8).Add(dice.Air(0.35, 4000, 9000), -20),
        ["UI_Trade"] = Trade,
        ["UI_Material_get"] = dice => Tock(dice, 1, 4).Add(Tune(dice, Kalimba, 0.06, 5, 4, 7), -1, 0.03),
        ["UI_Takeall"] = dice => Tune(dice, Kalimba, 0.045, 5, 1, 2, 4, 5, 8).Add(dice.Air(0.3, 700, 2600), -13),
        ["UI_Admire"] = dice => Tune(dice, Kalimba, 0.09, 5, 5, 7, 8).Layer(HandSlap(dice, 0.7), -8).Layer(HandSlap(dice, 0.7), -10, 0.13),
        ["UI_Egg_get"] = dice => Chime(520, (1, 0, 0.12), (1.6, -5, 0.08), (2.7, -9, 0.05))
            .Add(Tune(dice, Marimba, 0.09, 4, 1, 5, 8), -3, 0.05),
        ["UI_Egg_unpack"] = Hatching,
    };

    static readonly Dictionary<string, Func<Dice, Signal>> Fanfares = new()
    {
        ["UI_Entergame"] = dice => GreatDrum(dice, 0.9).Gain(-5)
            .Add(Tune(dice, Horn, 0.16, 4, 1, 5), -3, 0.02)
            .Add(Tune(dice, Marimba, 0.08, 5, 1, 4, 5, 8), -6, 0.03)
            .Add(Cymbal(dice, 0.5), -16, 0.16),
        ["UI_Levelup"] = dice => Tune(dice, Marimba, 0.1, 5, 1, 5, 7, 6, 8)
            .Add(Horn(dice, Hertz(1, 4), 0.5, 0.9), -2, 0.4)
            .Add(Horn(dice, Hertz(5, 4), 0.5, 0.9), -4, 0.4)
            .Add(GreatDrum(dice, 0.8), -3, 0.4)
            .Add(Cymbal(dice, 0.5), -15, 0.4),
        ["UI_Unlocked_weapon"] = dice => dice.Click(1400, 0.012)
            .Add(dice.Click(700, 0.02), 0, 0.09)
            .Add(Tune(dice, Horn, 0.14, 4, 4, 5, 8), -4, 0.2)
            .Add(Tune(dice, Bell, 0.1, 5, 8), -12, 0.48),
        ["UI_Wave"] = dice => GreatDrum(dice, 1)
            .Add(GreatDrum(dice, 0.8), -3, 0.22)
            .Add(Tune(dice, Horn, 0.22, 3, 1, 5), -2, 0.02),
        ["UI_Crown"] = dice => Tune(dice, Horn, 0.13, 4, 5, 7, 8)
            .Add(Tune(dice, Horn, 0.13, 4, 2, 4, 5), -4)
            .Add(Kettledrum(dice, 0.8), -5, 0.26)
            .Add(Cymbal(dice, 0.7), -10, 0.26)
            .Add(Tune(dice, Bell, 0.1, 5, 8), -9, 0.27),
    };

    public static IEnumerable<SoundRecipe> Recipes =>
    [
        .. RecipesOf(Taps, LoudnessPlan.Tap),
        .. RecipesOf(Answers, LoudnessPlan.Answer),
        .. RecipesOf(Fanfares, LoudnessPlan.Fanfare),
        SoundRecipe.Once("UI_Weapon_change", LoudnessPlan.Answer, WeaponAtHand, takes: 4),
        SoundRecipe.Once("UI_Coin_get", LoudnessPlan.Coin, PickedUpCoin, takes: 5),
        SoundRecipe.Looping("UI_Count", LoudnessPlan.Tap, Counting),
    ];

    static IEnumerable<SoundRecipe> RecipesOf(Dictionary<string, Func<Dice, Signal>> sounds, double lufs) =>
        sounds.Select(sound => SoundRecipe.Once(sound.Key, lufs, dice => sound.Value(dice).Trim(TailDb)));

    static Signal Damped(Signal sound, double fall) => sound.Shape(Hit(0.0005, fall));

    static Signal Tock(Dice dice, int step, int octave) =>
        Chime(Hertz(step, octave), (1, 0, 0.075), (2.4, -8, 0.04), (4.8, -15, 0.02))
            .Add(dice.Burst(0.0015, 900, 8000), -10)
            .Fade(0.0005, 0.01);

    static Signal Tick(Dice dice, int step) => Damped(Tock(dice, step, 5), 0.018);

    static Signal Knock(Dice dice, int step, double fall) =>
        Tock(dice, step, 4).Add(Damped(Marimba(dice, Hertz(step, 4), 0.1, 0.9), fall), -2);

    static Signal Coin(Dice dice, double hertz) => Chime(hertz * dice.Vary(0.03),
            (1, 0, 0.32), (1.483, -2, 0.4), (2.35, -7, 0.22), (3.1, -10, 0.14))
        .Add(dice.Burst(0.001, 3000, 16000), -10)
        .Fade(0.0004, 0.05);

    // The click comes first, or the key would seem to answer late.
    static Signal WeaponAtHand(Dice dice) => dice.Click(950 * dice.Vary(0.1), 0.014)
        .Add(dice.Air(0.12, 2000, 700), -9, 0.01)
        .Add(dice.Click(1900, 0.006), -5, dice.Between(0.06, 0.09))
        .Trim(TailDb);

    /// <summary>It falls on others, now closer and now higher.</summary>
    static Signal PickedUpCoin(Dice dice)
    {
        double hertz = 2280 * dice.Vary(0.12);
        return Coin(dice, hertz)
            .Add(Coin(dice, hertz * dice.Between(1.2, 1.45)), dice.Between(-5, 0), dice.Between(0.04, 0.08))
            .Trim(TailDb);
    }

    static Signal Trade(Dice dice) => Coin(dice, 2350)
        .Add(Coin(dice, 2630), -2, 0.07)
        .Add(Coin(dice, 2210), -4, 0.12)
        .Add(Tock(dice, 1, 4), -5)
        .Add(Tune(dice, Kalimba, 0.09, 5, 5, 8), -3, 0.16);

    static Signal Hatching(Dice dice) => dice.Plank(440).Unit()
        .Add(dice.Click(1700, 0.006), -3, 0.06)
        .Add(dice.Click(2100, 0.005), -5, 0.1)
        .Add(Tune(dice, Kalimba, 0.07, 5, 1, 4, 7, 8), -2, 0.16);

    static Signal Counting(Dice dice)
    {
        var loop = new Signal(0.4);
        for (int tick = 0; tick < 4; tick++)
            loop.AddRound(Tick(dice, 8 - tick % 2), tick % 2 * -2, tick * 0.1);
        return loop;
    }
}
