namespace Zelko.Content;

/// <summary>
/// Packs flat faces into few vertices. A triangle takes its paint and normal from its last vertex alone, so each face needs one
/// vertex as its carrier, while its other corners may be any vertices at their places.
/// </summary>
/// <param name="complete">Adds to a face's vertex what a shader of one's own reads.</param>
sealed class FacePacker(bool skinned, Func<Face, Vertex, Vertex>? complete = null)
{
    /// <summary>Corners within half a millimetre are one place.</summary>
    const float PlacesPerMetre = 2000;

    const float AlikeNormals = 0.998f;

    static readonly int[] CornerNumbers = [0, 1, 2];

    readonly List<Vertex> vertices = [];
    readonly List<bool> carries = [];
    readonly List<int> triangles = [];
    readonly Dictionary<Corner, List<int>> atPlace = [];

    public Mesh Pack(IEnumerable<Face> faces)
    {
        foreach (var face in faces)
        {
            var (corner, carrier) = FindCarrier(face);
            vertices[carrier] = VertexOf(face, corner);
            carries[carrier] = true;
            triangles.AddRange(AnyVertexAt(face, corner + 1), AnyVertexAt(face, corner + 2), carrier);
        }

        return new Mesh([.. vertices], [.. triangles]);
    }

    /// <summary>A vertex that looks like the face already, else one that carries nothing yet, else a new one.</summary>
    (int Corner, int Vertex) FindCarrier(Face face)
    {
        (int Corner, int Vertex)? free = null;
        foreach (var (corner, vertex) in CornerNumbers.SelectMany(corner => VerticesAt(face[corner]), ValueTuple.Create))
        {
            if (!carries[vertex])
                free = (corner, vertex);
            else if (LookAlike(vertices[vertex], VertexOf(face, corner)))
                return (corner, vertex);
        }

        int emptyCorner = CornerNumbers.LastOrDefault(corner => VerticesAt(face[corner]).Count == 0);
        return free ?? (emptyCorner, AddVertex(face, emptyCorner));
    }

    static bool LookAlike(Vertex a, Vertex b) =>
        a.PackedColor == b.PackedColor && a.Data == b.Data && a.MoreData == b.MoreData
        && Vector3.Dot(a.Normal.Unit(), b.Normal.Unit()) > AlikeNormals;

    int AnyVertexAt(Face face, int corner) => VerticesAt(face[corner]) is [var first, ..] ? first : AddVertex(face, corner);

    List<int> VerticesAt(Corner corner)
    {
        var place = corner with { Position = Vector3.Round(corner.Position * PlacesPerMetre) };
        return atPlace.TryGetValue(place, out var found) ? found : atPlace[place] = [];
    }

    int AddVertex(Face face, int corner)
    {
        VerticesAt(face[corner]).Add(vertices.Count);
        vertices.Add(VertexOf(face, corner));
        carries.Add(false);
        return vertices.Count - 1;
    }

    Vertex VertexOf(Face face, int corner)
    {
        var (position, binding, sway) = face[corner];
        var vertex = new Vertex(position, face.Normal, face.Paint.Color, face.Paint.Finish);
        vertex = skinned
            ? vertex with { Bone = binding.First, SecondBone = binding.Second, SecondWeight = 1 - binding.Share }
            : vertex with { Sway = sway, Pulse = face.Paint.Pulse };
        return complete?.Invoke(face, vertex) ?? vertex;
    }
}
