using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>Asks the system what the player's keyboard has where a US one has its letters, which the window library cannot tell.</summary>
static unsafe class KeyboardLayout
{
    const int XCodeOffset = 8;
    const int CoreKeyboard = 0x100;
    const int StateSize = 64;
    const int CodeToVirtualKey = 1, VirtualKeyToCharacter = 2;

    /// <summary>The numbers that the keys from A to Z send. X11 counts on from 8.</summary>
    static readonly int[] Codes =
        [30, 48, 46, 32, 18, 33, 34, 35, 23, 36, 37, 38, 50, 49, 24, 25, 16, 19, 31, 20, 22, 47, 17, 45, 21, 44];

    /// <summary>The characters from A's place to Z's, or nothing where the system is not asked.</summary>
    public static string Read()
    {
        if (OperatingSystem.IsWindows())
            return string.Concat(Codes.Select(code => (char)MapVirtualKeyW(MapVirtualKeyW(code, CodeToVirtualKey), VirtualKeyToCharacter)));

        nint display = GraphicsDriver.WindowDisplay();
        if (display == 0)
            return "";

        // Its first byte is the number of the layout in use, among those that the player switches between.
        byte* state = stackalloc byte[StateSize];
        int layout = XkbGetState(display, CoreKeyboard, state) == 0 ? *state : 0;
        return string.Concat(Codes.Select(code => (char)XkbKeycodeToKeysym(display, code + XCodeOffset, layout, 0)));
    }

    [DllImport(GraphicsDriver.X11)]
    static extern int XkbGetState(nint display, int device, byte* state);

    [DllImport(GraphicsDriver.X11)]
    static extern nint XkbKeycodeToKeysym(nint display, int code, int layout, int level);

    [DllImport("user32.dll")]
    static extern int MapVirtualKeyW(int code, int kind);
}
