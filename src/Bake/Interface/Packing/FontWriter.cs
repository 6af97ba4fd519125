using System.Text;
using SkiaSharp;

namespace Zelko.Bake;

/// <summary>Writes a font as one page of white letters and white outlines, with a description for each of the two sets.</summary>
static class FontWriter
{
    // The middle of the capitals lies in the middle of the line.
    const float BaseLine = 0.857f;

    /// <summary>A character as drawn, with its offset from the pen and the way that the pen moves on.</summary>
    sealed record Shape(char Character, SKImage Picture, SKPointI Offset, int Advance);

    public static void Write(BakeOutput output, string path, FontCut cut)
    {
        using var face = cut.OpenTypeface();
        using var font = new SKFont(face, cut.Pixels) { Hinting = SKFontHinting.None, Subpixel = true };
        Shape[] shapes =
        [
            .. FontCut.Characters.Select(character => Draw(font, character, cut with { Rim = 0, Foot = 0 })),
            .. FontCut.Characters.Select(character => Draw(font, character, cut)),
        ];
        SKImage[] pictures = [.. shapes.Select(shape => shape.Picture)];
        var spots = ShelfPacker.Pack(pictures);
        if (spots.Any(spot => spot.Page > 0))
            Log.Error($"font {path} needs more than one page");

        using var page = ShelfPacker.DrawPage(pictures, spots, 0);
        var sets = shapes.Zip(spots).Chunk(FontCut.Characters.Length).ToArray();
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
