namespace Zelko.Bake;

/// <summary>A few notes in the scale of the village's music, so that they never jar with it.</summary>
static class Jingle
{
    const double Force = 0.8;

    public static double Hertz(int step, int octave) => MusicalScale.Hertz(MusicalScale.Mixolydian.Key(step, octave));

    /// <summary>The steps one after another, a gap apart; the last is the loudest, and is held.</summary>
    public static Signal Tune(Dice dice, Instrument instrument, double gap, int octave, params int[] steps)
    {
        var tune = new Signal();
        foreach (var (order, step) in steps.Index())
        {
            var (db, seconds) = order == steps.Length - 1 ? (0, gap * 2.5) : (-3, gap * 1.1);
            tune.Layer(instrument(dice, Hertz(step, octave), seconds, Force), db, order * gap);
        }
        return tune.Unit();
    }
}
