using Zelko.Content;
using static Zelko.Bake.Contour;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>What is heard in each place when nothing happens.</summary>
static class PlaceSounds
{
    const double Seconds = 24;
    const double AirDb = -12;

    public static IEnumerable<SoundRecipe> Recipes =>
    [
        Place("Amb_Forest", Forest),
        Place("Amb_Ice", Ice),
        Place("Amb_Sky", Sky),
        Place("Amb_Village", Village),
        Place("Amb_lava_field", LavaField),
        Place("Amb_Snow", Snow),
        Place("Amb_Swamp", Swamp),
        Place("Amb_Ruin", Ruin),
        Place("Amb_Canyon", Canyon),
        Place("Amb_Night", Night),
        Place("Amb_Storm", Storm),
        Place("Amb_Cheer_Crowd", Crowd) with { Lufs = LoudnessPlan.Crowd },
        SoundRecipe.Looping("Amb_lava", LoudnessPlan.Jet, Vent),
    ];

    static SoundRecipe Place(string name, Func<Dice, Soundscape> make) =>
        new(name, LoudnessPlan.Place, dice => make(dice).Channels, Loops: true);

    static Soundscape Forest(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(380).Shape(gusts)
            .Blend(noise().Band(3800, 0.5).Shape(gusts * gusts * dice.Wander(8, 0.3)), -9))
        .Every(1.5, -30, -17, () => Bird(dice))
        .Every(6, -30, -22, () => Bird(dice).Speed(0.55))
        .Every(11, -24, -18, () => FarRoar(dice, dice.Pick(["Stego", "Dilo"]), 700));

    static Soundscape LavaField(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, _) => noise().Low(75).Low(160)
            .Shape(dice.Wander(3, 0.4))
            .Blend(noise().Band(520, 0.5).Shape(dice.Wander(7, 0.6)), -7))
        .Every(0.35, -19, -6, dice.Bubble)
        .Every(0.12, -22, -14, dice.Spark);

    static Soundscape Ice(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(260).Shape(gusts)
            .Blend(noise().Band(780 * dice.Wander(0.5, 0.5), 9).Shape(gusts * gusts), -10)
            .Blend(noise().High(5000).Shape(gusts), -22))
        .Every(4, -24, -14, () => Distant(Chime(dice.Between(500, 1500), (1, 0, 1.2), (1.34, -4, 0.9), (2.1, -6, 0.5)).Fade(0.01, 0)))
        .Every(6, -18, -11, () => Distant(IceCrack(dice)));

    static Soundscape Snow(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(520)
            .Blend(noise().Band(420 * dice.Wander(0.4, 0.3), 5), -8)
            .Blend(noise().High(4000), -24)
            .Shape(gusts))
        .Every(9, -24, -18, () => dice.Noise(1.5).Low(500).Shape(Swell(0.3, 1.5)).Unit());

    static Soundscape Sky(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Band(480 * gusts, 0.7)
            .Blend(noise().Low(130).Shape(dice.Wander(9, 0.7)), -5)
            .Blend(noise().Band(1300 * dice.Wander(0.4, 0.35), 7).Shape(gusts), -12)
            .Shape(gusts))
        .Every(5, -22, -15, () => dice.Air(2.2, 400, 1800))
        .Every(8, -30, -24, () => FarRoar(dice, "Ptero", 2400));

    static Soundscape Swamp(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(240).Shape(gusts)
            .Blend(noise().Band(5200, 6).Shape(dice.Wander(0.7, 0.6)), -14))
        .Every(0.9, -24, -12, () => Frog(dice))
        .Every(0.8, -26, -16, dice.Bubble)
        .Every(1.7, -30, -22, dice.Droplet)
        .Every(12, -26, -20, () => FarRoar(dice, "Dilo", 900));

    static Soundscape Ruin(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(320).Shape(gusts)
            .Blend(noise().Band(4600, 5).Shape(dice.Wander(0.3, 0.9)), -11)
            .Blend(noise().Band(230, 14).Shape(gusts * gusts), -9))
        .Every(2.6, -26, -16, () => Distant(Bird(dice).Speed(0.42)))
        .Every(3.5, -32, -22, () => Bird(dice))
        .Every(10, -28, -22, () => Distant(dice.FallingEarth(0.8)));

    static Soundscape Canyon(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(340).Shape(gusts)
            .Blend(noise().Band(560 * dice.Wander(0.3, 0.3), 8).Shape(gusts * gusts), -9)
            .Blend(noise().Band(5000, 0.7).Shape(gusts * gusts), -17))
        .Every(7, -26, -19, () => Distant(dice.FallingEarth(1.2)))
        .Every(9, -26, -20, () => FarRoar(dice, "Ptero", 2800));

    static Soundscape Night(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(260).Shape(gusts))
        .Every(0.42, -32, -23, () => Cricket(dice))
        .Every(8, -26, -20, () => Distant(Bird(dice).Speed(0.16)))
        .Every(13, -24, -18, () => FarRoar(dice, "Stego", 600));

    static Soundscape Storm(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Band(2800, 0.4)
            .Blend(noise().Low(300).Shape(gusts), -2))
        .Every(0.09, -30, -18, dice.Droplet)
        .Every(9, -6, -2, () => Thunder(dice));

    static Soundscape Village(Dice dice) => new Soundscape(dice, Seconds, AirDb, (noise, gusts) => noise().Low(300)
            .Blend(noise().Band(3000, 0.5), -16)
            .Shape(gusts))
        .Every(1.9, -32, -21, () => Bird(dice))
        .Every(0.16, -34, -27, dice.Spark)
        .Every(1.1, -34, -27, () => dice.Pick(HumanVoice.Both).Murmur(dice).Low(1300));

    static Soundscape Crowd(Dice dice)
    {
        Signal[] voices = [.. Enumerable.Range(0, 26).Select(voice => HumanVoice.Both[voice % 2].Cheer(dice))];
        Signal[] claps =
            [.. voices.Select(_ => dice.Burst(dice.Between(0.004, 0.009), 700, 6000).Band(dice.Between(900, 1900), 0.8).Unit())];
        var crowd = new Soundscape(dice, 12, -34, (noise, _) => noise().Band(700, 0.5))
            .Every(0.045, -20, -7, () => dice.Pick(voices).Copy().Speed(dice.Vary(0.13)))
            .Every(3.2, -26, -19, () => Whistle(dice));
        for (int hands = 0; hands < 46; hands++)
            crowd.Every(dice.Between(0.17, 0.26), -27, -13, () => dice.Pick(claps));
        return crowd;
    }

    /// <summary>A fountain of lava, heard from close by.</summary>
    static Signal Vent(Dice dice)
    {
        var vent = WeaponSounds.Flame(dice).Round(memory: 0.5, flame => flame.Low(1800));
        return vent.Blend(dice.Grains(vent.Seconds, 0.07, dice.Bubble, ring: true), -4);
    }

    static Signal Distant(Signal sound) => sound.Extend(2).Room(2.4, 1.6, 0.4).Unit().Fade(0, 0.3);

    static Signal FarRoar(Dice dice, string voice, double highestHertz) =>
        Distant(BeastVoice.All[voice].Cry(CryKind.Roar, dice).Low(highestHertz));

    static Signal Thunder(Dice dice) => dice.Noise(5).Low(110).Low(220).Shape(Swell(0.25, 5) * dice.Wander(5, 0.7)).Unit();

    static Signal Frog(Dice dice) => Trill(dice.Between(380, 760), pulses: 5 + dice.Index(6), gap: dice.Between(0.024, 0.04));

    static Signal Cricket(Dice dice) => Trill(dice.Between(3900, 4700), pulses: 3 + dice.Index(2), gap: 0.045);

    /// <summary>Short pulses of one note, so quick that they are heard as one rough call.</summary>
    static Signal Trill(double hertz, int pulses, double gap)
    {
        var call = new Signal();
        for (int pulse = 0; pulse < pulses; pulse++)
            call.Add(Signal.Sine(gap * 0.7, hertz * Glide((0, 1.08), (gap, 0.94))).Shape(Arch(gap * 0.7, 1)), -0.4 * pulse, pulse * gap);
        return call.Unit();
    }

    // In a sheet of ice the high notes run ahead of the low ones.
    static Signal IceCrack(Dice dice) =>
        Signal.Sine(0.8, Glide((0, dice.Between(900, 1500)), (0.05, 260), (0.8, 190))).Shape(Hit(0.002, 0.12));

    /// <summary>A phrase of a few chirps, each a fast glide.</summary>
    static Signal Bird(Dice dice)
    {
        var (hertz, turn, usualSeconds) = (dice.Between(2100, 4300), dice.Between(0.7, 1.5), dice.Between(0.05, 0.13));
        var (phrase, chirps, time) = (new Signal(), 2 + dice.Index(5), 0.0);
        for (int chirp = 0; chirp < chirps; chirp++)
        {
            double seconds = usualSeconds * dice.Vary(0.2);
            var pitch = hertz * dice.Vary(0.06) * Glide((0, 1), (seconds * 0.4, turn), (seconds, turn > 1 ? 0.9 : 1.1));
            phrase.Add(Signal.Sine(seconds, pitch).Shape(Arch(seconds, 1.3)), -0.8 * chirp, time);
            time += seconds * dice.Between(1.2, 1.9);
        }
        return phrase.Add(phrase.Copy().Extend(0.8).Room(1.1, 1.2, 0.5), -6).Unit();
    }

    static Signal Whistle(Dice dice) => Signal
        .Sine(0.55, dice.Between(1500, 2300) * Glide((0, 1), (0.15, 1.5), (0.25, 1.05), (0.55, 1.7)))
        .Shape(Line((0, 0), (0.03, 1), (0.2, 0.7), (0.24, 0.2), (0.3, 1), (0.55, 0)));
}
