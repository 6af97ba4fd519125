using Zelko.Content;
using static Zelko.Bake.PaintedFrame;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>Tracks and fills of bars, whose right ends slant back like a fang; ".thin" is for heights under six units.</summary>
static class BarFrames
{
    const float Length = 30;

    static readonly (string Ending, float Height)[] Weights = [("", 10), (".thin", 4)];

    // "tinted" is white, for bars that the game colours.
    static readonly (string Name, Vector4 Color)[] Fills =
    [
        ("life", Colors.Hex(0x6cc84a)), ("foe", Colors.Hex(0xee5238)), ("exp", Tones.Amber), ("sky", Tones.Sky),
        ("ghost", Colors.Hex(0xfff0c8)), ("tinted", Colors.White),
    ];

    public static IEnumerable<PaintedFrame> All() =>
    [
        .. Weights.Select(weight => Bar("bar" + weight.Ending, weight.Height, PaintTrack, margin: 2)),
        .. Weights.SelectMany(weight => Fills.Select(fill =>
            Bar($"fill.{fill.Name}{weight.Ending}", weight.Height, (brush, outline) => PaintFill(brush, outline, fill.Color), margin: 0))),
    ];

    // Only the length is sliced: cuts across the slant would put kinks into it.
    static PaintedFrame Bar(string name, float height, Action<Brush, Vector2[]> paint, float margin) =>
        Paint(name, Length, height, brush => paint(brush, Of(0, 0, Length, 0, Length - height / 2, height, 0, height)), margin)
            with { Borders = new(2, 0, height / 2 + 2, 0) };

    static void PaintTrack(Brush brush, Vector2[] outline)
    {
        brush.Line(outline, Tones.Ink, 1.7f);
        brush.Gradient(outline, Colors.Hex(0x0a1218), Colors.Hex(0x101b23), Colors.Hex(0x101b23));
    }

    static void PaintFill(Brush brush, Vector2[] outline, Vector4 color) => brush.Within(outline, () =>
    {
        float height = outline.Bounds().Height;
        brush.Fill(Box(0, 0, Length, height), color);
        brush.Fill(Box(0, 0, Length, height * 0.36f), color.Lit(0.42f));
        brush.Fill(Box(0, height * 0.76f, Length, height), color.Lit(-0.28f));
    });
}
