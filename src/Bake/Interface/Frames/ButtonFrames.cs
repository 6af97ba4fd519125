using Zelko.Content;
using static Zelko.Bake.PaintedFrame;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>Long buttons ("btn") and square ones ("key") in six colours; ".p" is pressed and ".d" disabled.</summary>
static class ButtonFrames
{
    static readonly (string Name, Vector4 Color)[] Kinds =
    [
        ("amber", Tones.Amber), ("ember", Tones.Ember), ("moss", Tones.Moss),
        ("sky", Tones.Sky), ("night", Tones.Steel), ("bone", Tones.Bone),
    ];

    static readonly Slab Tab = new(Colors.Hex(0x34505f)) { Ink = 0.8f, Shadow = 0.3f, Light = 0.6f };
    static readonly Slab KeyCap = new(Tones.Ivory) { Bevel = 0.7f, Foot = 1.1f, Ink = 0.7f, Shadow = 0.2f, Light = 0.7f, Slope = 0.03f };

    public static IEnumerable<PaintedFrame> All() =>
    [
        .. Kinds.SelectMany(kind => States("btn." + kind.Name, kind.Color, new(56, 19), corner: 4.4f, foot: 2.4f))
            .Select(frame => frame.Sliced(12, 6)),
        .. Kinds.SelectMany(kind => States("key." + kind.Name, kind.Color, new(22, 21), corner: 5, foot: 2.2f))
            .Select(frame => frame.Sliced(8, 8)),
        Paint("tab", 30, 24, brush => Tab.Paint(brush, Hewn(30, 24, 4))).Sliced(9, 8),
        Paint("tab.on", 30, 24, brush => (Tab with { Face = Tones.Amber, Light = 1, Glint = true }).Paint(brush, Hewn(30, 24, 4)))
            .Sliced(9, 8),
        Paint("keycap", 10, 10, brush => KeyCap.Paint(brush, Hewn(10, 10, 2))).Sliced(4, 4),
    ];

    static PaintedFrame[] States(string name, Vector4 color, Vector2 size, float corner, float foot)
    {
        const float PressedFoot = 0.6f;
        var outline = Hewn(size.X, size.Y, corner);
        var normal = new Slab(color) { Bevel = 1.3f, Foot = foot, Shadow = 0.4f, Light = 1, Slope = 0.07f, Glint = true };
        var pressed = normal with { Face = color.Lit(-0.16f), Foot = PressedFoot, Shadow = 0.2f, Light = 0.5f };
        var disabled =
            normal with { Face = Vector4.Lerp(Colors.Hex(0x7b8a92), color, 0.12f), Shadow = 0.25f, Light = 0.45f, Glint = false };
        return
        [
            Paint(name, size.X, size.Y, brush => normal.Paint(brush, outline), margin: 6),
            Paint(name + ".p", size.X, size.Y, brush => pressed.Paint(brush, outline.Moved(0, foot - PressedFoot)), margin: 6),
            Paint(name + ".d", size.X, size.Y, brush => disabled.Paint(brush, outline), margin: 6),
        ];
    }
}
