namespace Zelko;

/// <summary>A count of seconds that tells when something may be fetched from the server again: once it has reached its interval.</summary>
static class RefreshTimer
{
    public static void Advance(ref float count, float interval, float seconds) => count = MathF.Min(count + seconds, interval);
}
