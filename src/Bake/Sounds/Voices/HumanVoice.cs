using static Zelko.Bake.Contour;

namespace Zelko.Bake;

/// <summary>A man's or a woman's cries without words.</summary>
/// <param name="Brightness">A factor of a man's formants.</param>
sealed record HumanVoice(string Name, double Hertz, double Brightness)
{
    public static readonly HumanVoice[] Both = [new("Male", 145, 1), new("Female", 262, 1.17)];

    static readonly double[] Ah = [750, 1180, 2500, 3500, 4500];
    static readonly double[] Uh = [620, 1200, 2400, 3400, 4400];
    static readonly double[] Oh = [480, 850, 2400, 3400, 4400];
    static readonly double[] Eh = [560, 1750, 2500, 3500, 4500];
    static readonly double[] Oo = [330, 800, 2250, 3400, 4400];
    static readonly double[][] Vowels = [Ah, Uh, Oh, Eh, Oo];

    public Signal Hurt(Dice dice) => Call(dice, Saying(dice.Pick([Ah, Uh, Eh]), dice.Pick([Uh, Oh]), 0.3 * dice.Vary(0.25)) with
    {
        Hertz = Hertz * dice.Vary(0.06) * Glide((0, 1.25), (0.15, 1.75), (0.6, 1.3), (1, 0.85)),
        Force = Line((0, 0), (0.05, 1), (0.45, 0.75), (1, 0)),
        Mouth = Line((0, 0.5), (0.3, 0.9), (1, 0.3)),
        Roughness = 0.06,
    });

    public Signal Death(Dice dice) => Call(dice, Saying(Ah, Oh, 1.1 * dice.Vary(0.1)) with
    {
        Hertz = Hertz * dice.Vary(0.06) * Glide((0, 1.5), (0.12, 2), (0.45, 1.5), (1, 0.7)),
        Force = Line((0, 0), (0.04, 1), (0.4, 0.8), (0.75, 0.4), (1, 0)),
        Mouth = Line((0, 0.6), (0.2, 1), (1, 0.3)),
        Roughness = 0.08,
        Breath = 0.28,
    });

    public Signal Dizzy(Dice dice) => Call(dice, Saying(Oh, Uh, 1.2) with
    {
        Hertz = Hertz * Line((0, 1.25), (1, 1)) * Sway(3.2, 0.16),
        Force = Line((0, 0), (0.08, 0.55), (0.75, 0.55), (1, 0)) * Sway(3.2, 0.64),
    });

    public Signal Joy(Dice dice)
    {
        var upbeat = Saying(Oo, Oh, 0.22) with
        {
            Hertz = Hertz * Glide((0, 1.3), (1, 1.6)),
            Force = Line((0, 0), (0.12, 0.9), (0.8, 0.7), (1, 0)),
        };
        var shout = Saying(Eh, Ah, 0.5) with
        {
            Hertz = Hertz * Glide((0, 1.9), (0.3, 2.45), (1, 1.7)),
            Force = Line((0, 0), (0.08, 1), (0.6, 0.8), (1, 0)),
            Mouth = 0.95,
        };
        return Call(dice, upbeat).Add(Call(dice, shout), 0, 0.24);
    }

    /// <summary>One voice of a crowd.</summary>
    public Signal Cheer(Dice dice)
    {
        var bend = Glide((0, dice.Between(0.8, 1.5)), (dice.Between(0.1, 0.5), dice.Between(1.1, 1.9)), (1, dice.Between(0.7, 1.5)));
        var cheer = Saying(dice.Pick([Eh, Ah]), Ah, dice.Between(0.7, 2)) with
        {
            Hertz = Hertz * 1.28 * dice.Vary(0.25) * bend,
            Force = Line((0, 0), (0.15, 0.9), (0.7, 0.8), (1, 0)),
            Mouth = 0.9,
            Roughness = 0.05,
            Breath = 0.3,
        };
        return Project(cheer.Sing(dice)).Fade(0.12, 0);
    }

    /// <summary>A few syllables of talk.</summary>
    public Signal Murmur(Dice dice)
    {
        double hertz = Hertz * 0.8 * dice.Vary(0.12), time = 0;
        var talk = new Signal();
        for (int syllables = 4 + dice.Index(4); syllables > 0; syllables--)
        {
            var syllable = Saying(dice.Pick(Vowels), dice.Pick(Vowels), dice.Between(0.12, 0.22)) with
            {
                Hertz = hertz * Glide((0, dice.Vary(0.2)), (1, dice.Vary(0.2))),
                Force = Line((0, 0), (0.25, 0.6), (0.7, 0.5), (1, 0)),
                Edge = 0.09,
            };
            talk.Add(syllable.Sing(dice), dice.Between(-4, 0), time);
            time += syllable.Seconds * dice.Between(0.9, 1.15);
        }
        return talk.Unit();
    }

    Throat Saying(double[] from, double[] to, double seconds) => new()
    {
        Seconds = seconds,
        Vowels = (Array.ConvertAll(from, hertz => hertz * Brightness), Array.ConvertAll(to, hertz => hertz * Brightness)),
        Edge = 0.012,
        Roughness = 0.018,
        Breath = 0.2,
        Drive = 1.1f,
    };

    static Signal Call(Dice dice, Throat throat)
    {
        // The air that rushes past the teeth; without it a voice sounds as through a blanket.
        var hiss = dice.Noise(throat.Seconds).High(3000).Low(9000).Shape(new(time => throat.Force[time / throat.Seconds]));
        return Project(throat.Sing(dice)).Blend(hiss, -24).Outdoors(dice, -22, 0.3, 0.6);
    }

    // A raised voice rings near 3 kHz.
    static Signal Project(Signal voice) => voice.High(160).Bell(2900, 9, 0.8);
}
