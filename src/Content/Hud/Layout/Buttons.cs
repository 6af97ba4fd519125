namespace Zelko.Content;

/// <summary>Things to press. Their colours are amber for the one action of a screen, ember, moss, sky, night and bone.</summary>
static class Buttons
{
    const float Travel = 1.8f;
    const float SignShare = 0.68f;
    const float SignGap = 2.5f;
    const float CaptionShare = 0.5f;
    const float LargestCaption = 13;

    /// <summary>A slab that takes touches and gives way; what stands on it goes on its face.</summary>
    public static (SceneNode Node, SceneNode Face) Blank(this SceneNode parent, string frame, float x, float y, float width, float height)
    {
        var node = parent.Group("button", x, y);
        var slab = node.Slab(frame, 0, 0, width, height);
        var face = node.Group("face");
        node.Touchable(width + 2, height + 2 * Travel);
        node.Add(new PressLook { Slab = slab, NormalFrame = frame, PressedFrame = frame + ".p", Face = face, Travel = Travel });
        return (node, face);
    }

    public static SceneNode Button(
        this SceneNode parent, string color, string caption, float x, float y, float width, float height, string? sign = null)
    {
        var (node, face) = parent.Blank("btn." + color, x, y, width, height);
        float size = MathF.Min(height * CaptionShare, LargestCaption);
        float signSize = sign is null ? 0 : size / CaptionShare * SignShare;
        face.Text(caption, sign is null ? 0 : (signSize + SignGap) / 2, 0, size);
        if (sign is not null)
            face.Icon(sign, -(Pieces.WidthOf(caption, size) + SignGap) / 2, 0, signSize);
        return node;
    }

    /// <summary>A button with its caption on the left and a price in crystals on the right.</summary>
    public static (SceneNode Node, Label Price) PriceButton(
        this SceneNode parent, string color, string caption, int price, float x, float y, float width, float height)
    {
        var (node, face) = parent.Blank("btn." + color, x, y, width, height);
        float size = MathF.Min(height * 0.58f, LargestCaption);
        float inside = width / 2 - size * 0.7f;
        face.Text(caption, -inside, 0, size, pivot: Pivot.Left);
        face.Icon(Emblems.Crystal, inside - size * 0.35f, 0, size * 1.4f);
        return (node, face.Text($"{price}", inside - size * 0.95f, 0, size, pivot: Pivot.Right));
    }

    /// <summary>A square button with a sign.</summary>
    public static SceneNode SignButton(this SceneNode parent, string color, string sign, float x, float y, float size)
    {
        var (node, face) = parent.Blank("key." + color, x, y, size, size - 1);
        face.Icon(sign, 0, 0, size * 0.6f);
        return node;
    }

    /// <summary>Lets the game disable a button, which then turns grey.</summary>
    public static kwUIButton Switchable(this SceneNode button)
    {
        var slab = button.Get<PressLook>()!.Slab!;
        var size = slab.Node.LocalScale;
        var grey = button.Slab(slab.Frame + ".d", 0, 0, size.X, size.Y).With(sprite => sprite.Depth = 1);
        foreach (var widget in button.Find("face")!.GetAllBelow<Widget>())
            widget.Depth = 2;
        return button.Add(new kwUIButton { m_Normal = slab, m_Disable = grey });
    }

    /// <summary>The picture of a key of the keyboard.</summary>
    public static void KeyCap(this SceneNode parent, Key key, float x, float y, float height = 10)
    {
        string name = key == Key.Escape ? "ESC" : key.ToString().ToUpperInvariant();
        float size = height * 0.7f;
        parent.Slab("keycap", x, y, MathF.Max(height * 1.1f, Pieces.WidthOf(name, size) + height * 0.6f), height);
        parent.Note(name, x, y, size);
    }

    /// <summary>Shows a control's key, unless the game is played by touch.</summary>
    public static void KeyHint(this SceneNode parent, Key key, float x, float y)
    {
        if (!Input.TouchControl)
            parent.KeyCap(key, x, y);
    }
}
