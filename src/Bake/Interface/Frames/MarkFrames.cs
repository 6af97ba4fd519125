using Zelko.Content;
using static Zelko.Bake.PaintedFrame;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>The small marks: badges, fangs, pointers and the points of the map.</summary>
static class MarkFrames
{
    static readonly Vector2[] Tooth = Of(0.5f, 0, 6.5f, 0, 3.5f, 10);
    static readonly Vector2[] Diamond = Of(3, 0, 6, 3, 3, 6, 0, 3);
    static readonly Vector4 Closed = Colors.Hex(0x8d989c);

    public static IEnumerable<PaintedFrame> All() =>
    [
        Badge("new", Tones.Ember, Of(3, 0, 8, 0, 11, 3.4f, 11, 8, 7.6f, 11, 3, 11, 0, 7.6f, 0, 3), "!"),
        Badge("new2", Tones.Moss, Of(0, 0, 20, 0, 22, 5, 20, 10, 0, 10, 2, 5), "NEW"),
        Badge("level", Tones.Amber, Of(4, 0, 13, 0, 17, 7, 13, 14, 4, 14, 0, 7)),
        Badge("pointer", Tones.Amber, Of(0, 0, 20, 0, 10, 10)),
        SaleTag("sale_onsalebiaoqian", Tones.Ember),
        SaleTag("sale_onsalebiaoqian2", Tones.Moss),
        MapPoint("point", Tones.Amber),
        MapPoint("point.done", Tones.Moss),
        MapPoint("point.off", Closed),
        MapPoint("zhurenwu_1", Tones.Amber),
        MapPoint("zhurenwu_1hui", Closed),
        MapPoint("sucaisousuodian", Colors.Hex(0xffe7a8)),
        Paint("fang", 7, 10, brush => Slab.PaintFang(brush, new(3.5f, 0), 3, 10)),
        Outlined("fang.off", Tooth, Colors.Hex(0x0d1820, 0.63f), Colors.Hex(0x7fa0b2, 0.47f), 0.8f),
        Outlined("trail", Of(0, 2, 2.5f, 0, 5, 2, 2.5f, 4), Tones.Ivory, Tones.Ink, 1.2f),
        Outlined("dot", Diamond, Colors.Hex(0x5d7f92), Colors.Clear, 0),
        Outlined("dot.on", Diamond, Tones.Amber, Tones.Ink, 1.4f),
    ];

    public static PaintedFrame Badge(string name, Vector4 color, Vector2[] outline, string word = "") =>
        Paint(name, outline.Bounds().Width, outline.Bounds().Height, brush =>
        {
            new Slab(color).Paint(brush, outline);
            if (word != "")
                brush.Write(word, outline.Bounds().Size / 2, 7.8f, Tones.Text, Tones.Ink);
        });

    static PaintedFrame SaleTag(string name, Vector4 color) => Paint(name, 40, 12, brush =>
    {
        new Slab(color).Paint(brush, Of(0, 3, 4, 0, 40, 0, 40, 12, 4, 12, 0, 9));
        brush.Fill(Box(3, 5, 5, 7), Tones.Ink);
    }).Sliced(8, 5);

    static PaintedFrame MapPoint(string name, Vector4 color) => Paint(name, 26, 17, brush =>
        new Slab(color) { Bevel = 1.6f, Foot = 3, Ink = 1, Shadow = 0.5f }
            .Paint(brush, Of(4, 3, 13, 0, 22, 3, 26, 9, 21, 15, 13, 17, 5, 15, 0, 9)),
        margin: 7);

    static PaintedFrame Outlined(string name, Vector2[] outline, Vector4 fill, Vector4 line, float lineWidth) =>
        Paint(name, outline.Bounds().Max.X + outline.Bounds().X, outline.Bounds().Height, brush =>
        {
            brush.Line(outline, line, lineWidth);
            brush.Fill(outline, fill);
        });
}
