namespace Zelko.Engine;

/// <summary>Shows a frame of an atlas. The node's scale is the size of the frame's body; its margin of ink and shadow sticks out.</summary>
public class Sprite : Widget
{
    public Atlas? Atlas;

    /// <summary>A name that the atlas lacks shows its first frame, so that one-picture atlases can be exchanged freely.</summary>
    public string Frame = "";

    public override void WriteQuads(IQuads quads)
    {
        if (Alpha <= 0 || Atlas?.FindOrFirst(Frame) is not { } frame)
            return;

        quads.Use(frame.Page.Material);
        WriteFrame(quads, frame);
    }

    protected override void OnWake() => Atlas?.Prepare();

    protected virtual void WriteFrame(IQuads quads, AtlasFrame frame)
    {
        var margin = new Vector2(frame.Margin) / frame.Body;
        WritePatch(quads, frame.Page, Rect.Between(-margin, Vector2.One + margin), frame.Points);
    }

    /// <summary>Draws some points of a page on a part of the body, which reaches from (0, 0) at the lower left to (1, 1).</summary>
    protected virtual void WritePatch(IQuads quads, AtlasPage page, Rect part, Rect points) => quads.Add(
        part.Min - PivotShare,
        part.Max - PivotShare,
        page.ToUv(points.X, points.Y + points.Height),
        page.ToUv(points.X + points.Width, points.Y),
        Color);
}
