namespace Zelko.Engine;

/// <summary>A sprite whose frame is clear but for a rim. Its middle is left out: over a whole screen, even what is clear takes time.</summary>
public sealed class RimSprite : Sprite
{
    /// <summary>How far the rim reaches in from each side, as a share of the frame's size.</summary>
    public float Rim = 0.125f;

    protected override void WriteFrame(IQuads quads, AtlasFrame frame)
    {
        float far = 1 - Rim;
        WritePart(quads, frame, new(0, 0, 1, Rim));
        WritePart(quads, frame, new(0, far, 1, Rim));
        WritePart(quads, frame, new(0, Rim, Rim, far - Rim));
        WritePart(quads, frame, new(far, Rim, Rim, far - Rim));
    }

    void WritePart(IQuads quads, AtlasFrame frame, Rect part)
    {
        var size = frame.Points.Size;
        var corner = frame.Points.Min + new Vector2(part.X, 1 - part.Y - part.Height) * size;
        WritePatch(quads, frame.Page, part, Rect.Between(corner, corner + part.Size * size));
    }
}
