namespace Zelko.Content;

/// <summary>
/// One even colour. It reads no picture: over the whole screen that would take a software renderer two milliseconds more.
/// </summary>
sealed class PlainSprite : Sprite
{
    public override void WriteQuads(IQuads quads)
    {
        if (Alpha > 0)
            quads.Add(-PivotShare, Vector2.One - PivotShare, default, default, Color);
    }
}
