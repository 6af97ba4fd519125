using Zelko.Content;
using static Zelko.Bake.Contour;
using static Zelko.Bake.SoundRecipe;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>The creatures' cries, and the noises of their bodies. A weight runs from 0, a man or a raptor, to 1, a giant.</summary>
static class CreatureSounds
{
    static readonly Dictionary<Heft, double> Weights = new() { [Heft.Small] = 0.05, [Heft.Large] = 0.6, [Heft.Giant] = 1 };

    /// <summary>A pack or a boss repeats each of them many times in a hunt.</summary>
    const int Takes = 4;

    static readonly Dictionary<BodyNoise, Func<Dice, double, Signal>> Noises = new()
    {
        [BodyNoise.Step] = Paw,
        [BodyNoise.Slam] = Slam,
        [BodyNoise.Fall] = Fall,
        [BodyNoise.Dig] = Dig,
        [BodyNoise.Swing] = (dice, weight) => dice.Whoosh(0.28 + 0.2 * weight, 1500 * Math.Pow(0.33, weight)),
        [BodyNoise.Wing] = Wingbeat,
        [BodyNoise.Spit] = Spit,
    };

    public static IEnumerable<SoundRecipe> Recipes =>
    [
        .. CreatureVoices.All.SelectMany(_ => Enum.GetValues<CryKind>(), (voice, kind) => Cry(kind, voice.Key, voice.Value))
            .Concat(Weights.Keys.SelectMany(_ => Noises.Keys, (heft, noise) => Noise(noise, heft)))
            .Where(recipe => CreatureVoices.IsHeard(recipe.Name)),
        Dive("Ptero"),
        Dive("Ptero_Boss"),
    ];

    /// <summary>A foot on the ground: heavier is lower and longer, and shakes more loose.</summary>
    public static Signal Tread(Dice dice, double weight)
    {
        double hertz = 118 * Math.Pow(0.36, weight) * dice.Vary(0.1);
        double fall = 0.016 * Math.Pow(8, weight), rustle = 0.12 + 0.2 * weight;
        var sole = dice.Noise(fall * 8).High(150 - 110 * weight).Low(Glide((0, 1500 - 900 * weight), (fall * 4, 420 - 300 * weight)));
        var soil = dice.Grains(rustle, 0.006, () => dice.Burst(0.003, 900, dice.Between(3000, 8000)).Gain(dice.Between(-14, 0)));
        var tread = Thump(hertz * 1.9, hertz, fall * 0.4, fall, 0.002 + 0.004 * weight).Gain(-9 + 9 * weight)
            .Layer(sole.Shape(Hit(0.003 + 0.006 * weight, fall * 1.3)), -5)
            .Blend(soil.Shape(Line((0, 0.6), (0.02, 1), (rustle, 0))), -7);
        if (weight < 0.5)
            return tread;

        // The ground answers; and a torn copy gives small loudspeakers a step too.
        tread.Layer(dice.Noise(1.1).Low(95).Shape(Hit(0.03, 0.17 * weight)), -8 + 3 * weight, 0.01)
            .Layer(dice.FallingEarth(0.5), -24, 0.06);
        return tread.Blend(tread.Copy().High(120).Drive(4).High(240).Low(1400), -6 + 3 * weight);
    }

    static SoundRecipe Cry(CryKind kind, string voice, Heft heft)
    {
        var (echoDb, tail, size) = heft == Heft.Small ? (-13, 0.6, 0.9) : (-9, 1.1, 1.3);
        return Once(CreatureVoices.SoundOf(kind, voice), LoudnessPlan.Of(kind, heft),
            dice => BeastVoice.All[voice].Cry(kind, dice).Outdoors(dice, echoDb, tail, size).Trim(-50),
            Takes);
    }

    static SoundRecipe Noise(BodyNoise noise, Heft heft)
    {
        var (weight, make) = (Weights[heft], Noises[noise]);
        return Once(CreatureVoices.SoundOf(noise, heft), LoudnessPlan.Of(noise, heft),
            dice => make(dice, weight).Drive(1.3f).Outdoors(dice, -24 + 9 * weight, 0.25 + 0.55 * weight, 0.8).Trim(-50), Takes);
    }

    static SoundRecipe Dive(string voice) => Once($"Ani_Dive_{voice}", LoudnessPlan.Of(CryKind.Attack, CreatureVoices.All[voice]), dice =>
    {
        var flyer = BeastVoice.All[voice];
        return dice.Noise(1.1).Band(Glide((0, 350), (0.7, 2.7 * flyer.Hertz), (1.1, 500)), 2.4)
            .Shape(Swell(0.65, 1.1) * dice.Wander(24, 0.3)).Unit()
            .Add(flyer.Cry(CryKind.Attack, dice), -4, 0.18)
            .Outdoors(dice, -14, 0.8, 1.2);
    }, Takes);

    static Signal Paw(Dice dice, double weight) => Tread(dice, weight).Add(dice.Click(2600, 0.004), -15 - 20 * weight, 0.004);

    static Signal Slam(Dice dice, double weight) => Tread(dice, weight).Unit()
        .Add(dice.Burst(0.03 + 0.04 * weight, 180, 2800), 1)
        .Add(dice.Burst(0.006, 900, 9000), -3)
        .Drive(3)
        .Layer(dice.FallingEarth(0.5 + 0.6 * weight), -12, 0.1);

    /// <summary>The trunk lands, then the head, and the whole slides a little.</summary>
    static Signal Fall(Dice dice, double weight) => Tread(dice, Math.Min(1, weight + 0.25)).Unit()
        .Layer(BlowSounds.Flesh(dice).Speed(0.8 - 0.4 * weight), -3)
        .Layer(Tread(dice, weight * 0.7), -6, dice.Between(0.1, 0.15) * (1 + weight))
        .Layer(dice.Noise(0.55).Band(900, 0.6).Shape(Swell(0.08, 0.55) * dice.Wander(60, 0.8)), -14, 0.04);

    static Signal Dig(Dice dice, double weight)
    {
        const double Seconds = 0.9;
        var scraping = Swell(0.08, Seconds) * Sway(9 - 3 * weight, 0.7) * dice.Wander(50, 0.6);
        return dice.Noise(Seconds).Band(900 - 450 * weight, 0.6).Shape(scraping).Unit()
            .Blend(dice.Noise(Seconds).Low(140).Shape(Swell(0.1, Seconds)), -4)
            .Blend(dice.Grains(Seconds, 0.007, dice.Crumb).Shape(Swell(0.25, Seconds)), -6);
    }

    /// <summary>A push of air, with the snap of the skin at its end.</summary>
    static Signal Wingbeat(Dice dice, double weight)
    {
        double seconds = (0.24 + 0.22 * weight) * dice.Vary(0.08), hertz = 900 * Math.Pow(0.5, weight);
        return dice.Noise(seconds).Low(Glide((0, hertz * 0.4), (seconds * 0.4, hertz), (seconds, hertz * 0.3)), 1.2).High(90)
            .Shape(Arch(seconds, 2) * Sway(38 - 14 * weight, 0.3)).Unit()
            .Add(dice.Burst(0.014 + 0.012 * weight, 250, 2 * hertz), -6, seconds * 0.4);
    }

    static Signal Spit(Dice dice, double weight) =>
        dice.Noise(0.5).Band((1 - 0.4 * weight) * Glide((0, 900), (0.05, 3400), (0.35, 1500)), 1.3)
            .Shape(Hit(0.012, 0.075) * dice.Wander(80, 0.9)).Unit()
            .Add(Thump(420, 170, 0.012, 0.02), -6)
            .Layer(dice.Grains(0.18, 0.015, dice.Droplet), -8, 0.02);
}
