namespace Zelko.Bake;

/// <summary>The loop of a place in two channels: air that never stops, and things that happen here and there.</summary>
sealed class Soundscape
{
    const double Fold = 1.5;

    /// <summary>How much earlier the nearer ear hears what comes from one side.</summary>
    const double EarSeconds = 0.0006;

    readonly Dice dice;
    readonly double seconds;

    /// <summary>Each channel makes its own air, from noise of the length that it is given and from the gusts that both share.</summary>
    public Soundscape(Dice dice, double seconds, double airDb, Func<Func<Signal>, Contour, Signal> air)
    {
        (this.dice, this.seconds) = (dice, seconds);
        var gusts = dice.Wander(0.45, 0.7);
        Signal Channel() => air(() => dice.Noise(seconds + Fold), gusts * dice.Wander(0.6, 0.25)).FoldToLoop(Fold).Unit().Gain(airDb);
        Channels = [Channel(), Channel()];
    }

    public Signal[] Channels { get; }

    /// <summary>Lets something happen about once in each gap, anywhere between the sides.</summary>
    public Soundscape Every(double gap, double softestDb, double loudestDb, Func<Signal> happening)
    {
        for (double time = dice.Share() * gap; time < seconds; time += gap * dice.Between(0.45, 1.6))
        {
            var (sound, pan, db) = (happening(), dice.Between(0.1, 0.9), dice.Between(softestDb, loudestDb));
            Channels[0].AddRound(sound, db + Signal.Decibels(1 - pan), time);
            Channels[1].AddRound(sound, db + Signal.Decibels(pan), time + (1 - 2 * pan) * EarSeconds);
        }
        return this;
    }
}
