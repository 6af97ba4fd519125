namespace Zelko.Content;

/// <summary>What no code touches, drawn with the pieces that the HUD has too. A carousel fades only <see cref="Sprites"/>.</summary>
static class Fixtures
{
    /// <inheritdoc cref="Pieces.Slab"/>
    public static SlicedSprite Slab(this VUIControl parent, string frame, float x, float y, float width, float height) =>
        parent.Node.Slab(frame, x, y, width, height);

    /// <inheritdoc cref="Pieces.Icon"/>
    public static Sprite Icon(this VUIControl parent, string frame, float x, float y, float width) => parent.Node.Icon(frame, x, y, width);

    /// <summary>A soft light behind a picture, so that a dark thing stands out from a dark cell.</summary>
    public static void Glow(this VUIControl parent, float x, float y, Vector2 cell) =>
        parent.Slab("glow", x, y, cell.X * 1.2f, cell.Y * 1.2f).Color = Tones.Sky.Lit(0.35f).Faded(0.45f);

    /// <inheritdoc cref="Pieces.Text"/>
    public static Label Text(
        this VUIControl parent, string text, float x, float y, float size, Vector4? color = null, Pivot pivot = Pivot.Center) =>
        parent.Node.Text(text, x, y, size, color, pivot);

    /// <summary>The amber frame with its fang round the chosen one of several cells, switched off and before its neighbours.</summary>
    public static SceneNode Chosen(this VUIControl cell, Vector2 size)
    {
        var frame = cell.Group("Chosen", z: -0.5f).Hidden();
        frame.Slab("chosen", 0, 0, size.X, size.Y);
        frame.Icon("fang", 0, size.Y / 2 - 2, 6);
        return frame.Node;
    }

    /// <inheritdoc cref="Pieces.Note"/>
    public static Label Note(
        this VUIControl parent, string text, float x, float y, float size, Vector4? color = null, Pivot pivot = Pivot.Center) =>
        parent.Node.Note(text, x, y, size, color, pivot);
}
