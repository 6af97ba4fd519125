namespace Zelko.Content;

/// <summary>Begins a popup, which waits below the screen until code shows it.</summary>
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
