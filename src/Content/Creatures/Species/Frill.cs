/*
 * Makes a frill of eight ribs, each on its own joint, with a skin sheet bound to them. The
 * constructor adds the joints to the skeleton and stores the ribs in order around the head; Sculpt
 * and CornerAt rely on that order to find neighbours. Pose then turns each rib between the open
 * shape as built and one folded along the neck, and the skin follows its bindings.
 */
namespace Zelko.Content;

/// <summary>The spitter's frill: ribs on joints of their own with skin between. It is built open and folds back along the neck.</summary>
sealed class Frill
{
    static readonly Vector3 Center = new(0, 2.46f, 1.46f), Facing = new Vector3(0, 0.1f, 1).Unit(), DownTheNeck = new(0, -0.8f, -0.62f);
    static readonly float[] Rows = [0, 0.34f, 0.7f, 1];

    /// <summary>The right side's ribs: the angle from the top, and the share of the full length.</summary>
    static readonly (float Angle, float Length)[] Layout = [(0.26f, 0.86f), (0.98f, 1), (1.7f, 1), (2.42f, 0.74f)];

    readonly Rib[] ribs;
    readonly float length;
    readonly bool torn;

    /// <summary>
    /// Adds joints to the skeleton, so it must run before a Poser is made for the body, which sizes
    /// its turns by the joint count.
    /// </summary>
    public Frill(Skeleton skeleton, int neck, float length, bool torn)
    {
        (this.length, this.torn) = (length, torn);
        var up = Vector3.Cross(Facing, Vector3.UnitX);
        List<Rib> right = [];
        foreach (var (angle, share) in Layout)
        {
            // Angle 0 points up and a quarter turn points to the right; taking away a fifth of
            // Facing leans the ribs backward, which makes the frill a shallow cone.
            var outward = (Vector3.UnitX * MathF.Sin(angle) + up * MathF.Cos(angle) - Facing * 0.2f).Unit();
            var root = Center + outward * 0.12f;
            right.Add(new Rib(skeleton.AddPair($"frill{right.Count + 1}.{{0}}", neck, root), root, outward * length * share));
        }

        var left = right.Select(rib => new Rib(skeleton.Opposite(rib.Joint), rib.Root.Mirrored(), rib.Reach.Mirrored()));
        // The left ribs are reversed so that the row runs from the lowest left over the top to the
        // lowest right, and neighbours in the array are neighbours in the skin.
        ribs = [.. left.Reverse(), .. right];
    }

    public void Pose(Pose pose, float open)
    {
        foreach (var rib in ribs)
        {
            // The small sideways share keeps left and right ribs apart when folded.
            var (from, to) = (rib.Reach.Unit(), (DownTheNeck + Vector3.UnitX * 0.16f * rib.Reach.Unit().X).Unit());
            // Open 1 gives no turn and open 0 gives 93% of the way to the neck. Up to 1.05 is let
            // through, so a frill can spring slightly past its built shape: for ribs 2 radians
            // from the neck, the turn goes from 1.86 to -0.093.
            float angle = 0.93f * MathF.Acos(Vector3.Dot(from, to)) * (1 - Math.Clamp(open, 0, 1.05f));
            pose.Turn(rib.Joint, Quaternion.CreateFromAxisAngle(Vector3.Cross(from, to).Unit(), angle));
        }
    }

    public void Sculpt(Sculpture model, Coloring colors)
    {
        Paint[] bands = [colors.Stripe, colors.Accent.Mix(colors.Rim, 0.15f), colors.Accent];
        // Eight ribs and seven pleats give 15 columns of corners. Four rows of corners leave three
        // rows of faces, one for each band. In the outermost, every second pair of columns takes
        // the rim colour.
        model.Sheet(2 * ribs.Length - 1, Rows.Length, CornerAt, (column, row) =>
            (row == 2 && column / 2 % 2 == 1 ? colors.Rim : bands[row]) * (column % 2 == 0 ? 1 : 0.9f));

        foreach (var rib in ribs)
        {
            // The last point lies 17% beyond the rib's reach, so a bare tip stands out past the
            // skin.
            Vector3[] points = [rib.Root, rib.Root + rib.Reach, rib.Root + rib.Reach * 1.17f];
            model.On(rib.Joint).Tube(points, [0.03f, 0.018f, 0], 3, [colors.Back, colors.Back, Horny.Ivory], caps: false);
        }

        // Odd columns are the pleats, so each of the seven gets one glowing spot, unless the model
        // is coarse.
        for (int pleat = 1; pleat < 2 * ribs.Length - 1 && !model.Coarse; pleat += 2)
        {
            var (point, binding, _) = CornerAt(pleat, 2);
            var (side, up) = Shaping.Frame(Facing);
            // The spot is lifted along Facing, its middle further than its edge, so that it does
            // not sink into the skin.
            var spot = Sculpture.Circle(point + Facing * 0.035f, side * length * 0.08f, up * length * 0.08f, 6);
            model.On(binding).Fan(spot, point + Facing * 0.05f, _ => colors.Eye.Glowing);
        }
    }

    /// <summary>Even columns lie on the ribs, odd ones in the pleats between them.</summary>
    Corner CornerAt(int column, int row)
    {
        // Column 4 gives rib 2 twice, and the average below is then a point on that rib; column 3
        // gives ribs 1 and 2, and the point halfway between them.
        var (rib, next) = (ribs[column / 2], ribs[(column + 1) / 2]);
        var point = (rib.Root + next.Root + (rib.Reach + next.Reach) * Rows[row]) / 2;
        if (rib == next)
            return new Corner(point, rib.Joint);

        // Only the outer edge is drawn in toward the centre, which scallops it between the ribs.
        // Columns 3 and 11 mirror each other about the middle column 7, so a torn frill has the
        // same deeper notch on both sides.
        float drawnIn = row < Rows.Length - 1 ? 1 : torn && column is 3 or 11 ? 0.74f : 0.88f;
        return new Corner(Vector3.Lerp(Center, point, drawnIn) - Facing * 0.05f * Rows[row], new Binding(rib.Joint, next.Joint, 0.5f));
    }

    /// <summary>One of the spines over which the frill is stretched.</summary>
    sealed record Rib(int Joint, Vector3 Root, Vector3 Reach);
}
