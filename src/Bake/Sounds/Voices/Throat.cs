namespace Zelko.Bake;

/// <summary>One cry of an animal or a human: folds that open and close, breath between them, and a tube whose mouth opens.</summary>
/// <remarks>The contours run over 0 to 1 of the cry.</remarks>
sealed record Throat
{
    const double SpeedOfSound = 350;
    const double HighestFormant = 6500;

    public double Seconds { get; init; }

    public Contour Hertz { get; init; }

    /// <summary>From 0 to 1: loudness, brightness and roughness at once.</summary>
    public Contour Force { get; init; }

    /// <summary>From 0, shut, to 1, wide open.</summary>
    public Contour Mouth { get; init; } = 0.5;

    /// <summary>The metres from the folds to the lips.</summary>
    public double Tract { get; init; }

    /// <summary>A human's formants at the start and at the end, in place of the plain tube's.</summary>
    public (double[] From, double[] To)? Vowels { get; init; }

    /// <summary>The share of a cycle that the folds take to close: small is bright.</summary>
    public double Edge { get; init; }

    /// <summary>How much length and strength change by chance from cycle to cycle.</summary>
    public double Roughness { get; init; }

    /// <summary>Every so many cycles one is stronger, which gives a note below the note.</summary>
    public (double Depth, int Every) Undertone { get; init; } = (0, 2);

    /// <summary>The slow flutter of the upper throat.</summary>
    public (double Depth, double Hertz) Growl { get; init; }

    public double Breath { get; init; }

    /// <summary>The depth of short random dips, as of bubbles.</summary>
    public double Wetness { get; init; }

    public float Drive { get; init; }

    public Signal Sing(Dice dice)
    {
        var cry = new VocalFolds(this, dice).Blow().Shape(Flutter(dice));
        foreach (var (hertz, width) in Formants(dice))
            Resonate(cry, hertz, width);
        Radiate(cry);
        return cry.High(Math.Clamp(Hertz[1] / 2, 28, 200)).Drive(Drive).Fade(0.004, Math.Min(0.06, Seconds / 5));
    }

    // It counts its own phase, so it must be asked step by step, as an envelope is.
    Contour Flutter(Dice dice)
    {
        var (rate, bubbles) = (dice.Wander(5, 0.22), dice.Wander(34, 1));
        double phase = dice.Share();
        return new(time =>
        {
            phase += Signal.TimeOf(Signal.ControlStep) * Growl.Hertz * rate[time];
            double flutter = Growl.Depth * Math.Pow(0.5 + 0.5 * Math.Cos(phase * Math.Tau), 1.5);
            return (1 - flutter) * (1 - Wetness * Math.Clamp(bubbles[time] - 1, 0, 1));
        });
    }

    /// <summary>Each resonance, with its width in hertz as a constant and a share of its frequency.</summary>
    IEnumerable<(Contour Hertz, (double Least, double Share) Width)> Formants(Dice dice)
    {
        if (Vowels is var (from, to))
            return from.Zip(to, (first, last) => (Contour.Line((0, first), (0.7, last)), (60.0, 0.05)));

        // A tube that is shut at one end; an opening mouth lifts its lowest resonances most.
        double lowest = SpeedOfSound / (4 * Tract);
        return Enumerable.Range(0, Math.Clamp((int)(HighestFormant / (2 * lowest)), 4, 16)).Select(order =>
        {
            double hertz = (2 * order + 1) * lowest * dice.Vary(0.06);
            var (shut, open) = order switch { 0 => (0.65, 1.4), 1 => (0.8, 1.2), _ => (0.92, 1.08) };
            return (new Contour(progress => hertz * double.Lerp(shut, open, Mouth[progress])), (35.0, 0.1));
        });
    }

    static void Resonate(Signal cry, Contour hertz, (double Least, double Share) width)
    {
        const int TuningStep = 2 * Signal.ControlStep;
        double last = 0, beforeLast = 0, pull = 0, loss = 0;
        for (int i = 0; i < cry.Length; i++)
        {
            if (i % TuningStep == 0)
            {
                double center = hertz[(double)i / cry.Length];
                double radius = Math.Exp(-Math.PI * (width.Least + width.Share * center) / Signal.Rate);
                (pull, loss) = (2 * radius * Math.Cos(Math.Tau * center / Signal.Rate), radius * radius);
            }

            (beforeLast, last) = (last, (1 - pull + loss) * cry.Samples[i] + pull * last - loss * beforeLast);
            cry.Samples[i] = (float)last;
        }
    }

    // The lips let high notes out better than low ones, and the more the wider they are.
    void Radiate(Signal cry)
    {
        var lips = cry.Copy();
        for (int i = 1; i < cry.Length; i++)
            lips.Samples[i] -= 0.92f * cry.Samples[i - 1];
        cry.Gain(-26).Add(lips.Shape(new(time => 0.35 + 0.65 * Mouth[time / Seconds])));
    }
}
