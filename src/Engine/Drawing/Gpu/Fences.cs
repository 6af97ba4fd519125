using Silk.NET.OpenGL;

namespace Zelko.Engine;

/// <summary>
/// Holds the fences behind what was drawn until their frame has been shown. Mesa's software renderer would free them while one of its
/// threads may still write there, which damages the heap and ends the game minutes later.
/// </summary>
static class Fences
{
    static readonly Queue<nint> held = new();

    /// <summary>To be called after each call that makes the driver begin to draw.</summary>
    public static void Hold() => held.Enqueue(Gl.Api.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None));

    /// <summary>To be called when the last frame has been shown, whose threads have then left all fences but the newest.</summary>
    public static void Free()
    {
        Hold();
        while (held.Count > 1)
            Gl.Api.DeleteSync(held.Dequeue());
    }

    public static void Forget() => held.Clear();
}
