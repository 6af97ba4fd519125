using SkiaSharp;

namespace Zelko.Bake;

/// <summary>A finished picture for an atlas. Its margin and its borders are in units.</summary>
sealed record PaintedFrame(string Name, SKImage Image, float Margin = 0, Borders Borders = default)
{
    public const int PixelsPerUnit = 4;

    /// <summary>Room for the ink and the shadow of a slab.</summary>
    public const float SlabMargin = 4;

    /// <summary>Paints a frame. The brush works in units from the body's upper left corner, y down.</summary>
    public static PaintedFrame Paint(string name, float width, float height, Action<Brush> paint, float margin = SlabMargin)
    {
        var picture = Images.Draw(Pixels(width + 2 * margin), Pixels(height + 2 * margin), canvas =>
        {
            canvas.Scale(PixelsPerUnit);
            canvas.Translate(margin, margin);
            paint(new Brush(canvas));
        });
        return new(name, picture, margin);
    }

    /// <summary>The pixels for a length in units, rounded up to whole points of an atlas.</summary>
    public static int Pixels(float units) =>
        (int)MathF.Ceiling(units * AtlasFrame.PointsPerUnit) * PixelsPerUnit / AtlasFrame.PointsPerUnit;

    /// <summary>The frame with borders that do not stretch. Keep its middle small: a squeezed middle smears.</summary>
    public PaintedFrame Sliced(float sides, float ends) => this with { Borders = new(sides, ends, sides, ends) };
}
