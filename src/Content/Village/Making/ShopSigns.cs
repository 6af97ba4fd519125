/*
 * Draws hanging shop signs. An emblem set is a list of flat outlines in board units, where 1 is
 * the board's radius; Sign scales them, hangs the board from its arm and stacks the outlines
 * before it in list order. Shapes that should cover others must therefore come later in their
 * array.
 */
using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>The boards that tell what a house is for.</summary>
static class ShopSigns
{
    /// <summary>A raised shape on a board of radius 1. Its outline runs against the clock.</summary>
    public sealed record Emblem(Paint Paint, params (float X, float Y)[] Outline);

    public static readonly Emblem[] Mug =
    [
        new(Ivory, (0.2f, -0.3f), (0.62f, -0.2f), (0.66f, 0.2f), (0.2f, 0.26f)),
        new(Brass, (-0.5f, -0.55f), (0.25f, -0.55f), (0.3f, 0.35f), (-0.55f, 0.35f)),
        new(0xffffff, (-0.62f, 0.3f), (0.38f, 0.3f), (0.3f, 0.58f), (-0.1f, 0.68f), (-0.5f, 0.56f)),
    ];

    public static readonly Emblem[] Anvil =
    [
        new(0xb8c0cc, (-0.35f, -0.5f), (0.5f, -0.5f), (0.22f, -0.2f), (0.32f, 0.1f), (-0.12f, 0.1f), (-0.05f, -0.2f)),
        new(0xd8e0ec, (-0.75f, 0.25f), (-0.2f, 0.05f), (0.58f, 0.05f), (0.58f, 0.33f), (-0.3f, 0.33f)),
        new(FireLight.Glowing, (-0.1f, 0.4f), (0.3f, 0.4f), (0.16f, 0.72f), (0.02f, 0.58f)),
    ];

    /// <summary>
    /// Ten points a tenth of a turn apart, at 0.72 and 0.32 in turn, make five spikes. Plan.Around
    /// works on the ground, so its Z is read as the board's Y.
    /// </summary>
    public static readonly Emblem[] Star =
    [
        new(Paint.Glow(0x58c0e8), [.. Enumerable.Range(0, 10)
            .Select(point => Plan.Around(MathF.PI / 2 + point * MathF.Tau / 10, point % 2 == 0 ? 0.72f : 0.32f))
            .Select(point => (point.X, point.Z))]),
    ];

    public static readonly Emblem[] Chest =
    [
        new(0xc88a48, (-0.6f, -0.5f), (0.6f, -0.5f), (0.6f, 0.05f), (-0.6f, 0.05f)),
        new(0xe0a050, (-0.64f, 0.1f), (0.64f, 0.1f), (0.5f, 0.5f), (-0.5f, 0.5f)),
        new(0xffe080, (-0.14f, -0.12f), (0.14f, -0.12f), (0.14f, 0.24f), (-0.14f, 0.24f)),
    ];

    public static readonly Emblem[] Eye =
    [
        new(0xe0b0ff, (-0.7f, 0), (-0.3f, -0.34f), (0.3f, -0.34f), (0.7f, 0), (0.3f, 0.34f), (-0.3f, 0.34f)),
        new(Soot, (-0.12f, 0), (0, -0.3f), (0.12f, 0), (0, 0.3f)),
    ];

    public static readonly Emblem[] Tent =
    [
        new(Ivory, (-0.72f, -0.45f), (0.72f, -0.45f), (0, 0.62f)),
        new(0x5a2a20, (-0.2f, -0.45f), (0.2f, -0.45f), (0, 0.15f)),
    ];

    const float Radius = 0.4f;

    /// <summary>
    /// Runs against the clock, as the emblems' outlines do, and is scaled by Radius in the same
    /// way.
    /// </summary>
    static readonly (float, float)[] Board =
        [(-0.86f, 0.78f), (-1, 0.05f), (-0.82f, -0.7f), (0, -1), (0.8f, -0.72f), (1, 0.1f), (0.88f, 0.82f)];

    /// <summary>Hangs a board from an iron arm, which reaches so far to the right of a point.</summary>
    public static void Sign(this Sculpture model, Vector3 root, float arm, Paint board, Emblem[] emblems)
    {
        // CopySign lets the arm point either way and keeps the board's outer edge about level with
        // its end: an arm of 1 puts the center at 0.6, an arm of -1 at -0.6.
        var center = root + new Vector3(arm - MathF.CopySign(Radius, arm), -Radius * 1.15f, 0);
        var (right, up) = (Vector3.UnitX * Radius, Vector3.UnitY * Radius);
        model.Beam(root, root + Vector3.UnitX * arm, 0.025f, Soot);
        // The cords start inside the board's outline, below its upper edge, and rise straight to
        // the arm's height, so no gap shows.
        foreach (var hook in new[] { center - right * 0.6f, center + right * 0.6f })
            model.Cord(hook + up * 0.7f, hook with { Y = root.Y }, Soot);

        model.Plate(center, right, up, 0.04f, Board, board, Brass, heartShare: 0.84f);
        foreach (var (layer, emblem) in emblems.Index())
        {
            // Each layer lies 0.014 before the last, at 0.05, 0.064, 0.078 and so on, which keeps
            // overlapping shapes from sharing a plane.
            var origin = center + Vector3.UnitZ * (0.05f + 0.014f * layer);
            model.Plate(origin, right, up, 0.01f, emblem.Outline, emblem.Paint, emblem.Paint * 0.85f, heartShare: 0.85f);
        }
    }
}
