using static Zelko.Content.ButtonMeasures;

namespace Zelko.Content;

static class ButtonSize
{
    public static readonly Vector2 Small = new(64, 20);
    public static readonly Vector2 Medium = new(100, 25);
    public static readonly Vector2 Large = new(130, 28);
    public static readonly Vector2 Huge = new(170, 32);
}

/// <summary>Things to press. What is written on one stands on its <see cref="Face"/>, once for all looks, and sinks with it.</summary>
/// <remarks>Where a widget has one field for the normal look's label and one for the pressed look's, both get that one label.</remarks>
static class MenuButtons
{
    const string FaceName = "Face";
    const float Padding = 12;
    const float Dulling = 0.45f;

    /// <summary>A button of any kind with a slab for each look.</summary>
    public static T Slabs<T>(this VUIControl parent, T button, ButtonLook look, Vector2 size, float x = 0, float y = 0)
        where T : VUIButton =>
        parent.Place(button, look.Normal, x, y).Dressed(look, size);

    /// <summary>Gives a button that stands already, such as the top of a template, its slabs and its face.</summary>
    public static T Dressed<T>(this T button, ButtonLook look, Vector2 size) where T : VUIButton
    {
        SceneNode Slab(string frame) => button.Slab(frame, 0, 0, size.X, size.Y).Hidden().Node;

        button.size = size + new Vector2(2);
        button.m_NormalObj = Slab(look.Normal);
        button.m_PressObj = Slab(look.Pressed);
        button.m_DisableObj = DisabledLook(button.Node, look.Disabled, size);
        button.m_PressObj.Add(new ButtonFace { face = button.Group(FaceName).Node, travel = look.Travel });
        button.m_NormalObj.Active = true;
        return button;
    }

    /// <summary>The slab lies over the face once more, and so dulls whatever is written there.</summary>
    static SceneNode DisabledLook(SceneNode button, string frame, Vector2 size)
    {
        var look = button.Group("Disabled");
        look.Slab(frame, 0, 0, size.X, size.Y);
        look.Group("Dulling", z: -0.5f).Slab(frame, 0, 0, size.X, size.Y).Color = Vector4.One.Faded(Dulling);
        look.Active = false;
        return look;
    }

    /// <summary>A button with nothing on its face yet.</summary>
    public static VUIButtonClick Blank(this VUIControl parent, Purpose purpose, Vector2 size, float x = 0, float y = 0) =>
        parent.Slabs(new VUIButtonClick(), ButtonLook.Long(purpose), size, x, y);

    public static VUIControl Face(this VUIButton button) => button.GetControl<VUIControl>(FaceName)!;

    /// <summary>A button with a caption, and perhaps a sign before it.</summary>
    public static VUIButtonClick Button(
        this VUIControl parent, Purpose purpose, string caption, Vector2 size, float x = 0, float y = 0, string? sign = null) =>
        parent.Blank(purpose, size, x, y).Captioned(caption, sign);

    /// <summary>Writes a caption that never changes on a button's face.</summary>
    public static T Captioned<T>(this T button, string caption, string? sign = null) where T : VUIButton
    {
        float letters = button.LetterSize();
        float signRoom = sign == null ? 0 : SignBefore(letters) + SignGap;
        float width = MathF.Min(Pieces.WidthOf(caption, letters), button.size.X - Padding - signRoom);
        button.Node.Name = caption;
        button.Face().Text(caption, signRoom / 2, 0, letters).Fitted(width + 0.1f);
        if (sign != null)
            button.Face().Icon(sign, -(width + SignGap) / 2, 0, SignBefore(letters));
        return button;
    }

    /// <summary>The label of a button whose caption code writes.</summary>
    public static VUILabel Caption(this VUIButton button, string text = "") =>
        button.Face().Label(text, 0, 0, button.LetterSize()).InCapitals().Fitted(button.size.X - Padding);

    public static float LetterSize(this VUIButton button) => (button.size.Y - 2) * CaptionShare;

    /// <summary>A square button with a sign.</summary>
    public static VUIButtonClick Key(this VUIControl parent, Purpose purpose, string sign, float size, float x = 0, float y = 0)
    {
        var key = parent.Slabs(new VUIButtonClick(), ButtonLook.Square(purpose), Square(size), x, y);
        key.Node.Name = sign;
        key.Face().Icon(sign, 0, 0, LoneSign(size));
        key.size = Vector2.Max(key.size, Thumb);
        return key;
    }

    /// <summary>Lets Enter click the button of a popup that says yes.</summary>
    public static T SaysYes<T>(this T button) where T : VUIButton
    {
        button.Node.SaysYes(button.size);
        return button;
    }

    /// <summary>Shows the back key on the button of a popup that says no.</summary>
    public static T SaysNo<T>(this T button) where T : VUIButton
    {
        button.Node.SaysNo(button.size);
        return button;
    }

    /// <summary>One of several tabs, with nothing on its face yet; put them below a <see cref="VUIButtonSelectGroup"/>.</summary>
    public static VUIButtonSelect Tab(this VUIControl parent, Vector2 size, float x = 0, float y = 0) =>
        parent.Slabs(new VUIButtonSelect(), new("tab", "tab.on", "tab"), size, x, y);

    /// <summary>A button without any look, over something that is drawn otherwise.</summary>
    public static VUIButtonClick Hotspot(this VUIControl parent, string name, Vector2 size, float x = 0, float y = 0, float z = 0) =>
        parent.Place(new VUIButtonClick { size = size }, name, x, y, z);
}
