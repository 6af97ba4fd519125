using System.Net.Sockets;
using System.Threading.Tasks;

namespace Zelko.Engine;

/// <summary>Ends the program soon after its Wayland desktop, which SDL and libdecor would else ask for its news for ever.</summary>
static class DesktopWatch
{
    /// <summary>Time for the game to end by itself, if it can.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    /// <summary>Where the desktop cannot be reached a second time, it is not watched.</summary>
    public static async Task Begin()
    {
        string folder = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        string name = Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")!;
        using var line = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        await line.ConnectAsync(new UnixDomainSocketEndPoint(Path.Combine(folder, name)));

        // Nobody speaks on this line, so the wait lasts until the desktop is gone.
        await line.ReceiveAsync(new byte[1]);
        Loop.Quit();
        await Task.Delay(Patience);
        Environment.Exit(0);
    }
}
