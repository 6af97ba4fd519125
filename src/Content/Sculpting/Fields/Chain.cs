namespace Zelko.Content;

/// <summary>Where a point lies by a chain: its distance, its height in the nearest ring (-1 to 1) and its way along (0 to 1).</summary>
public readonly record struct ChainPlace(float Distance, float Height, float Way, Ring Ring);

/// <summary>A smooth tube lofted through rings: a spine, a limb, a skull, a bough.</summary>
public sealed class Chain
{
    /// <summary>Beyond this distance from its box a chain does not trouble to measure exactly.</summary>
    const float ExactWithin = 0.6f;

    /// <summary>A curve through quickly changing radii swings below them; it may not get thinner than this share.</summary>
    const float ThinnestShare = 0.3f;

    /// <summary>The corners of a boxy ring lie beyond its radii.</summary>
    const float BoxMargin = 1.2f;

    /// <param name="steps">How many straight stretches round off the way from one ring to the next.</param>
    public Chain(IReadOnlyList<Ring> rings, int steps = 3)
    {
        if (rings.Count == 1)
            rings = [rings[0], rings[0] with { Center = rings[0].Center + Vector3.UnitZ * 0.001f }];

        Stretches = Connect(rings.Count == 2 ? rings : Smooth(rings, steps));
        Measure();
    }

    /// <summary>The radius over which this chain melts into those before it.</summary>
    public float Blend { get; set; } = 0.12f;

    /// <summary>0 for round rings, 1 for nearly square ones.</summary>
    public float Boxiness { get; init; }

    /// <summary>How much this chain weighs when the triangles are shared out.</summary>
    public float Detail { get; init; } = 1;

    /// <summary>The length of the rounded ends, as a share of the radius.</summary>
    public float Cap { get; set; } = 1;

    /// <summary>A free mark for the painter.</summary>
    public int Role { get; init; }

    /// <summary>Lies on the right side only: its joints must not pull at the body's middle line.</summary>
    public bool Sided { get; init; }

    /// <summary>Is carved out of the others instead of added.</summary>
    public bool Hollow { get; init; }

    /// <summary>The joint a limb grows from. It keeps most of the skin at the limb's top, or running would pull out a flap.</summary>
    public int? GrowsFrom { get; init; }

    public Stretch[] Stretches { get; private set; }

    /// <summary>A box that holds the whole chain.</summary>
    public Bounds Bounds { get; private set; }

    public float Length => Stretches[^1].Start + Stretches[^1].Length;

    /// <summary>An egg around a centre, with its length along an axis (forward unless given).</summary>
    public static Ring[] Egg(Vector3 center, float width, float height, float length, int joint = 0, Vector3? axis = null)
    {
        var reach = (axis ?? Vector3.UnitZ).Unit() * length * 0.6f;
        var middle = new Ring(center, width, height, height, joint);
        var end = middle.WithRadii(middle.Radii * 0.75f);
        return [end with { Center = center - reach }, middle, end with { Center = center + reach }];
    }

    /// <summary>Thickens the chain by factors for width, height above and height below that depend on the place.</summary>
    public Chain Bulge(Func<Vector3, Vector3> factors)
    {
        Ring Grown(Ring ring) => ring.WithRadii(ring.Radii * factors(ring.Center));
        Stretches = [.. Stretches.Select(stretch => stretch with { From = Grown(stretch.From), To = Grown(stretch.To) })];
        Measure();
        return this;
    }

    public float Distance(Vector3 point)
    {
        float fromBox = Bounds.DistanceTo(point);
        if (fromBox > ExactWithin)
            return fromBox;

        float nearest = float.MaxValue;
        foreach (var stretch in Stretches)
            nearest = MathF.Min(nearest, stretch.Distance(point, Boxiness, Cap));
        return nearest;
    }

    public ChainPlace Locate(Vector3 point)
    {
        var stretch = Stretches.MinBy(each => each.Distance(point, Boxiness, Cap))!;
        float share = stretch.ShareAt(point);
        var ring = stretch.From.Toward(stretch.To, share);
        float height = Vector3.Dot(point - ring.Center, stretch.Up);
        return new ChainPlace(
            stretch.Distance(point, Boxiness, Cap),
            height / (height > 0 ? ring.Above : ring.Below),
            (stretch.Start + share * stretch.Length) / Length,
            ring);
    }

    /// <summary>The stretch and the ring at a share of the chain's length.</summary>
    public (Stretch Stretch, Ring Ring) At(float way)
    {
        float metres = way * Length;
        var stretch = Array.Find(Stretches, each => metres <= each.Start + each.Length) ?? Stretches[^1];
        return (stretch, stretch.From.Toward(stretch.To, Maths.Clamp01((metres - stretch.Start) / stretch.Length)));
    }

    /// <summary>A point in the ring at a share of the length; <paramref name="side"/> and <paramref name="up"/> run from -1 to 1.</summary>
    public Vector3 PointAt(float way, float side, float up)
    {
        var (stretch, ring) = At(way);
        return ring.Center + stretch.Side * (side * ring.Width) + stretch.Up * (up * (up > 0 ? ring.Above : ring.Below));
    }

    static List<Ring> Smooth(IReadOnlyList<Ring> rings, int steps)
    {
        List<Ring> smooth = [];
        for (int i = 0; i + 1 < rings.Count; i++)
        {
            var (before, from, to, after) = (rings[Math.Max(0, i - 1)], rings[i], rings[i + 1], rings[Math.Min(rings.Count - 1, i + 2)]);
            for (int step = 0; step < steps; step++)
            {
                float share = (float)step / steps;
                var radii = Spline(before.Radii, from.Radii, to.Radii, after.Radii, share);
                var ring = from.WithRadii(Vector3.Max(radii, Vector3.Min(from.Radii, to.Radii) * ThinnestShare));
                smooth.Add(ring with { Center = Spline(before.Center, from.Center, to.Center, after.Center, share) });
            }
        }

        smooth.Add(rings[^1]);
        return smooth;
    }

    static Vector3 Spline(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

    static Stretch[] Connect(IReadOnlyList<Ring> rings)
    {
        var stretches = new Stretch[rings.Count - 1];
        var lastUp = new Vector3(0, 1, 0.001f);
        float start = 0;
        for (int i = 0; i < stretches.Length; i++)
        {
            var way = rings[i + 1].Center - rings[i].Center;
            var along = way.Unit();
            var side = Vector3.UnitX.Across(along);
            side = (side.Length() < 0.25f ? Vector3.UnitZ.Across(along) : side).Unit();
            var up = Vector3.Cross(along, side);
            lastUp = Vector3.Dot(up, lastUp) < 0 ? -up : up;
            stretches[i] = new Stretch(rings[i], rings[i + 1], along, side, lastUp, start, MathF.Max(way.Length(), 1e-4f));
            start += stretches[i].Length;
        }

        return stretches;
    }

    void Measure() => Bounds = Stretches.Select(stretch => stretch.From).Append(Stretches[^1].To)
        .Select(ring => new Bounds(ring.Center, ring.Center).Grown(BoxMargin * MathF.Max(ring.Width, MathF.Max(ring.Above, ring.Below))))
        .Aggregate((box, next) => box.Including(next));
}
