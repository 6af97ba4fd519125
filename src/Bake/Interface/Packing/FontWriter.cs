using System.Text;
using SkiaSharp;

namespace Zelko.Bake;

/// <summary>How a typeface is cut into a bitmap font. All but the pixels are shares of the letter height.</summary>
/// <param name="Rim">The outline's width.</param>
/// <param name="Foot">How much further the outline reaches below, like the foot of a slab.</param>
/// <param name="Spacing">Added to every advance, so that outlines do not close the gaps.</param>
sealed record FontCut(string Weight, int Pixels, float Rim, float Foot, float Spacing, string Characters)
{
    static readonly string Ascii = Range(' ', '~');

    // Extra bold with an outline closes its counters at small sizes; bold stays legible.
    public static readonly FontCut Small = new("Bold", 48, 0.082f, 0.02f, 0.028f, Ascii + Range('¡', 'ÿ') + "•‘’“”–—…");
    public static readonly FontCut Large = new("ExtraBold", 112, 0.075f, 0.045f, 0.022f, Ascii);

    static string Range(char first, char last) => string.Concat(Enumerable.Range(first, last - first + 1).Select(code => (char)code));
}

/// <summary>Writes a font as one page of white letters and white outlines, with a description for each of the two sets.</summary>
static class FontWriter
{
    // The middle of the capitals lies in the middle of the line.
    const float BaseLine = 0.857f;

    sealed record Shape(char Character, SKImage Picture, SKPointI Offset, int Advance);

    public static void Write(BakeOutput output, string path, FontCut cut)
    {
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, $"OpenSans_Condensed-{cut.Weight}.ttf"));
        using var font = new SKFont(face, cut.Pixels) { Hinting = SKFontHinting.None, Subpixel = true };
        Shape[] shapes =
        [
            .. cut.Characters.Select(character => Draw(font, character, cut with { Rim = 0, Foot = 0 })),
            .. cut.Characters.Select(character => Draw(font, character, cut)),
        ];
        SKImage[] pictures = [.. shapes.Select(shape => shape.Picture)];
        var spots = ShelfPacker.Pack(pictures);
        if (spots.Any(spot => spot.Page > 0))
            Log.Error($"font {path} needs more than one page");

        using var page = ShelfPacker.DrawPage(pictures, spots, 0);
        var sets = shapes.Zip(spots).Chunk(cut.Characters.Length).ToArray();
        output.Write(path + ".png", page.ToPng());
        output.Write(path + ".fnt", Describe(path, cut, page, sets[0]));
        output.Write(path + Font.RimEnding + ".fnt", Describe(path, cut, page, sets[1]));
    }

    static Shape Draw(SKFont font, char character, FontCut cut)
    {
        float rim = cut.Rim * cut.Pixels;
        float foot = cut.Foot * cut.Pixels;
        using var outline = font.GetTextPath(character.ToString(), new SKPoint(0, BaseLine * cut.Pixels));
        var tight = outline.TightBounds;
        var box = SKRectI.Ceiling(
            new SKRect(tight.Left - rim - 1, tight.Top - rim - 1, tight.Right + rim + 1, tight.Bottom + rim + foot + 1), true);
        using var paint = new SKPaint
        {
            Color = SKColors.White,
            IsAntialias = true,
            Style = rim > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = 2 * rim,
            StrokeJoin = SKStrokeJoin.Round,
        };
        var picture = Images.Draw(box.Width, box.Height, canvas =>
        {
            canvas.Translate(-box.Left, -box.Top);
            canvas.DrawPath(outline, paint);
            canvas.Translate(0, foot);
            if (foot > 0)
                canvas.DrawPath(outline, paint);
        });
        return new(character, picture, box.Location, (int)MathF.Round(font.MeasureText(character.ToString()) + cut.Spacing * cut.Pixels));
    }

    static string Describe(string path, FontCut cut, SKImage page, (Shape, ShelfPacker.Spot)[] set)
    {
        string name = Path.GetFileName(path);
        var text = new StringBuilder()
            .AppendLine($"info face=\"{name}\" size={cut.Pixels}")
            .Append($"common lineHeight={cut.Pixels} base={(int)(BaseLine * cut.Pixels)} ")
            .AppendLine($"scaleW={page.Width} scaleH={page.Height} pages=1")
            .AppendLine($"page id=0 file=\"{name}.png\"")
            .AppendLine($"chars count={set.Length}");
        foreach (var ((character, _, offset, advance), (_, pixels)) in set)
            text.Append($"char id={(int)character} x={pixels.Left} y={pixels.Top} width={pixels.Width} height={pixels.Height} ")
                .AppendLine($"xoffset={offset.X} yoffset={offset.Y} xadvance={advance} page=0 chnl=15");
        return text.ToString();
    }
}
