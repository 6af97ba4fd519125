namespace Zelko.Engine;

/// <summary>The outline of a mote; a cloud is a heap of three balls.</summary>
public enum MoteShape { Flake, Spark, Leaf, Rain, Cloud }

/// <summary>Snow, embers, leaves or rain round the camera, moved wholly by the graphics card. Its fields are read when it wakes.</summary>
public sealed class Motes : MeshRenderer
{
    const float Everywhere = 1e5f;

    static readonly Dictionary<MoteShape, Vector2[]> Outlines = new()
    {
        [MoteShape.Flake] = [new(0, -1), new(-0.8f, -0.1f), new(0, 1), new(0.8f, 0.1f)],
        [MoteShape.Spark] = [new(0, -1.3f), new(-0.5f, 0), new(0, 1.3f), new(0.5f, 0)],
        [MoteShape.Leaf] = [new(0, -1), new(-0.55f, 0.1f), new(0, 1.1f), new(0.55f, 0.1f)],
        [MoteShape.Rain] = [new(-0.055f, -1), new(0.055f, 1), new(0.07f, 1), new(0.015f, -1)],
    };

    static readonly (Vector3 Middle, float Radius)[] CloudBalls =
        [(new(-0.95f, -0.1f, 0.15f), 0.68f), (new(0, 0.12f, 0), 1), (new(1, -0.15f, -0.1f), 0.62f)];

    static readonly Vector3 CloudStretch = new(1.5f, 0.62f, 1);

    public MoteShape Shape;
    public int Count = 100;
    public float Size = 0.04f;
    public Vector3 Speed;

    /// <summary>The room that they fill: round the camera, and upward from <see cref="Floor"/> above the node.</summary>
    public Vector3 Box = new(24, 9, 24);

    public float Floor = -0.5f;

    /// <summary>How far they swing about their way.</summary>
    public float Swirl = 0.4f;

    /// <summary>Radians a second; without it they stand upright.</summary>
    public float Spin = 2;

    /// <summary>How fast they come and go, as fireflies do; 0 for steady ones.</summary>
    public float Blink;

    /// <summary>Each mote has a colour between the two; a cloud has the first on top and the second below.</summary>
    public Vector3 Color = Vector3.One;

    public Vector3 SecondColor = Vector3.One;

    public override Bounds Bounds => default(Bounds).Grown(Everywhere);

    protected override void OnWake()
    {
        Mesh = BuildMesh();
        Material = new(Shaders.Motes)
        {
            // A scene's mood may have tinted it before it wakes.
            Color = Material.Color,
            ["_Speed"] = new(Speed, Swirl),
            ["_Box"] = new(Box, Floor),
            ["_Look"] = new(Size, Spin, Blink, Shape == MoteShape.Cloud ? 1 : 0),
        };
    }

    Mesh BuildMesh()
    {
        var random = new Random(Count);
        byte Any() => (byte)random.Next(256);

        List<Vertex> vertices = [];
        List<int> triangles = [];
        for (int i = 0; i < Count; i++)
        {
            var mote = new Vertex { PackedNormal = new(Any(), Any(), Any(), Any()), Data = new(Any(), Any(), 0, 0) };
            int first = vertices.Count;
            if (Shape == MoteShape.Cloud)
            {
                vertices.AddRange(CloudCorners(mote));
                triangles.AddRange(Enumerable.Range(first, vertices.Count - first));
                continue;
            }

            mote.Color = new(Vector3.Lerp(Color, SecondColor, random.NextSingle()), 1);
            vertices.AddRange(Outlines[Shape].Select(corner => mote with { Position = new(corner, 0) }));
            triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
        return new([.. vertices], [.. triangles]);
    }

    IEnumerable<Vertex> CloudCorners(Vertex mote) =>
        from ball in CloudBalls
        from face in Primitives.Icosahedron().Chunk(3)
        let upward = Vector3.Normalize(face[0] + face[1] + face[2]).Y * 0.6f + 0.5f
        from corner in face
        select mote with
        {
            Position = (ball.Middle + corner * ball.Radius) * CloudStretch,
            Color = new(Maths.Lerp(SecondColor, Color, upward), 1),
        };
}
