namespace Zelko.Engine;

/// <summary>
/// Triangles to draw or to collide with. A front is clockwise as seen, so its normal is <c>Cross(b - a, c - a)</c>.
/// </summary>
public sealed class Mesh : IResource
{
    public const int MaxVertices = ushort.MaxValue;
    public const int MaxBones = 64;

    /// <summary>The highest number of a <see cref="Vertex.Thing"/>.</summary>
    public const int MaxThings = 31;

    public string Name = "";

    /// <summary>For a skinned mesh, the names of the nodes that its bone numbers stand for.</summary>
    public string[] BoneNames = [];

    /// <summary>For each bone, from the mesh's space into the bone's own space at rest.</summary>
    public Matrix4x4[] BindPoses = [];

    /// <summary>The room that is taken up by what can give way to a lens; the rest of the mesh never does.</summary>
    public Ball[] Balls = [];

    public Mesh()
    {
    }

    public Mesh(Vertex[] vertices, int[] triangles, Vector2[]? uv = null) => Set(vertices, triangles, uv);

    public Vertex[] Vertices { get; private set; } = [];

    /// <summary>Three vertex numbers for each triangle.</summary>
    public int[] Triangles { get; private set; } = [];

    /// <summary>Texture coordinates, v upward: one for each vertex, or none.</summary>
    public Vector2[] Uv { get; private set; } = [];

    public Bounds Bounds { get; private set; }

    /// <summary>Grows with every change, so that the graphics card's copy knows when it is stale.</summary>
    internal int Version { get; private set; }

    /// <summary>Replaces the whole shape. The arrays are kept, not copied.</summary>
    public void Set(Vertex[] vertices, int[] triangles, Vector2[]? uv = null)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(vertices.Length, MaxVertices);
        if (uv is { Length: > 0 } && uv.Length != vertices.Length)
            throw new ArgumentException("A mesh needs one texture coordinate for each vertex, or none.", nameof(uv));
        if (triangles.Length % 3 != 0 || triangles.AsSpan().ContainsAnyExceptInRange(0, Math.Max(vertices.Length - 1, 0)))
            throw new ArgumentException("Each triangle needs three vertices of the mesh.", nameof(triangles));

        Vertices = vertices;
        Triangles = triangles;
        Uv = uv ?? [];
        Changed();
    }

    /// <summary>Replaces the shape by unlit vertices given as separate lists; without colours they are white.</summary>
    public void Set(ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector2> uv, ReadOnlySpan<Vector4> colors, ReadOnlySpan<int> triangles)
    {
        var vertices = Vertices.Length == positions.Length ? Vertices : new Vertex[positions.Length];
        for (int i = 0; i < vertices.Length; i++)
            vertices[i] = new(positions[i], colors.IsEmpty ? Vector4.One : colors[i]);

        Set(vertices, Refill(Triangles, triangles), Refill(Uv, uv));
    }

    public void Clear() => Set([], []);

    /// <summary>Gives all vertices of an unlit mesh one colour.</summary>
    public void Paint(Vector4 color)
    {
        foreach (ref var vertex in Vertices.AsSpan())
            vertex.Color = color;
        Version++;
    }

    /// <summary>Gives all vertices at one place the same <see cref="Vertex.Outward"/>: flat faces would tear an outline apart.</summary>
    public Mesh PrepareOutline()
    {
        Dictionary<Vector3, Vector3> sums = [];
        foreach (int[] corners in Triangles.Chunk(3))
        {
            var (a, b, c) = (Vertices[corners[0]].Position, Vertices[corners[1]].Position, Vertices[corners[2]].Position);
            var normal = Maths.Normal(Vector3.Cross(b - a, c - a));
            foreach (var (corner, left, right) in new[] { (a, b, c), (b, c, a), (c, a, b) })
                sums[corner] = sums.GetValueOrDefault(corner) + normal * Maths.Angle(left - corner, right - corner);
        }

        foreach (ref var vertex in Vertices.AsSpan())
            vertex.Outward = Maths.Normal(sums.GetValueOrDefault(vertex.Position));
        Version++;
        return this;
    }

    /// <summary>To be called after the arrays were written in place.</summary>
    public void Changed()
    {
        var first = Vertices.Length > 0 ? Vertices[0].Position : Vector3.Zero;
        var bounds = new Bounds(first, first);
        foreach (ref var vertex in Vertices.AsSpan())
            bounds = bounds.Including(vertex.Position);

        Bounds = bounds;
        Version++;
    }

    /// <summary>A mesh of the same shape that can be changed by itself.</summary>
    public Mesh Copy() =>
        new([.. Vertices], [.. Triangles], [.. Uv]) { Name = Name, BoneNames = BoneNames, BindPoses = BindPoses, Balls = Balls };

    static T[] Refill<T>(T[] array, ReadOnlySpan<T> values)
    {
        if (array.Length != values.Length)
            return values.ToArray();

        values.CopyTo(array);
        return array;
    }
}
