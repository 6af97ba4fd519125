using Zelko.Content;
using static Zelko.Bake.Contour;

namespace Zelko.Bake;

/// <summary>The voice of a species. Each of its cries is this row of numbers times a <see cref="CryShape"/> times chance.</summary>
/// <param name="Hertz">The pitch of the calm voice.</param>
/// <param name="Seconds">The length of a roar.</param>
/// <param name="Scream">A second, higher voice, as a ratio of the first.</param>
sealed record BeastVoice(
    double Hertz, double Tract, double Seconds, double Edge, double Roughness, (double Depth, int Every) Undertone,
    (double Depth, double Hertz) Growl, double Breath, (double Ratio, double Db) Scream, float Drive)
{
    static readonly BeastVoice Ptero = new(620, 0.115, 1.1, 0.03, 0.1, (0.3, 2), (0.25, 62), 0.3, (1.5, -9), 2.2f) { Barks = 2 };
    static readonly BeastVoice Raptor = new(330, 0.17, 1, 0.022, 0.09, (0.35, 2), (0.4, 48), 0.22, (2.35, -10), 2.2f) { Barks = 3 };
    static readonly BeastVoice Dilo =
        new(205, 0.27, 1.5, 0.03, 0.05, (0.15, 2), (0.55, 34), 0.25, (2.02, -8), 1.8f) { Barks = 2, Shake = 0.05 };
    static readonly BeastVoice Trike = new(108, 0.42, 1.7, 0.022, 0.06, (0.3, 3), (0.3, 27), 0.28, (2.6, -16), 2) { ChestDb = -8 };

    public static readonly Dictionary<string, BeastVoice> All = new()
    {
        ["Rex"] = new(74, 0.46, 2.3, 0.012, 0.1, (0.45, 2), (0.45, 23), 0.22, (4.6, -7), 2.6f) { ChestDb = -5 },
        ["Ridgeback"] = new(88, 0.4, 2.2, 0.01, 0.14, (0.55, 3), (0.5, 29), 0.35, (5.3, -10), 3.2f) { ChestDb = -6 },
        ["Stego"] = new(128, 0.5, 2.2, 0.035, 0.04, (0.2, 2), (0.25, 17), 0.22, (2, -14), 1.6f) { ChestDb = -8, Shake = 0.07 },
        ["PteroGiant"] = new(300, 0.2, 1.9, 0.018, 0.12, (0.45, 2), (0.35, 41), 0.3, (2.45, -5), 2.6f) { ChestDb = -12 },
        ["Ankylo"] = new(92, 0.36, 1.3, 0.03, 0.07, (0.4, 2), (0.6, 20), 0.25, (3, -18), 2.2f) { ChestDb = -6, Barks = 3 },
        ["Worm"] = new(410, 0.14, 0.9, 0.04, 0.16, (0.5, 3), (0.7, 88), 0.35, (1.41, -6), 2) { Barks = 6, Wetness = 0.9 },
        ["Ptero"] = Ptero,
        ["Ptero_Boss"] = Ptero.Grown(1.45),
        ["Raptor"] = Raptor,
        ["Raptor_Boss"] = Raptor.Grown(1.6),
        ["Dilo"] = Dilo,
        ["Dilo_Boss"] = Dilo.Grown(1.4),
        ["Trike"] = Trike,
        ["Trike_Boss"] = Trike.Grown(1.25),
    };

    /// <summary>The body that a listener feels, an octave below; small animals have none.</summary>
    double? ChestDb { get; init; }

    /// <summary>Into how many barks a roar breaks.</summary>
    int Barks { get; init; } = 1;

    /// <summary>The depth of a vibrato.</summary>
    double Shake { get; init; }

    double Wetness { get; init; }

    /// <summary>One cry, without the echoes of a place.</summary>
    public Signal Cry(CryKind kind, Dice dice)
    {
        var shape = CryShape.All[kind];
        var throat = ThroatFor(shape, dice);
        var cry = throat.Sing(dice);
        if (ChestDb is { } chestDb)
            cry.Add(ChestOf(throat).Sing(dice).Low(260), chestDb + shape.ChestDb, 0.02);
        if (shape.ScreamDb is { } screamDb)
            cry.Add(ScreamOf(throat).Sing(dice), Scream.Db + screamDb + dice.Between(-6, 3), 0.015);
        if (kind == CryKind.Death)
            cry.Layer(LastAir(dice, throat.Seconds * 0.7), -20, throat.Seconds / 2);
        return cry.Blend(cry.Copy().High(420).High(420).Drive(6).High(700).Low(8000), shape.TornDb + dice.Between(-3, 2)).Unit();
    }

    BeastVoice Grown(double size) => this with
    {
        Hertz = Hertz / size,
        Tract = Tract * size,
        Seconds = Seconds * Math.Sqrt(size),
        Roughness = Roughness * 1.25,
        Drive = Drive + 0.4f,
        ChestDb = ChestDb + 2 ?? -11,
    };

    Throat ThroatFor(CryShape shape, Dice dice)
    {
        double seconds = Seconds * shape.Length * dice.Vary(0.2), haste = dice.Between(-0.5, 0.5), range = dice.Between(0.6, 1.5);
        var melody = new Contour(progress => Math.Pow(shape.Pitch[progress + haste * progress * (1 - progress)], range));
        var (barkPitch, barkForce) = Barking((int)Math.Ceiling(Barks * shape.Barks));
        return new()
        {
            Seconds = seconds,
            Hertz = Hertz * dice.Vary(0.13) * melody * Sway(dice.Between(4.5, 6) * seconds, Shake) * barkPitch,
            Force = shape.Force * barkForce,
            Mouth = shape.Mouth,
            Tract = Tract * dice.Vary(0.1),
            Edge = Edge * dice.Vary(0.4),
            Roughness = Roughness * shape.Roughness * dice.Vary(0.4),
            Undertone = Undertone,
            Growl = (Math.Min(0.92, Growl.Depth * shape.Growl), Growl.Hertz * dice.Vary(0.1)),
            Breath = Breath * shape.Breath * dice.Vary(0.5),
            Wetness = Wetness,
            Drive = Drive,
        };
    }

    /// <summary>Factors that break a cry into barks, the last of them the longest.</summary>
    static (Contour Pitch, Contour Force) Barking(int barks)
    {
        if (barks <= 1)
            return (1, 1);

        double Within(double progress) => Math.Pow(progress, 0.8) * barks % 1;
        var envelope = Line((0, 0.06), (0.11, 1), (0.75, 1), (1, 0.06));
        return (new(progress => 0.8 + 0.3 * Math.Sin(Math.PI * Within(progress))), new(progress => envelope[Within(progress)]));
    }

    Throat ChestOf(Throat throat) => throat with
    {
        Hertz = throat.Hertz * 0.5,
        Tract = Tract * 1.7,
        Mouth = 0.2,
        Edge = 0.08,
        Breath = 0.02,
        Undertone = (0.2, Undertone.Every),
        Drive = 1.2f,
    };

    // It comes in only where the animal strains.
    Throat ScreamOf(Throat throat) => throat with
    {
        Hertz = throat.Hertz * Scream.Ratio,
        Force = new(progress => Math.Pow(Math.Clamp(1.3 * throat.Force[progress] - 0.3, 0, 1), 1.5)),
        Tract = Tract * 0.55,
        Edge = 0.05,
        Roughness = Roughness * 1.6,
        Undertone = (0.25, Undertone.Every),
        Growl = (Growl.Depth * 0.6, throat.Growl.Hertz),
        Breath = 0.35,
        Drive = 1.8f,
    };

    Signal LastAir(Dice dice, double seconds) => dice.Noise(seconds)
        .Band(Glide((0, 330 / Tract), (seconds, 130 / Tract)), 0.9)
        .Shape(Line((0, 0), (seconds * 0.3, 0.3), (seconds / 2, 1), (seconds, 0)));
}
