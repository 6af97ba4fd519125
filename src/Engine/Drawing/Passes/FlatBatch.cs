namespace Zelko.Engine;

/// <summary>Gathers quads, small unlit meshes and ribbons, and draws neighbours of one material and one cut together.</summary>
sealed class FlatBatch(TriangleStream stream, View view) : IQuads
{
    readonly TriangleList list = new();
    readonly List<(int From, Material Material, Rect? Cut)> runs = [];
    Matrix4x4 toWorld;
    Rect? cut;

    public void Add(QuadRenderer renderer, Rect? pixels = null) =>
        renderer.WriteQuads(Begin(renderer.MaterialInUse, renderer.Node.WorldMatrix, pixels));

    public void Add(Mesh mesh, in Matrix4x4 world, Material material, Rect? pixels)
    {
        Begin(material, world, pixels);
        MakeRoom(mesh.Vertices.Length, mesh.Triangles.Length);
        int first = list.VertexCount;
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            ref var vertex = ref mesh.Vertices[i];
            list.Add(Vector3.Transform(vertex.Position, toWorld), vertex.PackedColor, mesh.Uv.Length > 0 ? mesh.Uv[i] : default);
        }
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
            list.Triangle(first + mesh.Triangles[i], first + mesh.Triangles[i + 1], first + mesh.Triangles[i + 2]);
    }

    /// <summary>A band through the points that turns its face to the eye.</summary>
    public void AddRibbon(ReadOnlySpan<RibbonPoint> points, Material material)
    {
        Begin(material, Matrix4x4.Identity);
        MakeRoom(points.Length * 2, points.Length * 6);
        int first = list.VertexCount;
        for (int i = 0; i < points.Length; i++)
        {
            var (position, width, color) = points[i];
            var along = points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position;
            var side = Maths.Normal(Vector3.Cross(along, view.Eye - position)) * width / 2;
            float u = i / (points.Length - 1f);
            list.Add(position + side, Bytes4.FromUnit(color), new(u, 0));
            list.Add(position - side, Bytes4.FromUnit(color), new(u, 1));
        }
        list.Join(first, points.Length, 2);
    }

    /// <summary>Takes the quads that are added next, in the space of this matrix.</summary>
    public IQuads Begin(Material material, in Matrix4x4 world, Rect? pixels = null)
    {
        toWorld = world;
        cut = pixels;
        Use(material);
        return this;
    }

    public void Use(Material material)
    {
        if (runs.Count > 0 && runs[^1].From == list.IndexCount)
            runs.RemoveAt(runs.Count - 1);
        if (runs.Count == 0 || runs[^1].Material != material || runs[^1].Cut != cut)
            runs.Add((list.IndexCount, material, cut));
    }

    public void Add(in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d)
    {
        // Menus park their popups and the ends of their lists beside the screen.
        var (first, second, third, fourth) = (InWorld(a), InWorld(b), InWorld(c), InWorld(d));
        var min = Vector3.Min(Vector3.Min(first, second), Vector3.Min(third, fourth));
        var max = Vector3.Max(Vector3.Max(first, second), Vector3.Max(third, fourth));
        if (!view.Sees(new Bounds(min, max)))
            return;

        MakeRoom(4, 6);
        list.Quad(Add(first, a), Add(second, b), Add(third, c), Add(fourth, d));
    }

    /// <summary>Draws all that was gathered.</summary>
    public void Flush()
    {
        if (list.IndexCount > 0)
        {
            stream.Upload(list);
            for (int i = 0; i < runs.Count; i++)
            {
                var (from, material, pixels) = runs[i];
                Gl.Cut(pixels);
                int to = i + 1 < runs.Count ? runs[i + 1].From : list.IndexCount;
                stream.Draw(view, from, to, material, DrawMode.Of(material.Shader.Surface));
            }
            Gl.Cut(null);
        }
        list.Clear();
        runs.Clear();
    }

    void MakeRoom(int vertices, int indices)
    {
        if (list.HasRoom(vertices, indices))
            return;

        var material = runs[^1].Material;
        Flush();
        Use(material);
    }

    Vector3 InWorld(in QuadCorner corner) => Vector3.Transform(new Vector3(corner.Position, 0), toWorld);

    int Add(Vector3 position, in QuadCorner corner) => list.Add(position, Bytes4.FromUnit(corner.Color), corner.Uv);
}

/// <summary>A point on the middle line of a ribbon.</summary>
readonly record struct RibbonPoint(Vector3 Position, float Width, Vector4 Color);
