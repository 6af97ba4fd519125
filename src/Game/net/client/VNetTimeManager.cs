namespace Zelko.VNetSdk;

/// <summary>The round trip to the room server and the server's clock, as the heartbeats measure them; all in milliseconds.</summary>
public sealed class VNetTimeManager
{
    const int averagePingCount = 10;
    const double PerSecond = 1000;

    readonly Queue<double> pingValues = new();
    float timeBeforeSync;
    double lastServerTime;
    double lastLocalTime;
    double min_Ping = 9999;
    bool force_syn_time;

    public double NetworkTime => lastServerTime + (Clock.Real - lastLocalTime) * PerSecond;
    public double AveragePing { get; private set; }
    public double LastPing { get; private set; } = -1;

    /// <summary>Half of the shortest round trip: the time of one way.</summary>
    public double MinPing => min_Ping / 2;

    public bool IsSynchronized() => pingValues.Count > 0;

    public void TimeSyncRequest() => timeBeforeSync = Clock.Real;

    /// <summary>The next reply sets the clock, however long it took.</summary>
    public void ForceSynTime() => force_syn_time = true;

    public void Synchronize(double serverTime)
    {
        double ping = LastPing = (Clock.Real - timeBeforeSync) * PerSecond;
        pingValues.Enqueue(ping);
        if (pingValues.Count > averagePingCount)
            pingValues.Dequeue();
        AveragePing = pingValues.Average();

        // The quickest reply tells the server's time best.
        if (ping < min_Ping)
            min_Ping = ping;
        else if (force_syn_time)
            force_syn_time = false;
        else
            return;

        lastServerTime = serverTime + ping / 2;
        lastLocalTime = Clock.Real;
    }
}
