namespace Zelko.Content;

/// <summary>A picture that fades out toward its sides and its top, so that nothing in it ends at a hard line.</summary>
sealed class FeatheredSprite : VUIMeshSprite
{
    /// <summary>Where its columns and rows meet, as shares of its size, and how opaque it is there.</summary>
    static readonly (float Share, float Alpha)[] Columns = [(0, 0), (0.14f, 1), (0.86f, 1), (1, 0)], Rows = [(0, 1), (0.93f, 1), (1, 0)];

    protected override void Write(Rect points, AtlasFrame? frame)
    {
        var whole = Layout(points.Size * UnitsPerPoint);
        QuadCorner At(int column, int row)
        {
            var share = new Vector2(Columns[column].Share, Rows[row].Share);
            return new(whole.Min + whole.Size * share, share, color with { W = color.W * Columns[column].Alpha * Rows[row].Alpha });
        }

        foreach (var (column, row) in Cells.Below(Columns.Length - 1, Rows.Length - 1))
            Quads.Add(At(column, row + 1), At(column + 1, row + 1), At(column + 1, row), At(column, row));
    }
}
