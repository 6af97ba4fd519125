namespace Zelko.Content;

/// <summary>What a painter knows of a face: its centre and normal, the nearest chain, and on which side of each border it lies.</summary>
public readonly record struct Facet(Vector3 Center, Vector3 Normal, Chain Chain, ChainPlace Place, int Zones)
{
    /// <summary>Whether the piece's border of this number is positive here.</summary>
    public bool Within(int border) => (Zones & 1 << border) != 0;
}

/// <summary>Chains melted into one closed skin, described as a distance field. A <see cref="Sculpture"/> meshes it.</summary>
public sealed class Piece(params IEnumerable<Chain> chains)
{
    /// <summary>Below this square of its gradient the field tells no trustworthy way to the skin.</summary>
    internal const float FlatField = 0.05f;

    const float GradientStep = 0.01f;

    /// <summary>The field is no exact distance, so a step toward the skin takes only this share of it.</summary>
    const float Caution = 0.9f;

    Surface? fineSurface;

    public List<Chain> Chains { get; } = [.. chains];

    /// <summary>How many triangles the finished skin has.</summary>
    public int Triangles { get; set; } = 800;

    /// <summary>The grid on which the field is first meshed; no thinner shape survives.</summary>
    public float Cell { get; set; } = 0.06f;

    /// <summary>Only the right half (x above 0) is described; the left is its mirror image.</summary>
    public bool Symmetric { get; init; } = true;

    /// <summary>The one joint that carries the whole piece, when it does not bend.</summary>
    public int? RigidJoint { get; init; }

    public Func<Facet, Paint> Painter { get; set; } = _ => 0x999999;

    /// <summary>Smooth numbers over the skin. Where one is zero the mesh gets a clean row of edges for colours to change at.</summary>
    public List<Func<Vector3, float>> Borders { get; } = [];

    /// <summary>The skin before thinning. It is made once, so a piece must not change after its first use.</summary>
    internal Surface FineSurface => fineSurface ??= Mesh();

    /// <summary>The distance from the skin, negative inside.</summary>
    public float Field(Vector3 point)
    {
        if (Symmetric)
            point.X = MathF.Abs(point.X);

        float distance = float.MaxValue;
        foreach (var chain in Chains)
            if (!chain.Hollow)
                distance = Melt(distance, chain.Distance(point), chain.Blend);
        foreach (var chain in Chains)
            if (chain.Hollow)
                distance = -Melt(-distance, chain.Distance(point), chain.Blend);
        return distance;
    }

    public Vector3 Gradient(Vector3 point)
    {
        var beside = new Vector3(
            Field(point + Vector3.UnitX * GradientStep),
            Field(point + Vector3.UnitY * GradientStep),
            Field(point + Vector3.UnitZ * GradientStep));
        return (beside - new Vector3(Field(point))) / GradientStep;
    }

    /// <summary>The point of the skin that one meets coming from outside toward <paramref name="inside"/>, against a direction.</summary>
    public Vector3 Surfacing(Vector3 inside, Vector3 outward)
    {
        const int CellsOutside = 20;
        const int Steps = 40;

        outward = outward.Unit();
        var point = inside + outward * Cell * CellsOutside;
        for (int step = 0; step < Steps; step++)
            point -= outward * Field(point) * Caution;
        return point;
    }

    /// <summary>The point of the skin nearest to a point.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        const int Steps = 10;

        for (int step = 0; step < Steps; step++)
        {
            var gradient = Gradient(point);
            point -= gradient * (Caution * Field(point) / MathF.Max(gradient.LengthSquared(), FlatField));
        }

        return point;
    }

    /// <summary>The joints that carry the skin at a point of the described half.</summary>
    public Binding BindingAt(Vector3 point) => RigidJoint ?? SkinWeights.At(this, point);

    /// <summary>How much light reaches a point of the skin: less in armpits and under the belly.</summary>
    public float Openness(Vector3 point, Vector3 normal)
    {
        const int Samples = 4;
        const float Darkest = 0.58f;

        float free = 0;
        for (int i = 0; i < Samples; i++)
        {
            float reach = Cell * 2.1f * (1 << i);
            free += Maths.Clamp01(Field(point + normal * reach) / reach) / Samples;
        }

        return float.Lerp(Darkest, 1, MathF.Min(1, free * 1.15f));
    }

    internal Chain NearestChain(Vector3 point) => Chains.Where(chain => !chain.Hollow).MinBy(chain => chain.Distance(point))!;

    /// <summary>The weight of detail at a point. Distances count in radii, so that a toe is not lost beside a thigh.</summary>
    internal float DetailAt(Vector3 point) =>
        Chains.Where(chain => !chain.Hollow).MinBy(chain => chain.Distance(point) / (0.05f + chain.Stretches[0].From.Width))!.Detail;

    static float Melt(float a, float b, float radius)
    {
        float overlap = MathF.Max(radius - MathF.Abs(a - b), 0);
        return MathF.Min(a, b) - (overlap > 0 ? overlap * overlap / (4 * radius) : 0);
    }

    Surface Mesh()
    {
        var surface = new SurfaceNets(this).Extract();
        for (int border = 0; border < Borders.Count; border++)
            surface = new BorderCut(surface, Borders[border], 1 << border).Cut();
        return surface;
    }
}
