namespace Zelko.Engine;

/// <summary>A sprite whose corners keep their size while its edges and its middle stretch.</summary>
public class SlicedSprite : Sprite
{
    /// <summary>The four lines that cut one axis into three bands: on the body, and in points from the frame's low edge.</summary>
    readonly record struct Cuts(Vector4 Body, Vector4 Points);

    protected override void WriteFrame(IQuads quads, AtlasFrame frame)
    {
        if (!frame.HasBorders)
        {
            base.WriteFrame(quads, frame);
            return;
        }

        var size = Node.LocalScale.AsVector2() * AtlasFrame.PointsPerUnit;
        if (size.X <= 0 || size.Y <= 0)
            return;

        var across = Cut(size.X, frame.Points.Width, frame.Margin, frame.Borders.Left, frame.Borders.Right);
        var upward = Cut(size.Y, frame.Points.Height, frame.Margin, frame.Borders.Bottom, frame.Borders.Top);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var part = Rect.Between(new(across.Body[column], upward.Body[row]), new(across.Body[column + 1], upward.Body[row + 1]));
                var topLeft = new Vector2(across.Points[column], frame.Points.Height - upward.Points[row + 1]);
                var bottomRight = new Vector2(across.Points[column + 1], frame.Points.Height - upward.Points[row]);
                if (part.Width > 0 && part.Height > 0)
                    WritePatch(quads, frame.Page, part, Rect.Between(frame.Points.Min + topLeft, frame.Points.Min + bottomRight));
            }
    }

    static Cuts Cut(float size, float frameSize, float margin, float low, float high)
    {
        // Borders that do not fit share the room there is.
        float room = MathF.Max(size, low + high);
        return new(
            new(-margin / room, low / room, 1 - high / room, 1 + margin / room),
            new(0, margin + low, frameSize - margin - high, frameSize));
    }
}
