using System.Runtime.InteropServices;

namespace Zelko.Server;

/// <summary>The files that this process may have open. On Unix each connection is one of them.</summary>
static class OpenFiles
{
    const int LimitOnLinux = 7;
    const int LimitOnMac = 8;

    /// <summary>How many more can be opened.</summary>
    public static int Free => OperatingSystem.IsWindows() ? int.MaxValue : Most - Directory.GetFileSystemEntries("/dev/fd").Length;

    static int Most => getrlimit(OperatingSystem.IsMacOS() ? LimitOnMac : LimitOnLinux, out var limit) == 0
        ? (int)Math.Min(limit.Current, int.MaxValue)
        : throw new StartFailure("the system does not tell how many files may be open");

    [DllImport("libc")]
    static extern int getrlimit(int resource, out Limit limit);

    readonly record struct Limit(nuint Current, nuint Highest);
}
