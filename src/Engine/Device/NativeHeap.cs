using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>The memory of the window library and the graphics driver, which the garbage collector does not see.</summary>
static unsafe class NativeHeap
{
    const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>Smaller than an atlas page, and larger than what a software renderer takes and frees within each frame.</summary>
    const int LargeBlock = 2 << 20, Reserve = 16 << 20;

    /// <summary>Left to itself, Linux's C library keeps a freed picture for each thread that ever read one: 50 MB more a hunt.</summary>
    public static void ReturnLargeBlocks()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out nint library) || !NativeLibrary.TryGetExport(library, "mallopt", out nint export))
            return;

        var set = (delegate* unmanaged[Cdecl]<int, int, int>)export;
        set(MapThreshold, LargeBlock);
        set(TrimThreshold, Reserve);
    }
}
