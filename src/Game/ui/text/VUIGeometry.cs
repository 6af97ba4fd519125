/*
 * Gathers a label's letters as quads between printing and drawing. A label clears it, lets the
 * font add a quad per glyph, moves the whole with TRS and hands the lists to VUIDrawSprite.
 * Vertices, Uv and Colors run in step, and Triangles holds indices into them. Bounds changes only
 * in RecalculateBounds and TRS, so it lags behind other edits.
 */
namespace Zelko;

/// <summary>Flat triangles in lists that are filled again and again: a texture coordinate and a colour for each corner.</summary>
public class VUIGeometry
{
    public List<Vector3> Vertices { get; } = [];
    public List<int> Triangles { get; } = [];
    public List<Vector2> Uv { get; } = [];
    public List<Vector4> Colors { get; } = [];
    public Bounds Bounds { get; private set; }

    public void Clear()
    {
        Vertices.Clear();
        Triangles.Clear();
        Uv.Clear();
        Colors.Clear();
    }

    /// <summary>An upright quad, from its upper right corner clockwise.</summary>
    public void AddQuad(Vector2 topLeft, Vector2 bottomRight, Vector2 uvTopLeft, Vector2 uvBottomRight, Vector4 color)
    {
        int n = Vertices.Count;
        // The halves share corners n and n + 2 in the order by which VUIDrawSprite.Draw knows a
        // quad: after four vertices, 4, 5, 6, 6, 7, 4.
        Triangles.AddRange([n, n + 1, n + 2, n + 2, n + 3, n]);
        Vertices.AddRange([new(bottomRight.X, topLeft.Y, 0), new(bottomRight, 0), new(topLeft.X, bottomRight.Y, 0), new(topLeft, 0)]);
        Uv.AddRange([new(uvBottomRight.X, uvTopLeft.Y), uvBottomRight, new(uvTopLeft.X, uvBottomRight.Y), uvTopLeft]);
        Colors.AddRange([color, color, color, color]);
    }

    public void ReadIn(List<Vector3> vertices, List<int> triangles, List<Vector2> uv, List<Vector4> colors)
    {
        Vertices.AddRange(vertices);
        Triangles.AddRange(triangles);
        Uv.AddRange(uv);
        Colors.AddRange(colors);
    }

    public void ReReadIn(List<Vector3> vertices, List<int> triangles, List<Vector2> uv, List<Vector4> colors)
    {
        // ReadIn copies indices unshifted, so those counting from 0 need empty lists.
        Clear();
        ReadIn(vertices, triangles, uv, colors);
    }

    public void WriteOut(List<Vector3> vertices, List<int> triangles, List<Vector2> uv, List<Vector4> colors)
    {
        vertices.AddRange(Vertices);
        triangles.AddRange(Triangles);
        uv.AddRange(Uv);
        colors.AddRange(Colors);
    }

    public void RecalculateBounds()
    {
        // Starting from a vertex keeps the origin out of the box.
        Bounds = Vertices.Count == 0 ? default : new(Vertices[0], Vertices[0]);
        foreach (var vertex in Vertices)
            Bounds = Bounds.Including(vertex);
    }

    /// <summary>
    /// Works in place, so a second call adds to the first.
    /// </summary>
    public void TRS(Matrix4x4 matrix)
    {
        for (int i = 0; i < Vertices.Count; i++)
            Vertices[i] = Vector3.Transform(Vertices[i], matrix);
        RecalculateBounds();
    }
}
