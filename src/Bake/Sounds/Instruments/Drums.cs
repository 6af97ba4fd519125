/*
 * Builds each stroke from up to three parts: a thump or chime for the skin or body, a short burst
 * for the touch of hand or stick, and shaped noise for rattle and metal. Force alters the tone of
 * GreatDrum, Tom, FieldDrum and Shaker; the others take it only to fit the delegate.
 */
using static Zelko.Bake.Contour;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>Plays one stroke, with a force from 0 to 1.</summary>
delegate Signal Drum(Dice dice, double force);

/// <summary>The percussion.</summary>
static class Drums
{
    /// <summary>
    /// Force opens the burst from 900 to 4500 hertz and lifts it from -12 to -7 dB, while thump and
    /// chime stay as they are.
    /// </summary>
    public static Signal GreatDrum(Dice dice, double force) => Thump(132, 61, 0.028, 0.19)
        .Add(Chime(98, (1.59, -3, 0.3), (2.14, -6, 0.2), (2.65, -9, 0.14)), -8)
        .Add(dice.Burst(0.012, 120, 900 + 3600 * force), -12 + 5 * force)
        .Drive(1.5f).Trim();

    public static Signal Tom(Dice dice, double force) => Thump(205, 112, 0.018, 0.1)
        .Add(Chime(170, (1.59, -3, 0.17), (2.3, -7, 0.1)), -8)
        .Add(dice.Burst(0.008, 250, 1500 + 4000 * force), -9)
        .Drive(1.3f).Trim();

    /// <summary>Tuned to the key note.</summary>
    public static Signal Kettledrum(Dice dice, double force) => Thump(74, 58, 0.05, 0.55)
        .Add(Chime(74, (1.5, -3, 1.6), (1.98, -5, 1.2), (2.44, -9, 0.7)), -6)
        .Add(dice.Burst(0.008, 100, 1200), -15)
        .Trim();

    public static Signal FieldDrum(Dice dice, double force) => Chime(205, (1, 0, 0.12), (1.7, -4, 0.08))
        .Layer(dice.Noise(0.22).High(1600).Shape(Hit(0.0006, 0.04 + 0.015 * force)), -2)
        .Drive(1.2f).Trim();

    public static Signal HandPalm(Dice dice, double force) => Thump(118, 78, 0.014, 0.095).Add(dice.Burst(0.005, 150, 1400), -12).Trim();

    public static Signal HandEdge(Dice dice, double force) => Chime(322 * dice.Vary(0.01), (1, 0, 0.16), (1.52, -7, 0.1), (2.24, -10, 0.07))
        .Add(dice.Burst(0.004, 500, 4200), -9)
        .Fade(0.0006, 0.04);

    public static Signal HandSlap(Dice dice, double force) =>
        dice.Burst(0.017, 900, 7500).Add(Chime(690, (1, 0, 0.07), (1.63, -3, 0.05)), -6);

    /// <summary>
    /// A harder shake peaks sooner, at 12 instead of 22 milliseconds.
    /// </summary>
    public static Signal Shaker(Dice dice, double force) => dice.Noise(0.09).High(5200).Shape(Swell(0.022 - 0.01 * force, 0.085));

    public static Signal WoodBlock(Dice dice, double force) => Chime(860, (1, 0, 0.06), (1.49, -6, 0.04), (2.9, -14, 0.02))
        .Add(dice.Burst(0.0015, 1500, 9000), -12)
        .Fade(0.0005, 0.02);

    /// <summary>
    /// No partial has ratio 1, so 412 hertz itself is not heard; the lowest is 412 * 7.1, about
    /// 2925.
    /// </summary>
    public static Signal Cymbal(Dice dice, double force) => dice.Noise(2.6).High(3600).Shape(Hit(0.002, 0.45)).Unit()
        .Add(Chime(412, (7.1, 0, 1), (9.3, -1, 1.2), (11.7, -2, 0.9), (14.9, -3, 0.8), (19.3, -5, 0.6)), -10)
        .Unit().Trim();

    /// <summary>
    /// The peak comes 1.8 seconds after the start, so a swell that must land on a beat has to begin
    /// that much earlier.
    /// </summary>
    public static Signal CymbalSwell(Dice dice, double force) =>
        dice.Noise(1.9).High(2600).Shape(Line((0, 0), (1.2, 0.25), (1.8, 1), (1.9, 0)));
}
