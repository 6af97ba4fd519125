namespace Zelko.Content;

/// <summary>Closed outlines on the ground plane. They run from east toward north.</summary>
public static class Outlines
{
    public static Vector3[] Round(Vector3 center, float radius, int sides, float turn = 0) =>
        [.. Enumerable.Range(0, sides).Select(side => center + Plan.Around(turn + side * MathF.Tau / sides, radius))];

    /// <summary>A blunt outline round all the points: a few straight sides, each pushed in until it touches one.</summary>
    public static Vector3[] Enclosing(IReadOnlyList<Vector3> points, float turn)
    {
        const int Sides = 12;
        const float Wide = 100;

        var outline = Round(Maths.Flat(points[0]), Wide, 4);
        foreach (var outward in Round(Vector3.Zero, 1, Sides, turn))
            outline = Cut(outline, points.MaxBy(point => Vector3.Dot(point, outward)), outward);
        return outline;
    }

    /// <summary>What is left of a convex outline behind a line through a point.</summary>
    public static Vector3[] Cut(Vector3[] outline, Vector3 point, Vector3 outward)
    {
        List<Vector3> kept = [];
        for (int i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            float fromOver = Vector3.Dot(from - point, outward);
            float toOver = Vector3.Dot(to - point, outward);
            if (fromOver <= 0)
                kept.Add(from);
            if (fromOver * toOver < 0)
                kept.Add(Vector3.Lerp(from, to, fromOver / (fromOver - toOver)));
        }

        return [.. kept];
    }

    public static Vector3[] Raised(this Vector3[] outline, float height) => [.. outline.Select(point => point + Vector3.UnitY * height)];

    /// <summary>Adds a flat top on an outline, and flanks down to another one.</summary>
    public static void Slab(this Sculpture model, Vector3[] top, Vector3[]? foot, Paint topPaint, Func<int, Paint> flankPaint)
    {
        var normal = Vector3.Zero;
        for (int i = 2; i < top.Length; i++)
            normal += Vector3.Cross(top[i] - top[0], top[i - 1] - top[0]);
        for (int i = 2; i < top.Length; i++)
            model.Triangle(top[i], top[i - 1], top[0], topPaint, normal);
        if (foot != null)
            model.Band(top, foot, flankPaint);
    }
}
