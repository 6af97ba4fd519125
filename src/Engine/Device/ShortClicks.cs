using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>
/// The window library forgets a button that goes down and up between two polls, as a tap on a touchpad does. Under X11 this looks
/// into the queue of events before the library empties it.
/// </summary>
sealed unsafe class ShortClicks
{
    const int ButtonPress = 4;
    const int ButtonOffset = 84;
    const int EventSize = 192;

    // By X11's numbers of the buttons.
    static readonly Key[] Buttons = [Key.None, Key.MouseLeft, Key.MouseMiddle, Key.MouseRight];

    readonly nint display = OperatingSystem.IsLinux() && Environment.Is64BitProcess ? glXGetCurrentDisplay() : 0;
    readonly List<Key> pressed = [];

    /// <summary>The buttons whose presses wait in the queue.</summary>
    public List<Key> Peek()
    {
        pressed.Clear();
        if (display == 0)
            return pressed;

        int seen = 0;
        byte* unused = stackalloc byte[EventSize];
        _ = XCheckIfEvent(display, unused, &NotePress, &seen);
        for (int button = 1; button < Buttons.Length; button++)
            if ((seen & 1 << button) != 0)
                pressed.Add(Buttons[button]);
        return pressed;
    }

    // It accepts no event, so it is shown all of them and all stay in the queue.
    [UnmanagedCallersOnly]
    static int NotePress(nint display, byte* waiting, int* seen)
    {
        if (*(int*)waiting == ButtonPress)
            *seen |= 1 << *(int*)(waiting + ButtonOffset);
        return 0;
    }

    [DllImport(GraphicsDriver.LinuxOpenGl)]
    static extern nint glXGetCurrentDisplay();

    [DllImport(GraphicsDriver.X11)]
    static extern int XCheckIfEvent(nint display, byte* found, delegate* unmanaged<nint, byte*, int*, int> accepts, int* argument);
}
