namespace Zelko;

/// <summary>Turns the points of a path into the control points of a curve through them.</summary>
public static class PathMaker
{
    const int LinesPerPoint = 20;

    /// <summary>The points, two at least, with one more before and one more after them that lead the curve in and out.</summary>
    public static Vector3[] BuildControlPoints(ReadOnlySpan<Vector3> points)
    {
        Vector3[] controls = [default, .. points, default];
        FillEnds(controls);
        return controls;
    }

    /// <summary>Sets the first and last control point from those between them; a closed path runs on through its seam.</summary>
    public static void FillEnds(Span<Vector3> controls)
    {
        bool isClosed = Maths.Near(controls[1], controls[^2]);
        controls[0] = isClosed ? controls[^3] : 2 * controls[1] - controls[2];
        controls[^1] = isClosed ? controls[2] : 2 * controls[^2] - controls[^3];
    }

    public static void DrawPath(InterpType type, ReadOnlySpan<Vector3> points, Vector4 color)
    {
        if (points.Length > 1)
            DrawPathLines(type, points, color);
    }

    public static void DrawPathLines(InterpType type, ReadOnlySpan<Vector3> points, Vector4 color)
    {
        Gizmos.Color = color;
        var controls = BuildControlPoints(points);
        int lines = points.Length * LinesPerPoint;
        var from = InterpAlgorithm.Interp(type, controls, 0);
        for (int line = 1; line <= lines; line++)
        {
            var to = InterpAlgorithm.Interp(type, controls, (float)line / lines);
            Gizmos.Line(from, to);
            from = to;
        }
    }
}
