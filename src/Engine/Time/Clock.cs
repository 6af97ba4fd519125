namespace Zelko.Engine;

/// <summary>The game's time. It moves only when the loop steps it, so a run without a window is as fast as it can be.</summary>
public static class Clock
{
    /// <summary>The length of a physics step in scaled seconds.</summary>
    public const float PhysicsStep = 0.02f;

    const float LongestFrame = 0.1f;

    sealed class State
    {
        public float Scale = 1;
        public float Delta;
        public float RealDelta;
        public float Skipped;
        public double Time;
        public double Real;
        public int Frame;
        public DateTime? DateAtStart;
    }

    static State Own => Single<State>.Instance;

    /// <summary>The scaled seconds of this frame, or of this physics step.</summary>
    public static float Delta
    {
        get => Own.Delta;
        internal set => Own.Delta = value;
    }

    /// <summary>The unscaled seconds of this frame.</summary>
    public static float RealDelta => Own.RealDelta;

    /// <summary>The real seconds of this frame that the game leaves out, because it never steps far at once.</summary>
    public static float Skipped => Own.Skipped;

    public static float Scale
    {
        get => Own.Scale;
        set => Own.Scale = Math.Max(value, 0);
    }

    /// <summary>Scaled seconds since the start.</summary>
    public static float Time => (float)Own.Time;

    /// <summary>Real seconds since the start, long frames and minimised stays counted whole.</summary>
    public static float Real => (float)Own.Real;

    public static int Frame => Own.Frame;

    /// <summary>The local date and time; once set, it goes on from there with the stepped clock.</summary>
    public static DateTime Now
    {
        get => Own.DateAtStart?.AddSeconds(Own.Real) ?? DateTime.Now;
        set => Own.DateAtStart = value.AddSeconds(-Own.Real);
    }

    internal static double ExactTime => Own.Time;

    internal static double ExactReal => Own.Real;

    internal static void Advance(float seconds)
    {
        var clock = Own;
        clock.Frame++;
        clock.Real += seconds;
        clock.RealDelta = Math.Min(seconds, LongestFrame);
        clock.Skipped = seconds - clock.RealDelta;
        clock.Delta = clock.RealDelta * clock.Scale;
        clock.Time += clock.Delta;
    }
}
