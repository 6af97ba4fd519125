using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>Beams, logs, roofs and cloth. Nothing is quite straight: crookedness is the charm.</summary>
static class Carpentry
{
    /// <summary>The sway from which on a corner waves as cloth does.</summary>
    const float ClothSway = 0.505f;

    /// <summary>A squared timber between two points, so much thick to each side and up and down.</summary>
    public static void Beam(this Sculpture model, Vector3 from, Vector3 to, float halfWidth, Paint paint, float? halfHeight = null)
    {
        var (side, up) = Shaping.Frame((to - from).Unit());
        var turn = Maths.Look(Vector3.Cross(side, up), up);
        var half = new Vector3(halfWidth, halfHeight ?? halfWidth, Vector3.Distance(from, to) / 2);
        model.Box((from + to) / 2, half, paint.Speckled(from + to, 0.12f), turn);
    }

    /// <summary>Beams along a curve.</summary>
    public static void Rail(this Sculpture model, Func<float, Vector3> curve, int pieces, float halfWidth, float halfHeight, Paint paint)
    {
        for (float piece = 0; piece < pieces; piece++)
            model.Beam(curve(piece / pieces), curve((piece + 1) / pieces), halfWidth, paint, halfHeight);
    }

    /// <summary>A round, slightly bent post.</summary>
    public static void Log(this Sculpture model, Vector3 from, Vector3 to, float radius, Paint paint, int sides = 6)
    {
        var bend = (from + to) / 2 + Plan.Around(Shaping.Hash(from) * MathF.Tau, Vector3.Distance(from, to) * 0.015f);
        model.Tube([from, bend, to], [radius, radius * 0.93f, radius * 0.86f], sides, [paint * 0.85f, paint, paint * 1.08f]);
    }

    /// <summary>An upright log with a sharpened top.</summary>
    public static void Post(this Sculpture model, Vector3 foot, float height, float radius, Paint paint, int sides = 6)
    {
        Vector3[] points = [foot - Vector3.UnitY * 0.2f, foot + Vector3.UnitY * height, foot + Vector3.UnitY * (height + radius * 2.2f)];
        model.Tube(points, [radius, radius * 0.84f, 0], sides, [paint, paint.Speckled(foot, 0.2f), PaleWood], caps: false);
    }

    public static void Cord(this Sculpture model, Vector3 from, Vector3 to, Paint paint, float radius = 0.012f) =>
        model.Tube([from, to], [radius, radius], 3, [paint], caps: false);

    /// <summary>Three legs from a circle on the ground to a smaller one above it.</summary>
    public static void Tripod(this Sculpture model, Vector3 foot, float spread, float height, float topSpread, Paint paint)
    {
        foreach (var outward in Outlines.Round(Vector3.Zero, 1, 3, 0.5f))
            model.Beam(foot + outward * spread, foot + outward * topSpread + Vector3.UnitY * height, 0.04f, paint);
    }

    /// <summary>A roof with its ridge along x, which sags in the middle, and gables a little inside its ends.</summary>
    /// <param name="size">Half its width, its rise and half its depth.</param>
    public static void Roof(this Sculpture model, float eaves, Vector3 size, (int Columns, int Rows) shingles, Paint paint, Paint gable)
    {
        const float Sag = 0.24f, Overhang = 0.45f;

        Vector3 Front(float s, float t)
        {
            float x = s * 2 - 1;
            float y = eaves + size.Y * t * (0.8f + 0.2f * t) + Sag * (x * x - 0.6f) * (0.3f + 0.7f * t);
            return new(x * size.X * (1 + 0.05f * t), y, size.Z * (1 - t));
        }

        Vector3 Back(float s, float t) => Front(1 - s, t) * new Vector3(1, 1, -1);
        Vector3 Gable(float s, float t) => Vector3.Lerp(Front(0.95f, t), Back(0.05f, t), s) with { X = size.X - Overhang };

        model.Shingles(Front, shingles.Columns, shingles.Rows, new(paint * 0.86f, paint * 1.1f));
        model.Fields((s, t) => Front(1 - s, t) - Vector3.UnitY * 0.07f, 4, 2, DarkWood * 0.8f);
        model.TwoSided(() => model.Fields(Back, 4, 2, DarkWood));
        model.Rail(s => Front(s, 1) + Vector3.UnitY * 0.05f, 6, 0.1f, 0.07f, paint * 0.7f);
        model.BothSides(() =>
        {
            model.Rail(t => Front(1, t), 4, 0.05f, 0.11f, DarkWood);
            model.TwoSided(() => model.Fields(Gable, 1, 4, gable));
        });
    }

    /// <summary>The timbers of a framed wall: sill, plate and the posts between so many bays.</summary>
    public static void Timbers(this Sculpture model, Patch wall, int bays)
    {
        const float Half = 0.085f;

        model.Beam(wall(0, 0), wall(1, 0), Half, Wood);
        model.Beam(wall(0, 1), wall(1, 1), Half, Wood);
        foreach (float s in Shaping.Steps(0, 1, bays + 1))
            model.Beam(wall(s, 0), wall(s, 1), Half * 0.9f, Wood);
    }

    /// <summary>Lets what <paramref name="build"/> adds wave as cloth or flame, each corner as much as its place says (0 to 1).</summary>
    public static void Waving(this Sculpture model, Func<Vector3, float> waveAt, Action build) =>
        model.Swaying(point => float.Lerp(ClothSway, 1, Maths.Clamp01(waveAt(point))), build);

    /// <summary>A cloth that hangs from a point and faces the front, painted by column and by row from below.</summary>
    public static void Cloth(this Sculpture model, Vector3 top, Vector2 size, int columns, int rows, Func<int, int, Paint> paintAt) =>
        model.Waving(point => 0.5f * (top.Y - point.Y) / size.Y, () => model.TwoSided(() =>
            model.Fields((s, t) => top + new Vector3((s - 0.5f) * size.X, (t - 1) * size.Y, 0), columns, rows, paintAt)));

    /// <summary>A pennant that flies to the right of a point.</summary>
    public static void Flag(this Sculpture model, Vector3 top, Paint paint) => model.Waving(point => point.X - top.X, () =>
        model.TwoSided(() => model.Fields((s, t) => top + new Vector3(s * 0.8f, (t - 0.5f) * 0.4f * (1 - s) - 0.2f, 0), 4, 1, paint)));

    /// <summary>A flat round that faces the front.</summary>
    public static void Disc(this Sculpture model, Vector3 center, float radius, Paint paint, int sides = 10) => model.Fan(
        Sculpture.Circle(center, Vector3.UnitX * radius, Vector3.UnitY * radius, sides), center, side => paint * (1 - side % 2 * 0.08f));

    /// <summary>A tusk along a curve that is drawn toward a bend.</summary>
    public static void Tusk(this Sculpture model, Vector3 foot, Vector3 bend, Vector3 tip, float radius) => model.Tube(
        [.. Shaping.Steps(0, 1, 6).Select(share => Shaping.Arc(foot, bend, tip, share))],
        [.. Shaping.Steps(0, 1, 6).Select(share => radius * (1 - share * share * share))],
        7,
        [0xc8a070, 0xd8b888, Ivory * 0.95f, Ivory, Ivory * 1.04f, Horny.Tip],
        caps: false);
}
