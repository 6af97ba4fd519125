namespace Zelko;

/// <summary>Tells when something may be fetched from the server again; it starts expired.</summary>
sealed class RefreshTimer(float interval)
{
    public float SecondsLeft { get; private set; }

    public bool Expired => SecondsLeft <= 0;

    public void Advance(float seconds) => SecondsLeft = MathF.Max(0, SecondsLeft - seconds);

    public void Restart() => SecondsLeft = interval;
}
