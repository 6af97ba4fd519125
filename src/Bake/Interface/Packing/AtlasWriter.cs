using System.Xml.Linq;
using SkiaSharp;

namespace Zelko.Bake;

/// <summary>Packs frames onto pages and writes the description that sprites read.</summary>
static class AtlasWriter
{
    const int PixelsPerPoint = PaintedFrame.PixelsPerUnit / AtlasFrame.PointsPerUnit;

    /// <summary>Writes the description at a resource path and its pages beside it.</summary>
    public static void Write(BakeOutput output, string path, params IReadOnlyList<PaintedFrame> frames)
    {
        if (frames.CountBy(frame => frame.Name).FirstOrDefault(name => name.Value > 1).Key is { } twice)
            Log.Error($"atlas {path}: the frame \"{twice}\" is painted twice");

        SKImage[] pictures = [.. frames.Select(frame => frame.Image)];
        var spots = ShelfPacker.Pack(pictures);
        var pages = new XElement("textureInfoHD");
        foreach (var page in frames.Zip(spots).GroupBy(entry => entry.Second.Page))
        {
            string pagePath = $"{path}_{page.Key}";
            using var picture = ShelfPacker.DrawPage(pictures, spots, page.Key);
            output.Write($"{pagePath}@{PixelsPerPoint}x.png", picture.ToPng());
            pages.Add(new XElement("TextureInfo",
                new XElement("textureFile", Path.GetFileName(pagePath)),
                new XElement("frames", page.Select(entry => Describe(entry.First, entry.Second.Pixels)))));
        }
        output.Write(path + ".xml", new XElement("OutputParam", new XElement("textureInfo"), pages).ToString());
    }

    static XElement Describe(PaintedFrame frame, SKRectI pixels) => new("FrameInfo",
        new XElement("frameName", frame.Name),
        new XElement("x", pixels.Left / PixelsPerPoint),
        new XElement("y", pixels.Top / PixelsPerPoint),
        new XElement("width", pixels.Width / PixelsPerPoint),
        new XElement("height", pixels.Height / PixelsPerPoint),
        Optional("margin", frame.Margin),
        Optional("borderLeft", frame.Borders.Left),
        Optional("borderTop", frame.Borders.Top),
        Optional("borderRight", frame.Borders.Right),
        Optional("borderBottom", frame.Borders.Bottom));

    static XElement? Optional(string name, float units) =>
        units == 0 ? null : new(name, (int)MathF.Round(units * AtlasFrame.PointsPerUnit));
}
