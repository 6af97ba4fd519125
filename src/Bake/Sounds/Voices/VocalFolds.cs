namespace Zelko.Bake;

/// <summary>The source of a voice: the air's speed through folds that open softly and slap shut, cycle by uneven cycle.</summary>
sealed class VocalFolds(Throat throat, Dice dice)
{
    // The shares of a cycle at which the flow is greatest and at which the folds meet.
    const float Widest = 0.42f;
    const float Shut = 0.62f;

    static readonly float SpeedAtShutting = Opening(Shut);

    readonly Contour drift = dice.Wander(9, 0.03);
    readonly Contour swell = dice.Wander(7, 0.28);
    readonly Contour breaks = dice.Wander(3 + 3.2 / Math.Max(0.3, throat.Seconds), 1);
    double phase, cycleLength = 1, cycleStrength = 1, dullNoise;
    int cycles;

    public Signal Blow()
    {
        var flow = new Signal(throat.Seconds);
        double step = 0, force = 0;
        for (int i = 0; i < flow.Length; i++)
        {
            if (i % Signal.ControlStep == 0)
            {
                double time = Signal.TimeOf(i), progress = time / throat.Seconds;
                (step, force) = (throat.Hertz[progress] * drift[time] / Signal.Rate, throat.Force[progress] * swell[time]);
            }

            phase += step / cycleLength;
            if (phase >= 1)
                BeginCycle(Signal.TimeOf(i), force);
            flow.Samples[i] = (float)((Speed(force) * cycleStrength + Breath()) * force);
        }
        return flow;
    }

    static float Opening(float phase) => 1.1f * MathF.Sin(MathF.PI * phase / Widest) * MathF.Exp(2.2f * (phase / Shut - 1));

    // The voice breaks in and out of its lower note, which is what makes it an animal's.
    void BeginCycle(double time, double force)
    {
        double broken = Math.Clamp((breaks[time] - 0.8) * 4, 0.25, 1.6);
        double rough = throat.Roughness * (0.4 + 1.2 * force * force) * (0.5 + 0.7 * broken);
        double stress = ++cycles % throat.Undertone.Every == 0 ? 1 : -0.55;
        phase -= 1;
        cycleLength = Math.Clamp(1 + rough * dice.Normal() / 2, 0.5, 2);
        cycleStrength = Math.Clamp(1 + 2.5 * rough * dice.Normal(), 0.1, 2.2) * (1 + stress * throat.Undertone.Depth * broken);
    }

    // The sudden return after the slap holds all the brightness.
    double Speed(double force) => phase < Shut
        ? Opening((float)phase)
        : SpeedAtShutting * Math.Exp((Shut - phase) / (throat.Edge * Math.Max(0.4, 1.5 - 0.8 * force)));

    double Breath()
    {
        double noise = dice.Signed();
        dullNoise += 0.35 * (noise - dullNoise);
        return (noise - dullNoise) * throat.Breath * (phase < Shut ? 4 : 1.2);
    }
}
