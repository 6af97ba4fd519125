using static Zelko.Bake.Contour;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>The small stuff of which many sounds have a layer: sparks, ice, earth, bubbles, wood.</summary>
static class Grit
{
    public static Signal Spark(this Dice dice) => dice.Burst(dice.Between(0.0006, 0.004), 900, 9000).Gain(dice.Between(-16, 0));

    public static Signal Crystal(this Dice dice) =>
        Chime(dice.Between(2600, 6200), (1, 0, dice.Between(0.05, 0.15)), (1.52, -5, 0.08), (2.37, -9, 0.05)).Gain(dice.Between(-10, 0));

    public static Signal Crumb(this Dice dice) =>
        dice.Burst(dice.Between(0.002, 0.012), 500, dice.Between(2500, 7000)).Gain(dice.Between(-18, 0));

    /// <summary>It rises in pitch as it shrinks.</summary>
    public static Signal Bubble(this Dice dice) =>
        Thump(dice.Between(110, 260), dice.Between(260, 720), 0.05, dice.Between(0.025, 0.06), 0.01);

    public static Signal Droplet(this Dice dice) =>
        Thump(dice.Between(300, 900), dice.Between(150, 400), 0.01, 0.012).Gain(dice.Between(-12, 0));

    public static Signal Plank(this Dice dice, double hertz) =>
        Chime(hertz, (1, 0, 0.13), (2.2, -3, 0.09), (3.7, -6, 0.06), (5.9, -10, 0.04)).Add(dice.Burst(0.008, 500, 6000), -3);

    /// <summary>Earth that was thrown up comes down.</summary>
    public static Signal FallingEarth(this Dice dice, double seconds) =>
        dice.Grains(seconds, 0.022, dice.Crumb).Shape(Swell(seconds / 6, seconds));

    /// <summary>Something cuts through the air, highest in the middle of its way.</summary>
    public static Signal Whoosh(this Dice dice, double seconds, double hertz)
    {
        Signal Rush(double from, double top, double to, double q, double sharpness) =>
            dice.Noise(seconds).Band(hertz * Glide((0, from), (seconds / 2, top), (seconds, to)), q).Shape(Arch(seconds, sharpness));

        return Rush(0.35, 1, 0.4, q: 1.7, sharpness: 2.5).Unit().Layer(Rush(0.9, 2.6, 1, q: 3, sharpness: 4), -9).Unit();
    }
}
