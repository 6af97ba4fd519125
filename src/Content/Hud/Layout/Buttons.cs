using static Zelko.Content.ButtonMeasures;

namespace Zelko.Content;

/// <summary>The usual sizes of the HUD's buttons. Those that share a line are narrower.</summary>
static class HudButtonSize
{
    public static readonly Vector2 Small = new(88, 22);
    public static readonly Vector2 Medium = new(130, 26);
    public static readonly Vector2 Large = new(140, 27);
    public static readonly Vector2 Huge = new(212, 30);
}

/// <summary>Things to press.</summary>
static class Buttons
{
    const float LargestCaption = 13;

    /// <summary>A slab that takes touches and gives way; what stands on it goes on its face.</summary>
    public static (SceneNode Node, SceneNode Face) Blank(this SceneNode parent, ButtonLook look, Vector2 size, float x, float y)
    {
        var node = parent.Group("button", x, y);
        var slab = node.Slab(look.Normal, 0, 0, size.X, size.Y);
        var face = node.Group("face");
        node.Touchable(MathF.Max(size.X + 2, Thumb.X), MathF.Max(size.Y + 2 * look.Travel, Thumb.Y));
        node.Add(new PressLook { Slab = slab, NormalFrame = look.Normal, PressedFrame = look.Pressed, Face = face, Travel = look.Travel });
        return (node, face);
    }

    /// <summary>A button with a caption, and perhaps a sign before it.</summary>
    public static SceneNode Button(
        this SceneNode parent, Purpose purpose, string caption, Vector2 size, float x, float y, string? sign = null)
    {
        var (node, face) = parent.Blank(ButtonLook.Long(purpose), size, x, y);
        float letters = MathF.Min(size.Y * CaptionShare, LargestCaption);
        float signSize = sign == null ? 0 : SignBefore(letters);
        face.Text(caption, sign == null ? 0 : (signSize + SignGap) / 2, 0, letters).InCapitals();
        if (sign != null)
            face.Icon(sign, -(Pieces.WidthOf(caption, letters) + SignGap) / 2, 0, signSize);
        return node;
    }

    /// <summary>A button with its caption on the left and a price in crystals on the right.</summary>
    public static (SceneNode Node, Label Price) PriceButton(
        this SceneNode parent, Purpose purpose, string caption, int price, Vector2 size, float x, float y)
    {
        var (node, face) = parent.Blank(ButtonLook.Long(purpose), size, x, y);
        float letters = MathF.Min(size.Y * 0.58f, LargestCaption);
        float inside = size.X / 2 - letters * 0.7f;
        face.Text(caption, -inside, 0, letters, pivot: Pivot.Left);
        face.Icon(Emblems.Crystal, inside - letters * 0.35f, 0, letters * 1.4f);
        return (node, face.Text($"{price}", inside - letters * 0.95f, 0, letters, pivot: Pivot.Right));
    }

    /// <summary>A square button with a sign.</summary>
    public static SceneNode SignButton(this SceneNode parent, Purpose purpose, string sign, float size, float x, float y)
    {
        var (node, face) = parent.Blank(ButtonLook.Square(purpose), Square(size), x, y);
        face.Icon(sign, 0, 0, LoneSign(size));
        return node;
    }

    /// <summary>Lets the game disable a button, which then turns grey.</summary>
    public static kwUIButton Switchable(this SceneNode button)
    {
        var slab = button.Get<PressLook>()!.Slab!;
        var size = slab.Node.LocalScale;
        var grey = button.Slab(ButtonLook.Of(slab.Frame).Disabled, 0, 0, size.X, size.Y).With(sprite => sprite.Depth = 1);
        foreach (var widget in button.Find("face")!.GetAllBelow<Widget>())
            widget.Depth = 2;
        return button.Add(new kwUIButton { m_Normal = slab, m_Disable = grey });
    }

    /// <summary>The picture of a key of the keyboard.</summary>
    public static void KeyCap(this SceneNode parent, Key key, float x, float y, float height = 10)
    {
        string name = key == Key.Escape ? "ESC" : Input.NameOf(key).ToUpperInvariant();
        float size = height * 0.7f;
        parent.Slab("keycap", x, y, MathF.Max(height * 1.1f, Pieces.WidthOf(name, size) + height * 0.6f), height);
        parent.Note(name, x, y, size);
    }

    /// <summary>Lets Enter click the button of a box that says yes, and shows it on the lower right corner to who plays by keys.</summary>
    public static void SaysYes(this SceneNode button, Vector2 size) =>
        button.Add(new AnswerKey { Hint = Input.TouchControl ? null : button.CornerKey(CControlWindows.GoOnKey, size) });

    /// <summary>Shows that Escape, the back key, does the same as the button that says no.</summary>
    public static void SaysNo(this SceneNode button, Vector2 size)
    {
        if (!Input.TouchControl)
            button.CornerKey(Key.Escape, size);
    }

    /// <summary>Shows a key on a button's lower right corner.</summary>
    public static SceneNode CornerKey(this SceneNode button, Key key, Vector2 size)
    {
        var corner = button.Group("Key", size.X / 2 - 18, -size.Y / 2);
        corner.KeyCap(key, 0, 0);
        return corner;
    }

    /// <summary>Shows the back key beside the cross of a window of this size.</summary>
    public static void CloseHint(this SceneNode window, float width, float height) =>
        window.KeyHint(Key.Escape, width / 2 - 28, height / 2 - 9);

    /// <summary>Shows a control's key, unless the game is played by touch.</summary>
    public static void KeyHint(this SceneNode parent, Key key, float x, float y)
    {
        if (!Input.TouchControl)
            parent.KeyCap(key, x, y);
    }
}
