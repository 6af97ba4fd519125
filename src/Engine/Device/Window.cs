using System.Diagnostics;
using Raylib_cs;

namespace Zelko.Engine;

/// <summary>How a window is to be opened; without a position the system places it.</summary>
/// <param name="Hidden">For photographs alone, which then get fine shadows whatever these cost.</param>
public sealed record WindowOptions(string Title, int Width = 1280, int Height = 720, (int X, int Y)? Position = null, bool Hidden = false);

/// <summary>The program's one window: it shows the frames, plays the sounds and feeds the input.</summary>
public sealed class Window : IDisposable
{
    /// <summary>What the program ends with when no window can be opened.</summary>
    public const int NoScreenExitCode = 3;

    public const Key FullScreenKey = Key.F11;

    const string FullScreenSetting = "fullScreen";
    const int SmallestWidth = 480;
    const int SmallestHeight = 320;

    // Where no display sets the pace, frames still keep this far apart, so that a menu does not take the whole machine.
    static readonly TimeSpan SoftwareFrame = TimeSpan.FromSeconds(1.0 / 60);
    static readonly TimeSpan HardwareFrame = TimeSpan.FromSeconds(1.0 / 250);
    static readonly TimeSpan MinimisedFrame = TimeSpan.FromSeconds(0.1);

    readonly Painter painter;
    readonly WindowInput input = new();
    readonly Stopwatch sinceFrame = Stopwatch.StartNew();
    RenderTexture? film;
    Speakers? speakers;
    bool isRunning;

    Window(WindowOptions options, bool software)
    {
        IsSoftware = software;
        painter = new(frugal: software && !options.Hidden);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(Math.Min(options.Width, SmallestWidth), Math.Min(options.Height, SmallestHeight));
        if (options.Position is var (x, y))
            Raylib.SetWindowPosition(x, y);
        if (!options.Hidden)
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

        Screen.SetWindowSize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        Screen.TakeWindowSize();
    }

    /// <summary>Whether the processor draws, for want of a graphics card. Then there is no anti-aliasing.</summary>
    public bool IsSoftware { get; }

    /// <summary>Whether the player has asked to close it.</summary>
    public bool CloseAsked { get; private set; }

    /// <summary>How many triangles the last frame sent.</summary>
    public int Triangles => painter.Triangles;

    /// <summary>Opens the window, or tells in one line what the machine lacks for it.</summary>
    public static Window? Open(WindowOptions options, out string problem)
    {
        problem = GraphicsDriver.WhatIsMissing() ?? "";
        if (problem != "")
            return null;

        NativeHeap.ReturnLargeBlocks();

        // Only an open window can ask who draws, and anti-aliasing can only be asked for before it opens.
        LibraryLog.Listen();
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow | ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        bool software = GraphicsDriver.IsSoftware();
        if (!software)
        {
            Raylib.CloseWindow();
            Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint | ConfigFlags.VSyncHint);
            Raylib.InitWindow(options.Width, options.Height, options.Title);
        }
        return new(options, software);
    }

    /// <summary>Waits until the next frame is due, takes in what the player did, and gives the seconds since the last frame.</summary>
    public float NextFrame()
    {
        // Only a run in real time has sound, so the device opens with its first frame.
        if (!isRunning)
            (isRunning, speakers) = (true, Speakers.Open(TimeProvider.System));

        var wait = (Raylib.IsWindowMinimized() ? MinimisedFrame : IsSoftware ? SoftwareFrame : HardwareFrame) - sinceFrame.Elapsed;
        if (wait > TimeSpan.Zero)
            Thread.Sleep(wait);
        float seconds = (float)sinceFrame.Elapsed.TotalSeconds;
        sinceFrame.Restart();

        input.Poll(PictureIn(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        if (Input.Feed.WentDown(FullScreenKey))
            ToggleFullScreen();
        CloseAsked |= Raylib.WindowShouldClose();
        Loop.SetPaused(Raylib.IsWindowMinimized());
        if (!Raylib.IsWindowMinimized())
            Screen.SetWindowSize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        return seconds;
    }

    /// <summary>Fills the screen if the player left it so last time; to be called before the first scene.</summary>
    public void RestoreFullScreen()
    {
        if (Settings.Int(FullScreenSetting) == 0)
            return;

        ToggleFullScreen();
        int monitor = Raylib.GetCurrentMonitor();
        Screen.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Screen.TakeWindowSize();
    }

    // Without a border instead of in a mode of its own, so that other windows can still come to the front.
    static void ToggleFullScreen()
    {
        Raylib.ToggleBorderlessWindowed();
        Settings.Set(FullScreenSetting, Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) ? 1 : 0);
    }

    /// <summary>Starts the frame's sounds, then draws the scene and shows it.</summary>
    public void Draw()
    {
        speakers?.Update();
        if (Raylib.IsWindowMinimized())
            return;

        painter.Draw(0, PictureIn(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));
        Raylib.SwapScreenBuffer();
    }

    /// <summary>The scene as it stands, at the screen's size and with smooth edges, whatever the window's own size.</summary>
    public Texture Photograph()
    {
        if (film == null || (film.PixelWidth, film.PixelHeight) != (Screen.Width, Screen.Height))
            film = new(Screen.Width, Screen.Height) { Oversampling = 2 };
        return painter.Photograph(film).Resized(Screen.Width, Screen.Height);
    }

    public void Dispose()
    {
        speakers?.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>The largest part of so many pixels that has the picture's shape; the rest are bars.</summary>
    internal static Rect PictureIn(int width, int height)
    {
        var room = new Vector2(width, height);
        var size = Vector2.Round(Screen.Size * MathF.Min(room.X / Screen.Width, room.Y / Screen.Height));
        var corner = Vector2.Truncate((room - size) / 2);
        return Rect.Between(corner, corner + size);
    }
}
