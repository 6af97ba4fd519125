using System.Runtime.InteropServices;

namespace Zelko.Engine;

sealed partial class ButtonEvents
{
    const uint LeftDown = 0x201, LeftUp = 0x202, RightDown = 0x204, RightUp = 0x205, MiddleDown = 0x207, MiddleUp = 0x208;
    const uint Remove = 1;

    // Windows shows only the first message that waits. So each is taken, and handed to the window as the library would do in its poll.
    void TakeMessages()
    {
        while (PeekMessageW(out var message, 0, LeftDown, MiddleUp, Remove))
        {
            if (ButtonOf(message.Kind) is (not Key.None and var button, var isDown))
                waiting.Add(new(button, isDown, new((short)message.Place, (short)(message.Place >> 16))));
            DispatchMessageW(in message);
        }
    }

    static (Key Button, bool IsDown) ButtonOf(uint kind) => kind switch
    {
        LeftDown or LeftUp => (Key.MouseLeft, kind == LeftDown),
        RightDown or RightUp => (Key.MouseRight, kind == RightDown),
        MiddleDown or MiddleUp => (Key.MouseMiddle, kind == MiddleDown),
        _ => default,
    };

    [DllImport("user32.dll")]
    static extern bool PeekMessageW(out Message message, nint window, uint first, uint last, uint removal);

    [DllImport("user32.dll")]
    static extern nint DispatchMessageW(in Message message);

    /// <summary>As Windows lays it out. A mouse message has the pointer's place in the window in the halves of one number.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Message
    {
        public nint Window;
        public uint Kind;
        public nint Held;
        public nint Place;
        public uint Time;
        public int ScreenX, ScreenY;
    }
}
