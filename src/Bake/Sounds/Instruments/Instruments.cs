/*
 * Renders single notes, either struck and plucked ones that die away by themselves or bowed, blown
 * and sung ones that follow the held time. The sustained ones stack sawtooth or sine waves,
 * slightly detuned or swaying, filter them and shape them with a line that reaches 0 at a computed
 * end after the held time. Horn and Trombone differ only in the numbers they give to Brass.
 * Signal's methods change the signal they are called on, which is why some results here are
 * dropped.
 */
using static Zelko.Bake.Contour;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>Plays one note that is held for so many seconds, with a force from 0 to 1.</summary>
delegate Signal Instrument(Dice dice, double hertz, double seconds, double force);

/// <summary>The tuned instruments.</summary>
static class Instruments
{
    /// <summary>
    /// Notes below this length get a quick stroke, since the slow rise and long release would smear
    /// them together.
    /// </summary>
    const double ShortBow = 0.35;

    static readonly (double Hertz, double Db, double Q)[] ChoirVowel = [(640, 0, 6), (1080, -4, 9), (2600, -13, 10), (350, -6, 3)];

    /// <summary>
    /// The held time is not used: the note rings out. Higher notes die sooner, the first partial
    /// falling in 1.5 seconds at 330 hertz and about 1.18 at 660. The chime at 185 is the same for
    /// each note.
    /// </summary>
    public static Signal Kalimba(Dice dice, double hertz, double seconds, double force) =>
        Chime(hertz, (1, 0, 1.5 * Math.Pow(330 / hertz, 0.35)), (2, -26, 0.6), (5.42, -17 + 8 * force, 0.22), (8.9, -26 + 8 * force, 0.08))
            .Add(Chime(185, (1, 0, 0.05)), -22)
            .Add(dice.Burst(0.0025, 800, 5000), -24 + 6 * force)
            .Fade(0.0015, 0.05);

    public static Signal Marimba(Dice dice, double hertz, double seconds, double force)
    {
        // 1 at 220 hertz and 0.5 at 440, where the first partial falls in 0.85 seconds instead of
        // 1.25.
        double size = 220 / hertz;
        return Chime(hertz,
                (1, 0, 1.25 * Math.Pow(size, 0.55)), (3.99, -16 + 8 * force, 0.26 * Math.Pow(size, 0.4)), (9.7, -26 + 10 * force, 0.07))
            .Add(dice.Burst(0.003, 250, 1800 + 2500 * force), -17)
            .Fade(0.0012, 0.05);
    }

    public static Signal Bell(Dice dice, double hertz, double seconds, double force) =>
        Chime(hertz, (1, 0, 2.1), (2.76, -7, 1.2), (5.4, -12, 0.7), (8.93, -18, 0.3)).Fade(0.001, 0.1);

    /// <summary>
    /// The string is made 0.25 seconds longer than the note, up to 1.6, so the damping line, done
    /// after 0.18, usually ends before the string does.
    /// </summary>
    public static Signal Bass(Dice dice, double hertz, double seconds, double force) => dice
        .Twang(hertz, Math.Min(1.6, seconds + 0.25), secondsToSilence: hertz < 130 ? 2.6 : 1.1, brightness: 0.32 + 0.3 * force, pluck: 0.21)
        .Low(1000 + 2400 * force).Unit().Fade(0, 0.1)
        .Add(Thump(hertz * 1.01, hertz, 0.01, 0.12), -7)
        .Shape(Line((seconds, 1), (seconds + 0.18, 0)))
        .Fade(0.002, 0.03);

    /// <summary>Five players, a little apart in tuning and vibrato.</summary>
    public static Signal Strings(Dice dice, double hertz, double seconds, double force)
    {
        var (rise, held, end) = seconds < ShortBow ? (0.018, 0.75, seconds + 0.09) : (0.11 - 0.05 * force, 0.9, seconds + 0.28);
        var section = dice.Noise(end).Band(2200, 0.7).Gain(-27);
        for (int player = -2; player <= 2; player++)
        {
            // In cents, 1200 to the octave: the players sit 5.5 apart and stray by up to 2, so the
            // outer ones lie at most 13 from the note.
            double tuning = Math.Pow(2, (player * 5.5 + dice.Signed() * 2) / 1200);
            var vibrato = Sway(dice.Between(4.9, 6.1), Line((0, 0), (0.5, 0.0045)), dice.Share());
            section.Add(Signal.Saw(end, hertz * tuning * dice.Wander(3, 0.0015) * vibrato, dice.Share()), -8);
        }

        // Line needs its times in rising order. For a note of 0.02 seconds Math.Max moves the
        // third point to 0.028, past the rise and before the end at 0.11.
        return section
            .Low(Line((0, 500 + 900 * force), (rise * 2, 1300 + 2600 * force), (end, 900 + 1200 * force)))
            .Bell(290, 3, 1.5).Bell(480, 2, 2).Bell(1300, -3).High(hertz * 0.7)
            .Shape(Line((0, 0), (rise, 1), (Math.Max(rise + 0.01, seconds), held), (end, 0)));
    }

    public static Signal Horn(Dice dice, double hertz, double seconds, double force) =>
        new Brass(Players: 2, BodyHertz: 420, Brightness: 2.6, Rise: 0.055).Blow(dice, hertz, seconds, force);

    public static Signal Trombone(Dice dice, double hertz, double seconds, double force) =>
        new Brass(Players: 3, BodyHertz: 520, Brightness: 5, Rise: 0.035).Blow(dice, hertz, seconds, force);

    public static Signal Flute(Dice dice, double hertz, double seconds, double force)
    {
        double end = seconds + 0.1, phase = dice.Share();
        var breath = Line((0, 0), (0.045, 1), (Math.Max(0.06, seconds), 0.85), (end, 0));
        // Vibrato sets in after 0.23 seconds, so shorter notes have none while they are held.
        var vibrato = Line((0.23, 0), (0.68, 1));
        var pitch = hertz * dice.Wander(4, 0.0018) * Scoop(0.012, 0.02) * Sway(5, vibrato * 0.005, phase);
        var air = dice.Noise(end).Band(hertz * 1.02, 9).Unit().Gain(-21).Layer(dice.Noise(end).Band(hertz * 3.1), -32);
        var tongue = dice.Noise(0.07).Band(hertz * 2, 1.2).Shape(Hit(0.008, 0.014));
        // Loudness sways with the pitch's rate and phase plus a fifth of a turn, so it peaks 40
        // milliseconds ahead. The tongue is layered on after the breath, whose slow rise would
        // otherwise swallow it.
        return Signal.Sine(end, pitch)
            .Add(Signal.Sine(end, pitch * 2), -17 + 7 * force)
            .Add(Signal.Sine(end, pitch * 3), -20 + 6 * force)
            .Add(Signal.Sine(end, pitch * 4), -34)
            .Shape(Sway(5, vibrato * 0.07, phase + 0.2))
            .Add(air).Shape(breath)
            .Layer(tongue, -19);
    }

    public static Signal Choir(Dice dice, double hertz, double seconds, double force)
    {
        double end = seconds + 0.35;
        var singers = new Signal(end);
        for (int singer = 0; singer < 6; singer++)
            singers.Add(Signal.Saw(end, hertz * dice.Vary(0.006) * Sway(dice.Between(4.6, 5.8), 0.007, dice.Share()), dice.Share()));
        // Filters the mix in place.
        singers.Low(3200);

        var sung = new Signal(end);
        // Each formant needs a fresh copy, as Band would otherwise narrow the mix for the next
        // one. The formants stay put whatever the note, which keeps the vowel.
        foreach (var formant in ChoirVowel)
            sung.Add(singers.Copy().Band(formant.Hertz, formant.Q), formant.Db);
        return sung.Shape(Line((0, 0), (0.16, 1), (Math.Max(0.2, seconds), 0.9), (end, 0)));
    }

    /// <summary>A blown note begins a little flat.</summary>
    static Contour Scoop(double depth, double seconds) => new(time => 1 - depth * Math.Exp(-time / seconds));

    /// <summary>A section of brass players in unison.</summary>
    sealed record Brass(int Players, double BodyHertz, double Brightness, double Rise)
    {
        public Signal Blow(Dice dice, double hertz, double seconds, double force)
        {
            double end = seconds + 0.16;
            var section = new Signal(end);
            for (int player = 0; player < Players; player++)
            {
                // The two players of a horn sit 0.11 percent below and above the note, give or
                // take 0.08.
                double tuning = 1 + (player - 0.5) * 0.0022 + dice.Signed() * 0.0008;
                var vibrato = Sway(5.1, Line((0.3, 0), (0.8, 0.0035)), dice.Share());
                section.Add(Signal.Saw(end, hertz * tuning * Scoop(0.018, 0.028) * vibrato, dice.Share()));
            }

            // Louder is brighter: both filters open with the breath.
            var breath = Line((0, 0), (Rise, 1), (Rise + 0.09, 0.82), (Math.Max(Rise + 0.1, seconds), 0.78), (end, 0));
            // For a horn at full force the first cut-off goes from 1 to 1 + 2.6 * 2 = 6.2 times
            // the note at the top of the breath; at half force it reaches only 2.95.
            return section
                .Low(new(time => hertz * (1 + Brightness * force * (1 + force) * breath[time])))
                .Low(new(time => hertz * (1.5 + 2 * Brightness * force * breath[time])))
                .Bell(BodyHertz, 4, 1.4).High(hertz * 0.6).Shape(breath).Unit()
                .Layer(dice.Noise(0.06).Band(hertz * 3).Shape(Hit(0.01, 0.012)), -25);
        }
    }
}
