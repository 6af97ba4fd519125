using SkiaSharp;

namespace Zelko.Bake;

/// <summary>Lays pictures out in rows on pages, the highest first.</summary>
static class ShelfPacker
{
    /// <summary>The free pixels round every picture: room for two smaller levels of the texture.</summary>
    public const int Border = 4;

    const int PageSide = 2048;

    /// <summary>Where a picture lies: the number of its page and its pixels there.</summary>
    public readonly record struct Spot(int Page, SKRectI Pixels);

    /// <summary>A spot for each picture, in their order.</summary>
    public static Spot[] Pack(IReadOnlyList<SKImage> pictures)
    {
        var spots = new Spot[pictures.Count];
        int page = 0, x = 0, rowTop = 0, rowBottom = 0;
        foreach (var (index, picture) in pictures.Index().OrderByDescending(entry => entry.Item.Height))
        {
            int width = picture.Width + 2 * Border;
            int height = picture.Height + 2 * Border;
            if (width > PageSide || height > PageSide)
                throw new ArgumentException($"A picture of {picture.Width} x {picture.Height} pixels fits no page.");

            if (x + width > PageSide)
                (x, rowTop) = (0, rowBottom);
            if (rowTop + height > PageSide)
                (page, x, rowTop, rowBottom) = (page + 1, 0, 0, 0);

            spots[index] = new(page, SKRectI.Create(x + Border, rowTop + Border, picture.Width, picture.Height));
            x += width;
            rowBottom = Math.Max(rowBottom, rowTop + height);
        }
        return spots;
    }

    /// <summary>A page just large enough for its pictures.</summary>
    public static SKImage DrawPage(IReadOnlyList<SKImage> pictures, Spot[] spots, int page)
    {
        var placed = spots.Index().Where(entry => entry.Item.Page == page).ToList();
        int width = WholeTiles(placed.Max(entry => entry.Item.Pixels.Right));
        int height = WholeTiles(placed.Max(entry => entry.Item.Pixels.Bottom));
        return Images.Draw(width, height, canvas =>
        {
            foreach (var (index, (_, pixels)) in placed)
            {
                // The edge is smeared into the border, so that a stretched frame does not fade out along its sides.
                var shift = SKMatrix.CreateTranslation(pixels.Left, pixels.Top);
                using var shader = pictures[index].ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, shift);
                using var paint = new SKPaint { Shader = shader };
                canvas.DrawRect(SKRectI.Inflate(pixels, Border, Border), paint);
            }
        });
    }

    // Sides that can be halved several times keep the smaller levels of the texture in place.
    static int WholeTiles(int edge)
    {
        const int Tile = 16;
        return (edge + Border + Tile - 1) / Tile * Tile;
    }
}
