namespace Zelko.Engine;

/// <summary>A sprite of which only a share is shown, from the left or from below: bars and cooldowns.</summary>
public sealed class FilledSprite : SlicedSprite
{
    public float Fill = 1;
    public bool FromBelow;

    protected override void WritePatch(IQuads quads, AtlasPage page, Rect part, Rect points)
    {
        float share = FromBelow ? (Fill - part.Y) / part.Height : (Fill - part.X) / part.Width;
        if (Fill >= 1 || share >= 1)
            base.WritePatch(quads, page, part, points);
        else if (Fill > 0 && share > 0)
            base.WritePatch(quads, page, Shortened(part, share, fromTop: false), Shortened(points, share, fromTop: true));
    }

    Rect Shortened(Rect rect, float share, bool fromTop) => FromBelow
        ? rect with { Y = fromTop ? rect.Y + rect.Height * (1 - share) : rect.Y, Height = rect.Height * share }
        : rect with { Width = rect.Width * share };
}
