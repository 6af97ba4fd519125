namespace Zelko.Bake;

/// <summary>Outlines without curves. Those of frames run clockwise with y down.</summary>
static class Polygon
{
    /// <summary>The corners x, y, x, y ...</summary>
    public static Vector2[] Of(params float[] numbers) => [.. numbers.Chunk(2).Select(pair => new Vector2(pair[0], pair[1]))];

    public static Vector2[] Box(float left, float top, float right, float bottom) => Of(left, top, right, top, right, bottom, left, bottom);

    /// <summary>A rectangle whose corners are cut with a knife: opposite ones alike, and none at 45 degrees.</summary>
    public static Vector2[] Hewn(float width, float height, float corner)
    {
        var flat = new Vector2(1.25f, 0.8f) * corner;
        var steep = new Vector2(0.75f, 1.15f) * corner;
        return Of(
            0, flat.Y, flat.X, 0,
            width - steep.X, 0, width, steep.Y,
            width, height - flat.Y, width - flat.X, height,
            steep.X, height, 0, height - steep.Y);
    }

    /// <summary>A regular polygon round a centre.</summary>
    public static Vector2[] Disc(float radius, int corners, float x = 0, float y = 0) =>
        [.. Enumerable.Range(0, corners).Select(corner => new Vector2(x, y) + Direction((corner + 0.5f) / corners) * radius)];

    /// <summary>A star round the origin with one tip toward +y.</summary>
    public static Vector2[] Star(int tips, float outer, float inner) =>
        [.. Enumerable.Range(0, 2 * tips).Select(corner => Direction(0.25f + corner / (2f * tips)) * (corner % 2 == 0 ? outer : inner))];

    /// <summary>A stroke with blunt points, as wide on each side as given.</summary>
    public static Vector2[] Stroke(Vector2 from, Vector2 to, float halfWidth)
    {
        var along = Vector2.Normalize(to - from) * halfWidth;
        var side = new Vector2(-along.Y, along.X);
        return [from + side, from - along * 0.35f, from - side, to - side, to + along * 0.35f, to + side];
    }

    /// <summary>The direction at a share of the full turn from +x.</summary>
    public static Vector2 Direction(float turns) => new(MathF.Cos(turns * MathF.Tau), MathF.Sin(turns * MathF.Tau));

    public static Vector2[] Moved(this Vector2[] outline, float x, float y) => [.. outline.Select(corner => corner + new Vector2(x, y))];

    public static Vector2[] Scaled(this Vector2[] outline, float x, float y) => [.. outline.Select(corner => corner * new Vector2(x, y))];

    public static Vector2[] Turned(this Vector2[] outline, float degrees, Vector2 center) =>
        [.. outline.Select(corner => Vector2.Transform(corner, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), center)))];

    /// <summary>The outline with every edge moved inward; sharp corners do not shoot out.</summary>
    public static Vector2[] Inset(this Vector2[] outline, float distance)
    {
        const float LongestMitre = 2.2f;
        var edges = outline.Edges().Select(edge => Vector2.Normalize(edge.To - edge.From)).ToArray();
        return [.. outline.Select((corner, index) =>
        {
            var both = edges[index] + edges[(index + edges.Length - 1) % edges.Length];
            var inward = new Vector2(-both.Y, both.X);
            return corner + inward * distance * MathF.Min(2 / inward.LengthSquared(), LongestMitre / inward.Length());
        })];
    }

    public static IEnumerable<(Vector2 From, Vector2 To)> Edges(this Vector2[] outline) =>
        outline.Select((corner, index) => (corner, outline[(index + 1) % outline.Length]));

    public static Rect Bounds(this Vector2[] outline) => Rect.Between(outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));

    /// <summary>The same outline running from +x toward +y, as <see cref="Inset"/> and <see cref="Triangles"/> want it.</summary>
    public static Vector2[] Wound(this Vector2[] outline) =>
        outline.Edges().Sum(edge => Vector2.Cross(edge.From, edge.To)) >= 0 ? outline : [.. Enumerable.Reverse(outline)];

    /// <summary>Cuts an outline without holes into triangles, one ear after another.</summary>
    public static IEnumerable<Vector2[]> Triangles(this Vector2[] outline)
    {
        const float Tolerance = 1e-7f;
        static bool IsLeftOf((Vector2 From, Vector2 To) edge, Vector2 point) =>
            Vector2.Cross(edge.To - edge.From, point - edge.From) > Tolerance;

        var left = outline.ToList();
        while (left.Count >= 3)
        {
            var ear = left
                .Select((corner, index) => new[] { left[(index + left.Count - 1) % left.Count], corner, left[(index + 1) % left.Count] })
                .FirstOrDefault(ear => IsLeftOf((ear[0], ear[1]), ear[2])
                    && !left.Any(point => ear.Edges().All(edge => IsLeftOf(edge, point))));
            if (ear == null)
                yield break;
            yield return ear;
            left.Remove(ear[1]);
        }
    }
}
