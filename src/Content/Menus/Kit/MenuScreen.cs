namespace Zelko.Content;

/// <summary>The skeleton of every menu scene, and the edges of the screen that it is laid out for.</summary>
/// <remarks>Layouts count in units from the centre, y up. 480 x 320 are always seen; what belongs at an edge is placed from it.</remarks>
static class MenuScreen
{
    const float FadeTime = 0.3f;

    public static Vector2 Size => VUICamera.VisibleSize;

    public static float Right => Size.X / 2;

    public static float Left => -Right;

    public static float Top => Size.Y / 2;

    public static float Bottom => -Top;

    /// <summary>Puts a controller into the scene with its fade, and answers the control below which its screen is laid out.</summary>
    public static VUIControl Begin(MenuScene controller)
    {
        new SceneNode(controller.GetType().Name).Add(controller);
        var screen = Root();
        controller.m_fade = Fade(screen);
        return screen;
    }

    public static VUIFade Fade(VUIControl screen)
    {
        var fade = screen.Place(new VUIFade { size = Size * 1.1f, fadeInTime = FadeTime, fadeOutTime = FadeTime }, "Fade", z: Band.Fade);
        fade.Add(new VUIMeshSprite { m_texture = "fade", m_color = Colors.Black });
        return fade;
    }

    /// <summary>The toolkit's root with its atlases, fed by the pointer and calling the handlers that its controls name.</summary>
    public static VUIControl Root()
    {
        var root = Pieces.Root("Menu").Add<VUI>();
        foreach (string atlas in InterfaceArt.MenuAtlases)
            root.Node.Group(Path.GetFileName(atlas)).Add(new VUITextureManager { textureXml = atlas, autoLoadWhenAwake = true });
        root.Node.Add(new VUIInputHandler { handles = [new(root)] });
        root.Node.Add(new VUIEventHandler { targets = [root] });
        return root.ControlManager;
    }
}
