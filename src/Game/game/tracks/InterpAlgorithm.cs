namespace Zelko;

/// <summary>How a track runs through the points of its path.</summary>
public enum InterpType
{
    Linear,
    Cubic,
}

/// <summary>Finds the point at a share of the way along control points, as <see cref="PathMaker"/> builds them.</summary>
public static class InterpAlgorithm
{
    public static Vector3 Interp(InterpType type, ReadOnlySpan<Vector3> points, float t) => type switch
    {
        InterpType.Cubic => Interp_Cubic(points, t),
        InterpType.Linear => Interp_Linear(points, t),
        _ => Vector3.Zero,
    };

    /// <summary>A uniform Catmull-Rom spline through the points.</summary>
    public static Vector3 Interp_Cubic(ReadOnlySpan<Vector3> points, float t)
    {
        var (first, u) = FindSection(points, t);
        var (a, b, c, d) = (points[first], points[first + 1], points[first + 2], points[first + 3]);
        return 0.5f * ((-a + 3 * b - 3 * c + d) * (u * u * u) + (2 * a - 5 * b + 4 * c - d) * (u * u) + (c - a) * u + 2 * b);
    }

    public static Vector3 Interp_Linear(ReadOnlySpan<Vector3> points, float t)
    {
        var (first, u) = FindSection(points, t);
        return points[first + 1] + (points[first + 2] - points[first + 1]) * u;
    }

    // Curves that overshoot ask for points before 0 and beyond 1: the outer sections are extended for them.
    static (int First, float Share) FindSection(ReadOnlySpan<Vector3> points, float t)
    {
        int sections = points.Length - 3;
        int first = Math.Clamp((int)MathF.Floor(t * sections), 0, sections - 1);
        return (first, t * sections - first);
    }
}
