namespace Zelko.Content;

/// <summary>Cuts a surface along the line where a number is zero and marks the triangles on its positive side with a zone.</summary>
sealed class BorderCut(Surface source, Func<Vector3, float> border, int zone)
{
    /// <summary>A point nearer to the line than this share of an edge slides onto it: cutting there would leave a sliver.</summary>
    const float SlideWithin = 0.35f;

    readonly Surface result = new([.. source.Points], [], source.IsHalf);
    readonly float[] values = [.. source.Points.Select(border)];
    readonly Dictionary<(int, int), int> crossings = [];

    public Surface Cut()
    {
        SlideNearPoints();
        foreach (var triangle in source.Triangles)
            Split(triangle);
        return result;
    }

    void SlideNearPoints()
    {
        float[] nearest = new float[values.Length];
        Array.Fill(nearest, SlideWithin);
        foreach (var (_, from, to) in source.Edges())
        {
            Offer(from, to);
            Offer(to, from);
        }

        for (int point = 0; point < values.Length; point++)
            if (nearest[point] < SlideWithin)
                values[point] = 0;

        void Offer(int point, int toward)
        {
            if (!Crossed(point, toward) || ShareTo(point, toward) >= nearest[point] || source.OnSeam(point) && !source.OnSeam(toward))
                return;

            nearest[point] = ShareTo(point, toward);
            result.Points[point] = Vector3.Lerp(source.Points[point], source.Points[toward], nearest[point]);
        }
    }

    void Split(Triangle triangle)
    {
        if (!Crossed(triangle.A, triangle.B) && !Crossed(triangle.B, triangle.C) && !Crossed(triangle.C, triangle.A))
        {
            Add(triangle, values[triangle.A] + values[triangle.B] + values[triangle.C]);
            return;
        }

        // Begin at the corner that lies on the line, or alone on its side of it.
        while (values[triangle.A] != 0 && !(Crossed(triangle.A, triangle.B) && Crossed(triangle.A, triangle.C)))
            triangle = triangle.Rotated();

        var (a, b, c, zones) = triangle;
        if (values[a] == 0)
        {
            Add(new Triangle(a, b, Crossing(b, c), zones), values[b]);
            Add(new Triangle(a, Crossing(b, c), c, zones), values[c]);
            return;
        }

        Add(new Triangle(a, Crossing(a, b), Crossing(a, c), zones), values[a]);
        Add(new Triangle(Crossing(a, b), b, c, zones), values[b]);
        Add(new Triangle(Crossing(a, b), c, Crossing(a, c), zones), values[b]);
    }

    bool Crossed(int from, int to) => Math.Sign(values[from]) * Math.Sign(values[to]) < 0;

    float ShareTo(int from, int to) => values[from] / (values[from] - values[to]);

    int Crossing(int from, int to)
    {
        var edge = (Math.Min(from, to), Math.Max(from, to));
        if (crossings.TryAdd(edge, result.Points.Count))
            result.Points.Add(Vector3.Lerp(result.Points[from], result.Points[to], ShareTo(from, to)));
        return crossings[edge];
    }

    void Add(Triangle triangle, float side) => result.Triangles.Add(side > 0 ? triangle with { Zones = triangle.Zones | zone } : triangle);
}
