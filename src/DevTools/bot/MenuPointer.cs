namespace Zelko;

/// <summary>Works the menus as a player does, with the pointer, and only where a player's click would arrive.</summary>
public static class MenuPointer
{
    /// <summary>The controller of the menu that is on the screen.</summary>
    public static MenuScene? Scene => Scenes.Any<MenuScene>();

    static VUI? Root => Scenes.Any<VUI>();

    /// <summary>The buttons that can be clicked now and call this handler, in the order of the tree.</summary>
    public static List<VUIButton> Buttons(string handler) =>
        Root?.Node.GetAllBelow<VUIButton>().FindAll(button => button.invokeFunctionName == handler && CanClick(button)) ?? [];

    public static bool CanClick(VUIButton button) => Root?.Reaches(button) == true;

    public static Vector2 PixelOf(SceneNode node) => PixelOf(node.Position.AsVector2());

    /// <summary>The pixel at a point of the menu.</summary>
    public static Vector2 PixelOf(Vector2 point) => (point / VUICamera.VisibleSize + new Vector2(0.5f)) * Screen.Size;

    /// <summary>Presses and lets go, a frame for each.</summary>
    public static IEnumerable<Wait> Click(Vector2 pixel) => Drag(pixel, pixel, frames: 0);

    public static IEnumerable<Wait> Click(Component part) => Click(PixelOf(part.Node));

    /// <summary>Clicks the first button there is for the first of these handlers that has one; null if none has.</summary>
    public static IEnumerable<Wait>? ClickFirst(params string[] handlers) =>
        handlers.SelectMany(Buttons).FirstOrDefault() is { } button ? Click(button) : null;

    public static IEnumerable<Wait> Drag(Vector2 from, Vector2 to, int frames)
    {
        Input.Feed.PointAt(from);
        Input.Feed.Set(Key.MouseLeft, true);
        yield return Wait.Frame;

        for (int frame = 1; frame <= frames; frame++)
        {
            Input.Feed.PointAt(Vector2.Lerp(from, to, (float)frame / frames));
            yield return Wait.Frame;
        }
        Input.Feed.Set(Key.MouseLeft, false);
        yield return Wait.Frame;
    }

    public static IEnumerable<Wait> Wheel(Vector2 pixel, float notches)
    {
        Input.Feed.PointAt(pixel);
        Input.Feed.TurnWheel(notches);
        yield return Wait.Frame;
    }

    public static IEnumerable<Wait> PressEscape()
    {
        Input.Feed.Tap(Key.Escape);
        yield return Wait.Frame;
    }
}
