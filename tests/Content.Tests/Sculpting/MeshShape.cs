namespace Zelko.Tests;

/// <summary>Measures of a mesh's geometry, whatever vertices it shares.</summary>
static class MeshShape
{
    /// <summary>The edges that no other triangle runs along in the opposite direction.</summary>
    public static List<(Vector3 From, Vector3 To)> OpenEdges(Mesh mesh)
    {
        var edges = Triangles(mesh)
            .SelectMany(corners => corners.Select((from, i) => (From: Snapped(from), To: Snapped(corners[(i + 1) % 3]))))
            .ToHashSet();
        return [.. edges.Where(edge => !edges.Contains((edge.To, edge.From)))];
    }

    /// <summary>The enclosed volume; negative when the mesh is inside out.</summary>
    public static float Volume(Mesh mesh) =>
        Triangles(mesh).Sum(corners => Vector3.Dot(corners[0], Vector3.Cross(corners[1], corners[2])) / 6);

    static IEnumerable<Vector3[]> Triangles(Mesh mesh) => mesh.Triangles.Select(vertex => mesh.Vertices[vertex].Position).Chunk(3);

    static Vector3 Snapped(Vector3 point) => Vector3.Round(point * 2000) + Vector3.Zero;
}
