using System.Diagnostics;

namespace Zelko.Server;

/// <summary>Unix milliseconds that never jump: setting the machine's clock must not time every player out.</summary>
static class ServerClock
{
    static readonly long Began = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
    static readonly Stopwatch Running = Stopwatch.StartNew();

    public static long Now => Began + Running.ElapsedMilliseconds;
}
