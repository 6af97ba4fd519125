namespace Zelko.Engine;

/// <summary>What a run waits for before its next step.</summary>
public readonly struct Wait
{
    readonly double time;
    readonly double realTime;
    readonly Func<bool>? test;

    Wait(double time, double realTime, Func<bool>? test) => (this.time, this.realTime, this.test) = (time, realTime, test);

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;

    internal bool IsOver => Clock.ExactTime >= time && Clock.ExactReal >= realTime && (test == null || test());

    /// <summary>Scaled seconds from now.</summary>
    public static Wait Seconds(float seconds) => new(Clock.ExactTime + seconds, 0, null);

    public static Wait RealSeconds(float seconds) => new(0, Clock.ExactReal + seconds, null);

    /// <summary>The first frame from the next on in which the test holds.</summary>
    public static Wait Until(Func<bool> test) => new(0, 0, test);
}
