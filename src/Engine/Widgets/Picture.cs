namespace Zelko.Engine;

/// <summary>Shows a whole texture, or nothing while it has none.</summary>
public sealed class Picture : Widget
{
    public Texture? Texture;

    public override void WriteQuads(IQuads quads)
    {
        if (Texture == null)
            return;

        Material.MainTexture = Texture;
        quads.Use(Material);
        quads.Add(-PivotShare, Vector2.One - PivotShare, Vector2.Zero, Vector2.One, Color);
    }
}
