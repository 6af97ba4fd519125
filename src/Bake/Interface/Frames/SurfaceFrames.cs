using Zelko.Content;
using static Zelko.Bake.PaintedFrame;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>What things stand on: panels, cards, wells, chips and title plates.</summary>
static class SurfaceFrames
{
    const float TitleWidth = 130;

    static readonly Slab Panel = new(Tones.Night) { Bevel = 1.6f, Foot = 1.6f, Ink = 1, Shadow = 0.5f, Light = 0.62f, Slope = 0.09f };
    static readonly Slab Card = new(Tones.Bone) { Bevel = 1.1f, Foot = 0, Ink = 0.7f, Shadow = 0.25f, Light = 0.7f, Slope = 0.03f };
    static readonly Slab Plate = new(Tones.Steel) { Foot = 0.9f, Ink = 0.8f, Light = 0.7f };

    public static IEnumerable<PaintedFrame> All() =>
    [
        Paint("white", 4, 4, brush => brush.Fill(Box(0, 0, 4, 4), Colors.White), margin: 0),
        Paint("panel", 38, 32, brush => Panel.Paint(brush, Hewn(38, 32, 8))).Sliced(16, 13),
        Paint("card", 26, 24, brush => Card.Paint(brush, Hewn(26, 24, 5))).Sliced(10, 9),
        Paint("well", 20, 16, PaintWell).Sliced(8, 7),
        Paint("chip", 40, 16, PaintChip).Sliced(8, 6),
        Paint("plate", 70, 14, brush => Plate.Paint(brush, Pointed(70, 13, 0.7f))).Sliced(14, 6),
        Title("title", Tones.Ember, height: 19, size: 1),
        Title("title.big", Tones.Ember, height: 31, size: 1.45f),
        Title("title.big.night", Tones.Steel, height: 31, size: 1.45f),
        Title("title.big.moss", Tones.Moss, height: 31, size: 1.45f),
    ];

    static void PaintWell(Brush brush)
    {
        var outer = Hewn(20, 16, 4);
        var inner = outer.Inset(1);
        brush.Fill(outer, Colors.Hex(0x12202a));
        brush.Fill(inner, Tones.Deep);
        brush.Fill([outer[1], outer[2], inner[2], inner[1]], Colors.Hex(0x0c161d));
        brush.Line(outer, Colors.Hex(0x5d7f92, 0.27f), 0.5f);
    }

    static void PaintChip(Brush brush)
    {
        var outline = Hewn(40, 16, 3.4f);
        brush.Fill(outline, Colors.Hex(0x111d26, 0.8f));
        brush.Line(outline.Inset(0.35f), Colors.Hex(0x7fa0b2, 0.35f), 0.6f);
    }

    /// <summary>A plate held by three fangs under each end. It stretches sideways only.</summary>
    static PaintedFrame Title(string name, Vector4 color, float height, float size) => Paint(name, TitleWidth, height, brush =>
    {
        float x = 8 * size;
        for (int fang = 0; fang < 3; fang++)
        {
            float halfWidth = (3.9f - fang * 0.8f) * size;
            float length = (11.5f - fang * 2.5f) * size;
            float lean = (1.6f - fang * 0.4f) * size;
            Slab.PaintFang(brush, new(x + halfWidth, height + 0.6f), halfWidth, length, lean);
            Slab.PaintFang(brush, new(TitleWidth - x - halfWidth, height + 0.6f), halfWidth, length, -lean);
            x += 2 * halfWidth + 0.5f * size;
        }
        var slab = new Slab(color) { Bevel = 1.5f * size, Foot = 1.7f * size, Ink = 1, Shadow = 0.45f, Light = 0.8f, Slope = 0.06f };
        slab.Paint(brush, Pointed(TitleWidth, height, size));
    }, margin: MathF.Round(14 * size)).Sliced(48, 0);

    static Vector2[] Pointed(float width, float height, float size) =>
        Of(0, height * 0.48f, 7 * size, 0, width - 7 * size, 0, width, height * 0.48f, width - 6 * size, height, 6 * size, height);
}
