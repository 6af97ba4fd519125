using System.Buffers;
using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A mesh on the graphics card.</summary>
sealed unsafe class GpuMesh : IDisposable
{
    uint array;
    uint vertices;
    uint uv;
    uint indices;
    (int Vertices, int Uv, int Indices) lengths;
    int version = -1;

    public void Draw(Mesh mesh)
    {
        Refresh(mesh);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, lengths.Indices, null);
    }

    public void Refresh(Mesh mesh)
    {
        if (version == mesh.Version)
            return;

        version = mesh.Version;
        if (array == 0 || lengths != (mesh.Vertices.Length, mesh.Uv.Length, mesh.Triangles.Length))
            Allocate(mesh);
        Upload(mesh);
    }

    public void Dispose()
    {
        if (array == 0)
            return;

        Rlgl.UnloadVertexArray(array);
        foreach (uint buffer in (ReadOnlySpan<uint>)[vertices, uv, indices])
            Rlgl.UnloadVertexBuffer(buffer);
        (array, uv) = (0, 0);
    }

    void Allocate(Mesh mesh)
    {
        Dispose();
        lengths = (mesh.Vertices.Length, mesh.Uv.Length, mesh.Triangles.Length);
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        indices = Rlgl.LoadVertexBufferElement(null, lengths.Indices * sizeof(ushort), false);

        vertices = Rlgl.LoadVertexBuffer(null, lengths.Vertices * sizeof(Vertex), false);
        Gl.Attribute<Vertex>(VertexInput.Position, nameof(Vertex.Position));
        Gl.Attribute<Vertex>(VertexInput.Normal, nameof(Vertex.PackedNormal));
        Gl.Attribute<Vertex>(VertexInput.Color, nameof(Vertex.PackedColor));
        Gl.Attribute<Vertex>(VertexInput.Data, nameof(Vertex.Data));
        Gl.Attribute<Vertex>(VertexInput.MoreData, nameof(Vertex.MoreData));
        if (lengths.Uv == 0)
            return;

        uv = Rlgl.LoadVertexBuffer(null, lengths.Uv * sizeof(Vector2), false);
        Gl.Attribute<Vector2>(VertexInput.Uv);
    }

    void Upload(Mesh mesh)
    {
        ushort[] shortIndices = ArrayPool<ushort>.Shared.Rent(lengths.Indices);
        for (int i = 0; i < lengths.Indices; i++)
            shortIndices[i] = (ushort)mesh.Triangles[i];

        Rlgl.EnableVertexArray(array);
        fixed (ushort* data = shortIndices)
            Rlgl.UpdateVertexBufferElements(indices, data, lengths.Indices * sizeof(ushort), 0);
        ArrayPool<ushort>.Shared.Return(shortIndices);

        fixed (Vertex* data = mesh.Vertices)
            Rlgl.UpdateVertexBuffer(vertices, data, lengths.Vertices * sizeof(Vertex), 0);
        if (lengths.Uv > 0)
            fixed (Vector2* data = mesh.Uv)
                Rlgl.UpdateVertexBuffer(uv, data, lengths.Uv * sizeof(Vector2), 0);
    }
}
