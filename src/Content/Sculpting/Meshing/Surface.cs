namespace Zelko.Content;

/// <summary>Three points of a surface, clockwise from outside, and the border zones the triangle lies in.</summary>
readonly record struct Triangle(int A, int B, int C, int Zones = 0)
{
    public int this[int corner] => (corner % 3) switch { 0 => A, 1 => B, _ => C };

    /// <summary>The same triangle, beginning at its next corner.</summary>
    public Triangle Rotated() => new(B, C, A, Zones);

    public bool Has(int point) => A == point || B == point || C == point;

    public Triangle Replace(int old, int point) => new(A == old ? point : A, B == old ? point : B, C == old ? point : C, Zones);
}

/// <summary>Triangles that share their points. Half a symmetric surface is open along its seam at x = 0.</summary>
sealed record Surface(List<Vector3> Points, List<Triangle> Triangles, bool IsHalf)
{
    public bool OnSeam(int point) => IsHalf && MathF.Abs(Points[point].X) < 1e-5f;

    /// <summary>The three edges of every triangle, each in the direction in which its triangle runs.</summary>
    public IEnumerable<(Triangle Triangle, int From, int To)> Edges()
    {
        foreach (var triangle in Triangles)
            for (int corner = 0; corner < 3; corner++)
                yield return (triangle, triangle[corner], triangle[corner + 1]);
    }

    /// <summary>The triangle's normal, twice as long as its area is large.</summary>
    public Vector3 AreaNormal(Triangle triangle) =>
        Vector3.Cross(Points[triangle.B] - Points[triangle.A], Points[triangle.C] - Points[triangle.A]);

    /// <summary>For each point the mean of its triangles' normals, weighted by their angles there.</summary>
    public Vector3[] SmoothNormals()
    {
        var normals = new Vector3[Points.Count];
        foreach (var triangle in Triangles)
            for (int corner = 0; corner < 3; corner++)
            {
                var point = Points[triangle[corner]];
                float cosine = Vector3.Dot((Points[triangle[corner + 1]] - point).Unit(), (Points[triangle[corner + 2]] - point).Unit());
                normals[triangle[corner]] += AreaNormal(triangle).Unit() * MathF.Acos(Math.Clamp(cosine, -1, 1));
            }

        return [.. normals.Select((normal, point) => (OnSeam(point) ? normal with { X = 0 } : normal).Unit())];
    }
}
