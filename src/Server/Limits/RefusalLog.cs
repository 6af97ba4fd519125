namespace Zelko.Server;

/// <summary>Tells the log that a limit refuses somebody, once a minute: whoever is refused may go on asking without end.</summary>
sealed class RefusalLog(Action<string> log)
{
    const int EveryMilliseconds = 60_000;

    readonly Lock gate = new();
    long nextAt;

    /// <summary>Answers false, as the limit then does.</summary>
    public bool Refuse(string reason, long now)
    {
        using var held = gate.EnterScope();
        if (now >= nextAt)
        {
            nextAt = now + EveryMilliseconds;
            log($"refused: {reason}");
        }
        return false;
    }
}
