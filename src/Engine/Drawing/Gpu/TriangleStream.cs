using Raylib_cs;

namespace Zelko.Engine;

/// <summary>Takes triangle lists to the graphics card, through several buffers in turn so that none is written while it is read.</summary>
sealed unsafe class TriangleStream(Gpu gpu)
{
    const int Turns = 6;

    readonly (uint Array, uint Vertices, uint Indices)[] buffers = [.. Enumerable.Range(0, Turns).Select(_ => MakeBuffers())];
    int turn;

    public void Upload(TriangleList list)
    {
        turn = (turn + 1) % Turns;
        Rlgl.EnableVertexArray(buffers[turn].Array);
        fixed (LooseVertex* data = list.Vertices)
            Rlgl.UpdateVertexBuffer(buffers[turn].Vertices, data, list.VertexCount * sizeof(LooseVertex), 0);
        fixed (ushort* data = list.Indices)
            Rlgl.UpdateVertexBufferElements(buffers[turn].Indices, data, list.IndexCount * sizeof(ushort), 0);
    }

    /// <summary>Draws a stretch of the indices that were uploaded last.</summary>
    public void Draw(View view, int from, int to, Material material, DrawMode mode)
    {
        if (to == from)
            return;

        gpu.Prepare(view, material, mode).SetPose([Matrix4x4.Identity]);
        Rlgl.EnableVertexArray(buffers[turn].Array);
        Rlgl.DrawVertexArrayElements(from, to - from, null);
        gpu.Triangles += (to - from) / 3;
    }

    static (uint, uint, uint) MakeBuffers()
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint vertices = Rlgl.LoadVertexBuffer(null, TriangleList.MaxVertices * sizeof(LooseVertex), true);
        Gl.Attribute<LooseVertex>(VertexInput.Position, nameof(LooseVertex.Position));
        Gl.Attribute<LooseVertex>(VertexInput.Color, nameof(LooseVertex.Color));
        Gl.Attribute<LooseVertex>(VertexInput.Uv, nameof(LooseVertex.Uv));
        return (array, vertices, Rlgl.LoadVertexBufferElement(null, TriangleList.MaxIndices * sizeof(ushort), true));
    }
}
