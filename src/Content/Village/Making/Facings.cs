namespace Zelko.Content.VillageParts;

/// <summary>A surface as seen from outside: <paramref name="s"/> runs to the right and <paramref name="t"/> up, both from 0 to 1.</summary>
delegate Vector3 Patch(float s, float t);

/// <summary>What surfaces are faced with: plain fields, shingles and stones.</summary>
static class Facings
{
    /// <summary>An upright wall on the line between two points.</summary>
    public static Patch Wall(Vector3 left, Vector3 right, float height) => (s, t) =>
        Vector3.Lerp(left, right, s) + Vector3.UnitY * height * t;

    /// <summary>The front and the two side walls of a block that stands on a point; nobody sees its back.</summary>
    public static Patch[] Walls(Vector3 foot, float halfWidth, float halfDepth, float height)
    {
        Vector3 At(int x, int z) => foot + new Vector3(x * halfWidth, 0, z * halfDepth);
        return [Wall(At(-1, 1), At(1, 1), height), Wall(At(1, 1), At(1, -1), height), Wall(At(-1, -1), At(-1, 1), height)];
    }

    /// <summary>The level point at an angle from the front toward the right.</summary>
    public static Vector3 Round(float angle, float radius, float height = 0) =>
        new(MathF.Sin(angle) * radius, height, MathF.Cos(angle) * radius);

    public static Vector3 NormalAt(this Patch patch, float s, float t)
    {
        const float Step = 0.01f;
        return Vector3.Cross(patch(s + Step, t) - patch(s - Step, t), patch(s, t) - patch(s, t - Step)).Unit();
    }

    public static void Fields(this Sculpture model, Patch patch, int columns, int rows, Paint paint) =>
        model.Fields(patch, columns, rows, (_, _) => paint);

    /// <summary>A grid of flat fields, painted by their column and row.</summary>
    public static void Fields(this Sculpture model, Patch patch, int columns, int rows, Func<int, int, Paint> paintAt)
    {
        Vector3 At(float column, float row) => patch(column / columns, row / rows);

        foreach (var (column, row) in Cells.Below(columns, rows))
            model.Quad(
                At(column, row), At(column + 1, row), At(column + 1, row + 1), At(column, row + 1),
                paintAt(column, row).Speckled(At(column + 0.5f, row + 0.5f), 0.07f));
    }

    /// <summary>Overlapping rows whose lower edges stand off, from the dark shade below to the light one above.</summary>
    /// <param name="ragged">How far single shingles hang below their row, in rows.</param>
    public static void Shingles(this Sculpture model, Patch patch, int columns, int rows, Shades shades, float ragged = 0.3f)
    {
        const float Overlap = 0.12f;

        foreach (var (column, row) in Cells.Below(columns + 1, rows))
        {
            float start = column - row % 2 * 0.5f;
            var (left, right) = (Maths.Clamp01(start / columns), Maths.Clamp01((start + 1) / columns));
            float bottom = (row - ragged * Noise.Cell(column, row)) / rows;
            if (right > left)
                Shingle(model, patch, new(left, bottom), new(right, MathF.Min(1, (row + 1 + Overlap) / rows)), shades[bottom]);
        }
    }

    /// <summary>Even boards, side by side or in rows.</summary>
    public static void Boards(this Sculpture model, Patch patch, int columns, int rows, Paint paint) =>
        model.Shingles(patch, columns, rows, new(paint, paint), ragged: 0);

    /// <summary>Masonry of about even stones, whatever the size of the wall.</summary>
    public static void Stones(this Sculpture model, Patch patch, Paint paint, float stoneWidth = 0.6f, float stoneHeight = 0.35f)
    {
        int columns = Math.Max(1, (int)MathF.Round(Shaping.Steps(0, 0.9f, 10).Sum(Stretch) / stoneWidth));
        int rows = Math.Max(1, (int)MathF.Round(Vector3.Distance(patch(0, 0), patch(0, 1)) / stoneHeight));
        for (int row = 0; row < rows; row++)
        {
            float shift = row % 2 * 0.5f;
            float Joint(int number) => Maths.Clamp01((number - shift + Noise.Vary(number, row, 0.17f) - 1) / columns);
            float[] joints = [0, .. Enumerable.Range(1, columns - 1 + row % 2).Select(Joint), 1];
            foreach (var (left, right) in joints.Zip(joints[1..]))
                Pillow(model, patch, new(left, (float)row / rows), new(right, (row + 1f) / rows), paint);
        }

        float Stretch(float s) => Vector3.Distance(patch(s, 0), patch(s + 0.1f, 0));
    }

    static void Shingle(Sculpture model, Patch patch, Vector2 from, Vector2 to, Paint paint)
    {
        const float Thickness = 0.055f;

        var (left, right) = (patch(from.X, from.Y), patch(to.X, from.Y));
        var normal = patch.NormalAt((from.X + to.X) / 2, (from.Y + to.Y) / 2);
        var lift = normal * Thickness * (0.75f + 0.5f * Shaping.Hash(right));
        paint = paint.Speckled(left, 0.24f);
        model.Quad(left + lift, right + lift, patch(to.X, to.Y) + lift / 5, patch(from.X, to.Y) + lift / 5, paint);
        model.Quad(left - lift / 3, right - lift / 3, right + lift, left + lift, paint * 0.62f);
    }

    // Its dark flanks meet those of its neighbours, and make the joints.
    static void Pillow(Sculpture model, Patch patch, Vector2 from, Vector2 to, Paint paint)
    {
        const float Height = 0.06f, Bevel = 0.065f;
        float[] flankShades = [0.55f, 0.72f, 0.95f, 0.72f];

        Vector3[] foot = [patch(from.X, from.Y), patch(to.X, from.Y), patch(to.X, to.Y), patch(from.X, to.Y)];
        var lift = patch.NormalAt((from.X + to.X) / 2, (from.Y + to.Y) / 2) * Height * (0.6f + 0.8f * Shaping.Hash(foot[0]));
        Vector3 Inset(int corner) =>
            ((foot[(corner + 1) % 4] - foot[corner]).Unit() + (foot[(corner + 3) % 4] - foot[corner]).Unit()) * Bevel;
        Vector3[] top = [.. foot.Select((point, corner) => point + Inset(corner) + lift)];

        paint = paint.Speckled(foot[2], 0.26f);
        model.Band(foot, top, side => paint * flankShades[side]);
        model.Quad(top[0], top[1], top[2], top[3], paint);
    }
}
