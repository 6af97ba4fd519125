namespace Zelko.Server;

/// <summary>
/// Tells the log once a minute of what may come without end: whoever is refused may go on asking, and one fault can meet every request.
/// </summary>
sealed class MinuteLog(Action<string> log)
{
    const int EveryMilliseconds = 60_000;

    readonly Lock gate = new();
    long nextAt;

    public void Write(string line, long now)
    {
        using var held = gate.EnterScope();
        if (now < nextAt)
            return;

        nextAt = now + EveryMilliseconds;
        log(line);
    }

    /// <summary>Answers false, as the limit then does.</summary>
    public bool Refuse(string reason, long now)
    {
        Write($"refused: {reason}", now);
        return false;
    }
}
