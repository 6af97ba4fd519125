using static Zelko.Bake.Contour;
using static Zelko.Bake.SoundRecipe;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>Hits, blasts and things that break. A thump stays well under its blow, because it outlasts it.</summary>
static class BlowSounds
{
    /// <summary>The game ends what a blast plays after 2 s, and may play it a little slower.</summary>
    const double LongestBlast = 1.85;

    public static IEnumerable<SoundRecipe> Recipes =>
    [
        Once("Fx_Explosion_RPG", LoudnessPlan.Explosion, Explosion, takes: 4),
        Impact("Fx_Impact_body", Flesh, takes: 5),
        Impact("Fx_Impact_fire", Fire, takes: 4),
        Impact("Fx_Impact_freeze", Ice, takes: 4),
        Impact("Fx_Impact_electric", Lightning, takes: 4),
        Impact("Fx_Burst_body", Bursting, takes: 4) with { Lufs = LoudnessPlan.Crash },
        Impact("Mat_Fence_crash", Fence, takes: 4) with { Lufs = LoudnessPlan.Crash },
        Once("Mat_Blacksmith", LoudnessPlan.Smith, Anvil, takes: 5),
    ];

    static Signal Anvil(Dice dice) =>
        Chime(1180 * dice.Vary(0.02), (1, 0, 1.1), (1.48, -3, 0.9), (2.41, -5, 0.7), (3.62, -8, 0.5), (5.1, -12, 0.3))
            .Add(dice.Burst(0.003, 1500, 15000))
            .Add(Thump(260, 160, 0.01, 0.03), -5)
            .Outdoors(dice, -18, 0.5, 0.6).Unit();

    public static Signal Flesh(Dice dice)
    {
        double tuning = dice.Vary(0.1);
        return dice.Burst(0.02, 280, 2600)
            .Add(Thump(260 * tuning, 120 * tuning, 0.014, 0.028), -8)
            .Layer(dice.Noise(0.2).Band(Glide((0, 1300), (0.14, 480)), 1.4).Shape(Hit(0.006, 0.032)), -4, 0.01);
    }

    static SoundRecipe Impact(string name, Func<Dice, Signal> blow, int takes) =>
        Once(name, LoudnessPlan.Hit, dice => blow(dice).Drive(1.8f).Outdoors(dice, -19, 0.35, 0.7), takes);

    static Signal Fire(Dice dice) => dice.Noise(0.6).Low(Glide((0, 3800), (0.4, 280))).High(90).Shape(Hit(0.012, 0.09)).Drive(2)
        .Add(Thump(140, 60, 0.02, 0.05), -8)
        .Layer(dice.Grains(0.3, 0.02, dice.Spark), -13, 0.04);

    static Signal Ice(Dice dice) => dice.Burst(0.03, 1800, 13000)
        .Layer(dice.Grains(0.35, 0.016, dice.Crystal).Shape(Hit(0.001, 0.13)), -2)
        .Layer(dice.Noise(0.6).Band(Glide((0, 900), (0.4, 2600)), 3).Shape(Hit(0.02, 0.1)), -9)
        .Add(Thump(180, 110, 0.02, 0.04), -12);

    static Signal Lightning(Dice dice) => Signal.Saw(0.42, 96 * dice.Vary(0.1))
        .Map(sample => MathF.Pow(Math.Max(0, sample), 8)).High(300)
        .Shape(Hit(0.001, 0.13) * dice.Wander(60, 3)).Drive(5)
        .Layer(dice.Noise(0.4).Band(3400 * dice.Wander(40, 1), 2).Shape(Hit(0.001, 0.1) * dice.Wander(90, 4)), -3)
        .Add(dice.Burst(0.004, 1500, 16000))
        .Fade(0, 0.1);

    static Signal Bursting(Dice dice) => dice.Burst(0.04, 350, 4000)
        .Add(Thump(190, 75, 0.03, 0.05), -7)
        .Layer(dice.Grains(0.3, 0.012, dice.Droplet).Shape(Hit(0.001, 0.12)), -4);

    static Signal Fence(Dice dice)
    {
        var crash = dice.Plank(230 * dice.Vary(0.1)).Add(Thump(150, 70, 0.02, 0.06), -9);
        for (int plank = 0; plank < 5; plank++)
            crash.Add(dice.Plank(dice.Between(190, 520)), dice.Between(-12, -3), dice.Between(0.01, 0.28));
        return crash;
    }

    static Signal Explosion(Dice dice)
    {
        var dulling = Glide((0, 5200), (0.06, 1300), (0.35, 330), (1.4, 90));
        var roll = dice.Noise(2).Low(170).Shape(Swell(0.15, 2) * dice.Wander(9, 0.5));
        return dice.Noise(1.4).Low(dulling).Shape(Hit(0.002, 0.21) * dice.Wander(28, 0.35)).Drive(5)
            .Add(Thump(115 * dice.Vary(0.07), 33, 0.06, 0.2), 0, 0.003)
            .Add(dice.Burst(0.007, 900, 15000), -1)
            .Drive(2.2f)
            .Layer(roll, -9, 0.1)
            .Layer(dice.FallingEarth(1.3), -15, 0.18)
            .Outdoors(dice, -11, 1.5, 1.8)
            .Shape(Line((1, 1), (LongestBlast, 0))).Trim(-50);
    }
}
