namespace Zelko.Content;

/// <summary>A point of a loft: its number in its ring, the ring's number and the angle at which it lies.</summary>
public readonly record struct Knot(int Side, int Ring, float Angle)
{
    /// <summary>The knot of a loft with so many sides, whose every other ring is turned by half a step.</summary>
    public static Knot Of(int side, int ring, int sides) => new(side % sides, ring, (side % sides + ring % 2 * 0.5f) * MathF.Tau / sides);

    /// <summary>A factor of this knot's own, at most so far from 1.</summary>
    public float Vary(int seed, float spread) => Noise.Vary(Side, Ring + seed, spread);
}

/// <summary>A triangle of a loft, outside the ring of its number.</summary>
public readonly record struct LoftFace(int Side, int Ring, Vector3 Center, Vector3 Normal);

/// <summary>The two nets of triangles that landscapes are made of: rings round a middle, and a grid that widens outward.</summary>
public static class Lofts
{
    /// <summary>Joins closed rings, each half a step on from the last. Listed outward they face up, downward they face out.</summary>
    public static void Loft(this Sculpture model, int rings, int sides, Func<Knot, Vector3> pointAt, Func<LoftFace, Paint> paintOf)
    {
        Vector3 At(int side, int ring) => pointAt(Knot.Of(side, ring, sides));

        foreach (var (ring, side) in Cells.Below(rings - 1, sides))
        {
            var (a, b, c, d) = (At(side, ring), At(side + 1, ring), At(side + 1, ring + 1), At(side, ring + 1));
            bool even = ring % 2 == 0;
            Add(a, b, even ? d : c);
            Add(even ? b : a, c, d);

            void Add(Vector3 first, Vector3 second, Vector3 third)
            {
                var normal = Vector3.Cross(second - first, third - first).Unit();
                model.Triangle(first, second, third, paintOf(new(side, ring, (first + second + third) / 3, normal)));
            }
        }
    }

    /// <summary>
    /// The triangles of a jittered grid round the origin, even within <paramref name="fine"/> and ever coarser up to
    /// <paramref name="reach"/>. Most points are the last corner of two triangles, so faces that look like it share its vertex.
    /// </summary>
    public static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Grid(float step, float fine, float reach, Func<Vector3, float> heightAt)
    {
        const float Jitter = 0.6f;

        float[] lines = GridLines(step, fine, reach);
        int last = lines.Length - 1;
        var points = new Vector3[lines.Length, lines.Length];
        foreach (var (column, row) in Cells.Below(lines.Length, lines.Length))
        {
            var spot = Plan.Spot(Jittered(column, Noise.Cell(column, row)), Jittered(row, Noise.Cell(row + 50, column)));
            points[column, row] = spot with { Y = heightAt(spot) };
        }

        foreach (var (column, row) in Cells.Below(last, last))
        {
            var (a, b, c, d) = (points[column, row], points[column + 1, row], points[column, row + 1], points[column + 1, row + 1]);
            bool even = (column + row) % 2 == 0;
            yield return even ? (c, b, a) : (d, a, c);
            yield return even ? (c, d, b) : (b, a, d);
        }

        float Jittered(int line, float chance) =>
            lines[line] + (line < last ? (chance - 0.5f) * Jitter * (lines[line + 1] - lines[line]) : 0);
    }

    static float[] GridLines(float step, float fine, float reach)
    {
        const float Widening = 1.24f;

        List<float> outward = [0];
        for (; outward[^1] < reach; step *= outward[^1] > fine ? Widening : 1)
            outward.Add(outward[^1] + step);
        return [.. outward.Skip(1).Select(line => -line).Reverse(), .. outward];
    }
}
