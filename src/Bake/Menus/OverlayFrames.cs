using Zelko.Content;
using static Zelko.Bake.PaintedFrame;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>What lies over a menu: the fade, a skill's co-op tag, the burst of an announcement and the pieces of a tip.</summary>
static class OverlayFrames
{
    const float BurstRadius = 80;
    const float TipPiece = 15;

    public static IEnumerable<PaintedFrame> All() =>
    [
        Paint("fade", 1, 1, brush => brush.Fill(Box(0, 0, 1, 1), Colors.White), margin: 0),
        MarkFrames.Badge("icon_bg_info", Tones.Sky, Hewn(27, 10, 2.5f), "CO-OP"),
        Paint("burst", 2 * BurstRadius, 2 * BurstRadius, PaintBurst, margin: 0),
        .. new[] { "tip.left", "tip.point", "tip.line", "tip.right" }.Select(TipPart),
    ];

    /// <summary>Wedges of light that pale toward their ends.</summary>
    static void PaintBurst(Brush brush)
    {
        const int Rays = 14;
        var center = new Vector2(BurstRadius);
        for (float ray = 0; ray < Rays; ray++)
        {
            var (from, to) = (Direction(ray / Rays), Direction((ray + 0.5f) / Rays));
            brush.Glow([center, center + from * BurstRadius, center + to * BurstRadius], center, Tones.Gold.Faded(0.6f));
        }
        brush.Blur(Disc(22, 16, BurstRadius, BurstRadius), Tones.Gold.Faded(0.5f), 10);
    }

    /// <summary>A strip of one whole bubble, so that the strips join without a seam.</summary>
    static PaintedFrame TipPart(string name, int index) => Paint(name, TipPiece, 24, brush =>
    {
        var outline = Of(1, 4, 4, 1, 56, 1, 59, 4, 59, 13.5f, 56, 16.5f, 26.5f, 16.5f, 22.5f, 22.5f, 18.5f, 16.5f, 4, 16.5f, 1, 13.5f)
            .Moved(-index * TipPiece, 0);
        brush.Line(outline, Tones.Ink, 1.6f);
        brush.Fill(outline, Tones.Bone);
    }, margin: 0);
}
