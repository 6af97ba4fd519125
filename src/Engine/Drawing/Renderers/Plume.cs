namespace Zelko.Engine;

/// <summary>A column of steam or smoke above its node, moved wholly by the graphics card. Its fields are read when it wakes.</summary>
public sealed class Plume : MeshRenderer
{
    const int Balls = 14;

    public float Height = 5.5f;

    /// <summary>The radius of a ball on its way up.</summary>
    public float Size = 1.1f;

    /// <summary>The share of the height that a ball rises in a second.</summary>
    public float Speed = 0.14f;

    public float Opacity = 0.38f;
    public Vector3 Wind = new(-0.6f, 0, 0.3f);
    public Vector3 YoungColor = Vector3.One;
    public Vector3 OldColor = Vector3.One;

    public override Bounds Bounds =>
        new Bounds(Node.Position, Node.Position).Including(Node.Position + (Vector3.UnitY + Wind / 2) * Height).Grown(Size * 2);

    protected override void OnWake()
    {
        var vertices = (
            from ball in Enumerable.Range(0, Balls)
            from face in Primitives.Ball().Chunk(3)
            from corner in face
            select new Vertex(corner, Vector3.Normalize(face[0] + face[1] + face[2]), Vector3.One)
            {
                Data = new((byte)(ball * 255 / Balls), (byte)(ball * 97), 0, 0),
            }).ToArray();

        Mesh = new(vertices, [.. Enumerable.Range(0, vertices.Length)]);
        Material = new(Shaders.Plume)
        {
            ["_Column"] = new(Height, Size, Speed, Opacity),
            ["_Wind"] = new(Wind, 0),
            ["_Young"] = new(YoungColor, 1),
            ["_Old"] = new(OldColor, 1),
        };
    }
}
