namespace Zelko.Engine;

/// <summary>The size of the picture in pixels. It follows the window only when a scene is loaded, so layouts hold.</summary>
public static class Screen
{
    sealed class State
    {
        public (int Width, int Height) Picture = (1280, 720);
        public (int Width, int Height) Window = (1280, 720);
    }

    static State Own => Single<State>.Instance;

    public static int Width => Own.Picture.Width;

    public static int Height => Own.Picture.Height;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Tells the window's size, which the next scene takes.</summary>
    public static void SetWindowSize(int width, int height) => Own.Window = (Math.Max(width, 1), Math.Max(height, 1));

    /// <summary>Gives the picture the window's size now.</summary>
    public static void TakeWindowSize() => Own.Picture = Own.Window;
}
