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
        return Body.Label(text, 0, Top + 0.4f, 13).Fitted(width - 30);
    }

    /// <summary>The cross on the upper right corner.</summary>
    public VUIButtonClick Cross() => Body.Key(Purpose.Warning, "sign.close", 21, Size.X / 2 - 5, Top - 3);
}

static class Popups
{
    const float Dimming = 0.64f;

    /// <summary>A parked popup with a panel, over a veil that darkens the screen and takes all its touches.</summary>
    public static PopupLayout Popup(this VUIControl parent, string name, float width, float height, float z = Band.Popup, float y = -10)
    {
        var root = parent.Veil(name, z);
        var body = root.Group("Window", 0, y).Group("Body").Animated(Motions.Pop);
        body.Slab("panel", 0, 0, width, height);
        return new(root, body, new(width, height));
    }

    /// <summary>A parked root that darkens the screen and takes all its touches.</summary>
    public static VUIBlock Veil(this VUIControl parent, string name, float z, float dimming = Dimming)
    {
        var size = MenuScreen.Size + new Vector2(4);
        var root = parent.Place(new VUIBlock { size = size }, name, 0, -MenuParts.Parking, z);
        if (dimming > 0)
            root.Slab("white", 0, 0, size.X, size.Y).Color = Tones.Dim.Faded(dimming);
        return root;
    }
}
