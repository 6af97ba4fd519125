namespace Zelko.Content.VillageParts;

/// <summary>How a halo moves. The shader knows these by their numbers.</summary>
enum Drift : byte
{
    None,

    /// <summary>A spark above a fire.</summary>
    Rising,

    /// <summary>A mote that winds upward.</summary>
    Circling,

    /// <summary>A firefly.</summary>
    Wandering,

    /// <summary>A shadow on the ground.</summary>
    Lying,

    /// <summary>A ray that leaves its place at an angle.</summary>
    Shining,

    /// <summary>A bank of mist.</summary>
    Creeping,
}

/// <summary>A soft spot drawn over the picture. Without alpha it adds light; with alpha it covers, as mist or shadow.</summary>
readonly record struct Halo(Vector3 Position, Vector2 HalfSize, Vector4 Color, Drift Drift = Drift.None)
{
    const float LongestReach = 4;

    static readonly Vector2[] Corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)];
    static readonly int[] Quad = [0, 1, 2, 0, 2, 3];

    public Flicker Flicker { get; init; }

    /// <summary>How far it drifts.</summary>
    public float Reach { get; init; }

    /// <summary>Where a ray points, in turns from the right upward.</summary>
    public float Angle { get; init; }

    public static Halo Light(Vector3 position, float radius, Vector3 color, Drift drift = Drift.None) =>
        new(position, new(radius), new(color, 0), drift);

    public static Halo Shadow(Vector3 feet, float radius) =>
        new(feet + Vector3.UnitY * 0.03f, new(radius), new(0, 0, 0, 0.55f), Drift.Lying);

    public static Mesh ToMesh(IReadOnlyList<Halo> halos) => new(
        [.. halos.SelectMany((halo, number) => Enumerable.Repeat(halo.ToVertex(number), Corners.Length))],
        [.. halos.SelectMany((_, number) => Quad.Select(corner => number * Corners.Length + corner))],
        [.. halos.SelectMany(halo => Corners.Select(corner => corner * halo.HalfSize))]);

    Vertex ToVertex(int number) => new(Position, Color)
    {
        Data = new((byte)Drift, (byte)Flicker, (byte)(Noise.Cell(number, 1) * byte.MaxValue), 0),
        MoreData = Bytes4.FromUnit(new(Reach / LongestReach, Angle, 0, 0)),
    };
}
