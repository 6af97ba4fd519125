namespace Zelko;

/// <summary>The rectangle of a list or a page frame as a window: what lies below it on the clipped layer shows only inside it.</summary>
public static class ListWindow
{
    /// <summary>A control without a size has no window, and cuts nothing.</summary>
    public static void Fit(VUIControlImpl control)
    {
        var box = control.Node.GetOrAdd<ClipBox>();
        box.Size = control.size;
        box.Layers = control.size == Vector2.Zero ? 0 : 1 << VUI.ClippedLayer;
    }

    /// <summary>Whether a touch comes down beside the window, where it must not press what is cut away.</summary>
    public static bool Misses(VUIControlImpl control, VUIInput input) =>
        input.inputType == VUIInputType.Began && control.size != Vector2.Zero && !control.PtInControl(input.position);

    /// <summary>Makes the plain control under which a container hangs what it moves.</summary>
    public static SceneNode AddCarrier(VUIControl container, string name)
    {
        var carrier = new SceneNode(name, container.Node) { Layer = container.Node.Layer };
        carrier.Add<VUIControl>();
        return carrier;
    }

    /// <summary>Hangs a row or a page on the origin of its carrier, where the window cuts it.</summary>
    public static void Hang(SceneNode content, SceneNode carrier)
    {
        content.SetParent(carrier, keepWorld: false);
        content.LocalPosition = Vector3.Zero;
        content.SetLayerWithChildren(VUI.ClippedLayer);
    }
}
