using SkiaSharp;

namespace Zelko.Bake;

/// <summary>Paints polygons on a frame.</summary>
sealed class Brush(SKCanvas canvas)
{
    const float LongestMitre = 3;

    public SKCanvas Canvas => canvas;

    public void Fill(Vector2[] outline, Vector4 color) => Draw(outline, new SKPaint { Color = color.ToSkia() });

    /// <summary>Fills with colours that run evenly from the outline's top to its bottom.</summary>
    public void Gradient(Vector2[] outline, params Vector4[] colors)
    {
        var bounds = outline.Bounds();
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, bounds.Y), new SKPoint(0, bounds.Max.Y), [.. colors.Select(Images.ToSkia)], SKShaderTileMode.Clamp);
        Draw(outline, new SKPaint { Shader = shader });
    }

    /// <summary>Fills with a colour that is gone where the outline reaches farthest from a point.</summary>
    public void Glow(Vector2[] outline, Vector2 center, Vector4 color)
    {
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(center.X, center.Y), outline.Max(corner => Vector2.Distance(center, corner)),
            [color.ToSkia(), (color with { W = 0 }).ToSkia()], SKShaderTileMode.Clamp);
        Draw(outline, new SKPaint { Shader = shader });
    }

    /// <summary>Fills with an edge that fades over about so many units.</summary>
    public void Blur(Vector2[] outline, Vector4 color, float softness)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        Draw(outline, new SKPaint { Color = color.ToSkia(), MaskFilter = blur });
    }

    /// <summary>Draws a line along the outline, half of it outside; dashes are lengths of line and gap in turn.</summary>
    public void Line(Vector2[] outline, Vector4 color, float width, params float[] dashes)
    {
        using var pattern = dashes.Length > 0 ? SKPathEffect.CreateDash(dashes, 0) : null;
        Draw(outline, new SKPaint
        {
            Color = color.ToSkia(),
            IsStroke = true,
            StrokeWidth = width,
            StrokeMiter = LongestMitre,
            PathEffect = pattern,
        });
    }

    /// <summary>Writes a word with a rim of ink about a point, for a frame that code shows without a label.</summary>
    public void Write(string word, Vector2 center, float size, Vector4 color, Vector4 ink)
    {
        using var face = FontCut.Large.OpenTypeface();
        using var font = new SKFont(face, size) { Hinting = SKFontHinting.None, Subpixel = true };
        using var letters = font.GetTextPath(word, new SKPoint());
        letters.Offset(center.X - letters.TightBounds.MidX, center.Y - letters.TightBounds.MidY);
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 2 * FontCut.Large.Rim * size, StrokeJoin = SKStrokeJoin.Round };
        foreach (var (tone, isRim) in new[] { (ink, true), (color, false) })
        {
            (paint.Color, paint.IsStroke) = (tone.ToSkia(), isRim);
            canvas.DrawPath(letters, paint);
        }
    }

    public void Picture(SKImage picture, Rect place) =>
        canvas.DrawImage(
            picture, SKRect.Create(place.X, place.Y, place.Width, place.Height), new SKSamplingOptions(SKCubicResampler.Mitchell));

    /// <summary>Keeps what the function paints inside an outline.</summary>
    public void Within(Vector2[] outline, Action paint)
    {
        using var path = ToPath(outline);
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        paint();
        canvas.Restore();
    }

    void Draw(Vector2[] outline, SKPaint paint)
    {
        using var path = ToPath(outline);
        using (paint)
        {
            paint.IsAntialias = true;
            canvas.DrawPath(path, paint);
        }
    }

    static SKPath ToPath(Vector2[] outline)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(outline.Select(corner => new SKPoint(corner.X, corner.Y)).ToArray(), true);
        return builder.Detach();
    }
}
