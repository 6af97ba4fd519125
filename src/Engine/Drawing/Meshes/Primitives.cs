namespace Zelko.Engine;

/// <summary>White meshes of the simplest shapes, one unit across, around their origin.</summary>
public static class Primitives
{
    const float GoldenRatio = 1.618034f;

    /// <summary>Unlit, in the x-y plane, facing -z, with the whole texture on it.</summary>
    public static Mesh Quad()
    {
        var mesh = new Mesh { Name = "Quad" };
        mesh.Set(
            [new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0)],
            [new(0, 0), new(1, 0), new(1, 1), new(0, 1)],
            [],
            [0, 3, 1, 1, 3, 2]);
        return mesh;
    }

    public static Mesh Cube()
    {
        var corners = new List<Vector3>();
        foreach (var axis in (Vector3[])[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ])
        {
            var across = new Vector3(axis.Z, axis.X, axis.Y);
            var along = Vector3.Cross(axis, across);
            Vector3 At(int x, int y) => (axis + across * x + along * y) / 2;
            corners.AddRange([At(-1, -1), At(1, -1), At(1, 1), At(-1, -1), At(1, 1), At(-1, 1)]);
        }
        return Faceted("Cube", corners);
    }

    public static Mesh Sphere() => Faceted("Sphere", [.. Ball().Select(corner => corner / 2)]);

    /// <summary>The corners of the eighty faces of a ball of radius 1, three by three.</summary>
    public static IEnumerable<Vector3> Ball()
    {
        var corners = new List<Vector3>();
        foreach (var face in Icosahedron().Chunk(3))
        {
            var (a, b, c) = (face[0], face[1], face[2]);
            corners.AddRange([a, a + b, c + a, b, b + c, a + b, c, c + a, b + c, a + b, b + c, c + a]);
        }
        return corners.Select(Vector3.Normalize);
    }

    /// <summary>The corners of the twenty faces of a ball of radius 1, three by three.</summary>
    public static Vector3[] Icosahedron()
    {
        const float g = GoldenRatio;
        Vector3[] points =
        [
            new(-1, g, 0), new(1, g, 0), new(-1, -g, 0), new(1, -g, 0), new(0, -1, g), new(0, 1, g),
            new(0, -1, -g), new(0, 1, -g), new(g, 0, -1), new(g, 0, 1), new(-g, 0, -1), new(-g, 0, 1),
        ];
        int[] faces =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
        return Array.ConvertAll(faces, point => Vector3.Normalize(points[point]));
    }

    static Mesh Faceted(string name, List<Vector3> corners)
    {
        var vertices = new List<Vertex>();
        foreach (var face in corners.Chunk(3))
        {
            var normal = Vector3.Normalize(Vector3.Cross(face[1] - face[0], face[2] - face[0]));
            vertices.AddRange(face.Select(corner => new Vertex(corner, normal, Vector3.One)));
        }
        return new Mesh([.. vertices], [.. Enumerable.Range(0, vertices.Count)]) { Name = name };
    }
}
