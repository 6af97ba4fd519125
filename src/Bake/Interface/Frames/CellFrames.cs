using Zelko.Content;
using static Zelko.Bake.PaintedFrame;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>What holds a picture: cells for things, the eight-sided frame of faces, and the tiles of skills.</summary>
static class CellFrames
{
    public const float Side = 40;
    public const float PortraitSide = 46;

    /// <summary>The colour of a skill's tile tells what the skill serves.</summary>
    public static readonly Dictionary<string, uint> TileColors = new()
    {
        ["attack"] = 0xc9432f,
        ["guard"] = 0x3a78b8,
        ["life"] = 0x4f9a3c,
        ["speed"] = 0xe09a26,
        ["loot"] = 0x7d55b8,
        ["craft"] = 0x5d6c76,
    };

    /// <summary>The opening of "frame8", to which a portrait is cut.</summary>
    public static readonly Vector2[] PortraitWindow = Hewn(PortraitSide, PortraitSide, 11).Inset(2.6f);

    public static readonly Vector2[] Tile = Hewn(Side, Side, 9);

    static readonly Vector2[] Square = Hewn(Side, Side, 5);
    static readonly Vector4 PlainRim = Colors.Hex(0x3d5a6a);

    public static IEnumerable<PaintedFrame> All() =>
    [
        .. Tones.Rarities.Select((color, index) => Cell($"kuangdj_{index + 1}", brush => PaintRare(brush, color))),
        .. new[] { "cell", "wuqikuang2", "renwuxuankuanghui", "icon_bg", "zhuangbeidaojudikuang" }
            .Select(name => Cell(name, brush => PaintPlain(brush, PlainRim))),
        Cell("wuqikuang", brush => PaintPlain(brush, PlainRim), PaintChosen),
        Cell("wuqikuang2_2", brush => PaintPlain(brush, Tones.Sky)),
        Cell("wuqikuang_1", brush => PaintPlain(brush, Tones.Sky), PaintChosen),
        Cell("renwuxuankuang", brush => PaintRare(brush, Tones.Rarities[2])),
        Cell("cell.empty", PaintEmpty),
        Cell("chosen", PaintChosen),
        Paint("frame8", PortraitSide, PortraitSide, PaintPortraitFrame),
        Paint("mask8", Side, Side, brush => brush.Fill(Tile, Colors.Hex(0x0c161e, 0.67f))),
        .. TileColors.Keys.Select(kind => Paint("tile." + kind, Side, Side, brush => PaintTile(brush, kind, Tile))),
    ];

    public static void PaintTile(Brush brush, string kind, Vector2[] outline)
    {
        new Slab(Colors.Hex(TileColors[kind])) { Bevel = 2, Foot = 1, Shadow = 0.4f, Slope = 0.1f }.Paint(brush, outline);
        brush.Within(outline.Inset(2), () =>
        {
            brush.Fill(Of(0, 0, 28, 0, 10, Side, 0, Side), Colors.White.Faded(0.1f));
            brush.Fill(Of(Side, 12, Side, Side, 16, Side), Colors.Black.Faded(0.12f));
        });
    }

    static PaintedFrame Cell(string name, Action<Brush> paint, Action<Brush>? over = null) =>
        Paint(name, Side, Side, paint + over, margin: 5).Sliced(10, 10);

    static void PaintRare(Brush brush, Vector4 color)
    {
        var inside = Square.Inset(2.2f);
        new Slab(color) { Bevel = 2.2f, Ink = 0.8f, Light = 0.85f }.Paint(brush, Square);
        brush.Fill(inside, Vector4.Lerp(Tones.Deep, color, 0.34f));
        brush.Within(inside, () =>
        {
            brush.Fill(Of(0, 0, Side, 0, 24, 17, 0, 27), Vector4.Lerp(Tones.Deep, color, 0.46f));
            brush.Fill(Of(Side, 0, Side, Side, 24, 17), Vector4.Lerp(Tones.Deep, color, 0.28f));
        });
        brush.Line(inside, Colors.Hex(0x0e1a22, 0.6f), 0.7f);
    }

    static void PaintPlain(Brush brush, Vector4 rim)
    {
        new Slab(rim) { Bevel = 1.2f, Ink = 0.8f, Shadow = 0.3f, Light = 0.6f }.Paint(brush, Square);
        brush.Fill(Square.Inset(1.6f), Tones.Deep);
    }

    static void PaintEmpty(Brush brush)
    {
        brush.Fill(Square.Inset(0.6f), Colors.Hex(0x12202a, 0.43f));
        brush.Line(Square.Inset(0.6f), Colors.Hex(0x7fa0b2, 0.5f), 0.8f, 4, 2.4f);
    }

    static void PaintChosen(Brush brush)
    {
        var outline = Square.Inset(-1.6f);
        brush.Line(outline, Tones.Ink, 4.4f);
        brush.Line(outline, Tones.Amber, 2.6f);
        brush.Line(outline.Inset(-0.7f), Colors.Hex(0xffe7a8), 0.7f);
    }

    public static void PaintPortraitFrame(Brush brush)
    {
        new Slab(Colors.Hex(0x35505f)) { Bevel = 2, Foot = 1, Ink = 1, Shadow = 0.45f }.Paint(brush, Hewn(PortraitSide, PortraitSide, 11));
        brush.Gradient(PortraitWindow, Colors.Hex(0x9fd6e6), Colors.Hex(0x5a94a8));
        brush.Within(PortraitWindow, () => brush.Fill(Of(0, 0, 30, 0, 12, PortraitSide, 0, PortraitSide), Colors.White.Faded(0.13f)));
        brush.Line(PortraitWindow, Tones.Ink, 0.9f);
    }
}
