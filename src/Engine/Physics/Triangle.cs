using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelko.Engine;

/// <summary>A triangle in the world; its front is where the corners run clockwise.</summary>
readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C) : ISupportMappable, IObstacle
{
    // Without some tolerance a ray aimed exactly at an edge slips between two neighbours.
    const float EdgeTolerance = 1e-5f;

    public Vector3 Normal => Vector3.Normalize(Cross);

    public Extent Extent => new(Vector3.MinNative(A, Vector3.MinNative(B, C)), Vector3.MaxNative(A, Vector3.MaxNative(B, C)));

    /// <summary>Along the normal, and twice the area long.</summary>
    public Vector3 Cross => Vector3.Cross(B - A, C - A);

    public void SupportMap(in JVector direction, out JVector result)
    {
        var (a, b, c) = (Vector3.Dot(A, direction), Vector3.Dot(B, direction), Vector3.Dot(C, direction));
        result = a >= b && a >= c ? A : b >= c ? B : C;
    }

    public void GetCenter(out JVector point) => point = (A + B + C) / 3;

    /// <summary>The distance at which a ray meets the front; infinity when it does not.</summary>
    public float Cast(Vector3 origin, Vector3 direction)
    {
        var (toB, toC, toOrigin) = (B - A, C - A, origin - A);
        var across = Vector3.Cross(direction, toC);
        float facing = Vector3.Dot(toB, across);
        if (facing <= 1e-9f)
            return float.PositiveInfinity;

        var beside = Vector3.Cross(toOrigin, toB);
        float u = Vector3.Dot(toOrigin, across) / facing;
        float v = Vector3.Dot(direction, beside) / facing;
        float distance = Vector3.Dot(toC, beside) / facing;
        bool inside = u >= -EdgeTolerance && v >= -EdgeTolerance && u + v <= 1 + EdgeTolerance;
        return inside && distance >= 0 ? distance : float.PositiveInfinity;
    }

    public float GapToPole(Vector3 middle, float halfLength, out Vector3 point, out Vector3 away)
    {
        var (foot, head) = (middle - Vector3.UnitY * halfLength, middle + Vector3.UnitY * halfLength);
        var (below, above) = (Vector3.Dot(foot - A, Cross), Vector3.Dot(head - A, Cross));
        var nearestToPlane = below == above ? middle : Vector3.Lerp(foot, head, Maths.Clamp01(below / (below - above)));

        (Vector3 OnPole, Vector3 Own) best = (nearestToPlane, Nearest(nearestToPlane));
        foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(A, B), (B, C), (C, A)])
            if (NearestBetween(foot, head, from, to) is var pair
                && Vector3.DistanceSquared(pair.OnFirst, pair.OnSecond) < Vector3.DistanceSquared(best.OnPole, best.Own))
                best = pair;

        (point, away) = (best.Own, best.OnPole - best.Own);
        return away.Length();
    }

    // The point's shadow on the plane where that lies inside; else any point will do, as an edge is nearer then.
    Vector3 Nearest(Vector3 point)
    {
        var cross = Cross;
        bool inside = Vector3.Dot(Vector3.Cross(B - A, point - A), cross) >= 0
            && Vector3.Dot(Vector3.Cross(C - B, point - B), cross) >= 0
            && Vector3.Dot(Vector3.Cross(A - C, point - C), cross) >= 0;
        return inside && cross != Vector3.Zero ? point - cross * (Vector3.Dot(point - A, cross) / cross.LengthSquared()) : A;
    }

    static (Vector3 OnFirst, Vector3 OnSecond) NearestBetween(Vector3 firstFrom, Vector3 firstTo, Vector3 secondFrom, Vector3 secondTo)
    {
        var (first, second) = (firstTo - firstFrom, secondTo - secondFrom);
        var across = Vector3.Cross(first, second);
        bool parallel = across.LengthSquared() < 1e-12f;
        float rate = parallel ? 0 : Vector3.Dot(Vector3.Cross(secondFrom - firstFrom, second), across) / across.LengthSquared();
        var onSecond = Maths.NearestOnLine(secondFrom, second, firstFrom + first * Maths.Clamp01(rate));
        return (Maths.NearestOnLine(firstFrom, first, onSecond), onSecond);
    }
}
