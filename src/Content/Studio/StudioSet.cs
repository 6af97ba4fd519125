namespace Zelko.Content;

/// <summary>A plain lit floor with a camera, on which a model can be looked at by itself.</summary>
public static class StudioSet
{
    const int FloorTiles = 24;
    const float TileSize = 4;
    const float Margin = 1.08f;

    static readonly Vector3 FloorColor = Colors.Rgb(0x7f9a68);

    /// <summary>Lays the set out round the origin and gives its camera. The sun shines on what looks along +z.</summary>
    public static Camera Build()
    {
        var set = new SceneNode("Studio");
        set.Add(new Atmosphere { SunDirection = new(0.55f, 0.75f, 0.45f), FogStart = 25, FogEnd = 70, ShadowReach = 14, SunDisc = 0 });
        new SceneNode("Floor", set).Add(new MeshRenderer { Mesh = Floor(), SharedMaterial = new(Shaders.Lit) });
        var camera = new SceneNode("Camera", set).Add(new Camera { FieldOfView = 30, Near = 0.05f });
        Aim(camera, new(new(-1, 0, -1), new(1, 2, 1)), yaw: 30, pitch: 15);
        return camera;
    }

    /// <summary>Fills the picture with a box. Yaw 0 looks at the front, 90 at the right side; pitch looks down.</summary>
    public static void Aim(Camera camera, Bounds bounds, float yaw, float pitch)
    {
        var rotation = Maths.Euler(pitch, 180 + yaw, 0);
        var seen = bounds.Transformed(Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation))).Size / 2;
        float halfHeight = MathF.Max(seen.Y, seen.X / camera.Aspect) * Margin;
        float distance = halfHeight / MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) + seen.Z / 3;
        camera.Node.Rotation = rotation;
        camera.Node.Position = bounds.Center - camera.Node.Forward * distance;
    }

    /// <summary>The box round all meshes shown at and below a node, in their present pose; a man's size when there are none.</summary>
    public static Bounds Measure(SceneNode model)
    {
        var points = model.GetAllBelow<MeshRenderer>().Where(renderer => renderer.Enabled).SelectMany(PointsOf).ToList();
        return points.Count > 0 ? Bounds.Around(points) : new Bounds(model.Position, model.Position + Vector3.UnitY).Grown(1);
    }

    /// <summary>The vertices of a mesh in the world, in its present pose.</summary>
    public static IEnumerable<Vector3> PointsOf(MeshRenderer renderer) => (renderer.Mesh?.Vertices ?? []).Select(vertex =>
        Vector3.Transform(vertex.Position, renderer is SkinnedRenderer skin ? skin.SkinMatrix(vertex.Bone) : renderer.Node.WorldMatrix));

    static Mesh Floor()
    {
        List<Vertex> vertices = [];
        List<int> triangles = [];
        for (int row = -FloorTiles; row < FloorTiles; row++)
        {
            for (int column = -FloorTiles; column < FloorTiles; column++)
            {
                var color = FloorColor * ((row + column) % 2 == 0 ? 1 : 0.96f);
                Vertex Corner(int x, int z) => new(new Vector3(column + x, 0, row + z) * TileSize, Vector3.UnitY, color);
                int first = vertices.Count;
                vertices.AddRange([Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0)]);
                triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
            }
        }
        return new([.. vertices], [.. triangles]);
    }
}
