namespace Zelko.Content;

/// <summary>A popup as it is laid out: the root that code moves, and the body that springs open and holds its parts.</summary>
/// <param name="Size">Of the body's panel.</param>
sealed record PopupLayout(VUIBlock Root, VUIControl Body, Vector2 Size)
{
    public float Top => Size.Y / 2;

    public float Bottom => -Top;

    /// <summary>Makes the root a popup's component, which opens with the body's clip.</summary>
    public T Becomes<T>(T popup) where T : MenuPopup
    {
        popup.go_popup = Body.Node;
        return Root.Add(popup);
    }

    /// <summary>A title that never changes, on a plate over the upper edge.</summary>
    public PopupLayout Titled(string title)
    {
        Body.Node.Title(title, Top);
        return this;
    }

    /// <summary>The same plate for a title that code writes.</summary>
    public VUILabel Title(float width, string text = "")
    {
        Body.Slab("title", 0, Top, width, 19);
        return Body.Label(text, 0, Top + 0.4f, 13).InCapitals().Fitted(width - 30);
    }

    /// <summary>The cross on the upper right corner.</summary>
    public VUIButtonClick Cross()
    {
        Body.Node.CloseHint(Size.X, Size.Y);
        return Body.Key(Purpose.Warning, "sign.close", 21, Size.X / 2 - 5, Top - 3);
    }
}
