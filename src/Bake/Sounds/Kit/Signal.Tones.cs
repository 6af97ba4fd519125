namespace Zelko.Bake;

// Oscillators.
sealed partial class Signal
{
    public static Signal Sine(double seconds, Contour hertz) => Oscillate(seconds, hertz, 0, (phase, _) => Math.Sin(phase * Math.Tau));

    public static Signal Saw(double seconds, Contour hertz, double phase = 0) => Oscillate(seconds, hertz, phase, RoundedSaw);

    static Signal Oscillate(double seconds, Contour hertz, double phase, Func<double, double, double> form)
    {
        var tone = new Signal(seconds);
        for (int start = 0; start < tone.Length; start += ControlStep)
        {
            double step = hertz[TimeOf(start)] / Rate;
            foreach (ref float sample in tone.Block(start))
            {
                sample = (float)form(phase, step);
                phase += step;
                if (phase >= 1)
                    phase -= 1;
            }
        }
        return tone;
    }

    // A sharp jump would fold its highest overtones back as false tones.
    static double RoundedSaw(double phase, double step)
    {
        double saw = 2 * phase - 1;
        if (phase < step)
            return saw + Math.Pow(phase / step - 1, 2);
        return phase > 1 - step ? saw - Math.Pow((phase - 1) / step + 1, 2) : saw;
    }
}
