namespace Zelko.Content;

// The hard parts: solids with sharp edges that are set onto a skin or stand alone.
public sealed partial class Sculpture
{
    /// <summary>A tube through points. Each band takes the paint of its far ring; the last paint serves all further rings.</summary>
    /// <param name="flatten">The width of the rings as a share of their height.</param>
    public void Tube(Vector3[] points, float[] radii, int sides, Paint[] paints, bool caps = true, float flatten = 1)
    {
        Paint PaintOf(int ring) => paints[Math.Min(ring, paints.Length - 1)];

        var rings = TubeRings(points, radii, sides, flatten);
        for (int ring = 1; ring < points.Length; ring++)
            Band(rings[ring - 1], rings[ring], _ => PaintOf(ring));
        if (!caps)
            return;

        Fan([.. Enumerable.Reverse(rings[0])], points[0], _ => PaintOf(0));
        Fan(rings[^1], points[^1], _ => PaintOf(points.Length - 1));
    }

    /// <summary>A straight tube with closed ends.</summary>
    public void Rod(Vector3 from, Vector3 to, float radius, Paint paint, int sides = 8) =>
        Tube([from, to], [radius, radius], sides, [paint]);

    /// <summary>A cone without a bottom.</summary>
    public void Cone(Vector3 foot, Vector3 tip, float radius, Paint paint, int sides = 4, float flatten = 1) =>
        Tube([foot, tip], [radius, 0], sides, [paint], caps: false, flatten);

    /// <summary>A curved, pointed tube that changes its paint from foot to tip.</summary>
    public void Horn(Vector3 foot, Vector3 bend, Vector3 tip, float radius, Paint footPaint, Paint tipPaint, int sides = 6) => Tube(
        [foot, Shaping.Arc(foot, bend, tip, 0.33f), Shaping.Arc(foot, bend, tip, 0.66f), tip],
        [radius, radius * 0.8f, radius * 0.5f, 0],
        sides,
        [footPaint, footPaint, footPaint.Mix(tipPaint, 0.6f), tipPaint],
        caps: false);

    /// <summary>A box whose top and front may be smaller than their opposites.</summary>
    public void Box(Vector3 center, Vector3 halfSize, Paint paint, Quaternion? turn = null, float top = 1, float front = 1)
    {
        Vector3 At(int x, int y, int z)
        {
            float topShare = y > 0 ? top : 1;
            float frontShare = z > 0 ? front : 1;
            var offset = new Vector3(x * topShare * frontShare, y * frontShare, z * topShare) * halfSize;
            return center + Vector3.Transform(offset, turn ?? Quaternion.Identity);
        }

        Vector3[] Outline(int z) => [At(-1, -1, z), At(1, -1, z), At(1, 1, z), At(-1, 1, z)];

        var (behind, before) = (Outline(-1), Outline(1));
        Band(behind, before, _ => paint);
        Quad(before[0], before[1], before[2], before[3], paint);
        Quad(behind[3], behind[2], behind[1], behind[0], paint);
    }

    /// <summary>A flat shape with a thick heart and a sharp rim. Its outline runs round from the u axis toward the v axis.</summary>
    public void Plate(
        Vector3 origin, Vector3 u, Vector3 v, float thickness, (float U, float V)[] outline,
        Paint heart, Paint rim, float heartShare = 0.62f)
    {
        Vector3[] edge = [.. outline.Select(point => origin + u * point.U + v * point.V)];
        var center = edge.Middle();
        var rise = Vector3.Cross(u, v).Unit() * thickness;
        Side(edge, rise);
        Side([.. Enumerable.Reverse(edge)], -rise);

        void Side(Vector3[] outer, Vector3 lift)
        {
            Vector3[] inner = [.. outer.Select(point => Vector3.Lerp(center, point, heartShare) + lift)];
            Band(outer, inner, _ => rim);
            Fan(inner, center + lift * 1.15f, _ => heart);
        }
    }

    /// <summary>A shape turned about the upright axis, its profile given from below, with one paint for each band.</summary>
    /// <param name="warp">Moves each point, given from the centre: for ovals and bent brims.</param>
    public void Lathe(
        Vector3 center, (float Radius, float Height)[] profile, int sides, Paint[] paints, Func<Vector3, Vector3>? warp = null)
    {
        Vector3[] RingOf((float Radius, float Height) step) =>
        [
            .. Circle(Vector3.UnitY * step.Height, Vector3.UnitZ * step.Radius, Vector3.UnitX * step.Radius, sides)
                .Select(point => center + (warp?.Invoke(point) ?? point)),
        ];

        for (int band = 0; band + 1 < profile.Length; band++)
        {
            var paint = paints[Math.Min(band, paints.Length - 1)];
            Band(RingOf(profile[band]), RingOf(profile[band + 1]), side => paint * (side % 2 == 0 ? 1 : 0.97f));
        }
    }

    /// <summary>A skin seen from both sides, stretched over a grid of corners, with one paint for each cell.</summary>
    public void Sheet(int columns, int rows, Func<int, int, Corner> cornerAt, Func<int, int, Paint> paintAt) => TwoSided(() =>
    {
        foreach (var (column, row) in Cells.Below(columns - 1, rows - 1))
        {
            var (a, b) = (cornerAt(column, row), cornerAt(column + 1, row));
            var (c, d) = (cornerAt(column + 1, row + 1), cornerAt(column, row + 1));
            if (Vector3.DistanceSquared(a.Position, c.Position) > Vector3.DistanceSquared(b.Position, d.Position))
                (a, b, c, d) = (b, c, d, a);

            Triangle(a, b, c, paintAt(column, row));
            Triangle(a, c, d, paintAt(column, row) * 0.97f);
        }
    });

    /// <summary>Quads between two closed outlines of as many points, such as two <see cref="Circle"/>s one after the other.</summary>
    public void Band(Vector3[] from, Vector3[] to, Func<int, Paint> paintOfSide)
    {
        for (int side = 0; side < from.Length; side++)
        {
            int next = (side + 1) % from.Length;
            Quad(from[side], from[next], to[next], to[side], paintOfSide(side));
        }
    }

    /// <summary>Triangles from a closed outline to one tip.</summary>
    public void Fan(Vector3[] outline, Vector3 tip, Func<int, Paint> paintOfSide)
    {
        for (int side = 0; side < outline.Length; side++)
            Triangle(outline[side], outline[(side + 1) % outline.Length], tip, paintOfSide(side));
    }

    /// <summary>Points around a centre, from the first radius toward the second. A fan on it looks along their cross product.</summary>
    public static Vector3[] Circle(Vector3 center, Vector3 first, Vector3 second, int sides) =>
    [
        .. Enumerable.Range(0, sides)
            .Select(side => MathF.SinCos((side + 0.5f) * MathF.Tau / sides))
            .Select(angle => center + first * angle.Cos + second * angle.Sin),
    ];

    static Vector3[][] TubeRings(Vector3[] points, float[] radii, int sides, float flatten)
    {
        var rings = new Vector3[points.Length][];
        var side = Shaping.Frame((points[1] - points[0]).Unit()).Side;
        for (int i = 0; i < points.Length; i++)
        {
            var along = (points[Math.Min(points.Length - 1, i + 1)] - points[Math.Max(0, i - 1)]).Unit();
            side = side.Across(along).Unit();
            rings[i] = Circle(points[i], side * radii[i] * flatten, Vector3.Cross(along, side) * radii[i], sides);
        }

        return rings;
    }
}
