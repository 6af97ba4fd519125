namespace Zelko;

/// <summary>The bridge to an analytics service. The desktop has none, so events go to the log and never leave the machine.</summary>
public static class AnalyticsPlugin
{
    public static void StartSession(string appKey) => Log.Info("analytics session");

    public static void logEvent(string name, bool timed = false) => logEvent(name, [], timed);

    public static void logEvent(string name, string value, string valueName) => logEvent(name, [(valueName, value)]);

    /// <summary>A timed event stays open until <see cref="endTimedEvent"/>.</summary>
    public static void logEvent(string name, IEnumerable<(string Key, string? Value)> parameters, bool timed = false) =>
        Write(timed ? "begin" : "event", name, parameters);

    public static void endTimedEvent(string name, IEnumerable<(string Key, string? Value)>? parameters = null) =>
        Write("end", name, parameters ?? []);

    static void Write(string kind, string name, IEnumerable<(string Key, string? Value)> parameters) =>
        Log.Info($"analytics {kind} {name}{string.Concat(parameters.Select(parameter => $" {parameter.Key}={parameter.Value}"))}");
}
