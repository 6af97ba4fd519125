namespace Zelko.Content;

/// <summary>A creature whose arms are wings of four joints, with a skin stretched from them to a trailing edge.</summary>
public abstract class Winged(Carriage carriage, int triangles, float cell) : Anatomy(carriage, triangles, cell)
{
    static readonly float[] Rows = [0, 0.36f, 0.72f, 1];

    /// <summary>The joints that carry the right wing's skin, one for each joint of the arm.</summary>
    protected virtual int[] SkinJoints => JointsOf(Arm!);

    /// <summary>Where the beak begins, and where it ends.</summary>
    protected abstract (float From, float To) Beak { get; }

    protected override float Mark(Vector3 point) => MathF.Min(point.Z - Beak.From, 0.1f - Skull.Distance(point));

    protected override Paint Pattern(Facet facet, Paint plain)
    {
        float length = Beak.To - Beak.From;
        if (facet.Chain.Role == CrestRole)
            return Paints.Accent.Mix(Paints.Rim, Maths.SmoothStep(0.3f, 0.8f, facet.Place.Way));
        if (facet.Chain.Role == HeadRole && facet.Center.Z > Beak.From)
            return Paints.Accent.Mix(Paints.Belly, Maths.SmoothStep(0.2f, 1.3f, (facet.Center.Z - Beak.From) / length));

        return facet.Chain.Role == LimbRole ? plain.Mix(Paints.Back, 0.4f) : plain;
    }

    protected override Paint PatternOfJaw(Facet facet, Paint plain) => facet.Center.Z > Beak.From ? Paints.Accent * 0.92f : Paints.Belly;

    /// <param name="trailing">The trailing edge: at the flank, then behind each of the four joints.</param>
    /// <param name="tatter">How deeply the edge is torn between two of the ribs.</param>
    protected void AddWingSkins(Sculpture model, Vector3[] trailing, float tatter)
    {
        int[] joints = SkinJoints;
        var tip = Arm!.Stretches[^1].To.Center;
        Vector3[] leading = [Skeleton[joints[0]].Rest * new Vector3(0.6f, 1, 1), .. joints.Select(joint => Skeleton[joint].Rest), tip];
        trailing = [.. trailing, tip + new Vector3(0.02f, 0, -0.04f)];
        int[] carriers = [Hips, Chest, .. joints, joints[^1]];
        Paint[] bands =
            [Paints.Side.Mix(Paints.Rim, 0.4f), Paints.Rim.Mix(Paints.Accent, 0.35f), Paints.Rim.Mix(Paints.Accent, 0.75f)];
        model.Repainted(LitThrough, () => model.BothSides(() => model.Sheet(2 * leading.Length - 1, Rows.Length, CornerAt, PaintAt)));

        Paint PaintAt(int column, int row) => bands[row] * (column % 2 == 0 ? 1 : 0.88f);

        // Hunters mostly see wings from below, where the sun shines through the skin.
        static Paint LitThrough(Face face) => face.Normal.Y < 0 ? face.Paint.Glowing * 0.66f : face.Paint;

        // Even columns run back from a joint and follow both of its bones; odd ones lie between and follow one.
        Corner CornerAt(int column, int row)
        {
            var (rib, next) = (column / 2, (column + 1) / 2);
            var (front, back) = ((leading[rib] + leading[next]) / 2, (trailing[rib] + trailing[next]) / 2);
            float scallop = rib == next || row < Rows.Length - 1 ? 0 : column is 3 or 7 ? tatter : 0.12f;
            var belly = Vector3.UnitY * MathF.Sin(Rows[row] * MathF.PI) * 0.06f * Vector3.Distance(front, back);
            return new Corner(Vector3.Lerp(front, back, Rows[row] - scallop) + belly, new Binding(carriers[next], carriers[rib + 1], 0.5f));
        }
    }
}
