using Zelko.Content;
using static Zelko.Bake.Contour;

namespace Zelko.Bake;

/// <summary>The course of one kind of cry from 0 to 1, the same for all species. Its numbers are factors of the species' own.</summary>
/// <param name="ScreamDb">Added to the species' second voice; none leaves that out.</param>
/// <param name="TornDb">The overdriven upper part, which is all that small loudspeakers keep of a giant.</param>
/// <param name="Barks">The share of the species' barks into which this cry breaks.</param>
sealed record CryShape(
    double Length, Contour Pitch, Contour Force, Contour Mouth,
    double Roughness, double Growl, double Breath, double? ScreamDb, double ChestDb, double TornDb, double Barks)
{
    public static readonly Dictionary<CryKind, CryShape> All = new()
    {
        [CryKind.Roar] = new(1,
            Glide((0, 0.72), (0.12, 1.05), (0.34, 1.45), (0.62, 1.35), (0.85, 0.95), (1, 0.62)),
            Line((0, 0), (0.025, 0.75), (0.07, 0.6), (0.17, 1), (0.62, 0.95), (0.84, 0.5), (1, 0)),
            Line((0, 0.15), (0.2, 0.95), (0.65, 1), (0.9, 0.45), (1, 0.2)),
            Roughness: 1, Growl: 0.8, Breath: 1, ScreamDb: 0, ChestDb: 0, TornDb: -5, Barks: 1),
        [CryKind.Growl] = new(0.6,
            Glide((0, 0.58), (0.4, 0.66), (0.8, 0.6), (1, 0.5)),
            Line((0, 0), (0.15, 0.45), (0.55, 0.6), (0.85, 0.4), (1, 0)),
            Line((0, 0.05), (0.5, 0.28), (1, 0.08)),
            Roughness: 1.2, Growl: 1.5, Breath: 0.9, ScreamDb: null, ChestDb: -11, TornDb: 3, Barks: 0.5),
        [CryKind.Attack] = new(0.42,
            Glide((0, 0.85), (0.3, 1.5), (0.6, 1.55), (1, 0.95)),
            Line((0, 0), (0.1, 0.7), (0.35, 1), (0.7, 0.85), (1, 0)),
            Line((0, 0.2), (0.35, 1), (0.75, 1), (1, 0.1)),
            Roughness: 1.1, Growl: 1, Breath: 1, ScreamDb: 2, ChestDb: 0, TornDb: -3, Barks: 0.5),
        [CryKind.Hurt] = new(0.34,
            Glide((0, 1.15), (0.2, 1.75), (0.6, 1.4), (1, 0.9)),
            Line((0, 0), (0.05, 1), (0.5, 0.8), (1, 0)),
            Line((0, 0.4), (0.2, 1), (0.7, 0.7), (1, 0.25)),
            Roughness: 1.3, Growl: 0.4, Breath: 1.1, ScreamDb: 3, ChestDb: 0, TornDb: -3, Barks: 0),
        [CryKind.Death] = new(1.15,
            Glide((0, 1.25), (0.1, 1.6), (0.35, 1.15), (0.7, 0.62), (1, 0.4)),
            Line((0, 0), (0.04, 1), (0.35, 0.8), (0.7, 0.45), (0.9, 0.2), (1, 0)),
            Line((0, 0.5), (0.12, 1), (0.5, 0.6), (1, 0.15)),
            Roughness: 1.5, Growl: 1, Breath: 1.5, ScreamDb: 0, ChestDb: 0, TornDb: -5, Barks: 0),
    };
}
