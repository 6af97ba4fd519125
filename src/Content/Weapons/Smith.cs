namespace Zelko.Content;

/// <summary>Makes one weapon, drawn from the side: z runs along the barrel from the right fist, and y up from the barrel's axis.</summary>
sealed partial class Smith(Handling handling, Livery livery)
{
    public static readonly Paint Dark = 0x2b2e36;
    public static readonly Paint Edge = Paint.Gloss(0xe8eef2);

    public Sculpture Model { get; } = new();

    public Paint Body => livery.Body;
    public Paint Metal => livery.Metal.Glossy;
    public Paint Trim => livery.Trim;
    public Paint Glow => livery.Light.Glowing;

    public static Vector3 At(float z, float y = 0, float x = 0) => new(x, y, z);

    /// <summary>A convex outline given thickness, with bevelled edges.</summary>
    public void Slab(Paint paint, float halfWidth, params (float Z, float Y)[] outline)
    {
        const float Bevel = 0.01f;

        Vector3[] edge = [.. outline.Select(point => At(point.Z, point.Y))];
        var center = edge.Middle();
        if (Vector3.Cross(edge[0] - center, edge[1] - center).X < 0)
            Array.Reverse(edge);

        var half = edge.Aggregate(Vector3.Zero, (most, point) => Vector3.Max(most, Vector3.Abs(point - center)));
        var inset = Vector3.One - new Vector3(Bevel) / Vector3.Max(half, new(Bevel * 2));
        Vector3[] Layer(float x, Vector3 size) => [.. edge.Select(point => center + (point - center) * size + Vector3.UnitX * x)];

        var (rim, side) = (Layer(halfWidth * 0.6f, Vector3.One), Layer(halfWidth, inset));
        Model.Band(Layer(-halfWidth * 0.6f, Vector3.One), rim, _ => paint);
        Model.BothSides(() =>
        {
            Model.Band(rim, side, _ => paint);
            Model.Fan(side, center + Vector3.UnitX * halfWidth, _ => paint);
        });
    }

    public void Block(Paint paint, float halfWidth, float from, float to, float bottom, float top) =>
        Slab(paint, halfWidth, (from, bottom), (to, bottom), (to, top), (from, top));

    public void Pipe(Paint paint, float from, float to, float radius, float y = 0, float x = 0) =>
        Model.Rod(At(from, y, x), At(to, y, x), radius, paint);

    /// <summary>A round body along the barrel through rings.</summary>
    public void Turned(Paint paint, float y, params (float Z, float Radius)[] rings) =>
        Model.Tube([.. rings.Select(ring => At(ring.Z, y))], [.. rings.Select(ring => ring.Radius)], 8, [paint]);

    /// <summary>Rings at even steps along the barrel.</summary>
    public void Ribs(Paint paint, float from, float to, int count, float radius, float y = 0)
    {
        foreach (float z in Shaping.Steps(from, to, count))
            Pipe(paint, z - 0.011f, z + 0.011f, radius, y);
    }

    /// <summary>A flat shape with a sharp rim; every point of its outline must be seen from its middle.</summary>
    public void Blade(Paint heart, Paint rim, float thickness, params (float Z, float Y)[] outline)
    {
        float area = outline.Zip([.. outline[1..], outline[0]], (a, b) => a.Z * b.Y - a.Y * b.Z).Sum();
        Model.Plate(
            default, Vector3.UnitZ, Vector3.UnitY, thickness, area > 0 ? outline : [.. Enumerable.Reverse(outline)], heart, rim, 0.7f);
    }

    /// <summary>A row of teeth that lean back and shrink toward the muzzle; they point down when their length is negative.</summary>
    public void Fangs(float from, float to, int count, float y, float length)
    {
        foreach (var (index, z) in Shaping.Steps(from, to, count).Index())
            Model.Fang(At(z, y), At(z - 0.035f, y + length * (1 - 0.4f * index / count)), At(0.018f), 0.018f);
    }

    /// <summary>A row of glowing crystals that lean back.</summary>
    public void Crystals(float from, float to, int count, float y, float length)
    {
        foreach (var (index, z) in Shaping.Steps(from, to, count).Index())
            Model.Shard(At(z, y), At(z - 0.05f, y + length * (1 - 0.5f * index / count), index % 2 * 0.03f - 0.015f), 0.026f, Glow);
    }

    /// <summary>A fan of feathers that trails back and up from a point.</summary>
    public void Plume(float z, float y, float length)
    {
        foreach (float angle in Shaping.Steps(0.3f, 1.1f, 3))
            Model.Quill(At(z, y), At(z - length * MathF.Cos(angle), y + length * MathF.Sin(angle)), Vector3.UnitY, Trim, Trim * 0.7f);
    }

    /// <summary>Makes something several times round the barrel.</summary>
    public void Around(int count, Action build, float firstTurn = 0)
    {
        for (int copy = 0; copy < count; copy++)
            Model.Placed(Matrix4x4.CreateRotationZ((copy + firstTurn) * MathF.Tau / count), build);
    }
}
