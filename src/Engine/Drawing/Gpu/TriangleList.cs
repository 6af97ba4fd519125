using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>A vertex in the world's space with its final colour.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly struct LooseVertex(Vector3 position, Bytes4 color, Vector2 uv = default)
{
    public readonly Vector3 Position = position;
    public readonly Bytes4 Color = color;
    public readonly Vector2 Uv = uv;
}

/// <summary>Triangles in the world's space that are made anew for each frame.</summary>
sealed class TriangleList
{
    public const int MaxVertices = ushort.MaxValue;
    public const int MaxIndices = MaxVertices * 3;

    public readonly LooseVertex[] Vertices = new LooseVertex[MaxVertices];
    public readonly ushort[] Indices = new ushort[MaxIndices];

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }

    public void Clear() => (VertexCount, IndexCount) = (0, 0);

    public bool HasRoom(int vertices, int indices) => VertexCount + vertices <= MaxVertices && IndexCount + indices <= MaxIndices;

    public int Add(Vector3 position, Bytes4 color, Vector2 uv = default)
    {
        Vertices[VertexCount] = new(position, color, uv);
        return VertexCount++;
    }

    public void Triangle(int a, int b, int c)
    {
        Indices[IndexCount++] = (ushort)a;
        Indices[IndexCount++] = (ushort)b;
        Indices[IndexCount++] = (ushort)c;
    }

    /// <summary>Four vertices in their order round the quad.</summary>
    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Closes a ring of rows, as <see cref="Join"/> takes them, by triangles from their first vertices to a hub.</summary>
    public void Fan(int hub, int first, int rows, int rowLength)
    {
        for (int row = 0; row < rows; row++)
            Triangle(hub, first + row * rowLength, first + (row + 1) % rows * rowLength);
    }

    /// <summary>Joins rows of vertices that follow each other from <paramref name="first"/> on, each to the next, by quads.</summary>
    public void Join(int first, int rows, int rowLength, bool closed = false)
    {
        for (int row = 0; row < (closed ? rows : rows - 1); row++)
        {
            int here = first + row * rowLength;
            int next = first + (row + 1) % rows * rowLength;
            for (int i = 0; i < rowLength - 1; i++)
                Quad(here + i, here + i + 1, next + i + 1, next + i);
        }
    }
}
