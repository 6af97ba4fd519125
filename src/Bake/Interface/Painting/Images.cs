using SkiaSharp;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>The few things that all painters of the bake do with pictures.</summary>
static class Images
{
    public static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>A clear picture with whatever the function draws on it.</summary>
    public static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(Format(width, height));
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    public static byte[] ToPng(this SKImage picture)
    {
        const int QuickCompression = 3;
        using var pixels = picture.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, QuickCompression));
        return data!.ToArray();
    }

    /// <summary>The picture on its own silhouette in ink, so many pixels wider and a little lower, which doubles as a shadow.</summary>
    public static SKImage Inked(this SKImage picture, float pixels) => Draw(picture.Width, picture.Height, canvas =>
    {
        const int Stamps = 20;
        const float Drop = 0.35f;
        using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Tones.Ink.ToSkia(), SKBlendMode.SrcIn) };
        for (int stamp = 0; stamp < Stamps; stamp++)
        {
            var (sin, cos) = MathF.SinCos(stamp * MathF.Tau / Stamps);
            canvas.DrawImage(picture, cos * pixels, (sin + Drop) * pixels, new SKSamplingOptions(SKFilterMode.Linear), ink);
        }
        canvas.DrawImage(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest));
    });

    public static SKColor ToSkia(this Vector4 color) => (SKColor)new SKColorF(color.X, color.Y, color.Z, color.W);
}
