using Raylib_cs;

namespace Zelko.Engine;

/// <summary>Carries keyboard and mouse from the window into the input feed, and the cursor's lock back to the window.</summary>
sealed class WindowInput
{
    // Opening, locking, another size and coming in from outside make the pointer jump, which must not turn the camera.
    const int FramesAfterJump = 2;

    static readonly Key[] Keys = [.. Enum.GetValues<Key>().Where(key => key > Key.MouseMiddle)];

    static readonly (Key Key, MouseButton Button)[] Buttons =
        [(Key.MouseLeft, MouseButton.Left), (Key.MouseRight, MouseButton.Right), (Key.MouseMiddle, MouseButton.Middle)];

    // Only changes are passed on, so that the bot can hold keys and point while nobody touches keyboard and mouse.
    readonly HashSet<Key> held = [];
    readonly ButtonEvents buttonEvents = new();
    Vector2? pointer;
    bool focused;
    bool locked;
    bool inside;
    int framesToSkip = FramesAfterJump;

    public WindowInput() => Input.Feed.ReadLayout = KeyboardLayout.Read;

    /// <param name="picture">The part of the window that shows the picture.</param>
    public void Poll(Rect picture)
    {
        FollowLock();
        foreach (var (button, isDown, place) in buttonEvents.Peek())
            Set(button, isDown, PixelAt(place, picture));
        Raylib.PollInputEvents();

        if (focused && !Raylib.IsWindowFocused())
            Input.Feed.LoseFocus();
        else if (!focused && Raylib.IsWindowFocused())
            Input.Feed.GainFocus();
        focused = Raylib.IsWindowFocused();
        PollKeys();
        PollMouse(picture);
    }

    void FollowLock()
    {
        if (locked == Input.CursorLocked)
            return;

        locked = Input.CursorLocked;
        framesToSkip = FramesAfterJump;
        if (locked)
            Raylib.DisableCursor();
        else
            Raylib.EnableCursor();
    }

    void PollKeys()
    {
        // The queue also knows the keys that were let go again within the frame.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            if (Keys.Contains((Key)pressed))
                Set((Key)pressed, true);

        if (Raylib.IsKeyPressedRepeat(KeyboardKey.Backspace))
            Set(Key.Backspace, false);
        foreach (var key in Keys)
            Set(key, Raylib.IsKeyDown((KeyboardKey)key));

        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
            Input.Feed.Type(char.ConvertFromUtf32(typed));
    }

    void PollMouse(Rect picture)
    {
        foreach (var (key, button) in Buttons)
            Set(key, Raylib.IsMouseButtonDown(button));

        var pixel = PixelAt(Raylib.GetMousePosition(), picture);
        if (pixel != pointer)
            Input.Feed.PointAt(pixel);
        pointer = pixel;
        Input.Feed.TurnWheel(Raylib.GetMouseWheelMove());
        if (Raylib.IsWindowResized() || (!inside && Raylib.IsCursorOnScreen()))
            framesToSkip = FramesAfterJump;
        inside = Raylib.IsCursorOnScreen();
        if (framesToSkip > 0)
            framesToSkip--;
        else
            Input.Feed.MoveMouse(Raylib.GetMouseDelta() * new Vector2(1, -1));
    }

    static Vector2 PixelAt(Vector2 place, Rect picture)
    {
        var inPicture = (place - picture.Min) / picture.Size;
        return inPicture with { Y = 1 - inPicture.Y } * Screen.Size;
    }

    void Set(Key key, bool down, Vector2? place = null)
    {
        if (down ? held.Add(key) : held.Remove(key))
            Input.Feed.Set(key, down, place);
    }
}
