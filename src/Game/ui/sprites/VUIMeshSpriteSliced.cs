namespace Zelko;

/// <summary>A picture stretched to any size, whose corners keep theirs.</summary>
/// <remarks>Without borders of its own it takes its frame's; its size is then that of the body, and the margin sticks out.</remarks>
public class VUIMeshSpriteSliced : VUIFrameSprite
{
    /// <summary>In the frame's points, as the borders are.</summary>
    public Vector2 size = Vector2.One;

    public int borderLeft;
    public int borderRight;
    public int borderTop;
    public int borderBottom;
    public bool fillCenter = true;

    public Vector2 Size { get => size; set => Change(ref size, value); }
    public bool FillCenter { get => fillCenter; set => Change(ref fillCenter, value); }

    public static Rect ConvertToTexCoords(Rect rect, int width, int height) => VUIMath.ConvertToTexCoords(rect, width, height);

    protected override void Write(Rect points, AtlasFrame? frame)
    {
        var borders = new Borders(borderLeft, borderTop, borderRight, borderBottom);
        float margin = 0;
        if (borders == default && frame != null)
            (borders, margin) = (frame.Borders, frame.Margin);
        if (size.X <= 0 || size.X < borders.Left + borders.Right || size.Y < borders.Top + borders.Bottom)
            return;

        var body = Layout(size);
        var x = Lines(body.X, body.Max.X, margin, borders.Left, borders.Right) * UnitsPerPoint;
        var y = Lines(body.Y, body.Max.Y, margin, borders.Bottom, borders.Top) * UnitsPerPoint;
        var across = Lines(points.X + margin, points.Max.X - margin, margin, borders.Left, borders.Right);
        var down = Lines(points.Y + margin, points.Max.Y - margin, margin, borders.Top, borders.Bottom);
        for (int column = 0; column < 3; column++)
            for (int row = 0; row < 3; row++)
                if (fillCenter || column != 1 || row != 1)
                    AddQuad(
                        Rect.Between(new(x[column], y[2 - row]), new(x[column + 1], y[3 - row])),
                        new(across[column], down[row]),
                        new(across[column + 1], down[row + 1]));
    }

    /// <summary>The four lines that cut one axis of a body into three bands.</summary>
    static Vector4 Lines(float from, float to, float margin, float first, float last) =>
        new(from - margin, from + first, to - last, to + margin);
}
