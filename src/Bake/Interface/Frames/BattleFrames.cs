using Zelko.Content;
using static Zelko.Bake.PaintedFrame;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>The frames that only the battle and its loading screen use.</summary>
static class BattleFrames
{
    const float BubbleHeight = 16;

    static readonly Vector2 DuskSize = new(240, 108);

    public static IEnumerable<PaintedFrame> All() =>
    [
        MarkFrames.Badge("arrow", Tones.Amber, Of(0, 0, 14, 7, 0, 14, 3, 7)),
        Paint("wheel", 84, 84, PaintWheel),
        Paint("wheel.knob", 36, 36, brush => Knob(Tones.Steel).Paint(brush, Disc(19, 8, 18, 18)), margin: 6),
        Paint("wheel.fire", 36, 36, brush => Knob(Tones.Ember).Paint(brush, Disc(19, 8, 18, 18)), margin: 6),
        Paint("ray", 20, 116, brush => brush.Gradient(Of(0, 0, 20, 0, 10, 116), Tones.Amber.Faded(0), Tones.Gold.Faded(0.5f)), margin: 0),
        Paint("glow", 48, 48, brush => brush.Blur(Disc(13, 16, 24, 24), Colors.White, 4), margin: 0),
        Paint("banner", 4, 24, PaintBanner, margin: 0),
        Paint("dusk", DuskSize.X, DuskSize.Y, PaintDusk, margin: 0),
        BubblePart("bubble.left", from: 0, width: 5),
        BubblePart("bubble.line", from: 6, width: 2),
        BubblePart("bubble.middle", from: 10, width: 10),
        BubblePart("bubble.right", from: 25, width: 5),
        Paint("mouse", 18, 26, brush => PaintMouse(brush, leftButton: Tones.Ivory)),
        Paint("mouse.left", 18, 26, brush => PaintMouse(brush, leftButton: Tones.Ember)),
    ];

    static Slab Knob(Vector4 color) => new(color) { Bevel = 2.4f, Foot = 2, Glint = true };

    static void PaintWheel(Brush brush)
    {
        var center = new Vector2(42);
        var ring = Disc(44, 8, center.X, center.Y);
        brush.Fill(ring, Colors.Hex(0x111d26, 0.35f));
        brush.Line(ring, Tones.Ivory.Faded(0.55f), 1.4f);
        for (int quarter = 0; quarter < 4; quarter++)
            brush.Fill(Of(42, 6, 47, 13, 37, 13).Turned(90 * quarter, center), Tones.Ivory.Faded(0.7f));
    }

    static void PaintBanner(Brush brush)
    {
        brush.Fill(Box(0, 0, 4, 24), Colors.Hex(0x111d26, 0.85f));
        brush.Fill(Box(0, 0, 4, 1), Tones.Amber);
        brush.Fill(Box(0, 23, 4, 24), Tones.Amber);
    }

    /// <summary>Ridges and pines out of focus, behind the picture of a loading tip.</summary>
    static void PaintDusk(Brush brush)
    {
        const int Ridges = 4;
        brush.Gradient(Box(0, 0, DuskSize.X, DuskSize.Y), Colors.Hex(0x16303f), Colors.Hex(0x3f6f80), Colors.Hex(0x8a9a7a));
        for (int ridge = 0; ridge < Ridges; ridge++)
        {
            var color = Vector4.Lerp(Colors.Hex(0x386070), Colors.Hex(0x12281f), ridge / (Ridges - 1f));
            float ground = 52 + ridge * 12;
            var crest = Enumerable.Range(-1, 15)
                .Select(peak => new Vector2(peak * 20, ground - Shaping.Hash(peak, ridge) * (24 - ridge * 7)));
            brush.Blur([.. crest, DuskSize + new Vector2(20), new(-20, DuskSize.Y + 20)], color, 0.8f);
            for (int pine = 0; pine < ridge * 9; pine++)
                PaintPine(
                    brush, new(Shaping.Hash(pine, ridge, 1) * DuskSize.X, ground), (5 + 5 * Shaping.Hash(pine, ridge, 2)) * ridge, color);
        }
    }

    static void PaintPine(Brush brush, Vector2 foot, float height, Vector4 color)
    {
        var outline = Signs.Mirrored(0, -1, 0.16f, -0.62f, 0.08f, -0.62f, 0.24f, -0.3f, 0.12f, -0.3f, 0.32f, 0.1f);
        brush.Blur(outline.Scaled(height, height).Moved(foot.X, foot.Y), color, 0.8f);
    }

    /// <summary>A strip of one whole speech bubble, so that the strips join without a seam.</summary>
    static PaintedFrame BubblePart(string name, float from, float width) => Paint(name, width, BubbleHeight + 5, brush =>
    {
        var outline = Of(1, 4, 4, 1, 26, 1, 29, 4, 29, 12, 26, 15, 18, 15, 15, 19.5f, 12, 15, 4, 15, 1, 12).Moved(-from, 0);
        brush.Line(outline, Tones.Ink, 1.6f);
        brush.Fill(outline, Tones.Bone);
    }, margin: 0);

    static void PaintMouse(Brush brush, Vector4 leftButton)
    {
        var shell = Of(0, 6, 5, 0, 13, 0, 18, 6, 18, 20, 13, 26, 5, 26, 0, 20);
        new Slab(Tones.Ivory) { Foot = 1.1f, Light = 0.7f }.Paint(brush, shell);
        brush.Within(shell, () =>
        {
            brush.Fill(Box(0, 0, 9, 12), leftButton);
            brush.Line(Box(-2, -2, 9, 12), Tones.Ink, 0.9f);
            brush.Line(Box(9, -2, 20, 12), Tones.Ink, 0.9f);
        });
    }
}
